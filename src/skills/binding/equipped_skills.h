/*
 * Sorts a fighter's skills by the kind of place they fill and keeps a common list beside that. An
 * EquippedSkill bundles an id with the config and timing data for casting it; entries are shared
 * pointers to const, so a loadout and its readers can hold the same one. A place for one skill is
 * a pointer that is null while empty, and places for several are vectors. Callers ask the matching
 * Is method or the count before a Get that returns a reference. DefaultSkillFactory finds a
 * skill's config in the common list, and DefaultSkillComponent goes through it to set casting
 * requirements.
 */
#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "character_control/animation_frame.h"
#include "foundation/identifiers/skill_id.h"
#include "foundation/time/time_windows.h"

namespace Skills {

class SkillFrameConfig;

// A skill in its place of a loadout. Its windows are shared: who shifts one shifts it for all.
class EquippedSkill {
 public:
  EquippedSkill(::SkillId skillId, const IgnoreWindow& ignoreInputWindow,
                const HeroStateMachines::AnimationFrame& animationFrame,
                std::shared_ptr<const SkillFrameConfig> skillConfig,
                std::shared_ptr<InputAcceptWindow> inputAcceptWindow,
                std::shared_ptr<AttackStateWindow> attackStateWindow);

  // From here on the method's name hides the type's inside the class, so the type has to be
  // written with leading colons.
  const ::SkillId& SkillId() const { return skillId; }
  const IgnoreWindow& IgnoreInputWindow() const { return ignoreInputWindow; }
  const HeroStateMachines::AnimationFrame& AnimationFrame() const { return animationFrame; }
  const std::shared_ptr<const SkillFrameConfig>& SkillConfig() const { return skillConfig; }
  // The pointer can't be replaced through this reference, but the window behind it isn't const:
  // even a reader of a const entry can shift it.
  const std::shared_ptr<::InputAcceptWindow>& InputAcceptWindow() const { return inputAcceptWindow; }
  const std::shared_ptr<::AttackStateWindow>& AttackStateWindow() const { return attackStateWindow; }

 private:
  ::SkillId skillId;
  IgnoreWindow ignoreInputWindow;
  HeroStateMachines::AnimationFrame animationFrame;
  // Shared with the casts made from it, so the config lives on while a cast still holds it, even
  // if the entry is gone.
  std::shared_ptr<const SkillFrameConfig> skillConfig;
  std::shared_ptr<::InputAcceptWindow> inputAcceptWindow;
  std::shared_ptr<::AttackStateWindow> attackStateWindow;
};

// A fighter's loadout: which of its kind's skills fills which place. Orders count from 1. Asking for a place
// that is empty, and putting none into one, are failures.
class EquippedSkills {
 public:
  using Entry = std::shared_ptr<const EquippedSkill>;
  using Entries = std::vector<Entry>;

  // Places for several.
  void AddCombo(Entry skill);
  // Valid orders run from 1 to ComboCount() inclusive: with three combos these are 1, 2 and 3, and
  // 0 is a failure.
  const EquippedSkill& GetCombo(int order) const;
  bool IsComboEquipped(int order) const;
  int ComboCount() const { return static_cast<int>(combos.size()); }

  void AddJumpAtk(Entry skill);
  const EquippedSkill& GetJumpAtk(int order) const;
  bool IsJumpAtkEquipped(int order) const;

  void AddSpawn(Entry skill);
  const Entries& GetSpawns() const { return spawns; }

  void AddActive(Entry skill);
  // The base differs from GetActive: index 1 here is the skill that GetActive(2) reads.
  void ChangeActiveSkill(Entry active, int index);  // counts from 0
  const EquippedSkill& GetActive(int order) const;
  int GetActiveCount() const { return static_cast<int>(actives.size()); }
  const Entries& Actives() const { return actives; }
  std::vector<int> ShowActiveFamily() const;  // their minor ids, each once

  void AddPassive(Entry skill);  // deaths and guard breaks are passives too
  const EquippedSkill& GetPassive(int order) const;
  const Entries& Passives() const { return passives; }
  std::vector<int> ShowPassiveFamily() const;
  Entries GetPassiveSkills() const;  // without deaths and guard breaks
  const Entries& GuardBreaks() const { return guardBreaks; }
  // Hands back a pointer instead of a reference, so a missing level is answered with null and not
  // with a failure; the two Is methods below rely on that.
  Entry GetDieSkill(int level) const;  // none where there is none
  const EquippedSkill& GetNeutralDie() const;
  bool IsNeutralDieEquipped() const { return GetDieSkill(0) != nullptr; }
  const EquippedSkill& GetExplosiveDie() const;
  bool IsExplosiveDieEquipped() const { return GetDieSkill(1) != nullptr; }

  // Places for one.
  void AddForwardMove(Entry skill);
  void AddBackwardMove(Entry skill);
  void AddForwardDash(Entry skill);
  void AddBackwardDash(Entry skill);
  void AddAirDash(Entry skill);
  void AddDashAtk(Entry skill);
  void AddBackwardDashAtk(Entry skill);
  void AddJump(Entry skill);
  void Add2ndJump(Entry skill);
  void AddSuperJump(Entry skill);

  const EquippedSkill& GetForwardMove() const;
  const EquippedSkill& GetBackwardMove() const;
  const EquippedSkill& GetForwardDash() const;
  const EquippedSkill& GetBackwardDash() const;
  const EquippedSkill& GetAirDash() const;
  const EquippedSkill& GetDashAtk() const;
  const EquippedSkill& GetBackwardDashAtk() const;
  const EquippedSkill& GetJump() const;
  const EquippedSkill& Get2ndJump() const;
  const EquippedSkill& GetSuperJump() const;

  bool IsForwardMoveEquipped() const { return forwardMove != nullptr; }
  bool IsBackwardMoveEquipped() const { return backwardMove != nullptr; }
  bool IsForwardDashEquipped() const { return forwardDash != nullptr; }
  bool IsBackwardDashEquipped() const { return backwardDash != nullptr; }
  bool IsAirDashEquipped() const { return airDash != nullptr; }
  bool IsDashAtkEquipped() const { return dashAtk != nullptr; }
  bool IsBackwardDashAtkEquipped() const { return backwardDashAtk != nullptr; }
  bool IsJumpEquipped() const { return jump != nullptr; }
  bool Is2ndJumpEquipped() const { return secondJump != nullptr; }
  bool IsSuperJumpEquipped() const { return superJump != nullptr; }

  const Entries& AllEquippedSkills() const { return equippedSkills; }  // in the order of adding

 private:
  void Add(Entries& places, Entry skill, std::string_view whenNone);
  void Set(Entry& place, Entry skill, std::string_view whenNone);

  Entries combos;
  Entries spawns;
  Entries dies;
  Entries guardBreaks;
  Entries jumpAtks;
  Entries actives;
  Entries passives;
  // Its order matters to DefaultSkillFactory: with two entries of the same id, the config of the
  // earlier one is used.
  Entries equippedSkills;
  // These start as null, so a new loadout reports no single place as equipped.
  Entry forwardMove;
  Entry backwardMove;
  Entry forwardDash;
  Entry backwardDash;
  Entry airDash;
  Entry dashAtk;
  Entry backwardDashAtk;
  Entry jump;
  Entry secondJump;
  Entry superJump;
};

}  // namespace Skills
