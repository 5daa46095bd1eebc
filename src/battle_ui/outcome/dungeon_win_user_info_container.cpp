/*
 * Fills in the hero's figures after a won run and then lets his experience climb from the old
 * level to the new one. Show writes the fixed texts and the starting level, and starts the task
 * Rise only if the level has changed. Rise moves the bar frame by frame through ShowLevel and
 * ShowProgress, which share lv and maxLevel. Either way onFinish tells the caller that it may go
 * on.
 */
#include "battle_ui/outcome/dungeon_win_user_info_container.h"

#include "battle_ui/statistics/dungeon_data_manager.h"
#include "engine/core/clock.h"
#include "engine/scene/field_list.h"
#include "foundation/text/integer_extension.h"
#include "foundation/text/string_extension.h"
#include "foundation/time/time_utils.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/progress/exp_utilities.h"
#include "interface/texts/localization_text.h"

void DungeonWinUserInfoContainer::Fields(Engine::FieldList& fields) {
  fields.Part("lb_name", lb_name);
  fields.Part("lb_battleTime", lb_battleTime);
  fields.Part("lb_damageTaken", lb_damageTaken);
  fields.Part("lb_soul", lb_soul);
  fields.Part("lb_level", lb_level);
  fields.Part("expPercent", expPercent);
  fields.Part("expBar", expBar);
  fields.Part("tweenLevelUp", tweenLevelUp);
  fields.Part("runner", runner);
}

void DungeonWinUserInfoContainer::Show(const DungeonWinParameter& parameter, const MainCharacterData& hero,
                                       const ConfigManager& configManager, std::function<void()> onFinish) {
  Object().SetActive(true);
  // Markup is turned off so that a name with such signs in it is shown as it stands.
  lb_name->hasMarkup = false;
  lb_name->text = hero.GetDisplayName();
  lb_battleTime->text = TimeUtils::TimeToString(parameter.battleTime);
  lb_damageTaken->text = IntegerExtension::ToNumberQuantityFormat(parameter.hpLost);
  lb_soul->text = std::to_string(parameter.soulCollected);

  // A level carries its progress behind the point: 7.25 becomes level 7 with a quarter of the way
  // to 8.
  const auto experienceOf = [](float level) {
    return Experience{IntegerExtension::ToInt(level), IntegerExtension::DecimalPart(level)};
  };
  const Experience before = experienceOf(parameter.levelBefore);
  // Has to be known before ShowProgress, which compares the shown level with it. ShowLevel must
  // come before ShowProgress for the same reason, as it sets lv.
  maxLevel = ExpUtilities::GetMaxLevel(configManager, MiscExtension::CharacterId(hero));
  ShowLevel(before.level);
  ShowProgress(before.progress);
  // Only what rises is shown in the bar, and there is no bonus.
  expBar->UpdateBaseBar(0);
  expBar->UpdateBonusBar(0, 0);
  rising.Kill();
  // Nothing to raise: onFinish is then called from within Show, before it returns, so the caller
  // must be ready for it by then.
  if (parameter.levelAfter == parameter.levelBefore) return onFinish();
  rising = runner->Start(Rise(*this, before, experienceOf(parameter.levelAfter), std::move(onFinish)));
}

// Fills one bar per level. From 3.5 to 5.25 it runs from 0.5 to 1, from 0 to 1 and from 0 to 0.25,
// which is 1.75 bars and so about 1.75 seconds. The level-up tween is played twice on the way, and
// onFinish follows after the rest.
Engine::Task DungeonWinUserInfoContainer::Rise(Engine::Ref<DungeonWinUserInfoContainer> self, Experience from,
                                               Experience to, std::function<void()> onFinish) {
  constexpr float BARS_PER_SECOND = 1;
  constexpr float REST = 0.2f;  // seconds before the player goes on
  for (Experience shown = from;;) {
    const float goal = shown.level < to.level ? 1 : to.progress;
    while (shown.progress < goal) {
      co_await Engine::NextFrame();
      const float step = Engine::Clock::Current().DeltaTime() * BARS_PER_SECOND;
      // Cut off at the goal, so that a long frame can't overshoot: 0.95 and a step of 0.1 give 1,
      // not 1.05.
      shown.progress = std::min(shown.progress + step, goal);
      self->ShowProgress(shown.progress);
    }
    // Asked only after the bar has reached its goal. If the new level has no progress yet, that
    // last goal is 0 and the inner loop is passed over.
    if (shown.level >= to.level) break;
    shown = {shown.level + 1, 0};
    self->ShowLevel(shown.level);
    // Not always an empty bar: if the level just set is the highest one, ShowProgress shows it
    // full.
    self->ShowProgress(0);
    self->tweenLevelUp->PlayForward();
  }
  co_await Engine::Seconds(REST);
  onFinish();
}

void DungeonWinUserInfoContainer::ShowLevel(int level) {
  lv = level;
  lb_level->text = fmt::format("{} {}.", StringExtension::ToFirstLetterUpcase(LocalizationText::LV), lv);
}

void DungeonWinUserInfoContainer::ShowProgress(float progress) {
  // At the highest level there is nothing left to climb, so the progress is ignored in favour of a
  // full bar and a fixed text.
  const bool isHighest = lv >= maxLevel;
  expBar->UpdateBaseBar(isHighest ? 1 : progress);
  expPercent->text =
      isHighest ? std::string(LocalizationText::LEVEL_MAX) : IntegerExtension::ToPercent(progress);
}
