#pragma once

#include <memory>

#include "modifiers/base/modifier_info.h"

class Entity;

namespace Modifiers {

// Weighs what a hit wants to do against the weight of its target: the same description, none when it is too
// weak, or the stagger that is left of a throw.
std::shared_ptr<const ModifierInfo> WeighAgainst(const Entity& target,
                                                 const std::shared_ptr<const ModifierInfo>& info);

}  // namespace Modifiers
