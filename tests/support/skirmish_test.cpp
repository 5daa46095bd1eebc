/*
 * Sets up a small fight with real components but simple figures: the constructor defines the
 * models, the template for fighters, the camera and the environment that skills need. Add hands a
 * fighter's data to the world as template arguments, from which FighterTemplate builds the entity.
 * Cast gives a skill events whose ids, once raised, reach a Listener and end up in `raised`, and
 * Run drives a single element frame by frame.
 */
#include "support/skirmish_test.h"

#include "character_control/animation/animation_component.h"
#include "engine/camera/camera_boundaries.h"
#include "engine/camera/camera_controller.h"
#include "entity_world/components/character_model_loader.h"
#include "entity_world/components/entity_creation_promise_component.h"
#include "entity_world/components/time_scale_component.h"
#include "entity_world/model/game_object_component.h"
#include "entity_world/movement/movement_component.h"
#include "entity_world/templates/template_args.h"
#include "game_data/profile/character_stats.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"
#include "skills/binding/default_skill_character.h"
#include "skills/binding/skill_component.h"
#include "skills/config/actions/animation_action.h"
#include "skills/config/base_event.h"
#include "support/idle_skill.h"

namespace {

// Names of the tests' own, beside those in TemplateArgsName: Add writes them and BuildEntity reads
// them.
constexpr TemplateArgs::Name<std::string> Role{"Role"};
constexpr TemplateArgs::Name<float> Hp{"Hp"};

struct Traits final : MovementTraits {
  float MoveSpeed() const override { return 4; }
  float BakedMoveSpeedToBaseSpeedRatio() const override { return 1; }
  bool IsImmovable() const override { return false; }
  bool IsFallable() const override { return true; }
  ::RotationMode RotationMode() const override { return ::RotationMode::Rotation; }
  // Already resolved, so whoever asks for the gravity needn't wait for anything to load.
  Engine::Promise<float> Gravity() const override { return Engine::Promise<float>::Resolved(-16); }
};

// A skill component whose character is there from the start. It is set before the promise
// resolves, because whoever waits for the promise may ask for the character at once.
struct ReadyFighter final : Skills::SkillComponent {
  explicit ReadyFighter(std::shared_ptr<Skills::Character> fighter) {
    character = std::move(fighter);
    creationPromise.Resolve();
  }
};

const StatsComponent::BasicStats& BasicStatsOf(const std::string& role) {
  // Stats are made once for each role and kept until the program ends. A std::map doesn't move its
  // entries, so a reference handed out earlier stays valid when another role is added.
  static std::map<std::string, StatsComponent::BasicStats> byRole;
  return byRole
      .try_emplace(
          role,
          StatsComponent::BasicStats{
              .role = role, .knockbackWeight = "Light", .knockdownWeight = "Light", .ragdollWeight = "Light"})
      .first->second;
}

// Builds each fighter in one go. It keeps a reference to the pool and doesn't own it, so the pool
// must outlive the template.
class FighterTemplate final : public IEntityTemplate {
 public:
  FighterTemplate(SimplePool& pool, Engine::Ref<MapColliderBoundariesConfig> mapOfFight)
      : models(pool), map(std::move(mapOfFight)) {}

  Entity* BuildEntity(Entity* entity, EntityWorld&, const std::shared_ptr<TemplateArgs>& args) override {
    const CharacterId kind = args->GetEntry(TemplateArgsName::CharacterId);
    // The model comes first, as movement and animation are both built upon it, and it is also
    // prepared before them.
    const auto model = std::make_shared<GameObjectComponent>(
        kind, *entity, args->GetEntry(TemplateArgsName::Position), models);
    const auto movement = std::make_shared<MovementComponent>(model, std::make_shared<Traits>(), map);
    const auto animation = std::make_shared<HeroStateMachines::AnimationComponent>(model);
    model->Prepare();
    movement->Prepare();
    animation->Prepare();

    // Only the flat base of Hp is filled in; the rest of the sheet keeps its defaults.
    CharacterStats sheet;
    sheet.Hp.baseFlat = args->GetEntry(Hp);
    const auto stats = std::make_shared<StatsComponent>(BasicStatsOf(args->GetEntry(Role)), sheet);

    entity->SetGroup(args->GetEntry(TemplateArgsName::Group));
    entity->AddComponent(std::make_shared<EntityTypeComponent>(args->GetEntry(TemplateArgsName::EntityType)));
    entity->AddComponent(std::make_shared<EntityCreationPromiseComponent>(entity));
    entity->AddComponent(std::make_shared<TimeScaleComponent>(1.0f));
    entity->AddComponent<EntityGameObjectComponent>(model);
    entity->AddComponent(movement);
    entity->AddComponent(animation);
    entity->AddComponent(stats);
    // Health is made from the stats, so those must exist by now.
    entity->AddComponent(std::make_shared<HealthComponent>(*stats));
    // Comes last because the character is given the entity itself, which by then has its other
    // components, and the animation prepared above.
    entity->AddComponent<Skills::SkillComponent>(
        std::make_shared<ReadyFighter>(std::make_shared<Skills::DefaultSkillCharacter>(
            *entity, kind, nullptr, animation->Animation(), nullptr)));
    return entity;
  }

 private:
  SimplePool& models;
  Engine::Ref<MapColliderBoundariesConfig> map;
};

// Takes the place of what would turn a skill's events into running elements: it reports the id and
// the arguments of an event and produces nothing.
class Listener final : public Skills::LoopableElementFactory {
 public:
  using Hear = std::function<void(int id, const std::shared_ptr<TemplateArgs>& args)>;
  explicit Listener(Hear hearing) : hear(std::move(hearing)) {}

  std::shared_ptr<Skills::Loopable> Produce(Skills::Skill&, const Skills::Skill::Event& event,
                                            const std::shared_ptr<TemplateArgs>& args) override {
    // The cast is to a reference, so an event with another kind of trigger throws std::bad_cast
    // instead of being missed.
    hear(dynamic_cast<const Skills::EventBasedTrigger&>(*event->trigger).id, args);
    return nullptr;
  }

 private:
  Hear hear;
};

}  // namespace

SkirmishTest::SkirmishTest(Systems systems) : FightTest(ASSETS_FOLDER, systems) {
  // A figure in a few lines for kind 2_1, with a box to hit, one clip and the parts "Head" and
  // "Body". The hero further down gets his shipped template instead.
  models.AddDefinition({"2_1", Engine::Template::Read(R"({
    "template": "Characters/Figures/Human",
    "name": "Fighter",
    "components": { "ColliderConfigData": {}, "Collision.BoxCollider": { "center": [0, 0, 0], "size": [1, 2, 1] } },
    "children": [{
      "name": "Renderer",
      "components": { "Engine.ClipPlayer": { "clips": { "Idle": "Clips/Hero/Idle" } } },
      "children": [
        { "name": "Head", "position": [0, 2] },
        { "name": "Body", "components": { "Engine.MeshRenderer": {} } }
      ]
    }]
  })")});
  const CharacterId hero(1, 1);
  models.AddDefinition({hero.StringValue(), Engine::Resources::Current().Require<Engine::Template>(
                                                CharacterModelLoader::ShowPath(hero))});
  // Heroes and monsters alike are built by this one template; kind, group and role come from the
  // arguments.
  world->SetTemplate(TemplateName::Monster, std::make_unique<FighterTemplate>(models, map));

  camera.transform.SetPosition({0, 5, -10});
  camera.Add<Engine::Camera>().height = 10;
  camera.Add<Engine::CameraController>().smoothness = {0, 0};
  auto& boundaries = camera.Add<Engine::CameraBoundaries>();
  boundaries.SetLeft(-18);
  boundaries.SetRight(18);
  // Made only now, since it looks up the Camera component added above and takes the world with its
  // template.
  environment.emplace(Skills::DefaultEnvironment::Dependencies{.camera = camera.Find<Engine::Camera>(),
                                                               .uiRoot = ui,
                                                               .promiseWorld = *world,
                                                               .characterToControl = CharacterId(1, 1),
                                                               .bossCharId = std::nullopt,
                                                               .gameLoop = {},
                                                               .mapColliders = map});
}

// BuildEntity reads all six entries, so a new field of Fighter needs a line here and one there.
// The character returned belongs to the entity's skill component and is of use as long as that
// entity is.
Skills::Character& SkirmishTest::Add(const Fighter& fighter) {
  const auto args = std::make_shared<TemplateArgs>();
  args->SetEntry(TemplateArgsName::Position, {fighter.position, 0});
  args->SetEntry(TemplateArgsName::Group, fighter.group);
  args->SetEntry(TemplateArgsName::EntityType, fighter.type);
  args->SetEntry(TemplateArgsName::CharacterId, fighter.kind);
  args->SetEntry(Role, fighter.role);
  args->SetEntry(Hp, fighter.hp);
  return world->CreateEntity(TemplateName::Monster, args)->Require<Skills::SkillComponent>().Character();
}

void SkirmishTest::Run(Skills::Loopable& element, int frames) {
  for (int frame = 0; frame < frames; ++frame) {
    // A finished element gets no more updates, but the frames go on and LateUpdate is still
    // called, so the count given is the time that passes: 30 frames are half a second.
    if (!element.IsFinished()) element.Update(1.0f / 60);
    RunFrames(1);
    element.LateUpdate(1.0f / 60);
  }
}

std::shared_ptr<Skills::Skill> SkirmishTest::Cast(Skills::Character& caster,
                                                  const std::vector<int>& eventIds) {
  // The listener writes into this test's `raised` through a bare `this`, so the skill must not
  // raise events after the test is gone.
  const auto listener = std::make_shared<Listener>([this](int id, const std::shared_ptr<TemplateArgs>& args) {
    raised.push_back({id, args});
  });
  const Skills::Skill::Config config{SkillId("1_NormalAttack1_1"), SkillCastingSource::FromUserInput(), 100,
                                     100, AcceptWindow(0, 0)};
  const auto skill = std::make_shared<IdleSkill>(caster, listener, config);
  // Each id becomes an event of its own at frame 0, in the order given; the same id twice makes
  // two events. Listener reads the trigger and not the action.
  for (const int id : eventIds) {
    const auto trigger = std::make_shared<Skills::EventBasedTrigger>();
    trigger->id = id;
    const auto event = std::make_shared<Skills::BaseEvent>();
    event->trigger = trigger;
    event->action = std::make_shared<Skills::AnimationAction>();
    skill->AddEventFrame(0, event);
  }
  // Cast after the events are in, so that those of frame 0 are there from the start.
  skill->OnCast(caster);
  return skill;
}
