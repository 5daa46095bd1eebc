/*
 * Keeps the skills of a character in places by their use, some holding a list and others a single
 * skill. The adding methods go through Add or Set, which refuse null and enter the skill both in
 * its place and in the common list equippedSkills. Entries are shared pointers, so the lists refer
 * to the same skill and not to copies. Lookups that return a reference throw when there is nothing
 * to give; GetDieSkill returns null instead.
 */
#include "skills/binding/equipped_skills.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/core/exception.h"
#include "foundation/collections/collection_extension.h"

namespace Skills {

namespace {

// Runs before a place is touched, so a refused skill leaves the set as it was.
void CheckGiven(const EquippedSkills::Entry& skill, std::string_view whenNone) {
  if (skill == nullptr) throw Engine::NullReferenceException(std::string(whenNone));
}

// Makes the message from its two words: an empty jump place reads "Jump has not been set".
const EquippedSkill& InPlace(const EquippedSkills::Entry& place, std::string_view name,
                             std::string_view what) {
  if (place == nullptr) throw Engine::Exception(fmt::format("{} has not been {}", name, what));
  return *place;
}

const EquippedSkill& InOrder(const EquippedSkills::Entries& places, int order) {
  // Orders count from 1, so with three skills 1 to 3 are valid and order 3 reads index 2. Zero,
  // negative numbers and any order on an empty list throw.
  if (order < 1 || order > std::ssize(places)) {
    throw Engine::ArgumentException(fmt::format("Invalid order of {}", order));
  }
  return *places[static_cast<std::size_t>(order - 1)];
}

// Gives each minor id once, in the order of first appearance: skills with 4, 4 and 7 yield 4 and
// 7.
std::vector<int> MinorIds(const EquippedSkills::Entries& skills) {
  std::vector<int> ids;
  for (const auto& skill : skills) {
    const int id = skill->SkillId().MinorId();
    if (!ArrayExtension::Contains(ids, id)) ids.push_back(id);
  }
  return ids;
}

}  // namespace

EquippedSkill::EquippedSkill(::SkillId id, const IgnoreWindow& ignoreWindow,
                             const HeroStateMachines::AnimationFrame& frame,
                             std::shared_ptr<const SkillFrameConfig> config,
                             std::shared_ptr<::InputAcceptWindow> acceptWindow,
                             std::shared_ptr<::AttackStateWindow> stateWindow)
    : skillId(std::move(id)),
      ignoreInputWindow(ignoreWindow),
      animationFrame(frame),
      skillConfig(std::move(config)),
      inputAcceptWindow(std::move(acceptWindow)),
      attackStateWindow(std::move(stateWindow)) {}

// The first list gets a copy of the pointer and the second takes the pointer itself. Moving it
// already at the first would put null into equippedSkills.
void EquippedSkills::Add(Entries& places, Entry skill, std::string_view whenNone) {
  CheckGiven(skill, whenNone);
  places.push_back(skill);
  equippedSkills.push_back(std::move(skill));
}

// Unlike Add, this overwrites what the place held. The pointer is again copied first and moved
// last.
void EquippedSkills::Set(Entry& place, Entry skill, std::string_view whenNone) {
  CheckGiven(skill, whenNone);
  place = skill;
  equippedSkills.push_back(std::move(skill));
}

// ---- places for several ----

void EquippedSkills::AddCombo(Entry skill) { Add(combos, std::move(skill), "Combo skill is null"); }
const EquippedSkill& EquippedSkills::GetCombo(int order) const { return InOrder(combos, order); }
// Uses the same range as GetCombo, so a caller can ask here first and avoid the exception.
bool EquippedSkills::IsComboEquipped(int order) const { return order >= 1 && order <= ComboCount(); }

void EquippedSkills::AddJumpAtk(Entry skill) { Add(jumpAtks, std::move(skill), "Jump is null"); }
const EquippedSkill& EquippedSkills::GetJumpAtk(int order) const { return InOrder(jumpAtks, order); }
bool EquippedSkills::IsJumpAtkEquipped(int order) const {
  return order >= 1 && order <= std::ssize(jumpAtks);
}

void EquippedSkills::AddSpawn(Entry skill) { Add(spawns, std::move(skill), "Spawn is null"); }

void EquippedSkills::AddActive(Entry skill) { Add(actives, std::move(skill), "Equip skill is null"); }
void EquippedSkills::ChangeActiveSkill(Entry active, int index) {
  actives.at(static_cast<std::size_t>(index)) = std::move(active);
}
const EquippedSkill& EquippedSkills::GetActive(int order) const { return InOrder(actives, order); }
std::vector<int> EquippedSkills::ShowActiveFamily() const { return MinorIds(actives); }

void EquippedSkills::AddPassive(Entry skill) {
  // Passed as a copy, because the pointer is still needed below. Add also has to come first: it
  // refuses null, and the next line dereferences the skill.
  Add(passives, skill, "Equip skill is null");
  const SkillCategory category = skill->SkillId().Category();
  // Death and guard break skills are listed a second time for quick access. They remain among the
  // passives, so they count in the orders of GetPassive.
  if (category == SkillCategory::Die) dies.push_back(skill);
  if (category == SkillCategory::GuardBreak) guardBreaks.push_back(skill);
}
const EquippedSkill& EquippedSkills::GetPassive(int order) const { return InOrder(passives, order); }
std::vector<int> EquippedSkills::ShowPassiveFamily() const { return MinorIds(passives); }
EquippedSkills::Entries EquippedSkills::GetPassiveSkills() const {
  // Narrower than the list itself, which may also hold skills of other categories, such as Die and
  // GuardBreak.
  return ArrayExtension::Filter(
      passives, [](const Entry& skill) { return skill->SkillId().Category() == SkillCategory::Passive; });
}

// Finds by level, not by order, and the first match wins. Null means that there is none, so
// callers have to test the result.
EquippedSkills::Entry EquippedSkills::GetDieSkill(int level) const {
  const auto found = std::find_if(dies.begin(), dies.end(),
                                  [level](const Entry& die) { return die->SkillId().Level() == level; });
  return found == dies.end() ? nullptr : *found;
}
// Level 0 is the neutral death and level 1 the explosive one. Here a missing skill throws, as
// InPlace turns the null into an exception.
const EquippedSkill& EquippedSkills::GetNeutralDie() const {
  return InPlace(GetDieSkill(0), "NeutralDie", "equipped");
}
const EquippedSkill& EquippedSkills::GetExplosiveDie() const {
  return InPlace(GetDieSkill(1), "ExplosiveDie", "equipped");
}

// ---- places for one ----

void EquippedSkills::AddForwardMove(Entry skill) { Set(forwardMove, std::move(skill), "move is null"); }
void EquippedSkills::AddBackwardMove(Entry skill) { Set(backwardMove, std::move(skill), "move is null"); }
void EquippedSkills::AddForwardDash(Entry skill) {
  Set(forwardDash, std::move(skill), "ForwardDash is null");
}
void EquippedSkills::AddBackwardDash(Entry skill) {
  Set(backwardDash, std::move(skill), "BackwardDash is null");
}
void EquippedSkills::AddAirDash(Entry skill) { Set(airDash, std::move(skill), "airDash is null"); }
void EquippedSkills::AddDashAtk(Entry skill) { Set(dashAtk, std::move(skill), "Dash atk is null"); }
void EquippedSkills::AddBackwardDashAtk(Entry skill) {
  Set(backwardDashAtk, std::move(skill), "Backward Dash atk is null");
}
void EquippedSkills::AddJump(Entry skill) { Set(jump, std::move(skill), "Jump is null"); }
void EquippedSkills::Add2ndJump(Entry skill) { Set(secondJump, std::move(skill), "secondJump is null"); }
void EquippedSkills::AddSuperJump(Entry skill) { Set(superJump, std::move(skill), "superJump is null"); }

// Optional moves have no query of their own among these getters, so an empty place shows itself by
// the exception.
const EquippedSkill& EquippedSkills::GetForwardMove() const {
  return InPlace(forwardMove, "ForwardMove", "set");
}
const EquippedSkill& EquippedSkills::GetBackwardMove() const {
  return InPlace(backwardMove, "BackwardMove", "set");
}
const EquippedSkill& EquippedSkills::GetForwardDash() const {
  return InPlace(forwardDash, "ForwardDash", "set");
}
const EquippedSkill& EquippedSkills::GetBackwardDash() const {
  return InPlace(backwardDash, "BackwardDash", "set");
}
const EquippedSkill& EquippedSkills::GetAirDash() const { return InPlace(airDash, "airDash", "set"); }
const EquippedSkill& EquippedSkills::GetDashAtk() const { return InPlace(dashAtk, "Dash atk", "set"); }
const EquippedSkill& EquippedSkills::GetBackwardDashAtk() const {
  return InPlace(backwardDashAtk, "BackwardDash atk", "set");
}
const EquippedSkill& EquippedSkills::GetJump() const { return InPlace(jump, "Jump", "set"); }
const EquippedSkill& EquippedSkills::Get2ndJump() const { return InPlace(secondJump, "secondJump", "set"); }
const EquippedSkill& EquippedSkills::GetSuperJump() const { return InPlace(superJump, "superJump", "set"); }

}  // namespace Skills
