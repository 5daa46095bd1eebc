/*
 * Puts the question whether a toggle may change behind an interface, with a default that says yes.
 */
#pragma once

namespace Engine {
class Toggle;
}

// Says whether a toggle may change.
class IToggleValidator {
 public:
  virtual ~IToggleValidator() = default;
  virtual bool IsValid(const Engine::Toggle& toggle) const = 0;
};

class DefaultToggleValidator final : public IToggleValidator {
 public:
  bool IsValid(const Engine::Toggle&) const override { return true; }
};
