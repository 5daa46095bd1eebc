#pragma once

#include <array>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/resources/resources.h"
#include "foundation/text/choice.h"
#include "modifiers/base/modifier_type.h"

namespace Modifiers {

// What a weaker modifier does to a character that lies under a stronger one, the main one.

enum class MainModifierState { Air, Ground };  // where the character is

enum class InteractionActionType {
  OverrideMainModifier,
  PlayAnimation,
  Vibrate,
  DoNothing,
  Jump,
  Dash,
  IncreaseLyingDuration
};

struct ActionDetails {
  Choice<InteractionActionType> actionType;

  explicit ActionDetails(InteractionActionType type);
  virtual ~ActionDetails() = default;
  virtual void Members(Engine::MemberList& members) = 0;

  InteractionActionType ShowActionType() const;  // fails for a text that names none
};

// The main one goes, and the new one takes its place.
struct OverrideMainModifierActionDetails final : ActionDetails {
  static constexpr std::string_view TypeName = "OverrideMainModifierActionDetails";

  OverrideMainModifierActionDetails() : ActionDetails(InteractionActionType::OverrideMainModifier) {}
  void Members(Engine::MemberList& members) override { ActionDetails::Members(members); }
};

struct PlayAnimationActionDetails final : ActionDetails {
  static constexpr std::string_view TypeName = "PlayAnimationActionDetails";

  std::string name;
  int startFrame = 0;

  PlayAnimationActionDetails() : ActionDetails(InteractionActionType::PlayAnimation) {}
  void Members(Engine::MemberList& members) override;
};

struct VibrateActionDetails final : ActionDetails {
  static constexpr std::string_view TypeName = "VibrateActionDetails";

  float xAmplitude = 0;
  int frequency = 0;   // steps a second
  float duration = 0;  // seconds
  bool shouldDecay = false;
  float decayConstant = 0;

  VibrateActionDetails() : ActionDetails(InteractionActionType::Vibrate) {}
  void Members(Engine::MemberList& members) override;
};

// As the last action it keeps the new modifier off.
struct DoNothingActionDetails final : ActionDetails {
  static constexpr std::string_view TypeName = "DoNothingActionDetails";

  DoNothingActionDetails() : ActionDetails(InteractionActionType::DoNothing) {}
  void Members(Engine::MemberList& members) override { ActionDetails::Members(members); }
};

struct JumpActionDetails final : ActionDetails {
  static constexpr std::string_view TypeName = "JumpActionDetails";

  float height = 0;
  float timeToPeak = 0;  // seconds, like the others
  float timeToGround = 0;
  float timeToFloat = 0;
  float distance = 0;

  JumpActionDetails() : ActionDetails(InteractionActionType::Jump) {}
  void Members(Engine::MemberList& members) override;
};

struct DashActionDetails final : ActionDetails {
  static constexpr std::string_view TypeName = "DashActionDetails";

  float distance = 0;
  float duration = 0;  // seconds
  bool constantSpeed = false;

  DashActionDetails() : ActionDetails(InteractionActionType::Dash) {}
  void Members(Engine::MemberList& members) override;
};

// Of a character that lies, by as long as the new one, a stun, would have lasted.
struct IncreaseLyingDurationDetails final : ActionDetails {
  static constexpr std::string_view TypeName = "IncreaseLyingDurationDetails";

  IncreaseLyingDurationDetails() : ActionDetails(InteractionActionType::IncreaseLyingDuration) {}
  void Members(Engine::MemberList& members) override { ActionDetails::Members(members); }
};

using Actions = std::vector<std::shared_ptr<ActionDetails>>;

struct MainStateAndActions {
  Choice<MainModifierState> mainModifierState = "Air";
  Actions actions;  // carried out in this order

  void Members(Engine::MemberList& members);
  MainModifierState ShowMainModifierState() const;
};

// The rule for one kind on top of another.
struct Interaction {
  Choice<ModifierConfigs::ModifierType> subModifierType;   // the new one
  Choice<ModifierConfigs::ModifierType> mainModifierType;  // the one that the character is under
  std::vector<MainStateAndActions> statesAndActions;

  void Members(Engine::MemberList& members);
  ModifierConfigs::ModifierType ShowSubModifierType() const;
  ModifierConfigs::ModifierType ShowMainModifierType() const;
  Actions FindActions(MainModifierState state) const;  // of all entries for that state
};

// The rules for one main kind, an asset.
class ModifiersInteractionConfig final : public Engine::DataAsset {
 public:
  static constexpr std::string_view TypeName = "ModifiersInteractionConfig";

  // The main kinds that have one. Of two rules for one pair that of the earlier asset counts.
  static constexpr std::array modifierTypesToUse{
      ModifierConfigs::ModifierType::Stun,      ModifierConfigs::ModifierType::Stagger,
      ModifierConfigs::ModifierType::Knockdown, ModifierConfigs::ModifierType::Launcher,
      ModifierConfigs::ModifierType::Blast,     ModifierConfigs::ModifierType::Trip,
      ModifierConfigs::ModifierType::Ragdoll,   ModifierConfigs::ModifierType::Shackle};
  static std::string ResourcePath(ModifierConfigs::ModifierType mainType);

  std::vector<std::shared_ptr<Interaction>> interactions;

  void Members(Engine::MemberList& members) override;
};

// All rules of a run.
class CollectionOfInteractions {
 public:
  void Add(std::shared_ptr<const Interaction> interaction);  // nothing for none
  // The first rule for the pair, or none.
  const Interaction* Find(ModifierType mainType, ModifierType subType) const;

 private:
  std::vector<std::shared_ptr<const Interaction>> collection;
};

}  // namespace Modifiers

template <>
inline constexpr std::pair<Modifiers::MainModifierState, std::string_view>
    ENUM_NAMES<Modifiers::MainModifierState>[] = {
        {Modifiers::MainModifierState::Air, "Air"},
        {Modifiers::MainModifierState::Ground, "Ground"},
};

template <>
inline constexpr std::pair<Modifiers::InteractionActionType, std::string_view>
    ENUM_NAMES<Modifiers::InteractionActionType>[] = {
        {Modifiers::InteractionActionType::OverrideMainModifier, "OverrideMainModifier"},
        {Modifiers::InteractionActionType::PlayAnimation, "PlayAnimation"},
        {Modifiers::InteractionActionType::Vibrate, "Vibrate"},
        {Modifiers::InteractionActionType::DoNothing, "DoNothing"},
        {Modifiers::InteractionActionType::Jump, "Jump"},
        {Modifiers::InteractionActionType::Dash, "Dash"},
        {Modifiers::InteractionActionType::IncreaseLyingDuration, "IncreaseLyingDuration"},
};
