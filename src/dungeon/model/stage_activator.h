#pragma once

#include <string_view>

#include "dungeon/model/cookies.h"
#include "dungeon/model/environment.h"

namespace DungeonLogic {

// Tells when the hero has reached the next stage. It is asked only once the gate before it stands open.
class StageActivator {
 public:
  virtual ~StageActivator() = default;
  virtual void Update(float dt) = 0;
  virtual bool IsActive() const = 0;
};

// Beyond a place. Cookies: its x.
class HeroPositionStageActivator final : public StageActivator {
 public:
  static constexpr std::string_view TypeName = "Core.DungeonLogic.StageActivators.HeroPositionStageActivator";

  HeroPositionStageActivator(const Environment& runEnvironment, const Cookies& cookies)
      : environment(runEnvironment), activationX(cookies.Float(0)) {}

  void Update(float dt) override;
  bool IsActive() const override { return actived; }

 private:
  const Environment& environment;
  float activationX;
  bool actived = false;
};

}  // namespace DungeonLogic
