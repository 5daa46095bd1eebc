/*
 * Drives a SimplePool through its cycle: AddDefinition binds a path to a prefab, Obtain hands out
 * an active object, and Return resets and hides it for the next Obtain. Some tests change a
 * borrowed object and check that the prefab's state is back afterwards. Others cover the warm-up,
 * objects destroyed from outside and refused definitions.
 */
#include "entity_world/templates/simple_pool.h"

#include <gmock/gmock.h>

#include "engine/rendering/renderer.h"
#include "entity_world/templates/simple_pool_test.h"
#include "support/application_test.h"
#include "support/message_of.h"

namespace {

using testing::ElementsAre;
using testing::SizeIs;

class PoolTest : public ApplicationTest {
 protected:
  // Reads a new template on each call, so two calls give equal contents but different prefabs; the
  // test of duplicate definitions relies on that.
  static std::shared_ptr<Engine::Template> Prefab() {
    return Engine::Template::Read(R"({"name": "Wolf", "scale": {"x": 2, "y": 2, "z": 2}})");
  }

  SimplePool pool{"Models"};
};

TEST_F(PoolTest, AReturnedObjectComesBackAsItWas) {
  pool.AddDefinition({"2_1", Prefab()});
  SimplePoolItem& wolf = pool.Obtain("2_1");
  Engine::Transform& transform = wolf.Object().transform;
  int cleanups = 0;
  // Runs at the next Return and is then dropped: two returns, one cleanup.
  wolf.AddCleanupProcedure([&] { ++cleanups; });
  // The mirrored scale and the turned axis must both be undone, back to the prefab's scale of 2
  // and no rotation.
  transform.SetLocalScale({-2, 2, 2});
  transform.SetRight({0, 1, 0});

  pool.Return(wolf);
  EXPECT_FALSE(wolf.Object().IsActive());
  EXPECT_EQ(&pool.Obtain("2_1"), &wolf);
  EXPECT_TRUE(wolf.Object().IsActive());
  EXPECT_EQ(transform.LocalScale(), glm::vec3(2, 2, 2));
  EXPECT_EQ(transform.Rotation(), glm::quat(1, 0, 0, 0));
  pool.Return(wolf);
  EXPECT_EQ(cleanups, 1);
}

TEST_F(PoolTest, WhoFadedAwayCanBeSeenAgain) {
  pool.AddDefinition({"2_1", Engine::Template::Read(R"({
    "components": { "Engine.MeshRenderer": {} },
    "children": [{ "name": "Tail", "position": [1, 0] }]
  })")});
  SimplePoolItem& wolf = pool.Obtain("2_1");
  auto& fur = wolf.Object().Require<Engine::Renderer>();
  fur.SetMaterials({std::make_shared<Engine::Material>()});
  fur.SwitchOn(false);
  Engine::SceneObject& tail = wolf.Object().Child(0);
  tail.SetActive(false);
  tail.transform.SetLocalPosition({2, 2, 0});

  pool.Return(wolf);
  // The prefab's renderer has no materials, so the one set above must not remain.
  EXPECT_THAT(fur.SharedMaterials(), SizeIs(0));
  EXPECT_TRUE(fur.IsSwitchedOn());
  // Asks for the tail's own switch, since the wolf above it is inactive while it is pooled.
  EXPECT_TRUE(tail.IsSwitchedOn());
  EXPECT_EQ(tail.transform.LocalPosition(), glm::vec3(1, 0, 0));
}

// A model waits, hidden, for the rest of its character to load.
TEST_F(PoolTest, AHiddenObjectStaysItsOwners) {
  pool.AddDefinition({"2_1", Prefab()});
  SimplePoolItem& waiting = pool.Obtain("2_1");
  waiting.Object().SetActive(false);
  // An inactive object isn't necessarily a free one, so the pool has to keep track of what it has
  // lent out.
  EXPECT_NE(&pool.Obtain("2_1"), &waiting);
}

TEST_F(PoolTest, WarmsUpToTheInitialSizes) {
  pool.AddDefinition({"2_1", Prefab(), 3});
  pool.AddDefinition({"2_2", Prefab(), 0});
  pool.WarmUp();
  // The second warm-up finds the 3 objects in place and adds none. Obtaining 2_1 then uses one of
  // them, while 2_2, with an initial size of 0, needs a new one: 4 roots.
  pool.WarmUp();
  auto& scene = Engine::SceneManager::Current().ActiveScene();
  EXPECT_THAT(scene.roots, SizeIs(3));
  pool.Obtain("2_1");
  pool.Obtain("2_2");
  EXPECT_THAT(scene.roots, SizeIs(4));
}

TEST_F(PoolTest, ObjectsThatWereDestroyedAreReplaced) {
  pool.AddDefinition({"2_1", Prefab()});
  SimplePoolItem& lost = pool.Obtain("2_1");
  pool.Return(lost);
  Engine::Destroy(lost.Object());
  // Lets the destruction take effect, which leaves the pool with an item whose object is gone;
  // Obtain must replace it.
  RunFrames(1);
  EXPECT_TRUE(pool.Obtain("2_1").Object().IsActive());
}

TEST_F(PoolTest, RefusesBadDefinitionsAndUnknownPaths) {
  const auto prefab = Prefab();
  pool.AddDefinition({"2_1", prefab});
  // Repeating a definition with the same prefab object is accepted; equal contents in another
  // object are not.
  pool.AddDefinition({"2_1", prefab});
  EXPECT_EQ(MessageOf([&] {
              pool.AddDefinition({"2_1", Prefab()});
            }),
            "Definition with path 2_1 is duplicated with different prefab");
  EXPECT_EQ(MessageOf([&] { pool.AddDefinition({"", prefab}); }), "Null or empty path");
  EXPECT_EQ(MessageOf([&] {
              pool.AddDefinition({"2_2", nullptr});
            }),
            "Definition with path 2_2 has null prefab");
  EXPECT_EQ(MessageOf([&] { pool.Obtain("2_2"); }), "Models: Cannot find definition for path: '2_2'");
}

// The component runs its checks within the frame and logs a line for each. The exact list fails on
// a missing line as well as on an additional one.
TEST_F(PoolTest, TheDevelopersCheckFindsNothingAmiss) {
  Engine::NewObject("Check").Add<SimplePoolTest>();
  RunFrames(1);
  EXPECT_THAT(
      TakeLog(),
      ElementsAre("info: null path passed", "info: empty path passed", "info: null prefab passed",
                  "info: undefined-null passed", "info: undefined-empty passed", "info: undefined passed",
                  "info: already defined passed", "info: Obtain2TimesShouldReturnDifferentItems passed",
                  "info: ObtainAndReturn passed", "info: ReObtainShouldBeTheSame passed"));
}

}  // namespace
