#pragma once

#include <glm/glm.hpp>
#include <string_view>

#include "interface/layout/layout_fitting.h"

// One value for each shape of screen, named by width and height. A device takes that of the nearest shape.

// Moves its object within its parent.
class CustomPositionWithScreenSize final : public LayoutFitting {
 public:
  static constexpr std::string_view TypeName = "CustomPositionWithScreenSize";

  glm::vec3 screen4_3{0};
  glm::vec3 screen3_2{0};
  glm::vec3 screen16_9{0};
  glm::vec3 screen5_3{0};
  glm::vec3 screen16_10{0};
  glm::vec3 screen17_10{0};
  glm::vec3 screen37_18{0};
  glm::vec3 screen39_18{0};

  void AutoScale();

  void ExecuteScale() override { AutoScale(); }
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override { AutoScale(); }
};

// Scales its object.
class CustomScaleWithScreen final : public LayoutFitting {
 public:
  static constexpr std::string_view TypeName = "CustomScaleWithScreen";

  float screen4_3 = 1;
  float screen3_2 = 1;
  float screen16_9 = 1;
  float screen5_3 = 1;
  float screen16_10 = 1;
  float screen17_10 = 1;
  float screen37_18 = 1;
  float screen39_18 = 1;
  float screen20_9 = 1;

  void AutoScale();

  void ExecuteScale() override { AutoScale(); }
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override { AutoScale(); }
};
