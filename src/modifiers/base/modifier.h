#pragma once

#include <memory>
#include <string>
#include <vector>

#include "modifiers/base/modifier_type.h"

namespace Skills {
class Character;
}

namespace Modifiers {

enum class ModifierAttachType {
  Main,  // does what it is made for
  Sub    // under a stronger one: does what the rules for the two say
};

// An effect that lies on a character for a while: a stagger, a burn, a pause. The character owns it, updates
// it in its own time and removes it when it has ended.
class Modifier {
 public:
  using Others = std::vector<std::shared_ptr<Modifier>>;

  virtual ~Modifier() = default;

  virtual std::string Name() const = 0;
  virtual ModifierType Type() const = 0;
  virtual bool IsBuff() const = 0;  // neither competes for the character's state nor changes it
  virtual ModifierAttachType ShowAttachType() const = 0;

  virtual void Update(float dt) = 0;
  virtual void LateUpdate(float dt) = 0;
  virtual bool IsFinish() const = 0;

  // Attaching: first the old ones hear that they go, then the new one what it replaces.
  virtual void OnBeReplaced(Skills::Character& target) = 0;
  virtual void OnReplaceOtherModifiers(Skills::Character& target, const Others& others) = 0;
  virtual void OnAttachAsMain(Skills::Character& target) = 0;
  virtual bool OnAttachAsSub(Skills::Character& target) = 0;  // false when it isn't to stay
  virtual void OnDetach(Skills::Character& target) = 0;       // removed, after its end or before

  virtual void OnCharacterDeath(Skills::Character&) {}
};

}  // namespace Modifiers

template <>
inline constexpr std::pair<Modifiers::ModifierAttachType, std::string_view>
    ENUM_NAMES<Modifiers::ModifierAttachType>[] = {
        {Modifiers::ModifierAttachType::Main, "Main"},
        {Modifiers::ModifierAttachType::Sub, "Sub"},
};
