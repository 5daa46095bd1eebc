#pragma once

#include <memory>

#include "engine/animation/state_animator.h"
#include "engine/camera/camera.h"
#include "engine/effects/weapon_trail.h"
#include "skills/framework/skill_casting_source.h"
#include "skills/vfx/vfx_logic.h"
#include "skills/vfx/vfx_place.h"

namespace Skills {

struct SpawnTemplateVfx;

// An object of its own. One with a StateAnimator ends by playing its state "Fadeout".
class SpawnTemplate final : public VfxLogic {
 public:
  // The source decides whether the effect is mirrored. Of the arguments the position counts: that is where it
  // appears instead of beside its character.
  SpawnTemplate(float timeToLive, std::shared_ptr<const SpawnTemplateVfx> config,
                std::shared_ptr<VfxObjectFactory> vfxObjectFactory, Character& caster,
                SkillCastingSource skillCastingSource, Engine::Camera& camera,
                std::shared_ptr<TemplateArgs> args = nullptr);

  // None once it has gone, and when its character wasn't in the state that it is meant for.
  const Engine::Ref<Engine::SceneObject>& Vfx() const { return vfx; }
  void SetVfxPosition(const glm::vec2& position, const glm::quat& rotation);

  void Start() override;
  void Update(float dt) override;
  void LateUpdate(float dt) override;
  bool IsFinish() const override;
  void Interrupt() override;
  void DestroyVfx() override;

 private:
  bool IsMeantForCasterState() const;
  Direction ShowFlipDirection() const;
  void StopTrailInTime();
  void FadeOut();

  float timeToLive;
  std::shared_ptr<const SpawnTemplateVfx> config;
  std::shared_ptr<VfxObjectFactory> vfxObjectFactory;
  Engine::Ref<Character> caster;
  SkillCastingSource skillCastingSource;
  Engine::Ref<Engine::Camera> camera;
  std::shared_ptr<TemplateArgs> args;

  float elapsed = 0;
  bool isInterrupted = false;
  bool isFadingOut = false;
  std::unique_ptr<VfxPlace> place;  // none when nothing was spawned
  Engine::Ref<Engine::SceneObject> vfx;
  Engine::Ref<Engine::StateAnimator> effectStateMachine;
  Engine::Ref<Engine::WeaponTrail> trail;
};

}  // namespace Skills
