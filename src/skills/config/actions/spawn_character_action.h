/*
 * Holds the settings for calling characters into a fight: which ones, with which skill, where, how
 * many and at what interval. It is plain data whose defaults stand until the record's own values
 * replace them.
 */
#pragma once

#include <glm/glm.hpp>

#include "skills/config/base_action.h"

namespace Skills {

// Calls characters into the fight.
struct SpawnCharacterAction final : BaseAction {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.SpawnCharacterAction";

  int groupId = 1100;
  int subId = 1;
  int spawnSkillMinorId = 1;
  std::string spawnSkillLevels = "1";
  glm::vec2 relativeSpawnPosition{0, 0};  // from the caster
  int spawnCount = 0;
  float spawnInterval = 0;  // seconds

  SpawnCharacterAction() : BaseAction(ActionType::SpawnCharacter) {}
  void Members(Engine::MemberList& members) override;
};

}  // namespace Skills
