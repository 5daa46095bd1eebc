/*
 * Sets up a fight with the shipped data and brings characters into it. The constructor loads the
 * configs, prepares camera and environment and then adds the systems that build on them. Add and
 * SpawnEntity both create characters from the arguments of ArgsFor, but Add runs frames until the
 * character is complete, while SpawnEntity leaves a promise. The other helpers steer characters
 * that have already been created.
 */
#include "support/characters_test.h"

#include "ai/ai_component.h"
#include "character_control/hero_state_machine.h"
#include "character_control/input/default_user_input.h"
#include "characters/fight_systems.h"
#include "engine/camera/camera_boundaries.h"
#include "engine/camera/camera_controller.h"
#include "entity_world/components/character_model_loader.h"
#include "entity_world/components/entity_creation_promise_component.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/dungeons/difficulty.h"
#include "projectiles/projectile_template.h"

using JsonConfig::Model::HeroAndMonsterConfig;

CharactersTest::CharactersTest() : FightTest(ASSETS_FOLDER, Systems::None) {
  // Loaded at once, because the systems below are given the configs and Add reads a character's
  // row from them without waiting.
  configs->Init(Utils::Context::Dungeon, ResourceLoadMode::Instantly);
  RegisterCharacterTemplates(*world);

  Engine::SceneObject& camera = Engine::Camera::Main()->Object();
  camera.Add<Engine::CameraController>().smoothness = {0, 0};
  auto& boundaries = camera.Add<Engine::CameraBoundaries>();
  boundaries.SetLeft(-20);
  boundaries.SetRight(20);
  // Built only now, since it takes the camera that FightTest has put up, with its controller and
  // boundaries, and the finished map.
  environment.emplace(Skills::DefaultEnvironment::Dependencies{.camera = Engine::Camera::Main(),
                                                               .uiRoot = Engine::NewObject("UI"),
                                                               .promiseWorld = *world,
                                                               .characterToControl = CharacterId(1, 1),
                                                               .bossCharId = std::nullopt,
                                                               .gameLoop = {},
                                                               .mapColliders = map});

  world->SetTemplate(TemplateName::Projectile, std::make_unique<ProjectileTemplate>());
  damageSystem = AddFightSystems(*world, *environment, configs, world->ObtainNextEntityUniqueId());
}

std::shared_ptr<TemplateArgs> CharactersTest::ArgsFor(const CharacterId& id, const glm::vec2& position,
                                                      const std::string& group, int level) {
  // The fixture hands itself over as the Spawner, so that characters who summon others do it
  // through SpawnEntity below.
  return CreateTemplateArgs({*world, *environment, *this, models, map, configs, Difficulty::Normal}, id,
                            level, position, group);
}

Entity& CharactersTest::Add(const CharacterId& id, const glm::vec2& position, const std::string& group,
                            int level) {
  // The model is entered in the pool under the character's id before the entity is created, as the
  // arguments refer to this pool.
  models.AddDefinition({id.StringValue(), Engine::Resources::Current().Require<Engine::Template>(
                                              CharacterModelLoader::ShowPath(id))});
  // The row names the template, so heroes and monsters can both be added here.
  const auto& row = configs->GetConfig<HeroAndMonsterConfig>().FindBasicStats(id);
  Entity& character = *world->CreateEntity(row.ShowTemplateName(), ArgsFor(id, position, group, level));
  const auto& creation = character.Require<EntityCreationPromiseComponent>();
  // At most 600 frames of 1/60 s, which is 10 seconds of game time. It stops at the first frame
  // after which the character is complete.
  for (int i = 0; i < 600 && !creation.IsCompleted(); ++i) RunFrames(1);
  if (!creation.IsCompleted()) throw Engine::Exception(id.StringValue() + " doesn't get ready");
  return character;
}

Entity& CharactersTest::AddReadyHero() {
  Entity& hero = AddHero();
  // A hero whose creation is completed may still be in the state "Spawn", so completion alone
  // isn't enough to steer it.
  WaitUntil([&] { return StateOf(hero) != "Spawn"; });
  return hero;
}

Entity& CharactersTest::AddMindless(int group, const glm::vec2& position) {
  Entity& monster = Add(CharacterId(group, 1), position);
  // Switched off before the interruption: the frames that Add has run may have let it begin a
  // skill, and it must not choose another one afterwards.
  monster.Require<AISystem::AIComponent>().manualEnable = false;
  FighterOf(monster).InterruptOngoingSkills();
  return monster;
}

std::string_view CharactersTest::StateOf(const Entity& character) {
  return character.Require<HeroStateMachines::HeroStateMachineComponent>()
      .HeroStateMachine()
      .GetCurrentStateName();
}

void CharactersTest::Cast(const Entity& caster, const std::string& skill) {
  FighterOf(caster).CastSkill(SkillId(skill), SkillCastingSource::FromUserInput());
}

// Runs no frames itself, so the character may be completed only later. It uses the monster
// template for any id, ignores the source and leaves the pool of models as it is.
Engine::Promise<Entity*> CharactersTest::SpawnEntity(const CharacterId& id, int level, float spawnX,
                                                     float spawnY, SpawnSource, Direction facingDirection,
                                                     const std::vector<int>& spawnSkillLevelPool,
                                                     const std::string& entityGroup) {
  const auto args = ArgsFor(id, {spawnX, spawnY}, entityGroup, level);
  args->SetEntry(TemplateArgsName::SpawnSkillLevelPool, spawnSkillLevelPool);
  return world->CreateEntityAsPromise(TemplateName::Monster, args).Then([facingDirection](Entity* character) {
    // Done in Then, because the entity is there to be turned only once the promise is fulfilled.
    character->Require<MovementComponent>().SetFacingDirection(facingDirection);
    return character;
  });
}
