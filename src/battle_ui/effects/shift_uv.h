#pragma once

#include <string_view>

#include "engine/scene/component.h"

// Moves the picture on its object's shapes once, by parts of its size, so that copies of one object differ.
class ShiftUV final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "ShiftUV";

  // By chance, or by the offset.
  bool random_U = false;
  bool random_V = false;
  float U_Offset = 0;
  float V_Offset = 0;

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;
};
