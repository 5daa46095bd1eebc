/*
 * Runs a whole entity world and compares what its systems and events report, line by line, with
 * the expected order. Scribe systems and the handlers from NoteRemovals write into one shared
 * journal, and the fixture's Update runs the world once and hands over the lines gathered so far.
 * Most changes to an entity are only noted when made and take effect in the next update, which
 * first carries out removals, then tells the systems, then lets them step. Other tests cover what
 * must hold around that: the reuse of entity objects and ids, failures in the middle of an update,
 * groups, tags, templates and the selection by aspects.
 */
#include "entity_world/entity_world.h"

#include <gmock/gmock.h>

#include "entity_world/systems/entity_processing_system.h"
#include "support/application_test.h"

namespace {

using Engine::Subscription;
using testing::ElementsAre;
using testing::IsEmpty;

class Body : public IComponent {};
class Wings : public IComponent {};
class Feathers : public Wings {};
class Frozen : public IComponent {};
template <int>
class Numbered : public IComponent {};

using Journal = std::vector<std::string>;

// Uses the id that the world gives out, not the unique id that a test may choose. Ids are reused,
// so two entities can show up under the same number.
std::string Line(std::string_view name, std::string_view what, const Entity* entity) {
  return fmt::format("{} {} {}", name, what, entity->Id());
}

// Writes down all that it hears and does.
class Scribe : public EntityProcessingSystem {
 public:
  Scribe(std::string itsName, Aspect selected, Journal& itsJournal)
      : EntityProcessingSystem(std::move(selected)), name(std::move(itsName)), journal(itsJournal) {}

  // Called in every hook and step.
  std::function<void(std::string_view what, Entity*)> onEvery = [](std::string_view, Entity*) {};

 private:
  void Process(Entity* entity) override { Note("steps", entity); }
  void OnAdded(Entity* entity) override { Note("gains", entity); }
  void OnRemoved(Entity* entity) override { Note("loses", entity); }
  void OnEnabled(Entity* entity) override { Note("wakes", entity); }
  void OnDisabled(Entity* entity) override { Note("rests", entity); }

  // The line is written before onEvery runs, so a hook that throws has still left its line in the
  // journal.
  void Note(std::string_view what, Entity* entity) {
    journal.push_back(Line(name, what, entity));
    onEvery(what, entity);
  }

  std::string name;
  Journal& journal;
};

class EntityWorldTest : public ApplicationTest {
 protected:
  // Adds the components in the order of the template arguments; with none given the entity stays
  // empty. The default unique id is shared by many entities, so tests that look one up pass their
  // own.
  template <class... Components>
  Entity* Create(std::int64_t uniqueId = 1) {
    Entity* const entity = world->CreateEntity(uniqueId);
    (entity->AddComponent(std::make_shared<Components>()), ...);
    return entity;
  }

  Scribe& AddScribe(const std::string& name, Aspect aspect, int layer = 0,
                    GameLoopType stage = GameLoopType::Update) {
    return world->SystemManager().SetSystem(std::make_shared<Scribe>(name, std::move(aspect), journal), stage,
                                            layer);
  }

  // Tells a Body from other components by its dynamic type. The handlers belong to the world of
  // the moment, so a test that replaces the world would have to subscribe again.
  void NoteRemovals() {
    EntityManager& entities = world->EntityManager();
    entities.removedComponentEvent.Subscribe([this](Entity* entity, IComponent& component) {
      journal.push_back(Line("world", dynamic_cast<Body*>(&component) ? "takes body" : "takes", entity));
    });
    entities.removedEntityEvent.Subscribe(
        [this](Entity* entity) { journal.push_back(Line("world", "removes", entity)); });
  }

  // Handing the journal over empties it, so the next expectation sees only newer lines. When the
  // world throws, the exchange isn't reached and the lines stay, which is why the tests with
  // failures clear the journal themselves.
  Journal Update() {
    world->Update(0.016);
    return std::exchange(journal, {});
  }

  // Declared before the world and therefore destroyed after it: systems and components hold
  // references to the journal, and a component may write to it in its destructor.
  Journal journal;
  std::shared_ptr<EntityWorld> world = std::make_shared<EntityWorld>();
};

TEST_F(EntityWorldTest, RunsItsStagesByLayer) {
  AddScribe("five", Aspect::All<Body>(), 5);
  AddScribe("two", Aspect::All<Body>(), 2);
  AddScribe("late", Aspect::All<Body>(), 0, GameLoopType::LateUpdate);
  AddScribe("also two", Aspect::All<Body>(), 2);
  Create<Body>();
  // Takes the lines about the new entity out of the way, so that the next update shows steps
  // alone.
  Update();
  // Lower layers run first, and systems of one layer run in the order in which they were added.
  // The system for the late stage stays silent here.
  EXPECT_THAT(Update(), ElementsAre("two steps 0", "also two steps 0", "five steps 0"));
  EXPECT_FLOAT_EQ(world->SimTimeDelta(), 0.016f);

  world->LateUpdate();
  world->Draw(0.5f);
  EXPECT_THAT(journal, ElementsAre("late steps 0"));
  EXPECT_FLOAT_EQ(world->ViewTimeDelta(), 0.5f);
}

TEST_F(EntityWorldTest, ChangesReachTheSystemsAtTheNextUpdate) {
  AddScribe("a", Aspect::All<Body>().GetExclude<Frozen>());
  NoteRemovals();
  Entity* const entity = Create<Body>();
  EXPECT_THAT(Update(), ElementsAre("a wakes 0", "a gains 0", "a steps 0"));

  entity->AddComponent(std::make_shared<Frozen>());
  EXPECT_THAT(Update(), ElementsAre("a rests 0", "a loses 0"));
  entity->RemoveComponent<Frozen>();
  // Removing twice leaves one mark, and the component can still be found until the update carries
  // the mark out; hence a single "takes" below.
  entity->RemoveComponent<Frozen>();
  EXPECT_TRUE(entity->HasComponent<Frozen>());
  EXPECT_THAT(Update(), ElementsAre("world takes 0", "a wakes 0", "a gains 0", "a steps 0"));
  EXPECT_FALSE(entity->HasComponent<Frozen>());

  // Disabling only puts the entity to rest: the system keeps it, so enabling it again wakes it
  // without a second "gains".
  entity->SetEnabled(false);
  entity->Refresh();
  EXPECT_THAT(Update(), ElementsAre("a rests 0"));
  entity->SetEnabled(true);
  entity->Refresh();
  EXPECT_THAT(Update(), ElementsAre("a wakes 0", "a steps 0"));

  entity->Delete();
  EXPECT_TRUE(entity->IsActive());
  // The components go before the entity itself, and the systems hear of it after both.
  EXPECT_THAT(Update(), ElementsAre("world takes body 0", "world removes 0", "a rests 0", "a loses 0"));
  EXPECT_FALSE(entity->IsActive());
  EXPECT_EQ(world->EntityManager().GetEntityByUniqueId(1), nullptr);
}

TEST_F(EntityWorldTest, ADisabledEntityThatIsDeletedLeavesItsSystems) {
  Scribe& scribe = AddScribe("a", Aspect::All<Body>());
  Entity* const entity = Create<Body>();
  Update();
  // The system still counts the entity as active, because it learns of the change only through
  // Refresh. Deleting has to take it out all the same, or the system would keep a pointer to an
  // object that serves another entity later.
  entity->SetEnabled(false);  // and nobody refreshes it
  entity->Delete();
  Update();
  EXPECT_FALSE(scribe.ActiveEntities().Contains(entity));
}

TEST_F(EntityWorldTest, StandsStillWhileItsUpdatesAreOff) {
  AddScribe("late", Aspect::All<Body>(), 0, GameLoopType::LateUpdate);
  Entity* const entity = Create<Body>();
  Update();
  entity->Delete();
  // Switches off Update but not LateUpdate. The deletion stays pending, so the entity is active
  // and marked for deletion at once, and the late system still steps it.
  world->enableUpdate = false;
  Update();
  EXPECT_TRUE(entity->IsActive());
  EXPECT_TRUE(entity->DeletingState());
  world->LateUpdate();
  EXPECT_THAT(journal, ElementsAre("late steps 0"));
}

TEST_F(EntityWorldTest, RemovesAnEntityOnceHoweverOftenItIsDeleted) {
  NoteRemovals();
  Entity* const entity = Create<>();
  entity->Delete();
  world->DeleteEntity(entity);
  EXPECT_THAT(Update(), ElementsAre("world removes 0"));
  entity->Delete();  // gone already
  EXPECT_THAT(Update(), IsEmpty());
  // Had the object been put aside twice, both calls would get the same one.
  EXPECT_NE(Create<>(), Create<>());
}

TEST_F(EntityWorldTest, WhatAHandlerDeletesGoesWithTheNextUpdate) {
  NoteRemovals();
  std::vector<Entity*> family;
  for (int id = 0; id < 4; ++id) family.push_back(Create<>(id));
  world->EntityManager().removedEntityEvent.Subscribe([&](Entity* removed) {
    // Runs in the middle of a removal. These two must wait for the next update instead of joining
    // the list that is being worked through.
    if (removed == family[1]) family[2]->Delete(), family[3]->Delete();
  });
  family[0]->Delete();
  family[1]->Delete();
  // Deletions are carried out from the latest to the first, so 1 goes before 0.
  EXPECT_THAT(Update(), ElementsAre("world removes 1", "world removes 0"));
  EXPECT_THAT(Update(), testing::UnorderedElementsAre("world removes 2", "world removes 3"));
}

TEST_F(EntityWorldTest, ClearsFromTheLastEntityToTheFirst) {
  NoteRemovals();
  for (int i = 0; i < 3; ++i) Create<>();
  // Works at once, without an update, and still raises the removal events.
  world->Clear();
  EXPECT_THAT(journal, ElementsAre("world removes 2", "world removes 1", "world removes 0"));
}

TEST_F(EntityWorldTest, GivesIdsOutAgain) {
  std::vector<Entity*> entities;
  for (int i = 0; i < 103; ++i) entities.push_back(Create<>(i));
  // An update after every deletion fixes the order in which the ids come back, from 0 to 102; a
  // single update for all would remove them in reverse.
  for (int i = 0; i < 103; ++i) {
    entities[static_cast<std::size_t>(i)]->Delete();
    Update();
  }
  // The first hundred come first, then the others, always the latest.
  std::vector<int> ids;
  // Asks for one more than were freed. The 104th finds nothing left to reuse and gets the new id
  // 103.
  for (int i = 0; i < 104; ++i) ids.push_back(Create<>(1000 + i)->Id());
  EXPECT_EQ(ids[0], 99);
  EXPECT_EQ(ids[99], 0);
  EXPECT_THAT(std::vector<int>(ids.begin() + 100, ids.end()), ElementsAre(102, 101, 100, 103));
  // The object is reused along with its id: the first new entity lives in the object that had id
  // 99.
  EXPECT_EQ(world->EntityManager().GetEntityByUniqueId(1000), entities[99]);
}

// The object of a removed entity soon serves another.
TEST_F(EntityWorldTest, ARefFollowsOneEntityOnly) {
  Entity* const first = Create<Body>(1);
  const Engine::Ref<Entity> kept = first;
  Engine::Ref<Entity> takenTooLate;
  // Takes a reference while the entity is already on its way out. It must not come alive again
  // when the object is reused.
  const Subscription taking =
      world->EntityManager().removedEntityEvent.Subscribe([&](Entity* removed) { takenTooLate = removed; });
  first->Delete();
  // Deletion alone doesn't end a reference; the removal in the update does.
  EXPECT_EQ(kept, first);
  Update();
  EXPECT_FALSE(kept);
  EXPECT_FALSE(takenTooLate);

  // What is said to the object now would be the next entity's.
  first->RemoveComponent<Wings>();
  EXPECT_THROW(first->AddComponent(std::make_shared<Body>()), Engine::ArgumentException);
  EXPECT_THROW(first->SetTag("king"), Engine::ArgumentException);
  EXPECT_THROW(first->SetGroup("A"), Engine::ArgumentException);
  Entity* const second = Create<Wings>(2);
  ASSERT_EQ(second, first) << "the test needs the object to be used again";
  Update();
  EXPECT_TRUE(second->HasComponent<Wings>());
  // One component means that nothing of the first entity, neither its Body nor the refused one,
  // has reached the second.
  EXPECT_EQ(second->Components().Count(), 1);
  EXPECT_EQ(second->Group(), "");
  EXPECT_FALSE(kept);
  EXPECT_FALSE(takenTooLate);

  const Engine::Ref<Entity> last = second;
  EXPECT_EQ(last->UniqueId(), 2);
  world->EntityManager().removedEntityEvent.Unsubscribe(taking);
  world.reset();
  EXPECT_FALSE(last);
}

// Looks for its neighbours when it goes, as one does that has to sign off somewhere.
class Leash : public IComponent {
 public:
  Leash(Entity* itsOwner, Entity* itsOther, Journal& itsJournal)
      : owner(itsOwner), other(itsOther), journal(itsJournal) {}
  ~Leash() override {
    // Asks both entities, of which one may have lost its components already. The lookups of Body
    // and Numbered ignore their results: they matter because a lookup during the teardown must not
    // touch a component that is gone.
    for (const Entity* const entity : {owner, other}) {
      if (entity->GetComponent<Leash>() != nullptr) journal.push_back("still tied");
      entity->GetComponent<Body>();
      entity->GetComponent<Numbered<0>>();
    }
  }

 private:
  Entity* owner;
  Entity* other;
  Journal& journal;
};

TEST_F(EntityWorldTest, ComponentsMayLookAroundWhileTheWorldEnds) {
  Entity* const dog = Create<Body, Numbered<0>>(1);
  Entity* const master = Create<Body, Numbered<0>>(2);
  dog->AddComponent(std::make_shared<Leash>(dog, master, journal));
  master->AddComponent(std::make_shared<Leash>(master, dog, journal));
  // The first leash to go is no longer found on its owner but still sees the other one, which
  // gives one line. The second finds neither, so a second line would mean that a dying component
  // can still be looked up.
  world.reset();
  EXPECT_THAT(journal, ElementsAre("still tied")) << "the second one, when the first goes";
}

TEST_F(EntityWorldTest, FilesComponentsUnderTheNamedType) {
  Entity* const entity = Create<Frozen, Body>();
  const auto feathers = std::make_shared<Feathers>();
  // The type named in the call decides where the component is filed, so the same object isn't
  // found as Feathers.
  entity->AddComponent<Wings>(feathers);
  EXPECT_EQ(entity->GetComponent<Wings>(), feathers.get());
  EXPECT_EQ(entity->GetComponent<Feathers>(), nullptr);
  EXPECT_EQ(entity->ShareComponent<Wings>(), feathers);

  const std::shared_ptr<IComponent> other = std::make_shared<Feathers>();
  // Here the static type is just IComponent, and the component is filed under its dynamic type,
  // Feathers. It stands beside the one filed as Wings, which makes four with Frozen and Body.
  entity->AddComponent(other);
  EXPECT_EQ(entity->GetComponent<Feathers>(), other.get());
  EXPECT_EQ(entity->Components().Count(), 4);

  try {
    entity->Require<Numbered<0>>();
    FAIL();
  } catch (const Engine::NullReferenceException& failure) {
    EXPECT_THAT(failure.Message(), testing::MatchesRegex("Entity\\{0\\} has no .*Numbered<0>"));
  }
}

TEST_F(EntityWorldTest, ProcessesANewEntityInThePlaceFreedLast) {
  for (const bool isSorted : {false, true}) {
    world = std::make_shared<EntityWorld>(isSorted);
    AddScribe("a", Aspect::All<Body>());
    std::vector<Entity*> entities;
    for (int id = 0; id < 4; ++id) entities.push_back(Create<Body>(id));
    Update();
    // Frees place 2 first and place 0 last. The new entity 4 takes place 0, hence the unsorted
    // order 4, 1, 3; taking place 2 would give 1, 4, 3. A sorted world orders by id instead.
    for (const int id : {2, 0}) {
      entities[static_cast<std::size_t>(id)]->SetEnabled(false);
      entities[static_cast<std::size_t>(id)]->Refresh();
    }
    Create<Body>();
    Update();
    const Journal unsorted = {"a steps 4", "a steps 1", "a steps 3"};
    const Journal sorted = {"a steps 1", "a steps 3", "a steps 4"};
    EXPECT_EQ(Update(), isSorted ? sorted : unsorted);
  }
}

TEST_F(EntityWorldTest, ASystemMayChangeWhatItHearsOf) {
  AddScribe("b", Aspect::All<Wings>());  // has looked at the entity when the other changes it
  Scribe& scribe = AddScribe("a", Aspect::All<Body>());
  scribe.onEvery = [](std::string_view what, Entity* entity) {
    if (what == "gains") entity->AddComponent(std::make_shared<Wings>());
  };
  Create<Body>();
  EXPECT_THAT(Update(), ElementsAre("a wakes 0", "a gains 0", "a steps 0"));
  // The Wings added inside the hook reach b one update later. Afterwards b steps before a, since
  // it was added first.
  EXPECT_THAT(Update(), ElementsAre("b wakes 0", "b gains 0", "b steps 0", "a steps 0"));
}

TEST_F(EntityWorldTest, GoesOnAfterAFailedUpdate) {
  Scribe& scribe = AddScribe("a", Aspect::All<Body>());
  AddScribe("b", Aspect::All<Body>());
  scribe.onEvery = [](std::string_view what, Entity*) {
    if (what == "gains" || what == "loses") throw Engine::Exception("broken");
  };
  Entity* const entity = Create<Body>();
  EXPECT_THROW(Update(), Engine::Exception);
  journal.clear();
  // The failure kept b from hearing of the entity, so b catches up now. For a the entity counts as
  // gained although its hook threw, and it isn't told twice.
  EXPECT_THAT(Update(), ElementsAre("b wakes 0", "b gains 0", "a steps 0", "b steps 0"));

  entity->Delete();
  EXPECT_THROW(Update(), Engine::Exception);
  journal.clear();
  // The same holds for leaving: a has let go in spite of its failure, and only b is still to be
  // told.
  EXPECT_THAT(Update(), ElementsAre("b rests 0", "b loses 0"));
}

TEST_F(EntityWorldTest, FinishesARemovalThatAHandlerBroke) {
  AddScribe("a", Aspect::All<Body>());
  EntityManager& entities = world->EntityManager();
  // The lambda is const but changes its own flag, so it can only run as a copy. Each event gets a
  // separate flag and fails once, which makes two broken updates.
  const auto failOnce = [isBroken = true](auto&&...) mutable {
    if (std::exchange(isBroken, false)) throw Engine::Exception("broken");
  };
  entities.removedComponentEvent.Subscribe(failOnce);
  entities.removedEntityEvent.Subscribe(failOnce);
  NoteRemovals();
  Create<Body, Wings>(7)->Delete();
  EXPECT_THROW(Update(), Engine::Exception);
  EXPECT_THROW(Update(), Engine::Exception);
  EXPECT_EQ(entities.GetEntityByUniqueId(7), nullptr);
  // Lets the world finish whatever the failures left over; the update after it must have nothing
  // to report.
  Update();
  EXPECT_THAT(Update(), IsEmpty());
  // Two different objects show that the twice interrupted removal has put its object aside only
  // once.
  EXPECT_NE(Create<>(8), Create<>(9));
}

// Whoever hears of a death may send the next one in at once.
TEST_F(EntityWorldTest, SystemsLetGoOfAnEntityBeforeItsObjectServesAnother) {
  AddScribe("a", Aspect::All<Body>());
  AddScribe("b", Aspect::Exclude<Wings>());
  Entity* const first = Create<Body>(1);
  Update();
  const Subscription replacing = world->EntityManager().removedEntityEvent.Subscribe([&](Entity*) {
    journal.push_back("next");
    // The object is free again while the removal event is still running, so the replacement gets
    // the same pointer and the same id 0.
    EXPECT_EQ(Create<Body>(2), first);
  });
  first->Delete();
  // Both systems must let go of the old entity before they hear of the new one. As the two share
  // one pointer, the other order would make them drop the replacement.
  EXPECT_THAT(Update(), ElementsAre("next", "a rests 0", "a loses 0", "b rests 0", "b loses 0", "a wakes 0",
                                    "a gains 0", "b wakes 0", "b gains 0", "a steps 0", "b steps 0"));

  // Without this the second deletion would bring forth yet another entity.
  world->EntityManager().removedEntityEvent.Unsubscribe(replacing);
  first->Delete();
  EXPECT_THAT(Update(), ElementsAre("a rests 0", "a loses 0", "b rests 0", "b loses 0"));
}

TEST_F(EntityWorldTest, NamesItsEntities) {
  const auto idsOf = [this](const std::string& group) {
    std::vector<int> ids;
    for (const Entity* const entity : world->GroupManager().GetEntities(group)) ids.push_back(entity->Id());
    return ids;
  };
  std::vector<Entity*> entities;
  for (int id = 0; id < 3; ++id) {
    entities.push_back(Create<>(id));
    entities.back()->SetGroup("A");
  }
  EXPECT_THAT(idsOf("A"), ElementsAre(0, 1, 2));
  // Setting the same group again must not file the entity twice: the list would then end in a
  // second 2.
  entities[2]->SetGroup(entities[2]->Group());
  entities[0]->SetGroup("B");
  // When 0 leaves, the last element fills its gap, so 0, 1, 2 turns into 2, 1.
  EXPECT_THAT(idsOf("A"), ElementsAre(2, 1));
  EXPECT_THAT(idsOf("B"), ElementsAre(0));
  EXPECT_THAT(idsOf("C"), IsEmpty());
  EXPECT_EQ(entities[0]->Group(), "B");

  TagManager& tags = world->TagManager();
  entities[0]->SetTag("boss");
  entities[0]->SetTag("boss");
  EXPECT_EQ(tags.GetEntity("boss"), entities[0]);
  // A tag belongs to one entity at a time. Its holder may set it again, another entity may not,
  // and a new tag releases the old one.
  EXPECT_THROW(entities[1]->SetTag("boss"), Engine::ArgumentException);
  entities[0]->SetTag("king");
  EXPECT_FALSE(tags.IsRegistered("boss"));

  entities[0]->Delete();
  Update();
  EXPECT_EQ(tags.GetEntity("king"), nullptr);
  EXPECT_THAT(idsOf("B"), IsEmpty());
  EXPECT_EQ(Create<>()->Group(), "");
}

class BodyTemplate : public IEntityTemplate {
 public:
  Entity* BuildEntity(Entity* entity, EntityWorld&, const std::shared_ptr<TemplateArgs>&) override {
    // Added before the failure, so that a broken build leaves an entity with a Body behind for the
    // world to clear away.
    entity->AddComponent(std::make_shared<Body>());
    if (fails) throw Engine::Exception("no model");
    return entity;
  }

  bool fails = false;
};

TEST_F(EntityWorldTest, BuildsFromTemplates) {
  auto made = std::make_unique<BodyTemplate>();
  BodyTemplate& bodyTemplate = *made;
  world->SetEntityTemplate("Body", std::move(made));
  EXPECT_THROW(world->SetEntityTemplate("Body", nullptr), Engine::ArgumentException);
  AddScribe("a", Aspect::All<Body>());
  EXPECT_EQ(world->CreateEntityFromTemplate("Body", nullptr, 42)->UniqueId(), 42);
  EXPECT_THAT(Update(), testing::Contains("a steps 0"));

  // What wasn't finished doesn't stay; what wasn't begun is left empty.
  bodyTemplate.fails = true;
  EXPECT_THROW(world->CreateEntityFromTemplate("Body", nullptr), Engine::Exception);
  try {
    world->CreateEntityFromTemplate("Boddy", nullptr);
    FAIL();
  } catch (const MissingEntityTemplateException& failure) {
    EXPECT_EQ(failure.Message(), "EntityTemplate for the tag Boddy was not registered.");
  }
  // The half-built entity had a Body, yet the system never hears of it.
  EXPECT_THAT(Update(), ElementsAre("a steps 0"));
  const Bag<Entity*> left = world->EntityManager().GetEntities(Aspect::Exclude<Wings>());
  // The two are the finished entity and the empty one from the unknown template name, which was
  // created before the lookup failed.
  ASSERT_EQ(left.Count(), 2);
  EXPECT_TRUE(left[1]->Components().IsEmpty());
}

TEST_F(EntityWorldTest, RebuildsAnEntityFromItsState) {
  Create<Body, Wings>()->SetGroup("A");
  const auto state = world->CurrentState();
  ASSERT_EQ(state.size(), 1u);
  Entity* const copy = world->LoadEntityState("", "A", state.begin()->second, nullptr);
  EXPECT_TRUE(copy->HasComponent<Body>() && copy->HasComponent<Wings>());
  EXPECT_EQ(copy->Group(), "A");

  std::vector<int> ids;
  for (const auto& [entity, components] : world->CurrentState()) ids.push_back(entity->Id());
  // The state comes in the order of the ids, not of the entities' addresses, so the comparison may
  // rely on it.
  EXPECT_THAT(ids, ElementsAre(0, 1));
}

TEST_F(EntityWorldTest, AspectsSelectByComponents) {
  Entity* const none = Create<>();
  Entity* const body = Create<Body>();
  Entity* const flyer = Create<Body, Wings>();
  const struct {
    Aspect aspect;
    std::vector<Entity*> selected;
  } cases[] = {
      {Aspect::Empty(), {}},
      {Aspect::All<Body>(), {body, flyer}},
      {Aspect::All<Body, Wings>(), {flyer}},
      {Aspect::One<Wings, Frozen>(), {flyer}},
      {Aspect::Exclude<Wings>(), {none, body}},
      {Aspect::All<Body>().GetExclude<Wings>(), {body}},
      {Aspect::All<Body>().GetOne<Wings, Frozen>(), {flyer}},
  };
  for (const auto& [aspect, selected] : cases) {
    std::vector<Entity*> found;
    for (Entity* const entity : world->EntityManager().GetEntities(aspect)) found.push_back(entity);
    EXPECT_EQ(found, selected) << aspect.ToString();
  }
  // A condition that wasn't set is left out of the text, here the one about having at least one
  // component.
  EXPECT_EQ(Aspect::All<Body>().GetExclude<Wings>().ToString(),
            "Aspect :\n Requires the components : \n, Body\n Has none of the components : \n, Wings\n");
}

// Unpacks the sequence into Numbered<0>, Numbered<1> and so on; the argument itself carries no
// data, only its type counts.
template <int... numbers>
Aspect AllNumbered(std::integer_sequence<int, numbers...>) {
  return Aspect::All<Numbered<numbers>...>();
}

TEST_F(EntityWorldTest, KnowsAnyNumberOfComponentTypes) {
  const Aspect many = AllNumbered(std::make_integer_sequence<int, 200>());
  Entity* const entity = Create<Numbered<199>, Body>();
  // The entity has just the last of the 200 types, so a test that looked at the highest one alone
  // would wrongly agree.
  EXPECT_FALSE(many.Interests(entity));
  EXPECT_TRUE((Aspect::All<Numbered<199>, Body>().Interests(entity)));
  EXPECT_FALSE(Aspect::Exclude<Numbered<199>>().Interests(entity));
  EXPECT_TRUE(Aspect::Exclude<Numbered<199>>().Interests(Create<Body>()));

  // Ids are given in the order of the arguments, so 301 comes right before 300. Both numbers must
  // be unused elsewhere, since a type that has its id can't be set again.
  ComponentTypeManager::Initialize<Numbered<301>, Numbered<300>>();
  EXPECT_EQ(ComponentTypeManager::GetTypeFor<Numbered<300>>().id,
            ComponentTypeManager::GetTypeFor<Numbered<301>>().id + 1);
  EXPECT_THROW(ComponentTypeManager::SetTypeFor<Numbered<300>>(), Engine::ArgumentException);

  // A mark for a type that no entity ever had.
  entity->RemoveComponent<Numbered<150>>();
  Update();
  EXPECT_EQ(entity->Components().Count(), 2);
}

}  // namespace
