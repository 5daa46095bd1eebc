/*
 * Carries out one firing: the reason is recorded, the condition is asked, then the trigger's own
 * action runs and after it the onFire listeners. The board skips a trigger whose isFired flag is
 * set, so what its condition or action changes doesn't start it again.
 */
#include "entity_world/blackboard/trigger.h"

#include "entity_world/blackboard/black_board.h"
#include "foundation/not_null_reference.h"

void Trigger::Fire(::TriggerStateType reason) {
  // Also after a failure: a trigger that seems to be firing would never fire again.
  struct Firing {
    explicit Firing(bool& flag) : isFired(flag) { isFired = true; }
    ~Firing() { isFired = false; }
    bool& isFired;
  };

  // Recorded before the condition runs, because TriggerMultiCondition reads it back from there. It
  // stays recorded when the condition refuses.
  triggerStateType = reason;
  const Firing firing(isFired);
  if (!CheckConditionToFire()) return;
  CalledOnFire(reason);
  onFire.Raise(*this);
}

void Trigger::RemoveThisTrigger() {
  // shared_from_this requires that a shared_ptr already owns the trigger.
  if (blackBoard != nullptr) blackBoard->RemoveTrigger(shared_from_this());
}

TriggerMultiCondition::TriggerMultiCondition(Condition firingCondition, Action firingAction,
                                             std::vector<std::string> entryNames)
    : Trigger(std::move(entryNames)),
      condition(std::move(firingCondition)),
      action(std::move(firingAction)) {}

void TriggerMultiCondition::CalledOnFire(::TriggerStateType reason) {
  if (action != nullptr) action(reason);
}

bool TriggerMultiCondition::CheckConditionToFire() {
  NotNullReference::Check(BlackBoard(), "BlackBoard");
  return condition(*BlackBoard(), TriggerStateType());
}

SimpleTrigger::SimpleTrigger(std::string entryName, Condition firingCondition, Action firingAction)
    : TriggerMultiCondition(std::move(firingCondition), std::move(firingAction), {std::move(entryName)}) {}
