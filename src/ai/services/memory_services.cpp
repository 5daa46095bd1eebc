/*
 * Puts the agent into states and stores phases, pivots, numbers and cooldown ends at a chosen
 * point of a node's run. A shared base picks the moment from entry, first execution and exit, then
 * calls Write, which each kind fills in. Cooldowns have their own timing: their length is settled
 * at the start or on entry, and becomes an end time on the agent's lifetime clock only when the
 * cooldown begins.
 */
#include "ai/services/memory_services.h"

#include "ai/agent.h"
#include "foundation/text/integer_extension.h"

namespace AISystem {

// ---- when ----

void WritingService::Members(Engine::MemberList& members) {
  Service::Members(members);
  members("_phase", phase);
}

void WritingService::OnEnter(AIAgent& agent, AINode&) {
  // Cleared in every phase, because both the execution and the exit depend on it.
  hasExcute = false;
  if (phase == ProcessPhase::OnEnter) Write(agent);
}

void WritingService::OnExecute(AIAgent& agent, AINode&, float) {
  // Marks the run as executed before the phase is looked at, since OnExit needs the mark even when
  // nothing is written here.
  if (std::exchange(hasExcute, true)) return;
  if (phase == ProcessPhase::AfterExcute && WritesAfterExecution()) Write(agent);
}

void WritingService::OnExit(AIAgent& agent, AINode&) {
  if (phase == ProcessPhase::OnExit && hasExcute) Write(agent);
}

// ---- what ----

void SetStateService::Members(Engine::MemberList& members) {
  WritingService::Members(members);
  members("stateName", stateName);
  members("stateDuration", stateDuration);
}

void SetStateService::Write(AIAgent& agent) { agent.BeginState(stateName, stateDuration); }

void SetPhaseService::Members(Engine::MemberList& members) {
  WritingService::Members(members);
  members("phase", fightPhase);
}

void SetPhaseService::Write(AIAgent& agent) {
  agent.AiBlackboard().SetValue<AIPhase>(fightPhase, BlackboardKey::AI_PHASE_KEY);
}

void SetPivotService::Members(Engine::MemberList& members) {
  WritingService::Members(members);
  members("pivot", pivot);
}

void SetPivotService::Write(AIAgent& agent) {
  agent.AiBlackboard().SetValue<Pivot>(pivot, BlackboardKey::PIVOT);
}

// ---- numbers ----

void ValueService::Members(Engine::MemberList& members) {
  WritingService::Members(members);
  members("key", key);
}

void IntService::Members(Engine::MemberList& members) {
  ValueService::Members(members);
  members("value", value);
}

void SetValueIntService::Write(AIAgent& agent) { agent.AiBlackboard().SetValue<int>(value, key); }

void IncreaseValueIntService::Write(AIAgent& agent) {
  AIBlackboard& blackboard = agent.AiBlackboard();
  blackboard.SetValue<int>(IntegerExtension::Add(blackboard.GetValue<int>(key), value), key);
}

void DecreaseValueIntService::Write(AIAgent& agent) {
  AIBlackboard& blackboard = agent.AiBlackboard();
  // The subtraction is done in 64 bits, so taking 1 from the lowest int doesn't overflow before
  // Clamp gets the result.
  const auto lower = std::int64_t{blackboard.GetValue<int>(key)} - value;
  blackboard.SetValue<int>(IntegerExtension::Clamp(lower), key);
}

template <class T>
void RandomValueService<T>::Members(Engine::MemberList& members) {
  ValueService::Members(members);
  members("value", value);
}

template <class T>
void RandomValueService<T>::OnEnter(AIAgent& agent, AINode& node) {
  // Draws before the base handles the entry, because that may write at once; the other way round,
  // it would store the number of the previous run.
  value.GenerateValue();
  ValueService::OnEnter(agent, node);
}

template <class T>
void RandomValueService<T>::Write(AIAgent& agent) {
  agent.AiBlackboard().SetValue<T>(value.GetValue(), key);
}

// The template bodies are in this source file, so a further number type needs its own line here,
// or its users won't link.
template class RandomValueService<float>;
template class RandomValueService<int>;

// ---- cooldowns ----

void SetCooldownService::Members(Engine::MemberList& members) {
  Service::Members(members);
  members("setCdOnStart", setCdOnStart);
  members("setCooldownType", setCooldownType);
  members("key", key);
  members("cooldown", cooldown);
  members("AggressiveConfig", aggressiveConfig);
  members("getValueFromBlackboard", getValueFromBlackboard);
  members("valueType", valueType);
  members("keyToGetValueFromBlackboard", keyToGetValueFromBlackboard);
}

void SetCooldownService::OnStart(AIAgent& agent, AINode& node) {
  if (!setCdOnStart) return;
  // The start comes without an entry, so the length has to be settled here first.
  PrepareLength(agent);
  BeginCooldown(agent, node);
}

void SetCooldownService::OnEnter(AIAgent& agent, AINode&) {
  // The length is taken on entry, so a blackboard value that changes during the run counts only
  // from the next one.
  PrepareLength(agent);
  hasExcute = false;
}

void SetCooldownService::OnExit(AIAgent& agent, AINode& node) {
  // A cooldown set at the start isn't begun again on exit, and a run that never got to execute
  // begins none.
  if (hasExcute && !setCdOnStart) BeginCooldown(agent, node);
}

void SetCooldownService::PrepareLength(const AIAgent& agent) {
  length = cooldown.GenerateValue();
  if (getValueFromBlackboard) length = LengthFromBlackboard(agent.AiBlackboard());
}

float SetCooldownService::LengthFromBlackboard(const AIBlackboard& blackboard) const {
  return valueType == ValueType::Float
             ? blackboard.GetValue<float>(keyToGetValueFromBlackboard)
             : static_cast<float>(blackboard.GetValue<int>(keyToGetValueFromBlackboard));
}

void SetCooldownService::BeginCooldown(AIAgent& agent, AINode& node) const {
  AIBlackboard& blackboard = node.BlackboardOf(key, agent);
  const float added = aggressiveConfig.GetInfluencyValue(GetAggressiveValue());
  // The end is a point in time, not a duration: length 5 plus 1 added at lifetime 30 gives 36.
  const float end = length + added + agent.GetLifeTime();
  // If the stored end is 40 and the new one 36, IncreaseIfSmallerThan keeps 40, while Reset
  // overwrites it with 36.
  const bool isKept =
      setCooldownType == SetCooldownType::IncreaseIfSmallerThan && blackboard.GetValue<float>(key) > end;
  if (!isKept) blackboard.SetValue<float>(end, key);
}

}  // namespace AISystem
