/*
 * Points arrows at monsters beyond the left and right edges of the view. A pass starts with Begin
 * emptying both lists; Process then enters each monster's arrow in one of them or hides it, and
 * End spreads the lists in height and shows the arrows. Showing has to wait for End, since an
 * arrow's height depends on its neighbours. Without the camera that FinishSetupDungeon supplies,
 * Process does nothing.
 */
#include "battle_ui/guidance/dungeon_navigation_system.h"

#include <algorithm>

#include "dungeon/run/logic_interface.h"
#include "engine/core/while_alive.h"
#include "entity_world/model/caching_component.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/dlog.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"

DungeonNavigationSystem::DungeonNavigationSystem()
    : EntityProcessingSystemWithTime(Aspect::All<MonsterNavigatorComponent, MovementComponent>(), true) {}

void DungeonNavigationSystem::FinishSetupDungeon(LogicInterface& driver) {
  camera = driver.Camera().Require<Engine::Camera>();
  driver.onChangeStage.Subscribe(Engine::WhileAlive(this, [this](int, int) { isClearStage = false; }));
  driver.onClearStage.Subscribe(Engine::WhileAlive(this, [this](int, int) { isClearStage = true; }));
}

void DungeonNavigationSystem::Begin() {
  // The entries point at components from the last pass, whose monsters may be gone by now.
  left.clear();
  right.clear();
}

void DungeonNavigationSystem::Process(Entity* entity, float) {
  if (camera) DLog::Guarded([&] { CheckPosition(*entity); });
}

void DungeonNavigationSystem::CheckPosition(const Entity& monster) {
  auto& arrow = monster.Require<MonsterNavigatorComponent>();
  const float x = camera->ViewPoint({monster.Require<MovementComponent>().Position(), 0}).x;
  if ((x < 0 || x > 1) && ShouldPointTo(monster, arrow)) {
    // The distance beyond the edge, with its side as the sign: -0.2 stays -0.2, and 1.3 becomes
    // 0.3.
    const float outOfViewX = x < 0 ? x : x - 1;
    (x < 0 ? left : right).push_back({&arrow, outOfViewX, MonsterNavigatorComponent::HeightFor(outOfViewX)});
  } else {
    arrow.Hide();
  }
}

void DungeonNavigationSystem::End() {
  ShowSpread(left);
  ShowSpread(right);
}

// Those of one side would lie on one another where monsters stand together. They make room upwards, and
// downwards where the highest already is at its end.
void DungeonNavigationSystem::ShowSpread(Arrows& arrows) {
  constexpr float step = 0.034f;
  // Lowest first, as both passes below compare an arrow with its neighbour only.
  std::ranges::sort(arrows, {}, &Arrow::height);
  float least = 0;
  for (Arrow& arrow : arrows) {
    // Heights of 0.10, 0.11 and 0.20 become 0.10, 0.134 and 0.20: an arrow rises only as far as
    // the one below it demands.
    arrow.height = std::max(arrow.height, least);
    least = arrow.height + step;
  }
  float most = MonsterNavigatorComponent::HIGHEST;
  for (auto arrow = arrows.rbegin(); arrow != arrows.rend(); ++arrow) {
    // From the top down: an arrow pushed beyond HIGHEST comes back to it, and those below give way
    // by a step each, as far as needed.
    const float height = std::min(arrow->height, most);
    DLog::Guarded([&] { arrow->component->Show(arrow->outOfViewX, height); });
    most = height - step;
  }
}

bool DungeonNavigationSystem::ShouldPointTo(const Entity& monster,
                                            const MonsterNavigatorComponent& arrow) const {
  if (isClearStage && arrow.disableWhenClearStage) return false;
  const auto* const stats = monster.GetComponent<StatsComponent>();
  if (stats == nullptr || stats->BasicStatsFromConfig().ShowRole() == EntityRole::Environment) return false;
  const Engine::Ref<Engine::Renderer>& renderer = monster.Require<CachingComponent>().GetRenderer();
  // A missing renderer counts as unseen. One still seen rules the arrow out even though the
  // position is off the screen, as when a large body reaches into view.
  return !(renderer && renderer->IsSeen()) && monster.Require<HealthComponent>().IsAlive();
}
