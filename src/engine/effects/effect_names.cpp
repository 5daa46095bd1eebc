/*
 * Passes the drawable components and effects to NameComponent, one call for each type. The list is
 * kept by hand. ParticleSystem and RotationLimit have no include of their own name here; they come
 * in with the other headers.
 */
#include "engine/effects/effect_names.h"

#include "engine/effects/lightning_bolt.h"
#include "engine/effects/limb_solver.h"
#include "engine/effects/particle_system_renderer.h"
#include "engine/effects/spring_bone.h"
#include "engine/effects/weapon_trail.h"
#include "engine/rendering/mesh_renderer.h"
#include "engine/rendering/skinned_mesh_renderer.h"
#include "engine/scene/component_names.h"

namespace Engine {

void NameEffects() {
  NameComponent<MeshRenderer>();
  NameComponent<SkinnedMeshRenderer>();
  NameComponent<ParticleSystem>();
  NameComponent<ParticleSystemRenderer>();
  NameComponent<WeaponTrail>();
  NameComponent<LightningBolt>();
  NameComponent<RotationLimit>();
  NameComponent<LimbSolver>();
  NameComponent<SpringBone>();
}

}  // namespace Engine
