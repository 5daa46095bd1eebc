/*
 * Looks up a character's stats and the middle of its body through the components of its entity and
 * scene object.
 */
#include "skills/classes/parts/character_queries.h"

#include "engine/scene/scene_object.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/collider_config_data.h"
#include "foundation/not_null_reference.h"
#include "game_data/stats/stats_component.h"
#include "skills/framework/character.h"

namespace Skills {

Stats& StatsOf(const Character& character, StatsType type) {
  Stats* const found = character.Entity().Require<StatsComponent>().CharacterStats().FindStats(type);
  // Names the stats type in the failure.
  NotNullReference::Check(found, EnumName(type));
  return *found;
}

glm::vec2 BodyMiddle(const Character& character) {
  const CollisionSphere* const body = character.SceneObject().Require<ColliderConfigData>().GetBodySphere();
  // Without a body sphere the offset is zero, which leaves callers with the character's own
  // position.
  return body == nullptr ? glm::vec2(0) : body->offset;
}

}  // namespace Skills
