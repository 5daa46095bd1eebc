/*
 * Chooses the VfxLogic for a record by its type. Each kind gets its record, its time to live and
 * the caster; a spawned effect also gets the source, the camera, the arguments and a factory that
 * instantiates through the environment. The caller must still call Start.
 */
#include "skills/vfx/vfx_logic.h"

#include "skills/config/actions/base_vfx.h"
#include "skills/config/record_as.h"
#include "skills/environment.h"
#include "skills/vfx/change_material.h"
#include "skills/vfx/change_material_color.h"
#include "skills/vfx/spawn_template.h"

namespace Skills {

Engine::SceneObject& DefaultVfxObjectFactory::Instantiate(const Engine::Template& original) {
  return environment.InstantiateSceneObject(original);
}

std::shared_ptr<VfxLogic> CreateVfxLogic(const std::shared_ptr<BaseVfx>& record, float timeToLive,
                                         Environment& environment, Character& caster,
                                         const SkillCastingSource& source,
                                         const std::shared_ptr<TemplateArgs>& args) {
  switch (record->ShowVfxType()) {
    case VfxType::SpawnTemplate:
      // The factory holds a reference to the environment, which must therefore live at least until
      // Start has used it.
      return std::make_shared<SpawnTemplate>(timeToLive, RecordAs<SpawnTemplateVfx>(record),
                                             std::make_shared<DefaultVfxObjectFactory>(environment), caster,
                                             source, environment.GetCamera(), args);
    case VfxType::ChangeMaterialColor:
      return std::make_shared<ChangeMaterialColor>(RecordAs<ChangeMaterialColorVfx>(record), timeToLive,
                                                   caster);
    case VfxType::ChangeMaterial:
      return std::make_shared<ChangeMaterial>(RecordAs<ChangeMaterialVfx>(record), timeToLive, caster);
  }
  // Reached by a type that has no case above; a new VfxType needs one.
  throw Engine::Exception("Missing logic to create vfx of type " + record->vfxType);
}

}  // namespace Skills
