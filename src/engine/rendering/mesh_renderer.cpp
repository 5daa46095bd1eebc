#include "engine/rendering/mesh_renderer.h"

#include "engine/scene/field_list.h"

namespace Engine {

void MeshRenderer::Fields(FieldList& fields) {
  fields("sortingLayer", sortingLayer);
  fields("orderInLayer", orderInLayer);
}

}  // namespace Engine
