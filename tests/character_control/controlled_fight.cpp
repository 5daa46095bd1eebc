/*
 * Sets up a fight in which a test holds the controls of each fighter. The constructor loads the
 * configs, registers the templates and adds the fight's systems; after that Enter can create
 * fighters and hand out their parts as a Player. From then on a test presses buttons on the input,
 * lets frames run until a state is reached and reads the transitions in between.
 */
#include "character_control/controlled_fight.h"

#include "characters/character_templates.h"
#include "characters/fight_systems.h"
#include "characters/monster_template.h"
#include "entity_world/components/entity_creation_promise_component.h"
#include "game_data/config/dungeons/difficulty.h"
#include "modifiers/base/modifier_info.h"
#include "modifiers/damage/aether_component.h"
#include "modifiers/families/control/stagger.h"
#include "projectiles/projectile_template.h"
#include "skills/binding/skill_component.h"

namespace {

using namespace HeroStateMachines;

// Monsters are created with this id too, which gives them the hero's skills.
const CharacterId HERO(1, 1);

// It knows what the hero knows, and has no will of its own.
class PlayedMonsterTemplate final : public MonsterTemplate {
 protected:
  Mind ShowMind(const TemplateArgs&) const override { return {"NULL", 1, false}; }
};

}  // namespace

// The base is asked for no systems, because those of a real fight are added here. The configs have
// to be loaded before that, as the systems receive them.
ControlledFight::ControlledFight() : SkirmishTest(Systems::None) {
  configs->Init(Utils::Context::Dungeon, ResourceLoadMode::Instantly);
  world->SetTemplate(TemplateName::Hero, std::make_unique<HeroTemplate>());
  world->SetTemplate(TemplateName::Boss, std::make_unique<PlayedMonsterTemplate>());
  world->SetTemplate(TemplateName::Projectile, std::make_unique<ProjectileTemplate>());

  damageSystem = AddFightSystems(*world, *environment, configs, 0);
}

Engine::Promise<Entity*> ControlledFight::SpawnEntity(const CharacterId&, int, float, float, SpawnSource,
                                                      Direction, const std::vector<int>&,
                                                      const std::string&) {
  // The fixture is a Spawner just so that it can pass itself to the surroundings in Enter; a skill
  // that tried to summon somebody would fail loudly.
  throw Engine::NotSupportedException("Nobody else comes");
}

ControlledFight::Player ControlledFight::Enter(TemplateName kind) {
  const CharacterSurroundings run{*world, *environment, *this, models, map, configs, Difficulty::Normal};
  // The hero is on one side and everybody else on the other, so that their blows can hit each
  // other.
  const auto args = CreateTemplateArgs(run, HERO, 1, {0, 0}, kind == TemplateName::Hero ? "A" : "B");
  Entity& entity = *world->CreateEntity(kind, args);
  // Creation takes some frames, and the components asked for below may be missing until it is
  // complete.
  EXPECT_TRUE(RunUntil([&] { return entity.Require<EntityCreationPromiseComponent>().IsCompleted(); }));

  const auto& control = entity.Require<HeroStateMachineComponent>();
  Player player{entity,
                control.UserInput(),
                control.HeroStateMachine(),
                control.StateMachineHero(),
                entity.Require<Skills::SkillComponent>().Character(),
                entity.Require<MovementComponent>(),
                std::make_shared<std::vector<std::string>>()};
  // The listener holds its own share of the list, so it stays valid when the Player is returned or
  // copied, and every copy reads the same list.
  player.machine.ListenToPreStateTransition([states = player.states](std::string_view, std::string_view next,
                                                                     bool) { states->emplace_back(next); });
  // Not everyone has aether, hence the check. The amount keeps skills from failing for lack of it.
  if (auto* const aether = entity.GetComponent<AetherComponent>()) aether->Add(1000);
  player.input.SetRunDirection(Direction::Right, false);
  EXPECT_TRUE(RunUntilIn(player, "Idle"));
  // Throws away the transitions of the arrival, so that a test starts with an empty list.
  player.States();
  return player;
}

void ControlledFight::Stun(const Player& player, float seconds) {
  const auto stun = std::make_shared<Modifiers::StunModifierConfig>();
  stun->weightLevel = "Ultimate";
  stun->duration = seconds;
  // The fighter is both the source and the target, so no second one is needed.
  player.character.AddModifier(damageSystem->CreateModifier(std::make_shared<Modifiers::ModifierInfo>(stun),
                                                            {player.entity, player.entity}));
}

// Asks before each frame: a condition that already holds costs no frame, and one that counts its
// calls counts frames. It gives up after 600.
bool ControlledFight::RunUntil(const std::function<bool()>& condition) {
  for (int frame = 0; frame < 600; ++frame) {
    if (condition()) return true;
    RunFrames(1);
  }
  return false;
}

// Sees the state between frames only; one that is entered and left within a frame is found in
// States().
bool ControlledFight::RunUntilIn(const Player& player, std::string_view state) {
  return RunUntil([&] { return player.State() == state; });
}
