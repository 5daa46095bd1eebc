/*
 * Checks when an entity joins the fight while its components are still loading. Load stands for
 * such work: a promise that resolves or fails after some frames. MonsterTemplate builds entities
 * whose skills wait for their model, FightSystem notes which entities a pass reaches, and joined
 * collects the unique ids that the world announces. Run moves both the engine's frames, in which
 * loads end, and the entity world's update, in which systems see the result.
 */
#include "entity_world/promise_world.h"

#include <gmock/gmock.h>

#include "engine/tasks/task_runner.h"
#include "entity_world/components/entity_creation_promise_component.h"
#include "entity_world/components/entity_game_object_component.h"
#include "entity_world/entities/entity_group.h"
#include "entity_world/systems/entity_processing_system.h"
#include "entity_world/templates/template_args.h"
#include "support/application_test.h"
#include "support/message_of.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// How many frames a monster's model and its skills take to load; a negative number of frames fails.
constexpr TemplateArgs::Name<int> ModelFrames{"ModelFrames"};
constexpr TemplateArgs::Name<int> SkillFrames{"SkillFrames"};

// Waits for as many frames as the number's size and then looks at its sign: 2 resolves after two
// frames, -2 fails after two. With 0 there is no wait, so the promise is settled before Load
// returns it.
Engine::Task SettleAfter(int frames, Engine::Promise<> loading) {
  for (int i = 0; i < std::abs(frames); ++i) co_await Engine::NextFrame();
  if (frames < 0) {
    loading.Reject(Engine::Exception("the file is broken"));
  } else {
    loading.Resolve();
  }
}

Engine::Promise<> Load(int frames) {
  const Engine::Promise<> loading;
  Engine::TaskRunner::Shared().Start(SettleAfter(frames, loading));
  return loading;
}

class ModelComponent final : public EntityGameObjectComponent {
 public:
  void Prepare(int frames) {
    // WhileAlive keeps Place from running on a component that is gone when the load ends.
    // creationPromise resolves after Place, so whoever waits for it finds the model there.
    Load(frames).Then(Engine::WhileAlive(this, [this] { Place(); })).PassTo(creationPromise);
  }
  void OnCreationComplete() override { gameObject->SetActive(true); }
  void Destroy() override { Engine::Destroy(*gameObject); }

 private:
  void Place() {
    gameObject = Engine::NewObject("Model");
    gameObject->SetActive(false);
  }
};

class SkillsComponent final : public PromiseComponent {
 public:
  void Prepare(const ModelComponent& model, int frames) {
    // Waits for the model as well as for its own load. A failure of either is wrapped together
    // with its cause, so a listener gets "Error at skills" and still finds the first error in the
    // trace.
    Engine::All<void>({model.GetCreationPromise(), Load(frames)})
        .Catch(
            [](const std::exception_ptr& cause) { throw EntityCreationException("Error at skills", cause); })
        .PassTo(creationPromise);
  }
};

class MonsterTemplate final : public IEntityTemplate {
 public:
  Entity* BuildEntity(Entity* entity, EntityWorld&, const std::shared_ptr<TemplateArgs>& args) override {
    entity->SetGroup(args->GetEntry(TemplateArgsName::Group));
    entity->AddComponent(std::make_shared<EntityTypeComponent>(args->GetEntry(TemplateArgsName::EntityType)));
    entity->AddComponent(std::make_shared<EntityCreationPromiseComponent>(entity));

    const auto model = std::make_shared<ModelComponent>();
    model->Prepare(args->GetEntry(ModelFrames));
    // Registered under its base type, by which the tests ask for it with Require. The model is
    // prepared before the skills, as they take its promise.
    entity->AddComponent<EntityGameObjectComponent>(model);
    const auto skills = std::make_shared<SkillsComponent>();
    skills->Prepare(*model, args->GetEntry(SkillFrames));
    entity->AddComponent(skills);
    return entity;
  }
};

class FightSystem final : public EntityProcessingSystem {
 public:
  FightSystem() : EntityProcessingSystem(Aspect::All<SkillsComponent>()) {}

  std::vector<std::int64_t> fighting;
  std::function<void()> onProcess = [] {};

 protected:
  // Forgets the pass before, so fighting holds the entities of the latest pass only.
  void Begin() override { fighting.clear(); }
  void Process(Entity* entity) override {
    fighting.push_back(entity->UniqueId());
    onProcess();
  }
};

class PromiseWorldTest : public ApplicationTest {
 protected:
  PromiseWorldTest() {
    world->SetTemplate(TemplateName::Monster, std::make_unique<MonsterTemplate>());
    world->EntityWorld().SystemManager().SetSystem(system, GameLoopType::Update, 0);
    world->entityCreationEventHandler.Subscribe([this](const PromiseWorld::EntityCreationEventArg& created) {
      joined.push_back(created.entity->UniqueId());
    });
  }

  static std::shared_ptr<TemplateArgs> Monster(int modelFrames, int skillFrames) {
    const auto args = std::make_shared<TemplateArgs>();
    args->SetEntry(TemplateArgsName::EntityType, EntityType::Creature);
    args->SetEntry(TemplateArgsName::Group, EntityGroup::GROUP_B);
    args->SetEntry(ModelFrames, modelFrames);
    args->SetEntry(SkillFrames, skillFrames);
    return args;
  }

  Entity* Create(int modelFrames, int skillFrames) {
    return world->CreateEntity(TemplateName::Monster, Monster(modelFrames, skillFrames));
  }

  void Run(int frames) {
    for (int i = 0; i < frames; ++i) {
      // The engine's frame comes first, so a load that ends in it can already show in the entity
      // world's update of the same round.
      RunFrames(1);
      world->EntityWorld().Update(1.0f / 60);
    }
  }

  std::shared_ptr<PromiseWorld> world = PromiseWorld::Create();
  std::shared_ptr<FightSystem> system = std::make_shared<FightSystem>();
  std::vector<std::int64_t> joined;
};

TEST_F(PromiseWorldTest, JoinsTheFightWhenTheLastComponentIsReady) {
  std::vector<std::string> steps;
  const auto promise = world->CreateEntityAsPromise(TemplateName::Monster, Monster(2, 4));
  promise.Then([&](Entity*) { steps.push_back("creator"); });
  // Asked of the entity manager, since the world itself gives out no entity that is still loading.
  Entity* const monster = world->EntityWorld().EntityManager().GetEntityByUniqueId(1);
  const auto& creation = monster->Require<EntityCreationPromiseComponent>();
  const auto& model = monster->Require<EntityGameObjectComponent>();
  creation.Promise().Then([&](const Entity* entity) {
    EXPECT_TRUE(creation.IsCompleted() && entity->IsEnabled() && model.GameObject()->IsActive());
    steps.push_back("component");
  });
  world->entityCreationEventHandler.Subscribe([&](const PromiseWorld::EntityCreationEventArg& created) {
    EXPECT_EQ(created.entity, monster);
    EXPECT_EQ(created.entityType, EntityType::Creature);
    steps.push_back("announced");
  });

  // Past the model's 2 frames but short of the skills' 4: the entity exists, but the world must
  // not show it yet.
  Run(3);
  EXPECT_TRUE(model.GameObject()) << "the model should be there before the skills are";
  EXPECT_FALSE(model.GameObject()->IsActive());
  EXPECT_EQ(world->GetEntityById(monster->Id()), nullptr);
  EXPECT_EQ(world->GetEntityByUniqueId(1), nullptr);
  EXPECT_TRUE(world->GetEntitiesByGroup(EntityGroup::GROUP_B, EntityType::Creature).IsEmpty());
  EXPECT_THAT(system->fighting, IsEmpty());
  EXPECT_THAT(steps, IsEmpty());

  Run(2);
  // The creator's Then was added first but runs last: the component's promise resolves before the
  // world announces the entity, and the creator hears of it after both.
  EXPECT_THAT(steps, ElementsAre("component", "announced", "creator"));
  EXPECT_EQ(world->GetEntityById(monster->Id()), monster);
  EXPECT_EQ(world->GetEntityByUniqueId(1), monster);
  EXPECT_THAT(system->fighting, ElementsAre(1));
}

TEST_F(PromiseWorldTest, JoinsWithinTheCallWhenNothingNeedsTime) {
  // Both loads settle inside the call, so the entity can be found without running a frame.
  const Entity* const monster = Create(0, 0);
  EXPECT_THAT(joined, ElementsAre(1));
  EXPECT_EQ(world->GetEntityByUniqueId(1), monster);
}

TEST_F(PromiseWorldTest, NeverJoinsWhenAComponentFails) {
  Engine::Failure heard;
  world->CreateEntityAsPromise(TemplateName::Monster, Monster(1, -2))
      .Catch([&](const std::exception_ptr& reason) { heard = Engine::Describe(reason); });
  const Entity* const broken = world->EntityWorld().EntityManager().GetEntityByUniqueId(1);
  Create(1, 3);
  Run(6);
  EXPECT_EQ(heard.message, "Error at skills");
  EXPECT_THAT(heard.trace, HasSubstr("the file is broken"));
  EXPECT_THAT(joined, ElementsAre(2));
  EXPECT_THAT(system->fighting, ElementsAre(2));
  EXPECT_EQ(world->GetEntityByUniqueId(1), nullptr);
  // The failure goes to the promise from CreateEntityAsPromise; the component's own promise
  // neither resolves nor rejects.
  EXPECT_TRUE(broken->Require<EntityCreationPromiseComponent>().Promise().IsPending());
}

TEST_F(PromiseWorldTest, ADeletedEntitysLoadsDontCompleteTheNextOneInItsPlace) {
  const auto deleted = world->CreateEntityAsPromise(TemplateName::Monster, Monster(1, 4));
  Entity* const first = world->EntityWorld().EntityManager().GetEntityByUniqueId(1);
  first->Delete();
  // Gives the deletion a pass to take effect, so that the next entity can get the same object.
  Run(1);
  const Entity* const second = Create(1, 6);
  ASSERT_EQ(second, first) << "the test needs the object to be used again";

  // Five frames after the first monster was made, its load of 4 frames has ended, while the
  // second, 4 frames into its 6, must still wait. Three more frames bring that one to 7.
  Run(4);
  EXPECT_FALSE(second->IsEnabled());
  EXPECT_THAT(joined, IsEmpty());
  Run(3);
  EXPECT_THAT(joined, ElementsAre(2));
  EXPECT_TRUE(deleted.IsPending());
}

TEST_F(PromiseWorldTest, LoadsThatEndAfterTheFightFindItGone) {
  const auto promise = world->CreateEntityAsPromise(TemplateName::Monster, Monster(1, 2));
  world.reset();
  // RunFrames and not Run, which would use the world that is gone. The loads end within these
  // frames with no fight left to join.
  RunFrames(4);
  EXPECT_TRUE(promise.IsPending());
  EXPECT_THAT(joined, IsEmpty());
}

// A lost fight may end in the step of the system that noticed it.
TEST_F(PromiseWorldTest, LastsUntilThePassInWhichItIsDroppedIsOver) {
  Create(0, 0);
  Create(0, 0);
  const std::weak_ptr<PromiseWorld> dropped = world;
  int found = 0;
  system->onProcess = [&] {
    world.reset();
    // The first call drops the test's own reference, yet the world has to outlive the pass. Two
    // monsters are processed and each call finds both, so 2 + 2 = 4.
    found += dropped.lock()->GetEntitiesByGroup(EntityGroup::GROUP_B, EntityType::Creature).Count();
  };
  world->EntityWorld().Update(1.0f / 60);
  EXPECT_EQ(found, 4);
  EXPECT_TRUE(dropped.expired());
}

TEST_F(PromiseWorldTest, UniqueIdsOnlyGrow) {
  const auto createAs = [&](std::uint32_t id) {
    return world->CreateEntity(TemplateName::Monster, Monster(0, 0), id)->UniqueId();
  };
  EXPECT_EQ(Create(0, 0)->UniqueId(), 1);
  // Asking for the next id doesn't use it up: this call and the one below both give 2, and only an
  // entity made with it moves the count on.
  EXPECT_EQ(world->ObtainNextEntityUniqueId(), 2u);
  EXPECT_EQ(createAs(world->ObtainNextEntityUniqueId()), 2);
  EXPECT_EQ(createAs(7), 7);
  EXPECT_EQ(Create(0, 0)->UniqueId(), 8);
  // 8 is taken, while 3 was passed over when 7 was given by hand. Neither is above the highest
  // used id, so both are refused.
  for (const std::uint32_t used : {8u, 3u}) {
    EXPECT_EQ(MessageOf([&] { createAs(used); }),
              fmt::format("Invalid UniqueId of {}. Current used value of entityUniqueId is 8. "
                          "Try to obtain id from PromiseWorld",
                          used));
  }
}

TEST_F(PromiseWorldTest, QueriesTellTypesApartAndPassOverStrangers) {
  Entity* const monster = Create(0, 0);
  const auto args = Monster(0, 0);
  args->SetEntry(TemplateArgsName::EntityType, EntityType::Projectile);
  Entity* const projectile = world->CreateEntity(TemplateName::Monster, args);
  Entity* const stranger = world->EntityWorld().CreateEntity(77);  // as a failed build leaves it for a moment
  // It has the same component and group as the monsters, so a query that looked at nothing else
  // would list it.
  stranger->AddComponent(std::make_shared<SkillsComponent>());
  stranger->SetGroup(EntityGroup::GROUP_B);
  projectile->SetTag("arrow");

  const auto listed = [](const Bag<Entity*>& entities) {
    std::vector<const Entity*> list;
    for (const Entity* const entity : entities) list.push_back(entity);
    return list;
  };
  const Aspect skilled = Aspect::All<SkillsComponent>();
  EXPECT_THAT(listed(world->GetEntities(skilled)), ElementsAre(monster, projectile));
  EXPECT_THAT(listed(world->GetEntitiesByAspect(skilled, EntityType::Projectile)), ElementsAre(projectile));
  EXPECT_THAT(listed(world->GetEntitiesByGroup(EntityGroup::GROUP_B, EntityType::Creature)),
              ElementsAre(monster));
  EXPECT_EQ(world->GetEntityByTag("arrow", EntityType::Projectile), projectile);
  EXPECT_EQ(world->GetEntityByTag("arrow", EntityType::Creature), nullptr);
  EXPECT_EQ(world->GetEntityById(stranger->Id()), nullptr);
  EXPECT_EQ(world->GetEntityByUniqueId(77), nullptr);
}

TEST_F(PromiseWorldTest, AFailedBuildLeavesNoEntity) {
  // The template throws on the empty arguments when the entity already exists. After one pass the
  // entity is gone, but its id stays spent, so the next one gets 2.
  EXPECT_THROW(world->CreateEntity(TemplateName::Monster, std::make_shared<TemplateArgs>()),
               Engine::NullReferenceException);
  Run(1);
  EXPECT_EQ(world->EntityWorld().EntityManager().GetEntityByUniqueId(1), nullptr);
  EXPECT_EQ(Create(0, 0)->UniqueId(), 2);
}

}  // namespace
