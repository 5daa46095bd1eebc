#include "engine/ui/pictures/texture.h"

#include "engine/scene/field_list.h"

namespace Engine {

std::string Texture::Content() const { return picture == nullptr ? "plain colour" : "picture"; }

void Texture::Fields(FieldList& fields) {
  Widget::Fields(fields);
  fields("picture", picture);
}

}  // namespace Engine
