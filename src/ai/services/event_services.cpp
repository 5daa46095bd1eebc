/*
 * Turns events in the fight into state changes while a node is active. Hit handlers only set a
 * flag, and the next execution acts on it, so the agent's state changes inside the tick. The
 * target services instead look at the target in each execution. Those that fire once per run rearm
 * themselves on entry.
 */
#include "ai/services/event_services.h"

#include "ai/agent.h"
#include "ai/battle_queries.h"
#include "character_control/state_name.h"
#include "engine/json/member_list.h"

namespace AISystem {

void StateService::Members(Engine::MemberList& members) {
  Service::Members(members);
  members("stateName", stateName);
  members("stateDuration", stateDuration);
}

void StateService::BeginState(AIAgent& agent) const { agent.BeginState(stateName, stateDuration); }

// ---- the monster is hit ----

void SetStateWhenBehitService::OnStart(AIAgent& agent, AINode&) {
  // The subscription outlasts single runs, so a hit between runs sets the flag too; entering
  // clears it.
  hits.ListenForSelf(agent, [this] { behit = true; });
}

void SetStateWhenBehitService::OnEnter(AIAgent&, AINode&) {
  behit = false;
  hasExcute = false;
}

void SetStateWhenBehitService::OnExecute(AIAgent& agent, AINode&, float) {
  // The hit is tested first: otherwise a tick without a hit would use up the single chance of this
  // run.
  if (!behit || std::exchange(hasExcute, true)) return;
  BeginState(agent);
}

void DecreaseCooldownWhenBeHitService::Members(Engine::MemberList& members) {
  Service::Members(members);
  members("stateName", stateName);
  members("valuePerHit", valuePerHit);
}

void DecreaseCooldownWhenBeHitService::OnStart(AIAgent& agent, AINode&) {
  hits.ListenForSelf(agent, [this] { behit = true; });
}

void DecreaseCooldownWhenBeHitService::OnExecute(AIAgent& agent, AINode&, float) {
  // Reading clears the flag, so several hits between two executions shorten the time only once.
  if (!std::exchange(behit, false)) return;
  // An end at 12 with valuePerHit 3 moves to 9, while an end at 2 stops at 0.
  agent.AiBlackboard().SetValue<float>(std::max(0.0f, agent.EndOf(stateName) - valuePerHit), stateName);
}

// ---- its target moves ----

void TargetWatchingService::Members(Engine::MemberList& members) {
  StateService::Members(members);
  members("isCheckApproach", isCheckApproach);
}

void TargetWatchingService::OnExecute(AIAgent& agent, AINode&, float) {
  // No flag limits this, so the state begins anew in each execution in which the check holds.
  if (BattleUtils::CheckTargetMove(agent.Target(), agent.Self(), isCheckApproach, targetState))
    BeginState(agent);
}

SetStateWhenTargetDash::SetStateWhenTargetDash()
    : TargetWatchingService(HeroStateMachines::StateName::DASH) {}
SetStateWhenTargetJump::SetStateWhenTargetJump()
    : TargetWatchingService(HeroStateMachines::StateName::JUMP_FALL) {}
SetStateWhenTargetRun::SetStateWhenTargetRun() : TargetWatchingService(HeroStateMachines::StateName::RUN) {}

void SetStateWhenTargetRunBehind::OnEnter(AIAgent& agent, AINode&) {
  // The target is fixed here, so a later change of the agent's target doesn't affect the
  // comparison of sides.
  target = agent.Target();
  direction = BattleUtils::GetDirectionToTarget(agent.Self(), target.Get());
  hasExcute = false;
}

void SetStateWhenTargetRunBehind::OnExecute(AIAgent& agent, AINode&, float) {
  if (hasExcute || !target) return;
  if (BattleUtils::GetDirectionToTarget(agent.Self(), target.Get()) == direction) return;
  hasExcute = true;
  BeginState(agent);
}

}  // namespace AISystem
