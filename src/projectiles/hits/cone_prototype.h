#pragma once

#include <string_view>
#include <vector>

#include "engine/scene/component.h"
#include "foundation/math/cone_shape_simulator.h"

// Shows developers a cone while they tune it: as it is meant, or as the rectangles that it is cut into.
class ConePrototype final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "ConePrototype";

  float lengthTop = 0;
  float lengthBottom = 0;
  float length = 0;
  int n = 0;
  bool switchColor = false;  // the cone itself

  void Fields(Engine::FieldList& fields) override;
  void OnStarted() override;
  void Update() override;

 private:
  std::vector<ConeShapeSimulator::Rect> CreateRects() const;
};
