#pragma once

#include <optional>
#include <string>

#include "foundation/identifiers/skill_id.h"
#include "game_data/config/config.h"

namespace Engine {
class MemberList;
}

namespace JsonConfig::Model {

// What a skill's hits do at one level.
struct SkillStats {
  int groupId = 0;
  int level = 0;
  std::string name;         // its category and minor id: "NormalAttack1"
  int aetherGenerated = 0;  // for the caster, with each hit
  double damageScale = 1;

  void Members(Engine::MemberList& members);

  // Works the id out. Fails for a name of another form.
  void Prepare();
  const ::SkillId& SkillId() const { return skillId.value(); }
  SkillCategory ShowCategory() const { return SkillId().Category(); }
  int MinorId() const { return SkillId().MinorId(); }

 private:
  std::optional<::SkillId> skillId;
};

// What a skill costs at one level. A negative number means that it has no such limit.
struct SkillResources : SkillStats {
  float cooldown = 0;          // seconds
  float chargeReloadTime = 0;  // seconds for each charge
  int chargeCount = 0;
  int aetherRequired = 0;

  void Members(Engine::MemberList& members);
};

// The skills of one character group, by the texts of their ids. Each group has a file of its own.
struct SkillStatsConfig {
  using SkillResources = Model::SkillResources;

  ConfigTable<SkillStats> skills;
  ConfigTable<SkillResources> resources;  // of heroes only

  void Members(Engine::MemberList& members);
};

}  // namespace JsonConfig::Model
