#pragma once

#include "engine/resources/resource_field.h"
#include "engine/resources/resources.h"
#include "engine/ui/widget.h"

namespace Engine {

// A picture file (.png), as it lies on the disk.
class Picture final : public Resource {
 public:
  explicit Picture(std::string content) : png(std::move(content)) {}

  const std::string png;
};

template <>
struct Mapping<std::shared_ptr<Picture>> : ResourceField<Picture> {};

// Shows a whole picture; without one, its plain colour.
class Texture final : public Widget {
 public:
  static constexpr std::string_view TypeName = "UI.Texture";

  std::shared_ptr<Picture> picture;

  void Draw(Drawing& drawing) const override;
  std::string Content() const override;

  void Fields(FieldList& fields) override;
};

}  // namespace Engine
