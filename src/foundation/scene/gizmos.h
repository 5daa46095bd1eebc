#pragma once

#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>
#include <memory>
#include <utility>
#include <vector>

#include "engine/math/color.h"
#include "foundation/collections/zevo_tuple.h"

// Shapes that show developers the geometry of a fight for a while.
namespace Utils::Gizmos {

// Each colour lasts until its time, in seconds since the request.
using ColorsOverTime = std::vector<ZevoTuple<Engine::Color, float>>;

class Shape {
 public:
  virtual ~Shape() = default;
};

struct CubeShape final : Shape {
  CubeShape(const glm::vec3& position, const glm::vec3& cubeSize, ColorsOverTime colorsOverTime)
      : pos(position), size(cubeSize), colors(std::move(colorsOverTime)) {}

  glm::vec3 pos;
  glm::vec3 size;
  ColorsOverTime colors;
  glm::quat rotate{1, 0, 0, 0};
};

struct SphereShape final : Shape {
  SphereShape(float sphereRadius, const glm::vec3& position, const Engine::Color& color, float duration)
      : radius(sphereRadius), pos(position), colors{{color, duration}} {}

  float radius;
  glm::vec3 pos;
  ColorsOverTime colors;
};

struct ConeShape final : Shape {
  ConeShape(float top, float bottom, float coneHeight, int slices, const glm::vec2& position,
            const glm::quat& rotation, const Engine::Color& coneColor)
      : widthTop(top),
        widthBottom(bottom),
        height(coneHeight),
        n(slices),
        pos(position),
        orientation(rotation),
        color(coneColor) {}

  float widthTop;
  float widthBottom;
  float height;
  int n;
  glm::vec2 pos;
  glm::quat orientation;
  Engine::Color color;
};

struct GridShape final : Shape {
  GridShape(const Engine::Color& gridColor, const glm::vec3& corner, const glm::vec2& gridSize,
            const glm::vec2& rowsAndColumns)
      : color(gridColor), bottomLeft(corner), size(gridSize), rowXColumn(rowsAndColumns) {}

  Engine::Color color;
  glm::vec3 bottomLeft;
  glm::vec2 size;
  glm::vec2 rowXColumn;
};

struct DrawRequest {
  std::shared_ptr<Shape> shape;
  float duration;  // seconds
};

// Players never see these shapes, so a game without a developer's view lets them go at once.
class GizmosDrawer {
 public:
  static GizmosDrawer& Instance() {
    static GizmosDrawer instance;
    return instance;
  }

  void AddRequest(const std::shared_ptr<DrawRequest>&) {}
};

}  // namespace Utils::Gizmos
