/*
 * Draws each shape on the plane of its object, in the look of the material slot that the shape
 * names.
 */
#include "engine/rendering/mesh_renderer.h"

#include "engine/scene/field_list.h"

namespace Engine {

void MeshRenderer::Draw(Drawing& drawing) const {
  const Plane plane(Object().transform);
  for (const Shape& shape : shapes) DrawShape(shape, {&plane, 1}, LookOf(shape.material), drawing);
}

void MeshRenderer::Fields(FieldList& fields) {
  Renderer::Fields(fields);
  fields("shapes", shapes);
}

}  // namespace Engine
