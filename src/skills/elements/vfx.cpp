/*
 * Wraps a VfxLogic and decides when its effect is destroyed. Start builds the logic and must run
 * before Update, Interrupt or OnSkillEnd, which use it unchecked. An effect that depends on its
 * skill is destroyed by the skill's end or interruption, another one by a timer.
 */
#include "skills/elements/vfx.h"

#include "engine/tasks/timers.h"
#include "skills/config/actions/vfx_action.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/framework/character.h"
#include "skills/vfx/spawn_template.h"

namespace Skills {

Vfx::Vfx(const BaseEvent& ef, Environment& world, Character& castingCharacter, SkillCastingSource source,
         std::shared_ptr<TemplateArgs> arguments)
    : vfxAction(RecordAs<VfxAction>(ef.action)),
      environment(world),
      caster(castingCharacter),
      scs(std::move(source)),
      args(std::move(arguments)) {}

void Vfx::Start() {
  logic = CreateLogic();
  logic->Start();
  if (vfxAction->lifecycleDependOnParentSkill) return;
  // The lambda holds its own shared_ptr, so the logic outlives this object if the skill is gone
  // before the timer fires.
  const auto end = [shown = logic] { shown->DestroyVfx(); };
  Engine::Timers::Current().Start(vfxAction->ShowTimeToLiveInSeconds(), end);
}

// A faster cast shortens what it spawns, but not what it does to materials.
std::shared_ptr<VfxLogic> Vfx::CreateLogic() const {
  const bool isSpawned = vfxAction->baseVfx->ShowVfxType() == VfxType::SpawnTemplate;
  const float timeToLive = isSpawned ? vfxAction->ShowTimeToLiveInSeconds() : vfxAction->timeToLiveInSeconds;
  return CreateVfxLogic(vfxAction->baseVfx, timeToLive, environment, *caster, scs, args);
}

void Vfx::SetVfxPosition(const glm::vec2& position, const glm::quat& rotation) {
  // Yields null before Start and for other kinds of effect, so the call then does nothing.
  auto* const spawned = dynamic_cast<SpawnTemplate*>(logic.get());
  if (spawned != nullptr) spawned->SetVfxPosition(position, rotation);
}

void Vfx::Update(float dt) {
  if (!logic->IsFinish()) logic->Update(dt);
}

void Vfx::Interrupt() {
  logic->Interrupt();
  // Without that dependence the logic still hears of the interruption, but its effect is left to
  // the timer.
  if (vfxAction->lifecycleDependOnParentSkill) logic->DestroyVfx();
}

void Vfx::OnSkillEnd() {
  logic->OnOwnerEnd();
  if (vfxAction->lifecycleDependOnParentSkill) logic->DestroyVfx();
}

}  // namespace Skills
