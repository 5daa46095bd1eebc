/*
 * Spawns an object from a template, keeps it at its VfxPlace and ends it when its time is up or it
 * is interrupted. Start creates the place, then the object; Update and LateUpdate let the place
 * move it. DestroyVfx destroys an object without a StateAnimator at once. One with it plays its
 * fade, while a timer waits to destroy it even if this SpawnTemplate has gone by then.
 */
#include "skills/vfx/spawn_template.h"

#include "engine/tasks/timers.h"
#include "foundation/not_null_reference.h"
#include "skills/config/actions/base_vfx.h"
#include "skills/framework/character.h"

namespace Skills {
namespace {

// Whoever showed the effect may be gone before it has faded.
void DestroyWhenFadedOut(const Engine::Ref<Engine::StateAnimator>& effect) {
  Engine::Timers::Current().Start(0.1, [effect] {
    // The animator goes with its object, so a reference that has become empty ends the chain of
    // timers.
    if (!effect) return;
    if (effect->NormalizedTime() >= 1) {
      Engine::Destroy(effect->Object());
    } else {
      DestroyWhenFadedOut(effect);
    }
  });
}

}  // namespace

SpawnTemplate::SpawnTemplate(float secondsToLive, std::shared_ptr<const SpawnTemplateVfx> record,
                             std::shared_ptr<VfxObjectFactory> objectFactory, Character& owner,
                             SkillCastingSource source, Engine::Camera& battleCamera,
                             std::shared_ptr<TemplateArgs> arguments)
    : timeToLive(secondsToLive),
      config(std::move(record)),
      vfxObjectFactory(std::move(objectFactory)),
      caster(owner),
      skillCastingSource(std::move(source)),
      camera(battleCamera),
      args(std::move(arguments)) {}

void SpawnTemplate::Start() {
  // There is then no place and no object, but IsFinish still waits for timeToLive or an
  // interruption.
  if (!IsMeantForCasterState()) return;
  const StoredTemplate& vfxTemplate = config->ShowVfxTemplate();
  NotNullReference::Check(vfxTemplate, fmt::format("The effect template '{}'", config->vfxPath));
  // Before Instantiate, so that an attachment that fails here leaves no object behind.
  place = VfxPlace::Create(config->attachment,
                           {*caster, *camera, skillCastingSource, args.get(), ShowFlipDirection()});

  vfx = vfxObjectFactory->Instantiate(*vfxTemplate);
  effectStateMachine = vfx->Find<Engine::StateAnimator>();
  trail = vfx->FindInChildren<Engine::WeaponTrail>();
  place->Put(*vfx);
}

bool SpawnTemplate::IsMeantForCasterState() const {
  using enum SpawnTemplateVfx::State;
  const SpawnTemplateVfx::State state = config->ShowCharacterState();
  // In the air IsOnGround() is false: an effect for Ground is skipped (false == true), one for
  // neither Any nor Ground is shown (false == false).
  return state == Any || caster->IsOnGround() == (state == Ground);
}

// What players do and what deaths bring about looks the way that somebody faces.
Direction SpawnTemplate::ShowFlipDirection() const {
  using enum SkillCastingSource::Source;
  switch (skillCastingSource.Src()) {
    case UserInput:
    case EnemyDeath:
      return caster->FacingDirection();
    case KilledByEnemy:
      return skillCastingSource.Param()->enemyFacingDirection;
    default:
      return Direction::Right;
  }
}

void SpawnTemplate::SetVfxPosition(const glm::vec2& position, const glm::quat& rotation) {
  if (!vfx) return;
  vfx->transform.SetPosition({position, 0});
  vfx->transform.SetRotation(rotation);
}

void SpawnTemplate::Update(float dt) {
  elapsed += dt;
  if (!vfx) return;
  place->Follow(*vfx);
  StopTrailInTime();
  if (elapsed >= timeToLive || isInterrupted) DestroyVfx();
}

void SpawnTemplate::LateUpdate(float) {
  if (vfx) place->FollowLate(*vfx);
}

// So that its arc has faded when the effect ends.
void SpawnTemplate::StopTrailInTime() {
  // With timeToLive 1 and fadeOutDuration 0.3 the trail stops at the first update from 0.7 on. It
  // is then forgotten, so StopSmoothly runs once.
  if (!trail || elapsed < timeToLive - trail->fadeOutDuration) return;
  trail->StopSmoothly();
  trail = nullptr;
}

bool SpawnTemplate::IsFinish() const {
  // A place without an object means that the object was spawned and has gone.
  if (place != nullptr && !vfx) return true;
  if (effectStateMachine) return isFadingOut && effectStateMachine->NormalizedTime() >= 1;
  return elapsed >= timeToLive || isInterrupted;
}

void SpawnTemplate::Interrupt() {
  isInterrupted = true;
  if (effectStateMachine) FadeOut();
}

void SpawnTemplate::DestroyVfx() {
  if (!vfx) return;
  if (effectStateMachine) return FadeOut();
  Engine::Destroy(*vfx);
  vfx = nullptr;
}

void SpawnTemplate::FadeOut() {
  // Update, Interrupt and DestroyVfx can get here repeatedly; a second pass would restart the
  // state and add another chain of timers.
  if (std::exchange(isFadingOut, true)) return;
  effectStateMachine->Play("Fadeout");
  DestroyWhenFadedOut(effectStateMachine);
}

}  // namespace Skills
