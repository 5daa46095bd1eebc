/*
 * Configures an action that shows an effect and adjusts its lifetime to the speed of the cast.
 * What is shown lies in a nested effect record, to which the preloading calls are passed on
 * unchanged. The time scale is state of a running cast kept in the shared record, so SetScaleTime
 * has to come before the lifetime is read.
 */
#pragma once

#include "skills/config/actions/base_vfx.h"
#include "skills/config/base_action.h"

namespace Skills {

// Shows an effect.
struct VfxAction final : BaseAction {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.VfxAction";

  float timeToLiveInSeconds = 1;
  bool lifecycleDependOnParentSkill = true;
  // Each action gets an effect record of its own. The preloading methods dereference the pointer,
  // so it must not be null.
  std::shared_ptr<BaseVfx> baseVfx = std::make_shared<SpawnTemplateVfx>();
  // Not listed in Members, so it isn't part of the data.
  float timeScale = 1;  // of the latest cast

  VfxAction() : BaseAction(ActionType::Vfx) {}
  void Members(Engine::MemberList& members) override;

  void SetScaleTime(float value) override { timeScale = value; }
  // A lifetime of 1 second at a timeScale of 2 gives 0.5. timeScale must not be 0.
  float ShowTimeToLiveInSeconds() const { return timeToLiveInSeconds / timeScale; }

  std::vector<std::string> ListAllTemplatePaths() const override { return baseVfx->ListAllTemplatePaths(); }
  std::vector<std::string> ListAllMaterialPaths() const override { return baseVfx->ListAllMaterialPaths(); }
  void TemporarilyStoreTemplate(const std::string& path, const StoredTemplate& stored) override {
    baseVfx->TemporarilyStoreTemplate(path, stored);
  }
  void TemporarilyStoreMaterial(const std::string& path, const StoredMaterial& stored) override {
    baseVfx->TemporarilyStoreMaterial(path, stored);
  }
};

}  // namespace Skills
