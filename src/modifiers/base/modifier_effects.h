#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "modifiers/base/base_modifier_config.h"

namespace Skills {
class Character;
class Environment;
class SpawnTemplate;
class VfxLogic;
}  // namespace Skills

namespace Modifiers {

// What one modifier shows on its character: each effect from its frame on, until its time is up or the
// modifier goes. Effects that mark the beginning stay for all of their time.
class ModifierEffects {
 public:
  using OnSpawn = std::function<void(const Skills::SpawnTemplate&)>;

  ModifierEffects(std::vector<VfxConfig> configs, Skills::Environment& world)
      : pendingVfxs(std::move(configs)), environment(world) {}

  void SkipStartup() { isStartupSkipped = true; }  // for who goes on with what was there before

  // Shows what has come due since the modifier was made, and tells of each new object that isn't a beginning.
  // An effect that can't be shown is logged.
  void Start(float modifierAge, Skills::Character& character, const OnSpawn& onSpawn);
  void Update(float dt);
  void LateUpdate(float dt);
  void Destroy();

 private:
  void Show(const VfxConfig& config, Skills::Character& character, const OnSpawn& onSpawn);

  std::vector<VfxConfig> pendingVfxs;
  std::vector<std::shared_ptr<Skills::VfxLogic>> vfxLogics;
  Skills::Environment& environment;
  bool isStartupSkipped = false;
};

// Starts an effect that stays for all of its time, whatever becomes of who wanted it.
void ShowToItsEnd(std::shared_ptr<Skills::VfxLogic> effect);

}  // namespace Modifiers
