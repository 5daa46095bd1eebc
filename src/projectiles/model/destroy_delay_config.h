#pragma once

#include <string_view>

#include "engine/scene/component.h"
#include "engine/scene/field_list.h"

// On a child of a projectile's model, such as a trail: it stays for a while when the projectile has ended.
class DestroyDelayConfig final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "DestroyDelayConfig";

  float delay = 0;  // seconds

  void Fields(Engine::FieldList& fields) override { fields("delay", delay); }
};
