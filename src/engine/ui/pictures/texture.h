#pragma once

#include "engine/rendering/picture.h"
#include "engine/ui/widget.h"

namespace Engine {

// Shows a whole picture, tinted with its colour; without one, the plain colour.
class Texture final : public Widget {
 public:
  static constexpr std::string_view TypeName = "UI.Texture";

  std::shared_ptr<Picture> picture;

  void Draw(Drawing& drawing) const override;
  std::string Content() const override;

  void Fields(FieldList& fields) override;
};

}  // namespace Engine
