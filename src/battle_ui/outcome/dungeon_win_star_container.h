#pragma once

#include <functional>
#include <string_view>
#include <vector>

#include "battle_ui/statistics/dungeon_get_star_condition_view.h"
#include "engine/tasks/task_runner.h"
#include "engine/ui/motion/tween_player.h"

struct DungeonWinParameter;

// The stars of a won run, which light up one after another over the rules that earn them.
class DungeonWinStarContainer final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "DungeonWinStarContainer";

  void Show(const DungeonWinParameter& parameter, std::function<void()> onFinish);

  void Fields(Engine::FieldList& fields) override;

 private:
  static Engine::Task ShowStars(Engine::Ref<DungeonWinStarContainer> self, int count,
                                std::function<void()> onFinish);

  std::vector<Engine::Ref<Engine::TweenPlayer>> stars;
  float DELAY = 0.3f;  // seconds between them
  std::vector<Engine::Ref<DungeonGetStarConditionView>> dungeonGetStarConditionViews;
  Engine::Ref<Engine::TaskRunner> runner;
  Engine::TaskHandle showing;
};
