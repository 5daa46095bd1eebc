/*
 * Declares the part of the win screen that shows the hero's figures and his rising experience.
 * Show is the only way in besides the engine's Fields, and it may be called again, since it ends a
 * rise that is still running. The rise is a task whose handle is kept in rising, and its end is
 * passed on through onFinish.
 */
#pragma once

#include <functional>
#include <string_view>

#include "battle_ui/health/progress_bar_two_color.h"
#include "engine/tasks/task_runner.h"
#include "engine/ui/motion/tween_player.h"
#include "engine/ui/pictures/label.h"

class ConfigManager;
class MainCharacterData;
struct DungeonWinParameter;

// How the hero has done in a won run. His experience rises before the player's eyes.
class DungeonWinUserInfoContainer final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "DungeonWinUserInfoContainer";

  void Show(const DungeonWinParameter& parameter, const MainCharacterData& hero,
            const ConfigManager& configManager, std::function<void()> onFinish);

  void Fields(Engine::FieldList& fields) override;

 private:
  // A level split in two, so that Rise can count whole levels and fill the bar separately.
  struct Experience {
    int level;
    float progress;  // to the next level
  };
  // Static, with its arguments taken by value: a coroutine keeps those in its own frame, so they
  // are still there after each wait, when Show has long returned.
  static Engine::Task Rise(Engine::Ref<DungeonWinUserInfoContainer> self, Experience from, Experience to,
                           std::function<void()> onFinish);
  void ShowLevel(int level);
  void ShowProgress(float progress);

  Engine::Ref<Engine::Label> lb_name;
  Engine::Ref<Engine::Label> lb_battleTime;
  Engine::Ref<Engine::Label> lb_damageTaken;
  Engine::Ref<Engine::Label> lb_soul;  // the Blood
  Engine::Ref<Engine::Label> lb_level;
  Engine::Ref<Engine::Label> expPercent;
  Engine::Ref<ProgressBarTwoColor> expBar;
  Engine::Ref<Engine::TweenPlayer> tweenLevelUp;
  Engine::Ref<Engine::TaskRunner> runner;
  Engine::TaskHandle rising;
  int lv = 0;  // the one that is shown
  // Set by Show. While it is 0, each level counts as the highest.
  int maxLevel = 0;
};
