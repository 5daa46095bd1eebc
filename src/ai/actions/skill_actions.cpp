/*
 * Two tree actions make a monster use a skill, one picked from its loadout and one given by its id
 * as text. Each resolves the id once in OnStart, under a guard that logs a failure, and OnExecute
 * answers Failure as long as there is no id. OnEnter rewinds only the progress of a run, so a node
 * can run again with the same id. The request goes to the character's input, or past it straight
 * to the skill character.
 */
#include "ai/actions/skill_actions.h"

#include "ai/agent.h"
#include "ai/battle_queries.h"
#include "character_control/input/default_user_input.h"
#include "engine/json/member_list.h"
#include "entity_world/components/time_scale_component.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/dlog.h"
#include "modifiers/damage/damage_system.h"
#include "modifiers/damage/die_system.h"
#include "skills/binding/equipped_skills_component.h"
#include "skills/binding/skill_component.h"

namespace AISystem {
namespace {

constexpr int lastTick = 4;

Skills::Character& CharacterOf(const AIAgent& agent) {
  return agent.Self().Require<Skills::SkillComponent>().Character();
}

}  // namespace

// ---- any skill ----

void CastSkill::Members(Engine::MemberList& members) {
  Action::Members(members);
  members("changeFaceToTarget", changeFaceToTarget);
  members("skillSlot", skillSlot);
  members("level", level);
  members("bypassInput", bypassInput);
}

void CastSkill::OnStart(AIAgent& agent) {
  DLog::Guarded([&] { FindSkill(agent); });
}

void CastSkill::FindSkill(const AIAgent& agent) {
  const auto& loadout = agent.Self().Require<Skills::EquippedSkillsComponent>().EquippedSkills();
  skillId = loadout.GetActive(skillSlot).SkillId();
  if (level <= 0) return;
  // Sorting makes the place independent of the order in which the loadout lists its family. With
  // minor ids 7, 1 and 3, slot 2 takes index 1 of 1, 3, 7 and so gets 3. The group id still comes
  // from the active skill found above, which is why that lookup runs first.
  std::vector<int> minorIds = loadout.ShowActiveFamily();
  std::sort(minorIds.begin(), minorIds.end());
  skillId = SkillId(skillId->GroupId(), SkillCategory::Skill, minorIds.at(skillSlot - 1), level);
}

NodeStatus CastSkill::OnExecute(AIAgent& agent, float) {
  if (!skillId.has_value()) return NodeStatus::Failure;
  // A blow freezes the body for longer than the button would be held, but not the mind.
  const bool isFrozen = agent.Self().Require<TimeScaleComponent>().IsPaused();
  // The first tick gets through even when frozen, so the request is made at once. Later frozen
  // ticks leave the count alone: with five of them after the cast, the action succeeds on its
  // ninth call instead of its fourth.
  if (tick > 0 && isFrozen) return NodeStatus::Running;
  if (++tick == 1) {
    const Entity* const target = agent.Target();
    // Checked before turning and casting, so a run that fails here has asked for nothing.
    if (changeFaceToTarget && target == nullptr) return NodeStatus::Failure;
    if (changeFaceToTarget)
      agent.Movement().SetFacingDirection(BattleUtils::GetDirectionToTarget(agent.Self(), target));
    Cast(agent);
  }
  return tick < lastTick ? NodeStatus::Running : NodeStatus::Success;
}

void CastSkill::Cast(AIAgent& agent) const {
  if (bypassInput) {
    CharacterOf(agent).CastSkill(*skillId, SkillCastingSource::FromAI());
  } else {
    agent.Input().StartSkill(*skillId);
  }
}

void CastSkill::OnExit(AIAgent& agent) {
  // Only the input path has started something that must be stopped; a direct cast never touched
  // the input.
  if (!bypassInput) agent.Input().StopSkill();
}

// ---- the open guard ----

void GuardBreak::Members(Engine::MemberList& members) {
  Action::Members(members);
  members("skillIdText", skillIdText);
  members("enableDieSystem", enableDieSystem);
}

void GuardBreak::OnStart(AIAgent&) {
  DLog::Guarded([this] { skillId.emplace(skillIdText); });
}

NodeStatus GuardBreak::OnExecute(AIAgent& agent, float) {
  if (!skillId.has_value()) return NodeStatus::Failure;
  // The flag is set and its old value read in one step: the first tick does the work below, the
  // second succeeds.
  if (std::exchange(hasExcute, true)) return NodeStatus::Success;
  // Guarded on its own, so that a failed interruption is logged and the order below is still
  // given.
  DLog::Guarded([&] { CharacterOf(agent).InterruptChannelingSkill(); });
  agent.Input().OrderSkill(*skillId);
  if (enableDieSystem) {
    DamageSystem::Instance().DieSystem().TriggerVulnerableStateAndStartDistanceTracking();
  }
  return NodeStatus::Running;
}

}  // namespace AISystem
