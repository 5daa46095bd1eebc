/*
 * Tests parts that surround the rules of a run: the loop that calls its observers every frame, the
 * camera borders that follow the gates, the spawner and the drops of equipment. The first works
 * with the frames alone. For the camera, gate events are raised by hand on rules that were never
 * started, and for the drops, deaths are raised by hand on the damage system, so each part is seen
 * without a whole run around it.
 */
#include <gmock/gmock.h>

#include "characters/cache_template_args_component.h"
#include "dungeon/model/dungeon_logic.h"
#include "dungeon/rewards/equipment_drop_system.h"
#include "dungeon/rewards/power_up_runes.h"
#include "dungeon/rules_test.h"
#include "dungeon/run/entity_spawner.h"
#include "dungeon/run/stage_camera_controller.h"
#include "dungeon/run/update_game_loop.h"
#include "engine/camera/camera_boundaries.h"
#include "engine/camera/camera_controller.h"
#include "engine/core/clock.h"
#include "foundation/utils.h"
#include "support/characters_test.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// ---- the loop ----

struct Observer final : SimTimeObserver {
  void OnSimTime(float dt) override {
    // Noted before the throw, so the failing observer too has an entry for the frame that broke.
    times.push_back(dt);
    if (std::exchange(isBroken, false)) throw Engine::Exception("broken");
  }

  std::vector<float> times;
  bool isBroken = false;
};

class UpdateGameLoopTest : public ApplicationTest {};

TEST_F(UpdateGameLoopTest, CallsEverybodyOnceAFrameAndLosesOneFrameToAFailure) {
  const std::array observers{std::make_shared<Observer>(), std::make_shared<Observer>(),
                             std::make_shared<Observer>()};
  auto loop = std::make_shared<UpdateGameLoop>("Dungeon", 60);
  loop->Start();
  for (const auto& observer : observers) loop->RegisterSimTimeObserver(observer);
  // Neither registering an observer twice nor registering null has an effect: the first observer
  // still gets one call a frame.
  loop->RegisterSimTimeObserver(observers[0]);
  loop->RegisterSimTimeObserver(nullptr);

  RunFrames(1, 0.25);
  observers[1]->isBroken = true;
  RunFrames(1, 0.125);
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("broken\n ")));
  Engine::Clock::Current().SetTimeScale(0);
  RunFrames(1);
  EXPECT_THAT(observers[0]->times, ElementsAre(0.25f, 0.125f, 0));
  // Observers are called in the order of registration, and the failure ends the frame: the first
  // had its turn, the third misses 0.125 and is back in the next frame. A time scale of 0 still
  // brings a call, with a step of 0.
  EXPECT_THAT(observers[2]->times, ElementsAre(0.25f, 0));

  loop = nullptr;
  RunFrames(1);
  EXPECT_EQ(observers[0]->times.size(), 3u) << "it ends with its last holder";
}

// ---- the camera ----

class StageCameraTest : public RulesTest {
 protected:
  // Shows 20 units.
  StageCameraTest() {
    DungeonLogic::DefaultDungeonEnvironment::Gates gates;
    for (const float x : {30.0f, 60.0f}) {
      gates.emplace_back(Engine::NewObject("Gate"));
      gates.back()->transform.SetPosition({x, 0, 0});
    }
    environment = std::make_shared<DungeonLogic::DefaultDungeonEnvironment>(*this, gates);
    environment->SetHero(hero);
    rules = std::make_shared<DungeonLogic::DungeonLogic>(environment);

    Engine::SceneObject& camera = Engine::NewObject("Camera");
    // The height is chosen so that height times aspect gives a width of 20, whatever the screen of
    // the test is.
    camera.Add<Engine::Camera>().height = 20 / Utils::GetAspect();
    camera.Add<Engine::CameraController>();
    boundaries = camera.Add<Engine::CameraBoundaries>();
    boundaries->SetLeft(0);
    boundaries->SetRight(100);
    // Comes last, when the borders 0 and 100 are set. The controller pulls the right one in to the
    // first gate at once, and returns to 100 after the last gate.
    camera.Add<StageCameraController>(*rules);
  }

  std::shared_ptr<DungeonLogic::DungeonLogic> rules;
  Engine::Ref<Engine::CameraBoundaries> boundaries;
};

TEST_F(StageCameraTest, ShowsTheNextStageWhenItsGateOpensAndLeavesTheLastOneBehindTheHero) {
  EXPECT_EQ(boundaries->Right(), 30);
  hero->position.x = 26;
  rules->gateCycleEvent.Raise(1, DungeonLogic::DungeonLogic::GateCycle::Opened);
  RunFrames(2, 0.1);
  EXPECT_GT(boundaries->Right(), 30) << "it glides";
  // The picture reaches 10 to each side, so with the hero at 26 in its middle it would end at 36.
  // Up to there the border has to glide, or the view would jump; beyond that it is out of sight
  // and can go straight to 60.
  EXPECT_LT(boundaries->Right(), 36);
  RunFrames(6, 0.1);
  EXPECT_EQ(boundaries->Right(), 60);
  EXPECT_EQ(boundaries->Left(), 0) << "the hero may still go back";

  hero->position.x = 33;
  RunFrames(20, 0.1);
  // The hero has passed the gate at 30, which now becomes the left border, so the picture can't go
  // back to the first stage.
  EXPECT_EQ(boundaries->Left(), 30);

  rules->gateCycleEvent.Raise(2, DungeonLogic::DungeonLogic::GateCycle::Opened);
  RunFrames(2, 0.1);
  // With the hero at 33 the picture ends at about 43, well short of the old border at 60, so there
  // is nothing to glide over and the border is moved at once.
  EXPECT_EQ(boundaries->Right(), 100) << "he is far enough from the edge of the picture";
}

TEST_F(StageCameraTest, GlidesOnAScreenThatHasBecomeWider) {
  // The height of the camera stays, so the picture is now 30 wide and reaches 15 from its middle:
  // 26 + 15 is the 41 below.
  Engine::Screen::Current().width *= 1.5f;
  hero->position.x = 26;
  rules->gateCycleEvent.Raise(1, DungeonLogic::DungeonLogic::GateCycle::Opened);
  RunFrames(6, 0.1);
  EXPECT_LT(boundaries->Right(), 41) << "he isn't in the middle yet";
}

// ---- who comes, and what he leaves ----

class EntitySpawnerTest : public CharactersTest {
 protected:
  EntitySpawnerTest() {
    // In time for the first spawn, though the spawner itself was built before this body runs.
    models.AddDefinition(
        {"1_1", Engine::Resources::Current().Require<Engine::Template>("Characters/Group_1/1/1_1")});
  }

  Entity& Spawn(SpawnSource source, const std::string& group = "B") {
    Entity* spawned = nullptr;
    spawner.SpawnEntity(CharacterId(1, 1), 1, 3, 0, source, Direction::Left, {1}, group)
        .Then([&](Entity* entity) { spawned = entity; });
    // The promise may be kept some frames later, so the frames run until the entity has arrived.
    // The callback writes to a local variable, which is why this function must not return earlier.
    WaitUntil([&] { return spawned != nullptr; });
    return *spawned;
  }

  EntitySpawner spawner{{.world = *world,
                         .configManager = configs,
                         .mapCollider = map,
                         .environment = *environment,
                         .difficulty = Difficulty::Normal,
                         .characterGameObjectPool = models}};
};

TEST_F(EntitySpawnerTest, TellsOfASpawnAtOnceAndTurnsWhoIsReady) {
  std::vector<std::int64_t> told;
  spawner.entitySpawnEventHandler.Subscribe([&](const EntitySpawner::EntitySpawnEventArgs& args) {
    EXPECT_EQ(args.basicStats.name, "Ilven");
    told.push_back(args.uniqueId);
  });
  const Entity& first = Spawn(SpawnSource::Skill);
  EXPECT_EQ(first.Require<MovementComponent>().FacingDirection(), Direction::Left);
  EXPECT_EQ(first.Require<MovementComponent>().MovingDirection(), glm::vec2(-1, 0));
  EXPECT_EQ(first.Group(), "B");
  const Entity& second = Spawn(SpawnSource::Skill);
  EXPECT_THAT(told, ElementsAre(first.UniqueId(), second.UniqueId()));
  // An unknown character fails in the call itself, not through the promise, and no listener is
  // told: the count stays at 2.
  EXPECT_THROW(spawner.SpawnEntity(CharacterId(9, 9), 1, 0, 0, SpawnSource::Skill, Direction::Left, {1}, "B"),
               Engine::Exception);
  EXPECT_EQ(told.size(), 2u);
}

TEST_F(EntitySpawnerTest, EachPlannedKillBringsOneItem) {
  const EquipmentDropSystem::Node node{.equipmentDropChance = 1, .equipmentId = 101, .maxEquipmentDrop = 99};
  const auto drops = std::make_shared<EquipmentDropSystem>(node, configs);
  int count = 0;
  drops->dropEvent.Subscribe([&](const EquipmentConfigId&) { ++count; });
  // Plans for three monsters. The node would allow 99 items, so the limit of 3 below comes from
  // this number.
  drops->Prepare(3, *damageSystem);

  const auto die = [&](Entity& dead) {
    // Raises the event without harming the entity, so the same one can die again and again.
    damageSystem->entityDeathEventHandlerEarly.Raise({.byWhom = nullptr, .entity = &dead});
  };
  Entity& summoned = Spawn(SpawnSource::Skill);
  Entity& friendly = Spawn(SpawnSource::Dungeon_System, "A");
  for (int i = 0; i < 5; ++i) {
    die(summoned);
    die(friendly);
  }
  // Ten deaths bring nothing: one entity was called by a skill, the other belongs to group A.
  // Neither is a monster that the dungeon planned.
  EXPECT_EQ(count, 0);
  Entity& monster = Spawn(SpawnSource::Dungeon_System);
  for (int i = 0; i < 5; ++i) die(monster);
  EXPECT_GE(count, 1);
  EXPECT_LE(count, 3) << "there are no more kills than monsters";
}

}  // namespace
