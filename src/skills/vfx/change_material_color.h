#pragma once

#include <memory>
#include <vector>

#include "engine/rendering/material.h"
#include "skills/vfx/vfx_logic.h"

namespace Skills {

class Character;
struct ChangeMaterialColorVfx;

// Lets a character's model flash and fade. Unless it is interrupted, the materials keep their last look: who
// dies by fading away stays unseen.
class ChangeMaterialColor final : public VfxLogic {
 public:
  ChangeMaterialColor(std::shared_ptr<const ChangeMaterialColorVfx> config, float timeToLive,
                      Character& caster);

  void Start() override;
  void Update(float dt) override;
  bool IsFinish() const override { return elapsed >= timeToLive || isInterrupted; }
  void Interrupt() override;
  void OnOwnerEnd() override { isInterrupted = true; }

 private:
  struct Changed {
    std::shared_ptr<Engine::Material> material;
    Engine::Color originalColor;
    Engine::Color originalFlashColor;
    float originalFlashAlpha;
  };

  void StopHitFlash() const;
  void Flash(float part);
  void SetFlashAlpha(float part);
  void SetMaterialAlpha(float part);

  std::shared_ptr<const ChangeMaterialColorVfx> config;
  float timeToLive;
  Engine::Ref<Character> caster;
  float elapsed = 0;
  bool isInterrupted = false;
  std::vector<Changed> materials;
};

}  // namespace Skills
