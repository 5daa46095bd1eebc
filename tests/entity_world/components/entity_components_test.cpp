/*
 * Checks time scales, tags, debug messages and layer names of entities. The time tests update a
 * real world with one system, which takes the entities that have a WalkComponent and notes the
 * time given to them. That time is the world's, scaled by the entity's own TimeScaleComponent.
 * What fails inside the system ends up in the log and doesn't reach the caller of Update.
 */
#include <gmock/gmock.h>

#include "entity_world/components/debug_component.h"
#include "entity_world/components/entity_layer_name.h"
#include "entity_world/components/entity_tag_component.h"
#include "entity_world/components/time_scale_component.h"
#include "entity_world/entity_world.h"
#include "entity_world/systems/entity_processing_system_with_local_time_scale.h"
#include "support/application_test.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Pair;

class WalkComponent final : public IComponent {};

class WalkSystem final : public EntityProcessingSystemWithLocalTimeScale {
 public:
  WalkSystem() : EntityProcessingSystemWithLocalTimeScale(Aspect::All<WalkComponent>(), true) {}

  std::vector<std::pair<int, float>> steps;

 protected:
  // Runs before the entities of an update, so `steps` holds the latest update alone.
  void Begin() override { steps.clear(); }
  void OnProcess(Entity* entity, float deltaTime) override {
    // Lets a negative time scale make an entity fail.
    if (deltaTime < 0) throw Engine::Exception("walked back in time");
    steps.emplace_back(entity->Id(), deltaTime);
  }
};

class LocalTimeTest : public ApplicationTest {
 protected:
  LocalTimeTest() { world->SystemManager().SetSystem(system, GameLoopType::Update, 0); }

  TimeScaleComponent& AddWalker(float timeScale) {
    // The tests rely on identifiers that count from 0 in the order of creation.
    Entity* const entity = world->CreateEntity();
    entity->AddComponent(std::make_shared<WalkComponent>());
    entity->AddComponent(std::make_shared<TimeScaleComponent>(timeScale));
    return entity->Require<TimeScaleComponent>();
  }

  std::shared_ptr<EntityWorld> world = std::make_shared<EntityWorld>();
  std::shared_ptr<WalkSystem> system = std::make_shared<WalkSystem>();
};

TEST_F(LocalTimeTest, EachEntityWalksInItsOwnTime) {
  TimeScaleComponent& slow = AddWalker(0.5f);
  TimeScaleComponent& struck = AddWalker(1);
  // An Unpause without a Pause doesn't count ahead. Two pauses less one leave one, so `struck`
  // stands still, while `slow` gets 0.25 * 0.5 = 0.125.
  struck.Unpause();
  struck.Pause();
  struck.Pause();
  struck.Unpause();
  world->Update(0.25f);
  EXPECT_THAT(system->steps, ElementsAre(Pair(0, 0.125f)));

  struck.Unpause();
  slow.ChangeTimeScaleTo(2);
  world->Update(0.25f);
  EXPECT_THAT(system->steps, ElementsAre(Pair(0, 0.5f), Pair(1, 0.25f)));
  slow.ReturnToOriginalTimeScale();
  EXPECT_EQ(slow.TimeScale(), 0.5f);
}

TEST_F(LocalTimeTest, AFailureInOneEntityDoesntStopTheOthers) {
  // Entity 0 gets 0.25 * -1 and throws, entity 1 lacks the component, and entity 2 still walks.
  AddWalker(-1);
  world->CreateEntity()->AddComponent(std::make_shared<WalkComponent>());  // without a time of its own
  AddWalker(1);
  world->Update(0.25f);
  EXPECT_THAT(system->steps, ElementsAre(Pair(2, 0.25f)));
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("walked back in time"), HasSubstr("TimeScaleComponent")));
}

class EntityComponentsTest : public ApplicationTest {};

TEST_F(EntityComponentsTest, TagsAreKeptBesideNone) {
  EntityTagComponent tags;
  EXPECT_FALSE(tags.IsBoss());
  tags.AddTag(EntityTag::Boss);
  EXPECT_TRUE(tags.IsBoss());
  EXPECT_EQ(static_cast<int>(tags.Tag()), 6);
  tags.RemoveTag(EntityTag::Boss);
  EXPECT_EQ(tags.Tag(), EntityTag::None);
}

TEST_F(EntityComponentsTest, MessagesAreMadeOnlyWhileDebugging) {
  DebugComponent debug(false);
  // A message may come as a function. This one throws when called, which proves that it isn't
  // called while debugging is off.
  debug.Log([]() -> std::string { throw Engine::Exception("nobody asked"); });
  debug.Log("unheard");
  EXPECT_THAT(TakeLog(), IsEmpty());
  debug.Enable();
  debug.Log([] { return "provided"; });
  debug.Log("given");
  EXPECT_THAT(TakeLog(), ElementsAre("info: provided", "info: given"));
}

TEST_F(EntityComponentsTest, LayersAreFoundByTheirNames) {
  using namespace EntityLayerNameMethods;
  // These names are numbered from 1: UI is 1, Gate 2 and CreatureEntity 6. UI is a layer but not
  // one for entities, so index 1 is refused.
  Engine::Layers::Current().Define(
      {"UI", "Gate", "ProjectileEntity", "HardBlock", "SoftBlock", "CreatureEntity"});
  EXPECT_EQ(ToLayerIndex(EntityLayerName::Gate), 2);
  EXPECT_EQ(ToLayerMask(EntityLayerName::Gate), 1u << 2);
  EXPECT_EQ(FromIndex(6), EntityLayerName::CreatureEntity);
  EXPECT_THROW(FromIndex(1), Engine::ArgumentException);
}

}  // namespace
