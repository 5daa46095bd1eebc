#pragma once

#include <string_view>

#include "engine/scene/layers.h"
#include "foundation/text/enum_names.h"

// The scene layers that collision queries of a fight tell apart. Each but `_` names a layer of the scene.
enum class EntityLayerName { _, CreatureEntity, SoftBlock, HardBlock, Gate, ProjectileEntity };

template <>
inline constexpr std::pair<EntityLayerName, std::string_view> ENUM_NAMES<EntityLayerName>[] = {
    {EntityLayerName::_, "_"},
    {EntityLayerName::CreatureEntity, "CreatureEntity"},
    {EntityLayerName::SoftBlock, "SoftBlock"},
    {EntityLayerName::HardBlock, "HardBlock"},
    {EntityLayerName::Gate, "Gate"},
    {EntityLayerName::ProjectileEntity, "ProjectileEntity"},
};

namespace EntityLayerNameMethods {

int ToLayerIndex(EntityLayerName layer);
Engine::LayerMask ToLayerMask(EntityLayerName layer);

// Fail for a layer that isn't one of these.
EntityLayerName FromIndex(int index);
EntityLayerName FromString(std::string_view name);

}  // namespace EntityLayerNameMethods
