/*
 * Describes and finds the rules for a new modifier that meets a main one. Each asset holds the
 * rules of one main kind, and the collection takes them in one by one. A lookup goes from the pair
 * of types to a rule, and from there by the target's state to the actions. Types and states are
 * kept as choices and parsed at each lookup, so a wrong text fails there.
 */
#include "modifiers/base/interaction.h"

#include "engine/json/member_list.h"

namespace Modifiers {

ActionDetails::ActionDetails(InteractionActionType type) : actionType(type) {}

void ActionDetails::Members(Engine::MemberList& members) { members("actionType", actionType); }

InteractionActionType ActionDetails::ShowActionType() const {
  return ParseEnum<InteractionActionType>(actionType);
}

void PlayAnimationActionDetails::Members(Engine::MemberList& members) {
  ActionDetails::Members(members);
  members("name", name);
  members("startFrame", startFrame);
}

void VibrateActionDetails::Members(Engine::MemberList& members) {
  ActionDetails::Members(members);
  members("xAmplitude", xAmplitude);
  members("frequency", frequency);
  members("duration", duration);
  members("shouldDecay", shouldDecay);
  members("decayConstant", decayConstant);
}

void JumpActionDetails::Members(Engine::MemberList& members) {
  ActionDetails::Members(members);
  members("height", height);
  members("timeToPeak", timeToPeak);
  members("timeToGround", timeToGround);
  members("timeToFloat", timeToFloat);
  members("distance", distance);
}

void DashActionDetails::Members(Engine::MemberList& members) {
  ActionDetails::Members(members);
  members("distance", distance);
  members("duration", duration);
  members("constantSpeed", constantSpeed);
}

void MainStateAndActions::Members(Engine::MemberList& members) {
  members("mainModifierState", mainModifierState);
  members("actions", actions);
}

MainModifierState MainStateAndActions::ShowMainModifierState() const {
  return ParseEnum<MainModifierState>(mainModifierState);
}

void Interaction::Members(Engine::MemberList& members) {
  members("subModifierType", subModifierType);
  members("mainModifierType", mainModifierType);
  members("statesAndActions", statesAndActions);
}

ModifierConfigs::ModifierType Interaction::ShowSubModifierType() const {
  return ParseEnum<ModifierConfigs::ModifierType>(subModifierType);
}

ModifierConfigs::ModifierType Interaction::ShowMainModifierType() const {
  return ParseEnum<ModifierConfigs::ModifierType>(mainModifierType);
}

// Entries for one state add up in their order: with Air holding a jump, Ground a dash and a second
// Air a vibration, Air gives the jump, then the vibration. Without a matching entry the list is
// empty, and the new modifier doesn't stay.
Actions Interaction::FindActions(MainModifierState state) const {
  Actions found;
  for (const MainStateAndActions& entry : statesAndActions) {
    if (entry.ShowMainModifierState() != state) continue;
    found.insert(found.end(), entry.actions.begin(), entry.actions.end());
  }
  return found;
}

// The folder's spelling is part of the path under which the asset is found, so it can't be changed
// here alone.
std::string ModifiersInteractionConfig::ResourcePath(ModifierConfigs::ModifierType mainType) {
  return fmt::format("Config/Combat/ModiferInteraction/{}", EnumName(mainType));
}

void ModifiersInteractionConfig::Members(Engine::MemberList& members) {
  members("interactions", interactions);
}

void CollectionOfInteractions::Add(std::shared_ptr<const Interaction> interaction) {
  // Find dereferences each entry unchecked, so null must not get in. The order of adding ranks the
  // rules, as Find stops at the first match.
  if (interaction != nullptr) collection.push_back(std::move(interaction));
}

const Interaction* CollectionOfInteractions::Find(ModifierType mainType, ModifierType subType) const {
  // Rules are parsed as the search passes them, so one with a text that names no type fails the
  // lookup even if a later rule would match.
  for (const auto& rule : collection) {
    // The two enumerations share their numbers.
    const bool isIt = static_cast<ModifierType>(rule->ShowMainModifierType()) == mainType &&
                      static_cast<ModifierType>(rule->ShowSubModifierType()) == subType;
    // The collection goes on owning the rule. Adding more rules doesn't move it, since only the
    // pointers are stored in the vector.
    if (isIt) return rule.get();
  }
  return nullptr;
}

}  // namespace Modifiers
