#pragma once

#include <optional>

#include "ai/tree/node.h"
#include "foundation/identifiers/skill_id.h"

namespace AISystem {

// Asks for a skill of the loadout and runs for three ticks; the fourth succeeds. Those in which a blow has
// frozen the monster don't count, since it can't take the skill up.
class CastSkill final : public Action {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.CastSkill";

  void Members(Engine::MemberList& members) override;
  void OnStart(AIAgent& agent) override;
  void OnEnter(AIAgent&) override { tick = 0; }
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;
  void OnExit(AIAgent& agent) override;

 private:
  void FindSkill(const AIAgent& agent);
  void Cast(AIAgent& agent) const;

  bool changeFaceToTarget = false;  // fails without a target then
  int skillSlot = 1;                // counts from 1
  int level = 0;                    // above 0, of the skill with the minor id at that place instead
  bool bypassInput = false;         // casts at once, and fails loudly when that can't be
  std::optional<SkillId> skillId;
  int tick = 0;
};

// Gives up whatever the monster does for the skill in which it lies open. The request stays until it is taken
// up.
class GuardBreak final : public Action {
 public:
  static constexpr std::string_view TypeName = "ZEVO.Combat.AISystem.GuardBreak";

  void Members(Engine::MemberList& members) override;
  void OnStart(AIAgent& agent) override;
  void OnEnter(AIAgent&) override { hasExcute = false; }
  NodeStatus OnExecute(AIAgent& agent, float deltaTime) override;

 private:
  std::string skillIdText = "40012_GuardBreak1_1";
  bool enableDieSystem = false;  // it is then offered to the player to finish the monster
  std::optional<SkillId> skillId;
  bool hasExcute = false;
};

}  // namespace AISystem
