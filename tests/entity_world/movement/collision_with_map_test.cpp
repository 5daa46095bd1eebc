/*
 * Moves a controller through small maps of boxes and checks where it ends. Move shifts the model,
 * pushes it out of solid boxes and returns what was met; ProbeGround decides whether it stands,
 * and a move up or down repeats that question. The expected numbers rest on circles of radius 0.5,
 * the lowest of them touching the model's position. The last tests check the parts beneath: the
 * map's floor and ceiling heights and the nearest point on a box.
 */
#include <gmock/gmock.h>

#include "entity_world/movement/collider_config_data.h"
#include "entity_world/movement/super_character_controller.h"
#include "entity_world/movement/super_collider_2d.h"
#include "support/fight_test.h"
#include "support/message_of.h"

namespace {

using testing::ElementsAre;

constexpr float closely = 1e-4f;

class CollisionWithMapTest : public FightTest {
 protected:
  static Engine::SceneObject& NewModel(const glm::vec2& position) {
    Engine::SceneObject& model = Engine::NewObject("Model");
    model.SetLayer(EntityLayerNameMethods::ToLayerIndex(EntityLayerName::CreatureEntity));
    model.transform.SetPosition({position, 0});
    return model;
  }

  Engine::SceneObject& model = NewModel({0, 5});
  ColliderConfigData& spheres = model.Add<ColliderConfigData>();
};

TEST_F(CollisionWithMapTest, StopsAtWhatIsBesideIt) {
  const struct {
    float distance, move, moved;
    std::size_t collisions;
  } cases[] = {
      {0.6f, 1, 0.1f, 3}, {0.45f, 1, -0.05f, 3}, {1.15f, 1, 0.65f, 1}, {0.5f, 0.45f, 0, 3}, {3, 1, 1, 0}};
  for (const auto& [distance, move, moved, collisions] : cases) {
    model.transform.SetPosition({0, 5, 0});
    // The block is 2 wide, so its right face lies at -distance. The model stops 0.5 before it:
    // from 0.6 it moves 0.1, and from 0.45 it is pushed back by 0.05.
    Engine::SceneObject& block = PutBlock(EntityLayerName::HardBlock, {-distance - 1, 6}, {2, 4});
    SuperCharacterController controller(model, map);
    const auto& met = controller.Move({-move, 0, 0});
    EXPECT_NEAR(model.transform.Position().x, -moved, closely) << "from a distance of " << distance;
    EXPECT_EQ(met.size(), collisions);
    if (!met.empty()) {
      EXPECT_EQ(met.front().gameObject, &block);
    }
    // Must be gone before the next case puts its own block there.
    Engine::DestroyImmediate(block);
  }
}

TEST_F(CollisionWithMapTest, IsPushedOutOfWhatItOverlapsButNotOutOfTriggers) {
  // The top lies at 4.1 + 2 / 2 = 5.1, so the model at height 5 starts 0.1 deep in the platform.
  Engine::SceneObject& platform = PutBlock(EntityLayerName::SoftBlock, {0, 4.1f}, {4, 2});
  SuperCharacterController controller(model, map);
  platform.Require<Engine::BoxCollider>().isTrigger = true;
  controller.Move({0.5f, 0, 0});
  EXPECT_NEAR(model.transform.Position().y, 5, closely);
  platform.Require<Engine::BoxCollider>().isTrigger = false;
  controller.Move({0.5f, 0, 0});
  EXPECT_NEAR(model.transform.Position().y, 5.1f, closely);

  // With the middle of the feet just below, in and just above the surface.
  for (const float depth : {0.505f, 0.5f, 0.495f}) {
    model.transform.SetPosition({0, 5.1f - depth, 0});
    controller.Move({0, 0, 0});
    EXPECT_NEAR(model.transform.Position().y, 5.1f, closely) << "from a depth of " << depth;
  }
}

TEST_F(CollisionWithMapTest, StandsOnGroundUpToItsEdge) {
  PutBlock(EntityLayerName::HardBlock, {0, 3}, {4, 4});
  SuperCharacterController controller(model, map);
  const auto standsAt = [&](const glm::vec2& place) {
    model.transform.SetPosition({place, 0});
    controller.ProbeGround();
    return controller.IsGrounded();
  };
  EXPECT_TRUE(standsAt({0, 5}));
  EXPECT_FALSE(standsAt({0, 5.01f}));
  // The block ends at x = 2 and y = 5. The circle's middle is at (2.2, 5.46), about 0.502 from
  // that corner, which still counts as touching; at 2.51 the corner is more than a radius away to
  // the side.
  EXPECT_TRUE(standsAt({2.2f, 4.96f}));
  EXPECT_FALSE(standsAt({2.51f, 4.96f}));

  EXPECT_TRUE(standsAt({1.9f, 5}));
  // Leads to x = 4.9, far off the block, and the old answer stays until the small move down asks
  // again.
  controller.Move({3, 0, 0});
  EXPECT_TRUE(controller.IsGrounded()) << "only a move up or down should look for the ground";
  controller.Move({0, -0.01f, 0});
  EXPECT_FALSE(controller.IsGrounded());
}

TEST_F(CollisionWithMapTest, WithoutABoxInRangeNothingHoldsIt) {
  // Without these the map has no floor or ceiling to hold the model between, so it rises the full
  // 3 to height 8.
  map->top = map->bottom = nullptr;
  SuperCharacterController controller(model, map);
  controller.Move({0, 3, 0});
  EXPECT_NEAR(model.transform.Position().y, 8, closely);

  spheres.spheres = {{{0, 1}, false, false}};  // neither feet nor head
  SuperCharacterController incomplete(model, map);
  EXPECT_EQ(TakeLog().size(), 2u);
  incomplete.Move({1, -2, 0});
  EXPECT_NEAR(model.transform.Position().y, 6, closely);

  // This model has no collider data at all and goes exactly where it is told.
  Engine::SceneObject& ghost = NewModel({0, 5});
  SuperCharacterController free(ghost, map);
  free.Move({30, -30, 0});
  EXPECT_EQ(ghost.transform.Position(), glm::vec3(30, -25, 0));
  EXPECT_FALSE(free.IsGrounded());
}

TEST_F(CollisionWithMapTest, OnlyCreaturesAreMoved) {
  model.SetLayer(EntityLayerNameMethods::ToLayerIndex(EntityLayerName::Gate));
  EXPECT_EQ(MessageOf([&] { SuperCharacterController(model, map); }),
            "Walkable layers config not found for entity of layer Gate");
}

TEST_F(CollisionWithMapTest, TheMapKnowsItsHeightsByTheFirstBoxFromTheLeft) {
  Engine::SceneObject& ground = Engine::NewObject("ground");
  const auto put = [&](float x, const glm::vec3& center, const glm::vec3& size) {
    Engine::SceneObject& object = Engine::NewObject("box", &ground);
    object.transform.SetPosition({x, 0, 0});
    auto& box = object.Add<Engine::BoxCollider>();
    box.center = center;
    box.size = size;
  };
  // These boxes cover x from -1 to 3 with the top at 2, from -2 to 2 with the top at 1, and from 7
  // to 9 with the top at 1. The second is put later but lies further left.
  put(1, {0, 1, 0}, {4, 2, 1});
  put(0, {0, 0, 0}, {4, 2, 1});
  put(8, {1, 0.5f, 0}, {2, 1, 1});
  map->bottom = ground;
  map->top = ground;
  // Two boxes cover 1.5, and the left one decides with its top at 1. At 2.5 it has ended, so the
  // other one gives 2.
  EXPECT_EQ(map->ClampPositionToGround({1.5f, 7, 3}), glm::vec3(1.5f, 1, 3));
  EXPECT_EQ(map->GroundHeight({2.5f, 0, 0}), 2);
  // The horizontal shift of a box's centre is ignored, 8 - 1 = 7, while its vertical one counts:
  // 0.5 + 0.5 = 1 for the top and 0.5 - 0.5 = 0 for the bottom.
  EXPECT_EQ(map->GroundHeight({7, 0, 0}), 1) << "the box should be where its object is";
  EXPECT_EQ(map->CeilingHeight({9, 0, 0}), 0);
  EXPECT_EQ(map->GroundHeight({9.1f, 0, 0}), std::nullopt);
  EXPECT_EQ(map->ClampPositionToGround({9.1f, 7, 3}), glm::vec3(9.1f, 7, 3));
}

TEST_F(CollisionWithMapTest, RoundThingsComeBackOntoABox) {
  const auto& box = PutBlock(EntityLayerName::HardBlock, {0, 0}, {2, 1}).Require<Engine::BoxCollider>();
  const auto onSurface = [&](const glm::vec2& point) {
    return SuperCollider2D::ClosestPointOnSurface(box, point);
  };
  EXPECT_EQ(onSurface({0.9f, 0}), glm::vec2(1, 0));
  // The bottom face is only 0.1 away, yet the answer is the top, so something inside the box is
  // lifted onto it instead of dropping through.
  EXPECT_EQ(onSurface({0, -0.4f}), glm::vec2(0, 0.5f));
  EXPECT_EQ(onSurface({0, 0}), glm::vec2(0, 0.5f));
  // A point outside is simply clamped to the box and keeps its height.
  EXPECT_EQ(onSurface({3, 0.2f}), glm::vec2(1, 0.2f));
}

}  // namespace
