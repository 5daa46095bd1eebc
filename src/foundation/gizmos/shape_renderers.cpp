/*
 * Turns gizmo shapes into lines of a drawing. SupportedRenderers gives a map from a shape's class
 * to a function, which casts the shape back to that class and calls the Render overload for it.
 * The overloads put a Pen at the shape and hand it points relative to that place; the pen turns
 * and moves them into the world. Each line is a run of added points closed by one FillLine.
 */
#include "foundation/gizmos/shape_renderers.h"

#include "engine/math/rotation.h"
#include "foundation/math/cone_shape_simulator.h"

namespace Utils::Gizmos {
namespace {

constexpr float LINE_WIDTH = 0.04f;

// Draws around a place in the world, turned with it.
class Pen {
 public:
  Pen(Engine::Drawing& target, const Engine::Color& lineColor, const glm::vec3& middle,
      const glm::quat& rotation = {1, 0, 0, 0})
      : drawing(target), color(lineColor), place(middle), turn(rotation) {}

  void Line(const glm::vec3& from, const glm::vec3& to) const {
    Add(from);
    Add(to);
    drawing.FillLine(color);
  }

  void Box(const glm::vec3& size) const {
    // For each axis, draws the four edges parallel to it: the two bits of edge pick the signs of
    // the other two coordinates, and start mirrors end along the axis. With axis 0 and edge 1,
    // only y is flipped, so the line runs along x at -y/2, +z/2. Three axes times four give the 12
    // edges.
    for (int axis = 0; axis < 3; ++axis) {
      for (int edge = 0; edge < 4; ++edge) {
        glm::vec3 end = size / 2.0f;
        if ((edge & 1) != 0) end[(axis + 1) % 3] *= -1;
        if ((edge & 2) != 0) end[(axis + 2) % 3] *= -1;
        glm::vec3 start = end;
        start[axis] *= -1;
        Line(start, end);
      }
    }
  }

  void Sphere(float radius) const {
    Circle(radius * Engine::RIGHT, radius * Engine::UP);
    Circle(radius * Engine::UP, radius * Engine::FORWARD);
    Circle(radius * Engine::FORWARD, radius * Engine::RIGHT);
  }

 private:
  // Turns first, then moves; the other way round, points would swing about the world's origin
  // instead of the pen's place.
  void Add(const glm::vec3& point) const { drawing.Add(place + turn * point, LINE_WIDTH); }

  void Circle(const glm::vec3& halfWidth, const glm::vec3& halfHeight) const {
    constexpr int CORNERS = 32;
    // Includes i = 32, whose angle is the full turn, so the last point meets the first and closes
    // the circle.
    for (int i = 0; i <= CORNERS; ++i) {
      const float angle = glm::radians(360.0f) * static_cast<float>(i) / CORNERS;
      Add(halfWidth * std::cos(angle) + halfHeight * std::sin(angle));
    }
    drawing.FillLine(color);
  }

  Engine::Drawing& drawing;
  Engine::Color color;
  glm::vec3 place;
  glm::quat turn;
};

void Render(const CubeShape& cube, Engine::Drawing& drawing) {
  Pen(drawing, cube.GetColor(), cube.GetPos(), cube.GetRoration()).Box(cube.size);
}

void Render(const SphereShape& sphere, Engine::Drawing& drawing) {
  Pen(drawing, sphere.GetColor(), sphere.GetPos(), sphere.GetRoration()).Sphere(sphere.radius);
}

void Render(const LineShape& line, Engine::Drawing& drawing) {
  // A zero direction can't be normalized: the division by its length would give NaN points.
  if (line.direction == glm::vec3(0)) return;
  Pen(drawing, line.GetColor(), line.GetPos()).Line({0, 0, 0}, line.length * glm::normalize(line.direction));
}

void Render(const CapsuleShape& capsule, Engine::Drawing& drawing) {
  const Pen pen(drawing, capsule.GetColor(), capsule.GetPos());
  // The height counts the round ends too, so their centres lie a radius further in: height 4 and
  // radius 1 put them 1 above and 1 below the position.
  const glm::vec3 up(0, capsule.height / 2 - capsule.radius, 0), side(capsule.radius, 0, 0);
  for (const glm::vec3& end : {up, -up}) {
    Pen(drawing, capsule.GetColor(), capsule.GetPos() + end, capsule.GetRoration()).Sphere(capsule.radius);
  }
  pen.Line(up - side, -up - side);
  pen.Line(up + side, -up + side);
}

void Render(const GridShape& grid, Engine::Drawing& drawing) {
  const Pen pen(drawing, grid.GetColor(), grid.GetPos());
  // Rows divide the height and columns the width, hence the swapped x and y: size (10, 6) with 2
  // rows and 5 columns gives steps of (2, 3).
  const glm::vec2 step = grid.size / glm::vec2(grid.rowXColumn.y, grid.rowXColumn.x);
  for (int row = 0; row <= grid.rowXColumn.x; ++row) {
    const float y = step.y * static_cast<float>(row);
    pen.Line({0, y, 0}, {grid.size.x, y, 0});
  }
  for (int column = 0; column <= grid.rowXColumn.y; ++column) {
    const float x = step.x * static_cast<float>(column);
    pen.Line({x, 0, 0}, {x, grid.size.y, 0});
  }
}

void Render(const ConeShape& cone, Engine::Drawing& drawing) {
  const glm::vec2 axis = cone.GetRoration() * Engine::RIGHT;
  const ConeShapeSimulator simulator(cone.widthTop, cone.widthBottom, cone.height, cone.n, axis,
                                     cone.GetPos());
  for (const ConeShapeSimulator::Rect& rect : simulator.CreateRects()) {
    // With a depth of 0, the box's front and back fall together and its edges along z shrink to
    // points, which leaves a rectangle.
    Pen(drawing, cone.GetColor(), {rect.worldPosOfCenter, 0}, cone.GetRoration()).Box({rect.size, 0});
  }
}

void Render(const TextShape&, Engine::Drawing&) {}

template <class S>
std::pair<const std::type_index, ShapeRenderer> RendererOf() {
  // The cast isn't checked, so a function may only be given shapes of the class it is filed under.
  return {typeid(S), [](const Shape& shape, Engine::Drawing& drawing) {
            Render(static_cast<const S&>(shape), drawing);
          }};
}

}  // namespace

std::map<std::type_index, ShapeRenderer> SupportedRenderers() {
  return {RendererOf<CubeShape>(),    RendererOf<SphereShape>(), RendererOf<LineShape>(),
          RendererOf<CapsuleShape>(), RendererOf<GridShape>(),   RendererOf<ConeShape>(),
          RendererOf<TextShape>()};
}

}  // namespace Utils::Gizmos
