#pragma once

#include <cstdint>

class DamageSystem;

// Shows over every character what a run's damage system does to it.
namespace HUDLogic {

// The unique id is that of the character whom the player controls.
void Listen(DamageSystem& damageSystem, std::uint32_t entityControl);

}  // namespace HUDLogic
