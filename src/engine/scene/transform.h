#pragma once

#include <cstdint>
#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>

namespace Engine {

// Where a scene object stands, how it is turned and how large it is: stored relative to its parent, asked
// for in the world. Nothing is cached, so a move counts for the very next question.
class Transform {
 public:
  Transform() = default;
  Transform(const Transform&) = delete;
  Transform& operator=(const Transform&) = delete;

  // Relative to the parent. Of a rotation its direction counts, whatever its length.
  const glm::vec3& LocalPosition() const { return localPosition; }
  void SetLocalPosition(const glm::vec3& position);
  const glm::quat& LocalRotation() const { return localRotation; }
  void SetLocalRotation(const glm::quat& rotation);
  const glm::vec3& LocalScale() const { return localScale; }
  void SetLocalScale(const glm::vec3& scale);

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

  // Grows whenever its place in the world may have changed: for who keeps what follows from it.
  std::uint64_t LastChange() const;

 private:
  friend class SceneObject;

  void SetParent(const Transform* newParent);
  void NoteChange();

  const Transform* parent = nullptr;
  glm::vec3 localPosition{0, 0, 0};
  glm::quat localRotation{1, 0, 0, 0};
  glm::vec3 localScale{1, 1, 1};
  std::uint64_t lastChange = 0;
};

}  // namespace Engine
