/*
 * Draws one of the listed places when the skill is made, and at that place's frame moves the
 * caster there, turns it and changes its idle clip. The constructor and each update go through
 * FadeInWhenDue, so a place that is due at once need not wait for an update.
 */
#include "skills/classes/bosses/character50000_skill7.h"

#include "character_control/animation/animation_component.h"
#include "character_control/animation/clip_animation.h"
#include "engine/json/member_list.h"
#include "engine/math/rotation.h"
#include "entity_world/battle_utils.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/text/string_extension.h"
#include "skills/config/skill_frame_config.h"
#include "skills/framework/character.h"

namespace Skills {

void Character50000Skill7::Pos::Members(Engine::MemberList& members) {
  members("name", name);
  members("activeFrame", activeFrame);
  members("position", position);
  members("angle", angle);
  members("fadeinAnimation", fadeinAnimation);
  members("direction", direction);
}

void Character50000Skill7::Info::Members(Engine::MemberList& members) {
  members("positions", positions);
  members("ordersToUse", ordersToUse);
}

const Character50000Skill7::Pos& Character50000Skill7::Info::RandomizePos() const {
  const std::vector<int> orders = StringExtension::SplitToIntArray(ordersToUse, ',');
  const int drawn = BattleUtils::RandomRangeInt(0, static_cast<int>(orders.size()));
  // Orders count from 1, the vector from 0. With "1, 3" a draw of 1 gives order 3 and so
  // positions[2]; an order beyond the list makes at() throw.
  return positions.at(static_cast<std::size_t>(orders[static_cast<std::size_t>(drawn)] - 1));
}

// pos refers into the settings without copying, and must be declared before fadeIn, which reads
// its frame.
Character50000Skill7::Character50000Skill7(const SkillDependencies& given)
    : DefaultSkill(given), pos(given.skillConfig->Extras<Info>().RandomizePos()), fadeIn(pos.activeFrame) {
  FadeInWhenDue();
}

void Character50000Skill7::OnUpdate(float) { FadeInWhenDue(); }

void Character50000Skill7::FadeInWhenDue() {
  if (!fadeIn.Comes(Elapsed())) return;
  const Entity& caster = Caster().Entity();
  auto& movement = caster.Require<MovementComponent>();
  movement.ForceSetPosition(pos.position);
  movement.SetOrientation(Engine::RotationFromDegrees({0, pos.angle, 0}));
  // The model's turn comes from the angle alone; the direction is set apart from it, for facing
  // and for moving.
  movement.SetFacingDirectionWithoutRotation(pos.ShowDirection());
  movement.SetMovingDirection(DirectionMethods::ToNormalizedVector2(pos.ShowDirection()));

  auto& animation = *caster.Require<HeroStateMachines::AnimationComponent>().Animation();
  dynamic_cast<HeroStateMachines::ClipAnimation&>(animation).OverrideIdleAnimation(pos.fadeinAnimation);
}

}  // namespace Skills
