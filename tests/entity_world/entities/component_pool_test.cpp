/*
 * Checks a pool that keeps its objects in one row, free ones in front and used ones behind, and
 * how a world feeds such a pool. New takes from the border between the two parts, ReturnObject
 * only marks an object, and the pool's CleanUp moves it back. A component's PoolId is its place in
 * the row and changes when the row grows or closes a gap, so it must not be kept as a lasting key.
 */
#include "entity_world/entities/component_pool.h"

#include <gmock/gmock.h>

#include "entity_world/entity_world.h"
#include "support/application_test.h"
#include "support/message_of.h"

namespace {

class Ember : public ComponentPoolable {
 public:
  void Initialize() override { ++uses; }
  void CleanUp() override { ++returns; }

  int uses = 0;
  int returns = 0;
};

std::shared_ptr<ComponentPoolable> MakeSpark() { return std::make_shared<Ember>(); }

TEST(ComponentPoolTest, KeepsWhatIsInUseTogether) {
  ComponentPool pool(2, 2, true, MakeSpark);
  const auto first = pool.New();
  const auto second = pool.New();
  // The border moves down from the end of the row: of two places, 1 is handed out first and then
  // 0.
  EXPECT_EQ(first->PoolId(), 1);
  EXPECT_EQ(second->PoolId(), 0);
  const auto third = pool.New();  // the pool grows
  // Two new free places go in front, so the used objects move up by two, from 1 to 3 and from 0 to
  // 2, and the third gets place 1.
  EXPECT_EQ(first->PoolId(), 3);
  EXPECT_EQ(second->PoolId(), 2);
  EXPECT_EQ(third->PoolId(), 1);

  pool.ReturnObject(*first);
  EXPECT_EQ(pool.ValidCount(), 3);
  pool.CleanUp();
  EXPECT_EQ(pool.ValidCount(), 2);
  EXPECT_EQ(pool.InvalidCount(), 2);
  // The third moves from place 1 into the gap that the first left at 3. The indexes below count
  // from the first used place, so pool[0] is the object with PoolId 2.
  EXPECT_EQ(third->PoolId(), 3);
  EXPECT_EQ(first->PoolId(), -1);
  EXPECT_EQ(&pool[0], second.get());
  EXPECT_EQ(&pool[1], third.get());
  EXPECT_THROW(pool[2], Engine::ArgumentException);

  EXPECT_EQ(pool.New(), first);
  EXPECT_EQ(static_cast<Ember&>(*first).uses, 2);
  EXPECT_EQ(static_cast<Ember&>(*first).returns, 1);

  for (const auto& component : {first, second, third}) pool.ReturnObject(*component);
  pool.CleanUp();
  EXPECT_EQ(pool.ValidCount(), 0);
}

TEST(ComponentPoolTest, SaysWhyItCantGiveOne) {
  EXPECT_EQ(MessageOf([] { ComponentPool(0, 1, true, MakeSpark); }), "initialSize must be at least 1.");
  EXPECT_EQ(MessageOf([] { ComponentPool(1, 0, true, MakeSpark); }), "resizePool must be at least 1.");
  ComponentPool fixed(1, 1, false, MakeSpark);
  fixed.New();
  EXPECT_EQ(MessageOf([&] { fixed.New(); }), "Limit Exceeded 1, and the pool was set to not resize.");
  // The constructor passes with this factory; the failure only shows when New needs an object.
  ComponentPool barren(1, 1, true, [] { return nullptr; });
  EXPECT_EQ(MessageOf([&] { barren.New(); }), "The pool's allocate method returned a null object reference.");
}

class PooledComponentTest : public ApplicationTest {};

TEST_F(PooledComponentTest, ReturnsWhenItsEntityLosesIt) {
  const auto world = std::make_shared<EntityWorld>();
  EXPECT_THROW(world->GetComponentFromPool<Ember>(), Engine::KeyNotFoundException);
  auto made = std::make_unique<ComponentPool>(1, 1, true, MakeSpark);
  // Taken before the pointer moves into the world, which then owns the pool and keeps it through
  // Clear.
  const ComponentPool& pool = *made;
  world->SetPool(ComponentTypeManager::GetTypeFor<Ember>(), std::move(made));

  Entity* const entity = world->CreateEntity();
  // Initialize has run before this function: were it the other way round, uses would be 11.
  entity->AddComponentFromPool<Ember>([](Ember& spark) { spark.uses = 10; });
  EXPECT_EQ(entity->Require<Ember>().uses, 10);
  world->CreateEntity()->AddComponent(std::make_shared<Ember>());  // not the pool's
  world->Clear();
  // Nine updates pass while the lost component still counts as used, as a returned object does
  // until the pool's CleanUp.
  for (int update = 2; update <= 10; ++update) world->Update(1);
  EXPECT_EQ(pool.ValidCount(), 1);
  world->Update(1);  // the eleventh cleans up
  EXPECT_EQ(pool.ValidCount(), 0);
}

}  // namespace
