#include "battle_ui/guidance/dungeon_navigation_system.h"

#include <algorithm>

#include "dungeon/run/logic_interface.h"
#include "engine/core/while_alive.h"
#include "entity_world/model/caching_component.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"

void DungeonNavigationSystem::FinishSetupDungeon(LogicInterface& driver) {
  camera = driver.Camera().Require<Engine::Camera>();
  driver.onChangeStage.Subscribe(Engine::WhileAlive(this, [this](int, int) { isClearStage = false; }));
  driver.onClearStage.Subscribe(Engine::WhileAlive(this, [this](int, int) { isClearStage = true; }));
}

void DungeonNavigationSystem::Begin() {
  left.clear();
  right.clear();
}

void DungeonNavigationSystem::Process(Entity* entity, MonsterNavigatorComponent& arrow,
                                      MovementComponent& movement) {
  if (!camera) return;
  const float x = camera->ViewPoint({movement.Position(), 0}).x;
  if ((x < 0 || x > 1) && ShouldPointTo(*entity, arrow)) {
    arrow.Show(x < 0 ? x : x - 1);
    (x < 0 ? left : right).push_back(&arrow);
  } else {
    arrow.Hide();
  }
}

void DungeonNavigationSystem::End() {
  Spread(left);
  Spread(right);
}

// Those of one side would lie on one another where monsters stand together. They make room upwards, and
// downwards where the highest already is at its end.
void DungeonNavigationSystem::Spread(Arrows& arrows) {
  constexpr float step = 0.034f;
  std::sort(arrows.begin(), arrows.end(),
            [](const auto* one, const auto* other) { return one->Height() < other->Height(); });
  float least = 0;
  for (MonsterNavigatorComponent* const arrow : arrows) {
    arrow->SetHeight(std::max(arrow->Height(), least));
    least = arrow->Height() + step;
  }
  float most = MonsterNavigatorComponent::HIGHEST;
  std::for_each(arrows.rbegin(), arrows.rend(), [&](MonsterNavigatorComponent* arrow) {
    arrow->SetHeight(std::min(arrow->Height(), most));
    most = arrow->Height() - step;
  });
}

bool DungeonNavigationSystem::ShouldPointTo(const Entity& monster,
                                            const MonsterNavigatorComponent& arrow) const {
  if (isClearStage && arrow.disableWhenClearStage) return false;
  const auto* const stats = monster.GetComponent<StatsComponent>();
  if (stats == nullptr || stats->BasicStatsFromConfig().ShowRole() == EntityRole::Environment) return false;
  const Engine::Ref<Engine::Renderer>& renderer = monster.Require<CachingComponent>().GetRenderer();
  return !(renderer && renderer->IsSeen()) && monster.Require<HealthComponent>().IsAlive();
}
