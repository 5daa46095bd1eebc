#pragma once

#include <string_view>

#include "engine/scene/component.h"

namespace Engine {

// Both put their object's active children in rows, left to right, then down; when they start and whenever
// they are told to.

// Makes each column as wide and each row as high as what lies in it.
class Table final : public Component {
 public:
  static constexpr std::string_view TypeName = "UI.Table";

  int columns = 0;              // 0: all in one row
  glm::vec2 gap{0, 0};          // between the cells
  glm::vec2 pivot{0.5f, 0.5f};  // the point of the whole that lies at the object's origin; (0, 1) is top left

  void Reposition();

  void Fields(FieldList& fields) override;
  void OnStarted() override { Reposition(); }
};

// Gives every child the same room. The first stands at the object's origin.
class Grid final : public Component {
 public:
  static constexpr std::string_view TypeName = "UI.Grid";

  int columns = 0;  // 0: all in one row
  glm::vec2 cellSize{200, 200};

  void Reposition();

  void Fields(FieldList& fields) override;
  void OnStarted() override { Reposition(); }
};

}  // namespace Engine
