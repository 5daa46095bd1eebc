/*
 * Names the choices a config has for the direction of a push and for the facing of the target, and
 * declares the function that applies both. The tables at the end tie the enumerators to their
 * texts.
 */
#pragma once

#include <glm/glm.hpp>

#include "foundation/text/enum_names.h"

class MovementComponent;

namespace Modifiers {

// Which way a hit pushes its target.
enum class MovementBehavior {
  // In both enums, the projectile stands for the hit position given to TurnToBePushed.
  TowardProjectile,
  AwayFromProjectile,
  TowardCaster,
  AwayFromCaster,
  FollowCasterFacing,
  OppositeCasterFacing
};

// Which way the target faces meanwhile.
enum class FacingBehavior { TowardProjectile, TowardCaster, FollowCasterFacing, Current };

// Lets the target face, and move on, as a hit at that position wants it.
void TurnToBePushed(MovementComponent& target, const MovementComponent& caster, const glm::vec2& hitPosition,
                    MovementBehavior movement, FacingBehavior facing);

}  // namespace Modifiers

// A new enumerator needs a row here and a case in the switch of push_direction.cpp. The
// specialisation has to be visible before the first use of the table for this enum.
template <>
inline constexpr std::pair<Modifiers::MovementBehavior, std::string_view>
    ENUM_NAMES<Modifiers::MovementBehavior>[] = {
        {Modifiers::MovementBehavior::TowardProjectile, "TowardProjectile"},
        {Modifiers::MovementBehavior::AwayFromProjectile, "AwayFromProjectile"},
        {Modifiers::MovementBehavior::TowardCaster, "TowardCaster"},
        {Modifiers::MovementBehavior::AwayFromCaster, "AwayFromCaster"},
        {Modifiers::MovementBehavior::FollowCasterFacing, "FollowCasterFacing"},
        {Modifiers::MovementBehavior::OppositeCasterFacing, "OppositeCasterFacing"},
};

template <>
inline constexpr std::pair<Modifiers::FacingBehavior, std::string_view>
    ENUM_NAMES<Modifiers::FacingBehavior>[] = {
        {Modifiers::FacingBehavior::TowardProjectile, "TowardProjectile"},
        {Modifiers::FacingBehavior::TowardCaster, "TowardCaster"},
        {Modifiers::FacingBehavior::FollowCasterFacing, "FollowCasterFacing"},
        {Modifiers::FacingBehavior::Current, "Current"},
};
