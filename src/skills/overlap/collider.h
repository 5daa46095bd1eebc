/*
 * Describes the area of an attack and the queries that ask what lies in it. A collider keeps an
 * offset from the character apart from its world position. Whoever drives the attack combines the
 * two and calls SetWorldPosition before a Collision is asked. Shape tells which of Dimension and
 * Radius counts.
 */
#pragma once

#include <glm/glm.hpp>
#include <string>
#include <vector>

namespace Skills {

class Character;

enum class ColliderShape { Undefined, Rect, Circle };

// The area that an attack covers.
class ZevoCollider {
 public:
  virtual ~ZevoCollider() = default;
  virtual glm::vec3 RelativePositionToCharacter() const = 0;
  virtual void SetWorldPosition(const glm::vec3& position) = 0;
  virtual glm::vec3 WorldPosition() const = 0;
  virtual glm::vec2 Dimension() const = 0;  // of a rectangle
  virtual float Radius() const = 0;         // of a circle
  virtual ColliderShape Shape() const = 0;
};

// The constructor settles shape and size, and only the world position has a setter. It stays at
// the origin until SetWorldPosition is called; the offset is not added here.
class DefaultCollider final : public ZevoCollider {
 public:
  DefaultCollider(const glm::vec3& relativePosition, const glm::vec2& size)
      : relativePositionToCharacter(relativePosition), dimension(size), shape(ColliderShape::Rect) {}
  // A circle leaves dimension at 0 by 0, just as a rectangle leaves radius at 0.
  DefaultCollider(const glm::vec3& relativePosition, float circleRadius)
      : relativePositionToCharacter(relativePosition), radius(circleRadius), shape(ColliderShape::Circle) {}

  glm::vec3 RelativePositionToCharacter() const override { return relativePositionToCharacter; }
  void SetWorldPosition(const glm::vec3& position) override { worldPosition = position; }
  glm::vec3 WorldPosition() const override { return worldPosition; }
  glm::vec2 Dimension() const override { return dimension; }
  float Radius() const override { return radius; }
  ColliderShape Shape() const override { return shape; }

 private:
  glm::vec3 relativePositionToCharacter;
  glm::vec2 dimension{0, 0};
  float radius = 0;
  ColliderShape shape;
  glm::vec3 worldPosition{0, 0, 0};
};

class Obstacle {
 public:
  virtual ~Obstacle() = default;
  virtual std::string Name() const = 0;
};

// Knows what stands where.
class Collision {
 public:
  virtual ~Collision() = default;
  virtual std::vector<Character*> FindCharactersCollideWith(const ZevoCollider& collider) const = 0;
  virtual std::vector<Obstacle*> FindObstaclesCollideWith(const ZevoCollider& collider) const = 0;
};

}  // namespace Skills
