#pragma once

#include <vector>

#include "foundation/identifiers/character_id.h"
#include "skills/binding/equipped_skills_component.h"

namespace Skills {

// Loads the skills that are configured for a fighter's kind and puts each into its place. It fails for one
// that has nothing to appear with. Filed under EquippedSkillsComponent.
class DefaultEquippedSkillsComponent final : public EquippedSkillsComponent {
 public:
  // Of the skills to appear with, those of the given levels count.
  DefaultEquippedSkillsComponent(const CharacterId& characterId, std::vector<SkillId> skillsToEquip,
                                 std::vector<int> spawnSkillLevelPool);
  void Prepare();

 private:
  CharacterId characterId;
  std::vector<SkillId> skillsToEquip;
  std::vector<int> spawnSkillLevelPool;
};

}  // namespace Skills
