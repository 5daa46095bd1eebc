#pragma once

#include <string_view>

#include "engine/scene/field_list.h"
#include "engine/scene/scene_object.h"

namespace Modifiers {

// On the template of an effect: marks those that show the beginning of a modifier.
class VfxTag final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "VfxTag";

  enum class Tag { Startup };
  Tag tag = Tag::Startup;

  void Fields(Engine::FieldList& fields) override { fields("tag", tag); }
};

}  // namespace Modifiers
