/*
 * Shows the effects of a modifier in two ways. Start takes the configurations that have come due
 * out of the pending list, and Show makes effects of them. Ordinary ones join the running list,
 * which Update and LateUpdate drive and Destroy ends early. Startup ones go to a task of their own
 * instead, which updates them by the engine's clock and doesn't need this object any more.
 */
#include "modifiers/base/modifier_effects.h"

#include "engine/core/clock.h"
#include "engine/scene/template.h"
#include "engine/tasks/task_runner.h"
#include "foundation/dlog.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "modifiers/base/vfx_tag.h"
#include "skills/config/actions/base_vfx.h"
#include "skills/vfx/spawn_template.h"

namespace Modifiers {
namespace {

bool IsStartup(const Skills::BaseVfx& config) {
  const auto* const spawned = dynamic_cast<const Skills::SpawnTemplateVfx*>(&config);
  if (spawned == nullptr || spawned->ShowVfxTemplate() == nullptr) return false;
  const VfxTag* const tag = spawned->ShowVfxTemplate()->Root().Find<VfxTag>();
  return tag != nullptr && tag->tag == VfxTag::Tag::Startup;
}

Engine::Task UpdateToItsEnd(std::shared_ptr<Skills::VfxLogic> effect) {
  while (!effect->IsFinish()) {
    co_await Engine::NextFrame();
    const float dt = Engine::Clock::Current().DeltaTime();
    effect->Update(dt);
    effect->LateUpdate(dt);
  }
  effect->DestroyVfx();
}

}  // namespace

void ModifierEffects::Start(float modifierAge, Skills::Character& character, const OnSpawn& onSpawn) {
  // Backwards, since erasing an entry shifts only those already looked at. Of several due at once
  // the last is shown first.
  for (std::size_t i = pendingVfxs.size(); i-- > 0;) {
    // Frames count at 30 per second: frame 15 is due from 0.5 seconds on.
    if (modifierAge < FrameAndSecondsConverter::_30Fps.FramesToSeconds(pendingVfxs[i].frame)) continue;
    const VfxConfig due = std::move(pendingVfxs[i]);
    // Taken out before it is shown, so one that fails is not tried again at the next call.
    pendingVfxs.erase(pendingVfxs.begin() + static_cast<std::ptrdiff_t>(i));
    DLog::Guarded([&] { Show(due, character, onSpawn); });
  }
}

void ModifierEffects::Show(const VfxConfig& config, Skills::Character& character, const OnSpawn& onSpawn) {
  const bool isStartup = IsStartup(*config.vfx);
  if (isStartup && isStartupSkipped) return;
  const auto effect = Skills::CreateVfxLogic(config.vfx, config.ttl, environment, character);
  if (isStartup) return ShowToItsEnd(effect);

  effect->Start();
  vfxLogics.push_back(effect);
  const auto* const spawned = dynamic_cast<const Skills::SpawnTemplate*>(effect.get());
  if (spawned != nullptr) onSpawn(*spawned);
}

void ModifierEffects::Update(float dt) {
  for (std::size_t i = vfxLogics.size(); i-- > 0;) {
    vfxLogics[i]->Update(dt);
    if (vfxLogics[i]->IsFinish()) vfxLogics.erase(vfxLogics.begin() + static_cast<std::ptrdiff_t>(i));
  }
}

void ModifierEffects::LateUpdate(float dt) {
  for (const auto& effect : vfxLogics) effect->LateUpdate(dt);
}

void ModifierEffects::Destroy() {
  // The list is emptied first, so a second call finds nothing to end.
  for (const auto& effect : std::exchange(vfxLogics, {})) {
    effect->Interrupt();
    effect->DestroyVfx();
  }
}

void ShowToItsEnd(std::shared_ptr<Skills::VfxLogic> effect) {
  effect->Start();
  Engine::TaskRunner::Shared().Start(UpdateToItsEnd(std::move(effect)), Engine::Segment::LateUpdate);
}

}  // namespace Modifiers
