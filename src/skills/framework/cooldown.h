#pragma once

#include <deque>
#include <memory>
#include <optional>
#include <string>
#include <unordered_map>

#include "foundation/identifiers/skill_id.h"

namespace Skills {

// What has to pass between two casts. In seconds of the caster's time.
class Cooldown {
 public:
  virtual ~Cooldown() = default;
  virtual void Start() = 0;
  virtual bool IsComplete() const = 0;
  virtual void Update(float dt) = 0;
  virtual void Reset() = 0;  // complete at once
};

class TimeCooldown final : public Cooldown {
 public:
  explicit TimeCooldown(float seconds) : duration(seconds) {}

  void Start() override { remaining = duration; }
  bool IsComplete() const override { return remaining <= 0; }
  void Update(float dt) override;
  void Reset() override { remaining = 0; }

  float RemainingPercentage() const { return remaining / duration; }
  float Remaining() const { return remaining; }  // 0 or less when it is complete
  float Duration() const { return duration; }

  void AdjustRemainingWithRatio(float ratio);  // from 0 to 1
  void AdjustDurationWithRatio(float ratio);

 private:
  float duration;
  float remaining = 0;
};

// Charges that come back one at a time.
class RecoverableCharge final : public Cooldown {
 public:
  RecoverableCharge(float secondsForEach, int maxCharge);

  void Start() override;  // takes one
  bool IsComplete() const override { return currentCharge > 0; }
  void Update(float dt) override;
  void Reset() override;

  int GetCurrentCharge() const { return currentCharge; }
  void ConsumeAllCharges();

  // Of the charge that is coming back; 0 when none is.
  float RemainingPercentage() const;
  float Remaining() const;
  float Duration() const { return duration; }

  void AdjustRemainingWithRatio(float value) { ratio = value; }  // from the next update on
  void AdjustDurationWithRatio(float value);                     // of those that wait for their turn

 private:
  int maxCharge;
  float duration;
  int currentCharge;
  std::optional<TimeCooldown> timeCooldown;  // runs now
  std::deque<TimeCooldown> timeCooldowns;    // wait
  std::optional<float> ratio;
};

// So many casts and no more.
class NonRecoverableCharge final : public Cooldown {
 public:
  explicit NonRecoverableCharge(int charges) : maxCharge(charges), currentCharge(charges) {}

  void Start() override { --currentCharge; }
  bool IsComplete() const override { return currentCharge > 0; }
  void Update(float) override {}
  void Reset() override { currentCharge = maxCharge; }

  int GetCurrentCharge() const { return currentCharge; }

 private:
  int maxCharge;
  int currentCharge;
};

class CooldownsCollection {
 public:
  void AddCooldown(const SkillId& skillId, std::shared_ptr<Cooldown> cooldown);  // fails for none
  Cooldown* TryGetCooldown(const SkillId& skillId) const;                        // none for an unknown skill

 private:
  std::unordered_map<SkillId, std::shared_ptr<Cooldown>> cooldownBySkillId;
};

}  // namespace Skills
