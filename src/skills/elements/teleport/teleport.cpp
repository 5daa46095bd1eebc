/*
 * Moves the caster in one step to a named position on the map, all of it in Start.
 */
#include "skills/elements/teleport/teleport.h"

#include "skills/config/actions/teleport_action.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

Teleport::Teleport(const BaseEvent& ef, Character& castingCharacter, Environment& world)
    : mode(RecordAs<TeleportAction::PredefinedPositionOnMapMode>(RecordAs<TeleportAction>(ef.action)->mode)),
      caster(castingCharacter),
      environment(world) {}

void Teleport::Start() {
  // DisplaceBy takes a way, not a place, hence the difference. The 0 below leaves the caster's
  // depth unchanged.
  const glm::vec2 way = environment.GetPositionOnMap(mode->positionName) - glm::vec2(caster->Position());
  caster->DisplaceBy({way, 0});
}

}  // namespace Skills
