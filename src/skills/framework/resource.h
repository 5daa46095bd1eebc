/*
 * Puts a price on a cast. Consume is the way in: it checks IsAvailable and then calls DoConsume,
 * which CooldownResource answers by starting the cooldown that it holds. The same cooldown decides
 * IsAvailable and moves on with Update, so the whole state is in one object. The final classes
 * pick its kind and pass on its readings.
 */
#pragma once

#include <concepts>
#include <string>
#include <utility>

#include "skills/framework/cooldown.h"

namespace Skills {

// Something that a cast uses up.
class Resource {
 public:
  virtual ~Resource() = default;
  virtual bool IsAvailable() const = 0;
  virtual void Update(float dt) = 0;
  virtual std::string ShowReasonForUnavailability() const = 0;

  void Consume();  // fails while it isn't available

 protected:
  // Consume calls this after its check, so an implementation needn't test the availability again.
  virtual void DoConsume() = 0;
};

// A cooldown that each cast starts.
template <std::derived_from<Cooldown> C>
class CooldownResource : public Resource {
 public:
  bool IsAvailable() const final { return cooldown.IsComplete(); }
  void Update(float dt) final { cooldown.Update(dt); }
  std::string ShowReasonForUnavailability() const final { return "Not yet cooldown"; }

 protected:
  // Expects a cooldown that is ready for a cast, as a new TimeCooldown is with 0 remaining, or a
  // charge cooldown with at least one charge.
  explicit CooldownResource(C complete) : cooldown(std::move(complete)) {}
  void DoConsume() final { cooldown.Start(); }

  C cooldown;
};

class TimeCooldownResource final : public CooldownResource<TimeCooldown> {
 public:
  explicit TimeCooldownResource(float duration) : CooldownResource(TimeCooldown(duration)) {}

  float RemainingPercentage() const { return cooldown.RemainingPercentage(); }
  float Remaining() const { return cooldown.Remaining(); }  // 0 or less when it is over
  float Duration() const { return cooldown.Duration(); }
};

class RecoverableChargeResource final : public CooldownResource<RecoverableCharge> {
 public:
  RecoverableChargeResource(float duration, int maxCharge)
      : CooldownResource(RecoverableCharge(duration, maxCharge)) {}

  int GetCurrentCharge() const { return cooldown.GetCurrentCharge(); }
};

class NonRecoverableChargeResource final : public CooldownResource<NonRecoverableCharge> {
 public:
  // With a maxCharge of 2, two casts pass and the third Consume throws, since Update gives nothing
  // back.
  explicit NonRecoverableChargeResource(int maxCharge) : CooldownResource(NonRecoverableCharge(maxCharge)) {}

  int GetCurrentCharge() const { return cooldown.GetCurrentCharge(); }
};

}  // namespace Skills
