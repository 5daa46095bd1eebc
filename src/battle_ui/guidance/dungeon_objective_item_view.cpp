/*
 * Draws the current stage goal as a line with its count, and plays a short fade and move when
 * there is something new to look at. At the start it subscribes to the objective manager and then
 * draws the goal that already stands. New goals come in through Show, while progress goes straight
 * to UpdateData, which sets texts, colours and marks before it decides about the animation.
 */
#include "battle_ui/guidance/dungeon_objective_item_view.h"

#include "dungeon/run/dungeon_objective_manager.h"
#include "dungeon/run/logic_interface.h"
#include "engine/scene/field_list.h"
#include "interface/texts/localization_text.h"

namespace {

std::string LineOf(const StageGoal& goal) {
  using namespace LocalizationText;
  // Kills beyond the goal don't show: 12 of 10 reads as 10 of 10.
  const int count = std::clamp(goal.count, 0, goal.require);
  return goal.type == GoalType::KillAllEnemy
             ? fmt::format(KILL_ALL_ENEMY, count, goal.require)
             : fmt::format(KILL_SPECIFIC_ENEMY, "Naga Queen", count, goal.require);
}

}  // namespace

void DungeonObjectiveItemView::Fields(Engine::FieldList& fields) {
  fields.Part("lb_content", lb_content);
  fields.Part("text", text);
  fields.Part("wgCompleted", wgCompleted);
  fields.Part("wgUncompleted", wgUncompleted);
  fields.Part("tweenAlpha", tweenAlpha);
  fields.Part("tweenPosition", tweenPosition);
  fields("colorUpdate", colorUpdate);
  fields("colorCompleted", colorCompleted);
}

void DungeonObjectiveItemView::OnStarted() {
  tweenAlpha->finished.Subscribe([this] { tweenAlpha->Object().SetActive(false); });
  tweenAlpha->Object().SetActive(false);

  DungeonObjectiveManager& objectives = (*Logic::instance)->DungeonObjectiveManager();
  objectives.updateNewStageGoal.Subscribe([self = Engine::Ref(*this)](const StageGoal& goal) {
    if (self) self->Show(goal);
  });
  objectives.updateStageGoalProgress.Subscribe([self = Engine::Ref(*this)](const StageGoal& goal) {
    if (self) self->UpdateData(goal, true);
  });
  Show(objectives.CurrentStageGoals());
}

void DungeonObjectiveItemView::Show(const StageGoal& goal) {
  Object().SetActive(true);
  UpdateData(goal, false);
}

void DungeonObjectiveItemView::UpdateData(const StageGoal& goal, bool isUpdate) {
  using namespace LocalizationText;
  const bool isCompleted = goal.IsCompleted();
  text->text = isCompleted ? COMPLETE : isUpdate ? UPDATE : NEW;
  text->gradientBottom = isCompleted ? colorCompleted : colorUpdate;
  lb_content->text = isCompleted ? "[57B02CFF]" + LineOf(goal) + "[-]" : LineOf(goal);
  wgCompleted->Object().SetActive(isCompleted);
  wgUncompleted->Object().SetActive(!isCompleted);

  // The exchange has to stand first, so that the very first drawing uses up the flag whatever it
  // shows. After that, mere progress isn't animated; a goal completed by an update is at once, and
  // a new one after the wait.
  if (std::exchange(firstTime, false) || (isUpdate && !isCompleted)) return;
  // A wait left over from an earlier goal would otherwise still end and start the tweens a second
  // time.
  animation.Kill();
  if (isUpdate) return DrawAttention();
  constexpr float WAIT = 0.5f;  // seconds, for the last one to be taken in
  animation = Engine::Timers::Current().Start(WAIT, [this] { DrawAttention(); });
}

void DungeonObjectiveItemView::DrawAttention() {
  tweenAlpha->Object().SetActive(true);
  for (Engine::Tween* const tween :
       {static_cast<Engine::Tween*>(tweenAlpha.Get()), static_cast<Engine::Tween*>(tweenPosition.Get())}) {
    tween->ResetToBeginning();
    tween->PlayForward();
  }
}
