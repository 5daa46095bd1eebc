/*
 * Defines what can lose a stage, as an interface with two implementations: one reads the hero's
 * state whenever it is asked, the other keeps a countdown that moves only through its Update.
 */
#pragma once

#include <optional>
#include <string_view>

#include "dungeon/model/cookies.h"
#include "dungeon/model/environment.h"

namespace DungeonLogic {

// Something that loses a stage.
class LosingCondition {
 public:
  virtual ~LosingCondition() = default;
  // Empty by default, for conditions that keep no state between frames.
  virtual void Update(float /*dt*/) {}
  virtual bool IsMet() const = 0;
};

class HeroDeadLosingCondition final : public LosingCondition {
 public:
  static constexpr std::string_view TypeName =
      "Core.DungeonLogic.Stages.LosingConditions.HeroDeadLosingCondition";

  explicit HeroDeadLosingCondition(const Environment& runEnvironment) : environment(runEnvironment) {}
  bool IsMet() const override;

 private:
  const Environment& environment;
};

// Cookies: after how many seconds of the run, from its first update on.
class CountdownTimerLosingCondition final : public LosingCondition {
 public:
  static constexpr std::string_view TypeName =
      "Core.DungeonLogic.Stages.LosingConditions.CountdownTimerLosingCondition";

  CountdownTimerLosingCondition(const Environment& runEnvironment, const Cookies& cookies)
      : environment(runEnvironment), seconds(cookies.Float(0)) {}
  void Update(float dt) override;
  // Strictly below zero, so exactly 0 seconds left doesn't lose yet.
  bool IsMet() const override { return seconds < 0; }

 private:
  const Environment& environment;
  float seconds;  // left
  // The environment's ElapsedTime at the last update; empty before the first one.
  std::optional<float> lastTime;
};

}  // namespace DungeonLogic
