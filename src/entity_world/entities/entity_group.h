#pragma once

#include <string>

// The sides of a fight, as an entity's group names them.
namespace EntityGroup {

inline const std::string GROUP_A = "A";  // the controlled hero's
inline const std::string GROUP_B = "B";  // the dungeon's monsters
inline const std::string GROUP_C = "C";  // nobody is in it

}  // namespace EntityGroup
