#pragma once

#include "engine/scene/ref.h"

namespace Skills {
class Skill;
}

namespace Modifiers {

enum class LifetimeType { Duration, ParentSkill, Unpredictable };

// When a modifier ends.
class Lifetime {
 public:
  virtual ~Lifetime() = default;
  virtual LifetimeType ShowType() const = 0;
  virtual void Update(float dt) = 0;
  virtual bool IsEnd() const = 0;
};

// After so many seconds.
class DurationBasedLifetime final : public Lifetime {
 public:
  // Controlled by hand, its clock runs but only End ends it.
  explicit DurationBasedLifetime(float seconds, bool manuallyControlEnd = false)
      : isControlledByHand(manuallyControlEnd), totalDuration(seconds) {}

  LifetimeType ShowType() const override { return LifetimeType::Duration; }
  void Update(float dt) override;
  bool IsEnd() const override { return end; }
  void End() { end = true; }

  void SetDelay(float delay) { totalDuration += delay; }  // what passes before the modifier takes effect
  void SetDynamicExtraDuration(float seconds) { dynamicExtraDuration = seconds; }  // may change all the time
  float CalculateDuration() const { return totalDuration + dynamicExtraDuration; }
  float ShowRemainingDuration() const { return CalculateDuration() - elapsed; }

 private:
  bool isControlledByHand;
  float totalDuration;
  float dynamicExtraDuration = 0;
  float elapsed = 0;
  bool end = false;
};

// With the skill that it came from.
class ParentSkillBasedLifetime final : public Lifetime {
 public:
  explicit ParentSkillBasedLifetime(Engine::Ref<Skills::Skill> parentSkill);

  LifetimeType ShowType() const override { return LifetimeType::ParentSkill; }
  void Update(float dt) override;
  bool IsEnd() const override { return end; }

 private:
  Engine::Ref<Skills::Skill> parent;
  bool end = false;
};

// When somebody says so.
class UnpredictableDurationLifetime final : public Lifetime {
 public:
  LifetimeType ShowType() const override { return LifetimeType::Unpredictable; }
  void Update(float) override {}
  bool IsEnd() const override { return end; }
  void End() { end = true; }

 private:
  bool end = false;
};

}  // namespace Modifiers
