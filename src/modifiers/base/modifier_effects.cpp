#include "modifiers/base/modifier_effects.h"

#include "engine/core/clock.h"
#include "engine/scene/template.h"
#include "engine/tasks/task_runner.h"
#include "foundation/dlog.h"
#include "foundation/not_null_reference.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "modifiers/base/vfx_tag.h"
#include "skills/config/actions/base_vfx.h"
#include "skills/environment.h"
#include "skills/vfx/change_material.h"
#include "skills/vfx/change_material_color.h"
#include "skills/vfx/spawn_template.h"

namespace Modifiers {
namespace {

template <class Record>
std::shared_ptr<const Record> As(const std::shared_ptr<Skills::BaseVfx>& config) {
  auto record = std::dynamic_pointer_cast<const Record>(config);
  NotNullReference::Check(record, Record::TypeName);
  return record;
}

bool IsStartup(const Skills::SpawnTemplateVfx& config) {
  const Skills::StoredTemplate& stored = config.ShowVfxTemplate();
  const VfxTag* const tag = stored == nullptr ? nullptr : stored->Root().Find<VfxTag>();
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
  for (std::size_t i = pendingVfxs.size(); i-- > 0;) {
    if (modifierAge < FrameAndSecondsConverter::_30Fps.FramesToSeconds(pendingVfxs[i].frame)) continue;
    const VfxConfig due = std::move(pendingVfxs[i]);
    pendingVfxs.erase(pendingVfxs.begin() + static_cast<std::ptrdiff_t>(i));
    try {
      Show(due, character, onSpawn);
    } catch (...) {
      DLog::LogException(std::current_exception());
    }
  }
}

void ModifierEffects::Show(const VfxConfig& config, Skills::Character& character, const OnSpawn& onSpawn) {
  std::shared_ptr<Skills::VfxLogic> effect;
  switch (config.vfx->ShowVfxType()) {
    case Skills::VfxType::SpawnTemplate: {
      const bool isStartup = IsStartup(*As<Skills::SpawnTemplateVfx>(config.vfx));
      if (isStartup && isStartupSkipped) return;
      const auto spawned = SpawnOn(character, config.vfx, config.ttl, environment);
      if (isStartup) return ShowToItsEnd(spawned);
      spawned->Start();
      onSpawn(*spawned);
      vfxLogics.push_back(spawned);
      return;
    }
    case Skills::VfxType::ChangeMaterialColor:
      effect = std::make_shared<Skills::ChangeMaterialColor>(As<Skills::ChangeMaterialColorVfx>(config.vfx),
                                                             config.ttl, character);
      break;
    case Skills::VfxType::ChangeMaterial:
      effect = std::make_shared<Skills::ChangeMaterial>(As<Skills::ChangeMaterialVfx>(config.vfx), config.ttl,
                                                        character);
      break;
  }
  effect->Start();
  vfxLogics.push_back(effect);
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
  for (const auto& effect : std::exchange(vfxLogics, {})) {
    effect->Interrupt();
    effect->DestroyVfx();
  }
}

std::shared_ptr<Skills::SpawnTemplate> SpawnOn(Skills::Character& character,
                                               const std::shared_ptr<Skills::BaseVfx>& config,
                                               float timeToLive, Skills::Environment& environment) {
  return std::make_shared<Skills::SpawnTemplate>(
      timeToLive, As<Skills::SpawnTemplateVfx>(config),
      std::make_shared<Skills::DefaultVfxObjectFactory>(environment), character,
      SkillCastingSource::FromUserInput(), environment.GetCamera());
}

void ShowToItsEnd(std::shared_ptr<Skills::VfxLogic> effect) {
  effect->Start();
  Engine::TaskRunner::Shared().Start(UpdateToItsEnd(std::move(effect)), Engine::Segment::LateUpdate);
}

}  // namespace Modifiers
