/*
 * Places a short-lived effect at the point of impact. The template has to arrive first:
 * ListAllTemplatePaths names what to load, TemporarilyStoreTemplate keeps the result, and
 * CreateModifier makes an instance of it. The scene object is given its own lifetime, so no
 * modifier is returned to look after it.
 */
#include "modifiers/families/looks/impact_vfx.h"

#include "engine/json/member_list.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/not_null_reference.h"
#include "foundation/scene/util_method.h"
#include "modifiers/base/modifier.h"
#include "modifiers/base/modifier_origin.h"
#include "skills/environment.h"
#include "skills/vfx/particle_rotation.h"

namespace Modifiers {

void ImpactVfxModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("vfxTemplatePath", vfxTemplatePath);
  members("timeToLiveInSeconds", timeToLiveInSeconds);
}

std::shared_ptr<Modifier> ImpactVfxModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  // Guards the dereference below when no template has been stored.
  NotNullReference::Check(stored, "impact effect");
  Engine::SceneObject& effect = origin.services.environment.InstantiateSceneObject(*stored);
  // The impact position is flat, so depth is set to 0.
  effect.transform.SetPosition({origin.source.impactPosition, 0});
  // The effect faces as the caster does at this moment and isn't turned again here.
  ParticleRotation::Face(effect, origin.source.caster.Require<MovementComponent>().FacingDirection());
  UtilMethod::DestroyAfter(effect, timeToLiveInSeconds);
  return nullptr;
}

std::vector<std::string> ImpactVfxModifierConfig::ListAllTemplatePaths() const {
  std::vector<std::string> paths = BaseModifierConfig::ListAllTemplatePaths();
  // A record without an effect asks for nothing to be loaded.
  if (!vfxTemplatePath.empty()) paths.push_back(vfxTemplatePath);
  return paths;
}

void ImpactVfxModifierConfig::TemporarilyStoreTemplate(const std::string& path,
                                                       const Skills::StoredTemplate& loaded) {
  // Templates for other paths are ignored.
  if (path == vfxTemplatePath) stored = loaded;
}

std::vector<Skills::PathAndTemplate> ImpactVfxModifierConfig::ShowPathsAndStoredTemplates() const {
  return {{vfxTemplatePath, stored}};
}

}  // namespace Modifiers
