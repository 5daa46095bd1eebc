#pragma once

#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>
#include <string>
#include <vector>

#include "engine/math/color.h"
#include "foundation/collections/zevo_tuple.h"

// What can be shown of the geometry of a fight.
namespace Utils::Gizmos {

class Shape {
 public:
  virtual ~Shape() = default;

  const glm::vec3& GetPos() const { return pos; }
  virtual void SetPos(const glm::vec3& newPos) { pos = newPos; }
  const Engine::Color& GetColor() const { return color; }

  // Most shapes can be turned about their position; the others always lie straight.
  virtual glm::quat GetRoration() const { return {1, 0, 0, 0}; }
  virtual void SetRoration(const glm::quat&) {}

  // Takes the look that it has so many seconds after the request.
  virtual void Elapse(float) {}

 protected:
  Shape(const glm::vec3& position, const Engine::Color& shapeColor) : pos(position), color(shapeColor) {}

  glm::vec3 pos;
  Engine::Color color;
};

class TurnedShape : public Shape {
 public:
  glm::quat GetRoration() const override { return orientation; }
  void SetRoration(const glm::quat& rotation) override { orientation = rotation; }

 protected:
  using Shape::Shape;

  glm::quat orientation{1, 0, 0, 0};
};

// ---- shapes that change their colour; they have none before the first change ----

// Each colour lasts until its time, in seconds since the request; the last one stays.
using ColorsOverTime = std::vector<ZevoTuple<Engine::Color, float>>;

class ChangingShape : public TurnedShape {
 public:
  void Elapse(float elapsed) override;

 protected:
  ChangingShape(const glm::vec3& position, ColorsOverTime colorsOverTime)
      : TurnedShape(position, {0, 0, 0, 0}), colors(std::move(colorsOverTime)) {}

 private:
  ColorsOverTime colors;
};

class CubeShape final : public ChangingShape {
 public:
  CubeShape(const glm::vec3& position, const glm::vec3& cubeSize, ColorsOverTime colorsOverTime)
      : ChangingShape(position, std::move(colorsOverTime)), size(cubeSize) {}

  glm::vec3 size;
};

class SphereShape final : public ChangingShape {
 public:
  SphereShape(float sphereRadius, const glm::vec3& position, ColorsOverTime colorsOverTime)
      : ChangingShape(position, std::move(colorsOverTime)), radius(sphereRadius) {}
  SphereShape(float sphereRadius, const glm::vec3& position, const Engine::Color& sphereColor, float duration)
      : SphereShape(sphereRadius, position, {{sphereColor, duration}}) {}

  float radius;
};

// ---- shapes on the plane of the fight ----

class FlatShape : public TurnedShape {
 public:
  void SetPos(const glm::vec3& newPos) override { pos = {newPos.x, newPos.y, 0}; }

 protected:
  FlatShape(const glm::vec2& position, const Engine::Color& shapeColor)
      : TurnedShape({position, 0}, shapeColor) {}
};

class CapsuleShape final : public FlatShape {
 public:
  CapsuleShape(float capsuleRadius, float capsuleHeight, const glm::vec2& position,
               const Engine::Color& capsuleColor)
      : FlatShape(position, capsuleColor), radius(capsuleRadius), height(capsuleHeight) {}

  float radius;
  float height;  // of the whole
};

// Shown as the rectangles that a fight takes it for.
class ConeShape final : public FlatShape {
 public:
  ConeShape(float top, float bottom, float length, int count, const glm::vec2& position,
            const glm::quat& rotation, const Engine::Color& coneColor)
      : FlatShape(position, coneColor), widthTop(top), widthBottom(bottom), height(length), n(count) {
    SetRoration(rotation);
  }

  float widthTop;
  float widthBottom;
  float height;
  int n;
};

// ---- others ----

class LineShape final : public Shape {
 public:
  LineShape(const glm::vec3& position, const Engine::Color& lineColor, float lineLength,
            const glm::vec3& lineDirection)
      : Shape(position, lineColor), length(lineLength), direction(lineDirection) {}

  float length;
  glm::vec3 direction;  // how long it is doesn't matter
};

class GridShape final : public Shape {
 public:
  GridShape(const Engine::Color& gridColor, const glm::vec3& bottomLeft, const glm::vec2& gridSize,
            const glm::ivec2& rowsAndColumns)
      : Shape(bottomLeft, gridColor), size(gridSize), rowXColumn(rowsAndColumns) {}

  glm::vec2 size;
  glm::ivec2 rowXColumn;
};

// Not drawn: it is for whoever reads the requests.
class TextShape final : public Shape {
 public:
  TextShape(const glm::vec3& position, const Engine::Color& textColor, std::string shownText)
      : Shape(position, textColor), text(std::move(shownText)) {}

  std::string text;
};

}  // namespace Utils::Gizmos
