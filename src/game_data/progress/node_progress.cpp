/*
 * Keeps the record of one dungeon node: its status, its best run and its running totals. The
 * setters hold the rules for what may replace an older value, and the Members methods list the
 * fields for the save file.
 */
#include "game_data/progress/node_progress.h"

#include "engine/json/member_list.h"
#include "foundation/text/integer_extension.h"
#include "foundation/time/time_utils.h"

namespace {

// The -1 of a counter without a value is raised to 0 first; otherwise the first death would give 0
// instead of 1.
void Count(int& counter, int added) { counter = IntegerExtension::Add(std::max(counter, 0), added); }

// 12/25/2023 09:05:07
std::string DateText(Engine::DateTime time) {
  // What is left after taking off the whole days is the time of day. It is cut to whole seconds,
  // so that the seconds print without a fraction.
  const auto day = std::chrono::floor<std::chrono::days>(time);
  const std::chrono::year_month_day date(day);
  const std::chrono::hh_mm_ss clock(std::chrono::floor<std::chrono::seconds>(time - day));
  return fmt::format("{:02}/{:02}/{:04} {:02}:{:02}:{:02}", static_cast<unsigned>(date.month()),
                     static_cast<unsigned>(date.day()), static_cast<int>(date.year()), clock.hours().count(),
                     clock.minutes().count(), clock.seconds().count());
}

}  // namespace

void NodeBestRunInfo::UpdateInfo(int newBattleTime, int newDamageTaken, int newComboCount) {
  // Time and damage change together, as they belong to one run. With a best of 90 seconds and 40
  // damage, a run of 80 seconds and 70 damage replaces both, while one of 90 seconds and 10 damage
  // replaces neither.
  if (battleTime < 0 || newBattleTime < battleTime) {
    battleTime = newBattleTime;
    damageTakenFlat = newDamageTaken;
  }
  // The combo is judged by itself and can come from a slower run than the best time.
  comboCount = std::max(comboCount, newComboCount);
}

void NodeBestRunInfo::Members(Engine::MemberList& members) {
  members("battleTime", battleTime);
  members("comboCount", comboCount);
  members("damageTakenFlat", damageTakenFlat);
}

void NodeCombatLogInfo::AddDeathCount(int n) { Count(deathCount, n); }
void NodeCombatLogInfo::AddTryCount(int n) { Count(tryCount, n); }
void NodeCombatLogInfo::AddTotalTime(int seconds) { Count(totalTime, seconds); }

void NodeCombatLogInfo::Members(Engine::MemberList& members) {
  members("deathCount", deathCount);
  members("tryCount", tryCount);
  members("totalTime", totalTime);
}

void NodeProgress::SetNodeStatus(NodeStatus newStatus) {
  status = newStatus;
  // The date is written once: further stars leave it as it is. Nodes that a new world map counts
  // as won get one too, namely the time the hero was made.
  if (status > NodeStatus::Unlocked && firstTimeClear.empty()) {
    firstTimeClear = DateText(TimeUtils::CurrentTime());
  }
}

// The texts are the names in the save file. Renaming one would part the field from what older
// files hold.
void NodeProgress::Members(Engine::MemberList& members) {
  members.Derived("WasReceivedFirstTimeReward", wasReceivedFirstTimeReward);
  members("status", status);
  members("dungeonId", dungeonId);
  members("firstTimeClear", firstTimeClear);
  members("wasReceivedFirstTimeReward", wasReceivedFirstTimeReward);
  members("nodeBestRunInfo", nodeBestRunInfo);
  members("nodeCombatLogInfo", nodeCombatLogInfo);
}
