/*
 * Converts between the enum and the scene's layers by name, so the order of the enum's values
 * needn't match the layer indices.
 */
#include "entity_world/components/entity_layer_name.h"

namespace EntityLayerNameMethods {

int ToLayerIndex(EntityLayerName layer) { return Engine::Layers::Current().Index(EnumName(layer)); }

Engine::LayerMask ToLayerMask(EntityLayerName layer) { return Engine::MaskOfLayer(ToLayerIndex(layer)); }

EntityLayerName FromIndex(int index) { return FromString(Engine::Layers::Current().Name(index)); }

EntityLayerName FromString(std::string_view name) { return ParseEnum<EntityLayerName>(name); }

}  // namespace EntityLayerNameMethods
