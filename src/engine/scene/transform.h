#pragma once

#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>

namespace Engine {

// Where a scene object stands, how it is turned and how large it is: stored relative to its parent, asked
// for in the world. Nothing is cached, so a move counts for the very next question.
class Transform {
 public:
  // Relative to the parent.
  glm::vec3 localPosition{0, 0, 0};
  glm::quat localRotation{1, 0, 0, 0};
  glm::vec3 localScale{1, 1, 1};

  // In the world.
  glm::vec3 Position() const;
  void SetPosition(const glm::vec3& position);
  glm::quat Rotation() const;
  void SetRotation(const glm::quat& rotation);
  glm::vec3 Scale() const;  // the parents' scales multiplied; a turned parent's shear is left out
  void SetScale(const glm::vec3& scale);

  // Own axes in the world. Setting one turns the object.
  glm::vec3 Right() const;
  void SetRight(const glm::vec3& direction);
  glm::vec3 Up() const;
  void SetUp(const glm::vec3& direction);
  glm::vec3 Forward() const;
  void SetForward(const glm::vec3& direction);

  glm::vec3 ToWorld(const glm::vec3& point) const;
  glm::vec3 ToLocal(const glm::vec3& point) const;

 private:
  friend class SceneObject;

  const Transform* parent = nullptr;
};

}  // namespace Engine
