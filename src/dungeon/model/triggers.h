#pragma once

#include <string>
#include <string_view>

#include "dungeon/model/cookies.h"
#include "dungeon/model/environment.h"

namespace DungeonLogic {

// What a challenge waits for before it begins.
class Trigger {
 public:
  virtual ~Trigger() = default;
  virtual void Update(float /*dt*/) {}  // while it isn't finished
  virtual bool IsFinished() = 0;
  virtual std::string UnfinishedReason() const = 0;  // for developers
};

// Cookies: how many seconds.
class WaitForSecondsTrigger final : public Trigger {
 public:
  static constexpr std::string_view TypeName =
      "Core.DungeonLogic.Stages.Challenges.Triggers.WaitForSecondsTrigger";

  explicit WaitForSecondsTrigger(const Cookies& cookies) : waitTimeInSeconds(cookies.Float(0)) {}

  void Update(float dt) override { waitTimeInSeconds -= dt; }
  bool IsFinished() override { return waitTimeInSeconds < 0; }
  std::string UnfinishedReason() const override;

 private:
  float waitTimeInSeconds;  // left
};

// Until the hero has come near the spawn point from the left, at whatever height. Going back changes nothing.
// Cookies: how near, the spawn point's x and y.
class WaitForDistanceTrigger final : public Trigger {
 public:
  static constexpr std::string_view TypeName =
      "Core.DungeonLogic.Stages.Challenges.Triggers.WaitForDistanceTrigger";

  WaitForDistanceTrigger(const Environment& runEnvironment, const Cookies& cookies)
      : environment(runEnvironment), reachedFrom(cookies.Float(1) - cookies.Float(0)) {}

  bool IsFinished() override;
  std::string UnfinishedReason() const override { return "Hero is too far"; }

 private:
  const Environment& environment;
  float reachedFrom;  // x
  bool isFinished = false;
};

}  // namespace DungeonLogic
