/*
 * Runs a fighter's skills and modifiers and derives its state from the modifiers. CastSkill puts a
 * skill on the running list, Update drives it, and DropFinishedSkills or Interrupt takes it off
 * and calls OnPreFinish, then OnFinish. AddModifier weighs a newcomer's rank against the state,
 * while Replace and Detach take old ones off. Callbacks receive this character and may change the
 * same lists, so entries are erased before their end is announced.
 */
#include "skills/framework/character.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/core/console.h"
#include "foundation/collections/live_list.h"
#include "foundation/not_null_reference.h"
#include "modifiers/base/modifier.h"
#include "skills/framework/skill_casting_requirement.h"

namespace Skills {

using Modifiers::Modifier;
using Modifiers::ModifierAttachType;
using Modifiers::ModifierType;
using Modifiers::ModifierTypeMethods::Rank;

Character::Character(std::shared_ptr<SkillFactory> factory) : skillFactory(std::move(factory)) {}

Character::~Character() = default;

// ---- casting ----

SkillCastingRequirement* Character::FindSkillCastingRequirement(const SkillId& skillId) const {
  // A linear search is enough to find the entry, as AddSkillCastingRequirement keeps one entry per
  // skill id.
  for (const CastingRequirement& entry : skillCastingRequirements) {
    if (entry.skillId == skillId) return entry.requirement.get();
  }
  return nullptr;
}

SkillCastingRequirement& Character::RequirementOf(const SkillId& skillId) const {
  if (SkillCastingRequirement* const requirement = FindSkillCastingRequirement(skillId)) return *requirement;
  throw Engine::KeyNotFoundException(
      fmt::format("No skill casting requirement found for skill of id '{}'", skillId.StringValue()));
}

void Character::AddSkillCastingRequirement(const SkillId& skillId,
                                           std::shared_ptr<SkillCastingRequirement> requirement) {
  for (CastingRequirement& entry : skillCastingRequirements) {
    if (entry.skillId == skillId) {
      // Swaps the requirement in place, so a pointer got earlier from FindSkillCastingRequirement
      // may dangle afterwards.
      entry.requirement = std::move(requirement);
      return;
    }
  }
  skillCastingRequirements.push_back({skillId, std::move(requirement)});
}

bool Character::IsSkillCastable(const SkillId& skillId) const { return RequirementOf(skillId).IsCastable(); }

void Character::StartToCoolSkillDown(const SkillId& skillId) { RequirementOf(skillId).Consume(); }

std::shared_ptr<Skill> Character::CastSkill(const SkillId& skillId,
                                            const SkillCastingSource& skillCastingSource) {
  SkillCastingRequirement& requirement = RequirementOf(skillId);
  if (!requirement.IsCastable()) {
    throw SkillCastingRequirementException(fmt::format("Skill of id '{}' is not castable, reason: {}",
                                                       skillId.StringValue(), requirement.Reasons()));
  }
  // Paid before the skill is created, so a cast made from within OnCast already meets the consumed
  // requirement.
  requirement.Consume();

  const std::shared_ptr<Skill> skill = skillFactory->Create(*this, skillId, skillCastingSource);
  // Listed before OnCast, so that code called from there can already find the skill among the
  // running ones.
  ongoingSkills.push_back(skill);
  skill->OnCast(*this);
  // An earlier channeling skill loses this place but stays on the running list and is updated as
  // before.
  channelingSkill = skill;
  // A skill that doesn't keep its caster busy leaves it as it is until the next update.
  if (!skill->IsChannelingFinish()) isUnderChanneling = true;
  return skill;
}

// ---- the skill that keeps it busy ----

std::optional<SkillId> Character::ShowChannelingSkillId() const {
  // The flag has to be tested before the pointer, which is null until the first cast and later may
  // still hold a skill that has ended.
  if (!isUnderChanneling) return std::nullopt;
  return channelingSkill->ShowSkillId();
}

bool Character::IsChannelingSkillMoveable() const {
  return isUnderChanneling && channelingSkill->IsMoveable();
}
bool Character::IsChannelingSkillJumpable() const {
  return isUnderChanneling && channelingSkill->IsJumpable();
}
bool Character::IsChannelingSkillInterruptible() const {
  return isUnderChanneling && channelingSkill->IsInterruptibleWhileChanneling();
}

void Character::InterruptChannelingSkill() {
  if (isUnderChanneling) Interrupt(channelingSkill);
}

void Character::NotifyJumpBegin() {
  if (isUnderChanneling) channelingSkill->OnJumpBegin();
}
void Character::NotifyJumpEnd() {
  if (isUnderChanneling) channelingSkill->OnJumpEnd();
}

// ---- running skills ----

std::vector<SkillId> Character::OngoingSkills() const {
  std::vector<SkillId> ids;
  for (const auto& skill : ongoingSkills) ids.push_back(skill->ShowSkillId());
  return ids;
}

std::shared_ptr<Skill> Character::FindOngoingSkill(const SkillId& skillId) const {
  // With several running skills of the same id, this gives the one that comes first in the list.
  const auto found = std::find_if(ongoingSkills.begin(), ongoingSkills.end(),
                                  [&](const auto& skill) { return skill->ShowSkillId() == skillId; });
  return found == ongoingSkills.end() ? nullptr : *found;
}

std::optional<SkillId> Character::FindSkillId(const Skill& skill) const {
  // Compares addresses, not ids: a skill that has ended gives nothing, even while another with its
  // id is running.
  const bool isOngoing = std::any_of(ongoingSkills.begin(), ongoingSkills.end(),
                                     [&](const auto& ongoing) { return ongoing.get() == &skill; });
  if (!isOngoing) return std::nullopt;
  return skill.ShowSkillId();
}

void Character::InterruptSkill(const SkillId& skillId) {
  const std::shared_ptr<Skill> skill = FindOngoingSkill(skillId);
  if (skill == nullptr) {
    throw Engine::ArgumentException(fmt::format("Skill id {} is not ongoing", skillId.StringValue()));
  }
  Interrupt(skill);
}

// Off the list first: what its end sets off may cast and interrupt again.
void Character::Interrupt(std::shared_ptr<Skill> skill) {
  if (skill == channelingSkill) isUnderChanneling = false;
  // Nothing erased means that the skill has already left the list, so a nested call can't finish
  // it twice.
  if (std::erase(ongoingSkills, skill) == 0) return;
  skill->Interrupt();
  if (!skill->IsInterrupted()) return ongoingSkills.push_back(std::move(skill));  // nothing stops that one
  skill->OnPreFinish(*this);
  skill->OnFinish(*this);
}

void Character::InterruptOngoingSkills() {
  isUnderChanneling = false;
  // Every skill is told first and the finished ones are dropped afterwards. One that doesn't
  // report itself finished stays on the list and goes on running.
  LiveList::Forwards(ongoingSkills, [](const auto& skill) { skill->Interrupt(); });
  DropFinishedSkills();
}

void Character::DropFinishedSkills() {
  LiveList::Backwards(ongoingSkills, [this](const auto& skill) {
    if (!skill->IsFinish()) return;
    // Off the list before the callbacks, so a nested DropFinishedSkills doesn't meet it again.
    std::erase(ongoingSkills, skill);
    skill->OnPreFinish(*this);
    skill->OnFinish(*this);
  });
}

// ---- jumping ----

bool Character::IsJumpable() const {
  const auto log = [](std::string text) { Engine::Console::Current().Info(std::move(text)); };
  // While channeling, the skill alone decides, and the jump prevention modifiers aren't asked.
  if (isUnderChanneling) {
    const bool isJumpable = channelingSkill->IsJumpable();
    log(fmt::format("Character is under channeling of skill id: {}",
                    channelingSkill->ShowSkillId().StringValue()));
    log(fmt::format("Character is under channeling, is jumpable {}", isJumpable ? "True" : "False"));
    return isJumpable;
  }
  const bool isFree = jumpPreventionModifiers.empty();
  log(fmt::format("Character jumpPreventionModifiers.Count < 1: {}", isFree ? "True" : "False"));
  return isFree;
}

void Character::AddJumpPreventionModifier(std::shared_ptr<Modifier> modifier) {
  NotNullReference::Check(modifier, "modifier");
  jumpPreventionModifiers.push_back(std::move(modifier));
}

void Character::RemoveJumpPreventionModifier(const Modifier& modifier) {
  // Matches by address. One that isn't listed is ignored, so removing twice does no harm.
  const auto found = std::find_if(jumpPreventionModifiers.begin(), jumpPreventionModifiers.end(),
                                  [&](const auto& preventing) { return preventing.get() == &modifier; });
  if (found != jumpPreventionModifiers.end()) jumpPreventionModifiers.erase(found);
}

// ---- modifiers ----

bool Character::IsDebuffWithoutStateChangeContains(ModifierType type) {
  return std::ranges::any_of(Modifiers::MODIFIER_KINDS, [type](const Modifiers::ModifierKind& kind) {
    return kind.type == type && kind.asDebuff == Modifiers::AsDebuff::LeavesState;
  });
}

bool Character::AddModifier(std::shared_ptr<Modifier> modifier) {
  const ModifierType type = modifier->Type();
  const auto isOfSameType = [type](const Modifier& other) { return other.Type() == type; };
  const auto changesState = [](const Modifier& other) {
    return !other.IsBuff() && !IsDebuffWithoutStateChangeContains(other.Type());
  };

  if (!modifier->IsBuff()) {
    // Immunity turns away every debuff, but just while it is the modifier of the highest rank. The
    // emptiness test comes first because FindModifierOfHighestRank throws on an empty list.
    if (!ongoingModifiers.empty() && FindModifierOfHighestRank()->Type() == ModifierType::Immune)
      return false;
    if (changesState(*modifier)) {
      // Say the state has rank 3: a debuff of rank 2 replaces those of its own type and can act as
      // a sub, while one of rank 3 or more takes over the state.
      if (Rank(type) < CharacterStateMethods::Rank(state)) {
        Replace(isOfSameType);
        AttachAsSub(modifier);
        return false;
      }
      // Replace runs before AttachAsMain is entered, so the old ones hear of their removal before
      // the new one is told whom it replaced.
      AttachAsMain(modifier, Replace(changesState));
      // Comes after attaching, so listeners of onAttachModifier still see the former state.
      ChangeToState(CharacterStateMethods::From(Rank(type)));
      return true;
    }
  }
  // Buffs, and debuffs that leave the state alone, push out their own type and nothing else.
  AttachAsMain(modifier, Replace(isOfSameType));
  return true;
}

template <class Goes>
Character::ModifierList Character::Replace(const Goes& goes) {
  ModifierList replaced;
  // Collects the matches before touching the list, since OnBeReplaced may change it. The copies
  // also keep the modifiers alive for the caller.
  std::copy_if(ongoingModifiers.begin(), ongoingModifiers.end(), std::back_inserter(replaced),
               [&](const auto& modifier) { return goes(*modifier); });
  for (const auto& modifier : replaced) {
    std::erase(ongoingModifiers, modifier);
    modifier->OnBeReplaced(*this);
  }
  return replaced;
}

void Character::AttachAsMain(const std::shared_ptr<Modifier>& modifier, const ModifierList& replaced) {
  modifier->OnReplaceOtherModifiers(*this, replaced);
  ongoingModifiers.push_back(modifier);
  modifier->OnAttachAsMain(*this);
  onAttachModifier.Raise(*modifier);
}

void Character::AttachAsSub(const std::shared_ptr<Modifier>& modifier) {
  // The modifier may decline, and then neither the list nor the state changes.
  if (!modifier->OnAttachAsSub(*this)) return;
  ongoingModifiers.push_back(modifier);
  ChangeStateBaseOnModifiers();
}

template <class Goes>
void Character::Detach(const Goes& goes) {
  LiveList::Backwards(ongoingModifiers, [&](const auto& modifier) {
    if (!goes(*modifier)) return;
    // Erased before OnDetach, so a removal of the same modifier from within that callback finds
    // nothing. The state isn't recomputed here.
    std::erase(ongoingModifiers, modifier);
    modifier->OnDetach(*this);
  });
}

void Character::RemoveModifier(const Modifier& modifier) {
  Detach([&](const Modifier& other) { return &other == &modifier; });
}

void Character::RemoveModifierAndChangeState(const Modifier& modifier) {
  RemoveModifier(modifier);
  ChangeStateBaseOnModifiers();
}

void Character::InterruptOngoingModifiers() {
  Detach([](const Modifier&) { return true; });
}
void Character::InterruptOngoingDebuffModifiers() {
  Detach([](const Modifier& modifier) { return !modifier.IsBuff(); });
}
void Character::InterruptOngoingModifiersOfType(ModifierType type) {
  Detach([type](const Modifier& modifier) { return modifier.Type() == type; });
}

std::shared_ptr<Modifier> Character::FindModifierOfHighestRank() const {
  const auto highest =
      std::max_element(ongoingModifiers.begin(), ongoingModifiers.end(),
                       [](const auto& a, const auto& b) { return Rank(a->Type()) < Rank(b->Type()); });
  if (highest == ongoingModifiers.end()) throw Engine::Exception("There is no ongoing modifier");
  return *highest;
}

std::shared_ptr<Modifier> Character::FindOngoingModifierOfType(ModifierType type) const {
  const auto found = std::find_if(ongoingModifiers.begin(), ongoingModifiers.end(),
                                  [type](const auto& modifier) { return modifier->Type() == type; });
  if (found == ongoingModifiers.end()) {
    throw Engine::Exception(fmt::format("Cannot find modifier of type '{}' to remove", EnumText(type)));
  }
  return *found;
}

// ---- state ----

void Character::ChangeToState(CharacterState newState) {
  state = newState;
  onChangeToState.Raise(newState);
}

void Character::ChangeStateBaseOnModifiers() {
  CharacterState strongest = CharacterState::Default;
  for (const auto& modifier : ongoingModifiers) {
    // Modifiers attached as subs are passed over, so they never raise the state.
    if (modifier->ShowAttachType() == ModifierAttachType::Main &&
        !IsDebuffWithoutStateChangeContains(modifier->Type())) {
      // Compares the enumerators by value, so CharacterState has to be declared from weakest to
      // strongest.
      strongest = std::max(strongest, CharacterStateMethods::From(Rank(modifier->Type())));
    }
  }
  // Listeners are spared when the state was Default and stays so. Any other outcome is announced,
  // even an unchanged one.
  if (strongest != CharacterState::Default || state != CharacterState::Default) ChangeToState(strongest);
}

// ---- every frame ----

void Character::Update(float dt) {
  if (!spawnPosition.has_value()) spawnPosition = Position();
  for (const CastingRequirement& entry : skillCastingRequirements) entry.requirement->Update(dt);

  // Dropping comes before updating, so a skill that finishes in this update still gets its
  // LateUpdate and is ended in the next Update.
  DropFinishedSkills();
  LiveList::Backwards(ongoingSkills, [dt](const auto& skill) { skill->Update(dt); });
  // Checked after the skills have moved on, so the caster is free in the same frame in which
  // channeling ends.
  if (isUnderChanneling && channelingSkill->IsChannelingFinish()) isUnderChanneling = false;

  LiveList::Backwards(ongoingModifiers, [this, dt](const auto& modifier) {
    modifier->Update(dt);
    // RemoveModifier doesn't lower the state. If a strong modifier runs out while a weaker one
    // that affects the state remains, the state stays until the check below finds none left.
    if (modifier->IsFinish()) RemoveModifier(*modifier);
  });
  const bool isAffected =
      std::any_of(ongoingModifiers.begin(), ongoingModifiers.end(),
                  [](const auto& modifier) { return !IsDebuffWithoutStateChangeContains(modifier->Type()); });
  if (!isAffected && state != CharacterState::Default) ChangeToState(CharacterState::Default);
}

void Character::LateUpdate(float dt) {
  LiveList::Backwards(ongoingSkills, [dt](const auto& skill) { skill->LateUpdate(dt); });
  LiveList::Backwards(ongoingModifiers, [dt](const auto& modifier) { modifier->LateUpdate(dt); });
}

// Before the first Update there is no such place, and all three coordinates are -1.
glm::vec3 Character::SpawnPosition() const { return spawnPosition.value_or(glm::vec3(-1)); }

void Character::OnCharacterDeath(Character& deadCharacter) {
  LiveList::Forwards(ongoingSkills, [&](const auto& skill) { skill->OnCharacterDeath(deadCharacter); });
  LiveList::Forwards(ongoingModifiers,
                     [&](const auto& modifier) { modifier->OnCharacterDeath(deadCharacter); });
}

}  // namespace Skills
