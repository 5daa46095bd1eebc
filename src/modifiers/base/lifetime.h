#pragma once

#include "engine/scene/ref.h"

namespace Skills {
class Skill;
}

namespace Modifiers {

// When a modifier ends.
class Lifetime {
 public:
  virtual ~Lifetime() = default;
  virtual void Update(float dt) = 0;
  virtual bool IsEnd() const = 0;
};

// After so many seconds.
class DurationBasedLifetime final : public Lifetime {
 public:
  explicit DurationBasedLifetime(float seconds) : totalDuration(seconds) {}

  void Update(float dt) override;
  bool IsEnd() const override { return end; }

  void SetDelay(float delay) { totalDuration += delay; }  // what passes before the modifier takes effect
  void SetDynamicExtraDuration(float seconds) { dynamicExtraDuration = seconds; }  // may change all the time
  float CalculateDuration() const { return totalDuration + dynamicExtraDuration; }
  float ShowRemainingDuration() const { return CalculateDuration() - elapsed; }

 private:
  float totalDuration;
  float dynamicExtraDuration = 0;
  float elapsed = 0;
  bool end = false;
};

// With the skill that it came from.
class ParentSkillBasedLifetime final : public Lifetime {
 public:
  explicit ParentSkillBasedLifetime(Engine::Ref<Skills::Skill> parentSkill);

  void Update(float dt) override;
  bool IsEnd() const override { return end; }

 private:
  Engine::Ref<Skills::Skill> parent;
  bool end = false;
};

// When somebody says so.
class UnpredictableDurationLifetime final : public Lifetime {
 public:
  void Update(float) override {}
  bool IsEnd() const override { return end; }
  void End() { end = true; }

 private:
  bool end = false;
};

}  // namespace Modifiers
