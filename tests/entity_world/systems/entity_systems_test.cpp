/*
 * Runs small recording systems inside a real EntityWorld and checks when the system base classes
 * hand work over. A test registers systems for a stage of the game loop, creates entities, drives
 * the world through Draw, Update and LateUpdate, and then reads what the systems noted. Process is
 * private in the recorders, so it is the world that calls it. Expected ids depend on the order of
 * creation, since a new world numbers its entities from 0. The last two tests cover lookup by
 * class and set-up through modules.
 */
#include <gmock/gmock.h>

#include <future>

#include "entity_world/systems/delayed_entity_system.h"
#include "entity_world/systems/entity_processing_system.h"
#include "entity_world/systems/interval_entity_system.h"
#include "entity_world/systems/processing_system.h"
#include "entity_world/templates/entity_module.h"
#include "support/application_test.h"
#include "support/message_of.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using namespace std::chrono_literals;

class Creature : public IComponent {
 public:
  int steps = 0;
};

// Any base, with its per-entity step written down.
template <class Base>
class Noting : public Base {
 public:
  using Base::Base;
  std::vector<int> ids;

 private:
  // Notes the id and not the pointer, because an entity object can be used again after its
  // deletion.
  void Process(Entity* entity) override { ids.push_back(entity->Id()); }
};

class EntitySystemsTest : public ApplicationTest {
 protected:
  // Registers a new system at layer 0 and gives back the reference that SetSystem returns, so a
  // test can read the recorder while the world drives it.
  template <class System, class... Args>
  System& Add(GameLoopType stage, Args&&... args) {
    return world->SystemManager().SetSystem(std::make_shared<System>(std::forward<Args>(args)...), stage, 0);
  }

  // The Creature component is what makes an entity match Aspect::All<Creature>().
  Entity* CreateBody() {
    Entity* const entity = world->CreateEntity();
    entity->AddComponent(std::make_shared<Creature>());
    return entity;
  }

  std::shared_ptr<EntityWorld> world = std::make_shared<EntityWorld>();
};

class TimedSystem : public EntityProcessingSystemWithTime {
 public:
  using EntityProcessingSystemWithTime::EntityProcessingSystemWithTime;
  std::vector<float> deltas;

 private:
  void Process(Entity*, float deltaTime) override { deltas.push_back(deltaTime); }
};

// The timed systems run in LateUpdate, which is given no delta, so they use one kept from an
// earlier stage: with true the 0.5 of Update, with false the 0.25 of Draw.
TEST_F(EntitySystemsTest, TimedSystemsPassOverWhatIsBeingDeleted) {
  auto& sim = Add<TimedSystem>(GameLoopType::LateUpdate, Aspect::All<Creature>(), true);
  auto& view = Add<TimedSystem>(GameLoopType::LateUpdate, Aspect::All<Creature>(), false);
  auto& untimed = Add<Noting<EntityProcessingSystem>>(GameLoopType::LateUpdate, Aspect::All<Creature>());
  CreateBody();
  // Entity 1 is deleted before the Update, so it is gone by the time the systems run.
  CreateBody()->Delete();
  Entity* const doomed = CreateBody();
  world->Draw(0.25f);
  world->Update(0.5f);
  // Entity 2 is deleted after the Update and is still in the world during LateUpdate. The timed
  // systems skip it and note one delta, for entity 0, while the untimed one still receives it.
  doomed->Delete();
  world->LateUpdate();
  EXPECT_THAT(sim.deltas, ElementsAre(0.5f));
  EXPECT_THAT(view.deltas, ElementsAre(0.25f));
  EXPECT_THAT(untimed.ids, ElementsAre(0, 2));
}

class ClockSystem : public EntitySystemWithTime {
 public:
  float time = 0;

 private:
  void Process(float deltaTime) override { time += deltaTime; }
};

// SetEnabled(false) has no effect on a system without entities: the clock still gains 0.5 in the
// first pass. The entity system does stop, and the missed pass isn't made up, so after the second
// Toggle entity 0 is noted once.
TEST_F(EntitySystemsTest, OnlySystemsWithEntitiesCanBeDisabled) {
  auto& clock = Add<ClockSystem>(GameLoopType::Update);
  auto& bodies = Add<Noting<EntityProcessingSystem>>(GameLoopType::Update, Aspect::All<Creature>());
  CreateBody();
  clock.SetEnabled(false);
  bodies.Toggle();
  world->Update(0.5f);
  EXPECT_EQ(clock.time, 0.5f);
  EXPECT_THAT(bodies.ids, IsEmpty());
  bodies.Toggle();
  world->Update(0.5f);
  EXPECT_THAT(bodies.ids, ElementsAre(0));
}

class CountingSystem : public EntityComponentProcessingSystem<Creature> {
 private:
  void Process(Entity*, Creature& body) override { ++body.steps; }
};

TEST_F(EntitySystemsTest, HandsComponentsOver) {
  Add<CountingSystem>(GameLoopType::Update);
  // This entity has no Creature, so the system must pass it over; there is no component to bind
  // the reference to.
  world->CreateEntity();
  const Entity* const entity = CreateBody();
  world->Update(1);
  EXPECT_EQ(entity->Require<Creature>().steps, 1);
}

// A pass takes at most 50 entities, so 120 need three passes of 50, 50 and 20, and the fourth adds
// nothing. Ascending ids show that the queue is worked off in the order it was filled.
TEST_F(EntitySystemsTest, AQueueIsWorkedOffInPortions) {
  auto& queue = Add<Noting<QueueProcessingSystem>>(GameLoopType::Update);
  for (int i = 0; i < 120; ++i) queue.AddToQueue(world->CreateEntity());
  std::vector<std::size_t> processed;
  for (int pass = 0; pass < 4; ++pass) {
    world->Update(1);
    processed.push_back(queue.ids.size());
  }
  EXPECT_THAT(processed, ElementsAre(50, 100, 120, 120));
  EXPECT_TRUE(std::is_sorted(queue.ids.begin(), queue.ids.end()));
}

TEST_F(EntitySystemsTest, AQueuePassesOverWhatIsGone) {
  // Runs in LateUpdate so that the Update below can remove the deleted entity without working off
  // the queue.
  auto& queue = Add<Noting<QueueProcessingSystem>>(GameLoopType::LateUpdate);
  Entity* const doomed = world->CreateEntity();
  queue.AddToQueue(doomed);
  queue.AddToQueue(world->CreateEntity());
  doomed->Delete();
  world->Update(1);
  // The same object now stands for a new entity, so the queued pointer alone looks valid. The
  // queue has to notice that the entity it was given is gone, or the newcomer would be processed
  // though nobody queued it.
  ASSERT_EQ(world->CreateEntity(), doomed) << "the test needs the object to be used again";
  world->LateUpdate();
  EXPECT_THAT(queue.ids, ElementsAre(1));
}

TEST_F(EntitySystemsTest, TagSystemsFollowTheTag) {
  auto& system = Add<Noting<TagSystem>>(GameLoopType::Update, "king");
  auto& interval = Add<Noting<IntervalTagSystem>>(GameLoopType::Update, 2s, "king");
  // Nothing bears the tag yet, but the interval already runs: 1 s of 2 s.
  world->Update(1s);
  Entity* const first = world->CreateEntity();
  first->SetTag("king");
  // Completes the 2 s, so the interval system sees entity 0. The pass after it brings the next
  // interval to just 1 s, while the plain system has moved on to entity 1 with the tag.
  world->Update(1s);
  first->SetTag("");
  world->CreateEntity()->SetTag("king");
  world->Update(1s);
  EXPECT_THAT(system.ids, ElementsAre(0, 1));
  EXPECT_THAT(interval.ids, ElementsAre(0));
}

// At 30 ms a pass, pass 4 reaches 120 ms and keeps 20. Passes 5 to 7 bring that to 110, so the
// system runs in pass 7 and not in 8, and keeps 10. Pass 10 reaches exactly 100 while the system
// is disabled, which leaves 0, so the 30 ms after enabling don't complete an interval.
TEST_F(EntitySystemsTest, IntervalsCarryTheirExcessOver) {
  auto& system =
      Add<Noting<IntervalEntityProcessingSystem>>(GameLoopType::Update, 100ms, Aspect::All<Creature>());
  CreateBody();
  std::vector<int> passes;
  for (int pass = 1; pass <= 10; ++pass) {
    // The interval that ends in the tenth pass is used up unseen.
    system.SetEnabled(pass != 10);
    world->Update(30ms);
    if (!system.ids.empty()) passes.push_back(pass);
    system.ids.clear();
  }
  EXPECT_THAT(passes, ElementsAre(4, 7));
  system.SetEnabled(true);
  world->Update(30ms);
  EXPECT_THAT(system.ids, IsEmpty());
}

class BombSystem : public DelayedEntityProcessingSystem {
 public:
  using DelayedEntityProcessingSystem::DelayedEntityProcessingSystem;
  std::vector<Engine::Ticks> excesses;

 private:
  void Process(Entity*, Engine::Ticks accumulatedDelta) override { excesses.push_back(accumulatedDelta); }
};

// Time counts from StartDelayedRun, so the second before it is ignored. The first 60 ms leave 40
// of the 100; the next 60 overshoot by 20, which is the excess handed to Process. That ends the
// run, and the last second triggers nothing.
TEST_F(EntitySystemsTest, DelayedSystemsRunOnce) {
  auto& bomb = Add<BombSystem>(GameLoopType::Update, Aspect::All<Creature>());
  CreateBody();
  EXPECT_THROW(bomb.Stop(), Engine::NullReferenceException);
  world->Update(1s);
  bomb.StartDelayedRun(100ms);
  world->Update(60ms);
  EXPECT_EQ(bomb.GetRemainingTimeUntilProcessing(), 40ms);
  world->Update(60ms);
  world->Update(1s);
  EXPECT_THAT(bomb.excesses, ElementsAre(20ms));
  EXPECT_FALSE(bomb.IsRunning());
  EXPECT_EQ(bomb.GetRemainingTimeUntilProcessing(), 0ms);
}

// Finishes only when its neighbour has started.
class MeetingSystem : public EntitySystemWithTime {
 public:
  // Not owned, and to be set before the first Update, since Process follows it unchecked.
  MeetingSystem* neighbour = nullptr;
  bool hasMet = false;
  bool fails = false;
  // Good for a single pass: a promise takes one value and gives out its future once.
  std::promise<void> started;

 private:
  void Process(float) override {
    started.set_value();
    // If the systems ran one after the other, the first would wait in vain for its neighbour; the
    // limit of 10 s then fails the test instead of hanging it.
    hasMet = neighbour->started.get_future().wait_for(10s) == std::future_status::ready;
    if (fails) throw Engine::Exception("broken");
  }
};

TEST_F(EntitySystemsTest, AsynchronousSystemsRunAtTheSameTime) {
  const auto first = std::make_shared<MeetingSystem>();
  const auto second = std::make_shared<MeetingSystem>();
  first->neighbour = second.get();
  second->neighbour = first.get();
  first->fails = true;
  for (const auto& system : {first, second}) {
    world->SystemManager().SetSystem(system, GameLoopType::Update, 0, ExecutionType::Asynchronous);
  }
  // The exception of one system reaches the caller of Update. Both flags are read right
  // afterwards, so Update must have waited for the other system too.
  EXPECT_THROW(world->Update(1), Engine::Exception);
  EXPECT_TRUE(first->hasMet && second->hasMet);
}

TEST_F(EntitySystemsTest, AreFoundByTheirExactClass) {
  SystemManager& systems = world->SystemManager();
  const auto clock = std::make_shared<ClockSystem>();
  systems.SetSystem(clock, GameLoopType::Update, 1);
  EXPECT_EQ(&systems.GetSystem<ClockSystem>(), clock.get());
  // A base class doesn't find the systems derived from it: GetSystem throws and GetSystems gives
  // an empty list.
  EXPECT_THROW(systems.GetSystem<EntitySystemWithTime>(), Engine::KeyNotFoundException);
  EXPECT_THAT(systems.GetSystems<EntitySystemWithTime>(), IsEmpty());

  // Registering the same instance again still leaves one call per Update, 0.5 and not 1, but the
  // lookup counts two entries and refuses to choose.
  systems.SetSystem(clock, GameLoopType::Update, 1);
  world->Update(0.5f);
  EXPECT_EQ(clock->time, 0.5f);
  EXPECT_THAT(MessageOf([&] { systems.GetSystem<ClockSystem>(); }),
              testing::MatchesRegex("System list contains more than one element of type .*"));
}

class LoadingSystem : public EntitySystemWithTime {
 public:
  // Loads minus unloads: 1 after one load, 0 once it is released again.
  int loads = 0;

 private:
  void LoadContent() override { ++loads; }
  void UnloadContent() override { --loads; }
  void Process(float) override {}
};

class Spark : public ComponentPoolable {};

class SparkTemplate : public IEntityTemplate {
  Entity* BuildEntity(Entity* entity, EntityWorld&, const std::shared_ptr<TemplateArgs>&) override {
    entity->AddComponentFromPool<Spark>();
    return entity;
  }
};

TEST_F(EntitySystemsTest, ModulesSetAWorldUp) {
  EntityModule module;
  // The class given to Declare decides which settings the braces hold: stage and layer for a
  // system, the name for a template.
  module.Declare<LoadingSystem>({.gameLoopType = GameLoopType::LateUpdate, .layer = 3});
  module.Declare<SparkTemplate>({.name = "Spark"});
  module.Declare<Spark>({.isSupportMultiThread = true});
  world->InitializeAll({module});
  // The second initialization must not load the content again, so loads stays 1; GetSystem would
  // also throw if the system were now listed twice.
  world->InitializeAll({module});
  const auto& system = world->SystemManager().GetSystem<LoadingSystem>();
  EXPECT_EQ(system.loads, 1);
  EXPECT_TRUE(world->CreateEntityFromTemplate("Spark", nullptr)->HasComponent<Spark>());
  world->UnloadContent();
  EXPECT_EQ(system.loads, 0);
}

}  // namespace
