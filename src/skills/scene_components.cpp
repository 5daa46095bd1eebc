/*
 * Names four component types to the engine in one call; a further component of this kind needs its
 * own line here.
 */
#include "skills/scene_components.h"

#include "engine/scene/component_names.h"
#include "skills/classes/parasites/parasite_slots.h"
#include "skills/vfx/anchor.h"
#include "skills/vfx/lies_on_ground.h"
#include "skills/vfx/particle_rotation.h"

void NameSkillSceneComponents() {
  Engine::NameComponent<Anchor>();
  Engine::NameComponent<LiesOnGround>();
  Engine::NameComponent<ParasiteSlots>();
  Engine::NameComponent<ParticleRotation>();
}
