/*
 * Judges the run by three rules, each returning its verdict with a description made from the same
 * threshold, so that text and test can't disagree.
 */
#include "battle_ui/statistics/dungeon_get_star_rule.h"

#include "interface/texts/format_text.h"
#include "interface/texts/localization_text.h"

DungeonGetStarRule CompleteAllObjectiveStarRule() {
  return {true, LocalizationText::STAR_RULE_COMPLETE_ALL_OBJECTIVE()};
}

DungeonGetStarRule ClearWithinTimeStarRule(int timeClear) {
  constexpr int TIME_THRESHOLD = 120;
  // The limit itself is too late: 119 seconds earn the star, 120 don't.
  return {timeClear < TIME_THRESHOLD,
          FormatText(LocalizationText::STAR_RULE_CLEAR_WITHIN_TIME(), TIME_THRESHOLD)};
}

DungeonGetStarRule DamageTakenStarRule(float hpLostPercent) {
  constexpr int HP_THRESHOLD = 30;  // per cent
  // Here the limit still counts: 90 lost of 300 is 0.3 and earns the star.
  return {hpLostPercent <= HP_THRESHOLD / 100.0f,
          FormatText(LocalizationText::STAR_RULE_DAMAGE_TAKEN(), HP_THRESHOLD)};
}
