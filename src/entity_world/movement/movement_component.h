#pragma once

#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>
#include <memory>
#include <vector>

#include "engine/core/event.h"
#include "engine/scene/scene_object.h"
#include "entity_world/components/promise_component.h"
#include "entity_world/movement/direction.h"
#include "entity_world/movement/map_collider_boundaries_config.h"
#include "entity_world/movement/request.h"
#include "entity_world/movement/rotation_mode.h"

class EntityGameObjectComponent;
class SuperCharacterController;
struct SuperCollision;

struct DashEndEventArgs {
  ::Reason reason;
};
struct FallEndEventArgs {
  RequestType sourceRequestType;
};

// What movement asks of the rest of a character: its stats and its loadout. The character's template answers.
class MovementTraits {
 public:
  virtual ~MovementTraits() = default;

  virtual float MoveSpeed() const = 0;
  virtual float BakedMoveSpeedToBaseSpeedRatio() const = 0;  // all changes of the speed as one factor
  virtual bool IsImmovable() const = 0;
  virtual bool IsFallable() const = 0;
  virtual ::RotationMode RotationMode() const = 0;
  // Acceleration downwards, once the loadout is there.
  virtual Engine::Promise<float> Gravity() const = 0;
};

// How a character stands, faces and moves. Callers don't steer it frame by frame: they add requests, which
// the movement system mixes and carries out from its next step on, or displace it at once.
class MovementComponent final : public PromiseComponent, public Engine::Tracked {
 public:
  static constexpr float DEFAULT_GRAVITY = 9.8f;  // for who has no jump to tell it by

  MovementComponent(std::shared_ptr<EntityGameObjectComponent> model,
                    std::shared_ptr<const MovementTraits> traits,
                    Engine::Ref<MapColliderBoundariesConfig> map);
  ~MovementComponent() override;
  void Prepare();  // resolves the creation promise when model and gravity are there

  // Requests, in the order in which they came.
  void AddMovementRequest(std::shared_ptr<Request> request);  // nothing for none
  void AbortMovementRequest(RequestType type);                // all of that type
  void AbortAllRequests();
  const std::vector<std::shared_ptr<Request>>& MovementRequests() const { return movementRequests; }
  bool IsRunning() const;

  // Position. Moving heeds the map, and an immovable character stays; forcing heeds nothing.
  glm::vec2 Position() const;
  glm::vec3 PositionV3() const;
  void SetPosition(const glm::vec2& position);
  void Move(const glm::vec2& delta);
  void ForceSetPosition(const glm::vec3& position);
  void ClampPositionToGround();
  bool IsGrounded() const;
  void UpdateGround();  // looks again for what is under the feet
  Engine::Transform& Transform() const;

  // Direction and facing.
  glm::vec2 MovingDirection() const { return movingDirection; }
  void SetMovingDirection(const glm::vec2& direction);
  Direction FacingDirection() const { return facingDirection; }
  void SetFacingDirection(Direction direction);
  void ForceFacingDirection(Direction direction);  // turns the model even if it faces there already
  void SetFacingDirectionWithoutRotation(Direction direction) { facingDirection = direction; }
  void FaceTowardPoint(const glm::vec2& point);
  glm::quat Orientation() const;
  void SetOrientation(const glm::quat& rotation);

  // State.
  glm::vec2 Velocity() const { return velocity; }  // of the last step, per second
  float Gravity() const { return gravity; }        // falls use its magnitude
  bool IsFallable() const { return traits->IsFallable(); }
  const MovementTraits& Traits() const { return *traits; }

  // Pauses count: the character moves again when every one has been undone.
  void Pause() { ++pauseCount; }
  void Unpause();
  bool IsPaused() const { return pauseCount > 0; }

  // A dash's handlers may abort requests, but not add any.
  Engine::Event<const DashEndEventArgs&> dashEndHandler;
  Engine::Event<const FallEndEventArgs&> fallEndHandler;
  Engine::Event<> onGroundHandler;  // once for each landing
  Engine::Event<const SuperCollision&> wallCollisionHandler;

 private:
  friend class MovementSystem_;

  void OnGameObjectInstantiated();
  SuperCharacterController& Controller() const;
  void Turn(Direction direction);
  bool HasGroundWhereItStopped();

  std::shared_ptr<EntityGameObjectComponent> goc;
  std::shared_ptr<const MovementTraits> traits;
  Engine::Ref<MapColliderBoundariesConfig> map;
  std::unique_ptr<SuperCharacterController> superCharacterController;

  std::vector<std::shared_ptr<Request>> movementRequests;
  Direction facingDirection = Direction::Right;
  glm::vec2 movingDirection{1, 0};
  glm::vec2 velocity{0, 0};
  float gravity = 0;
  float originalScaleOnX = 1;
  bool isGroundAfterLastMove = true;
  bool hasWalkedOn = false;  // sideways since it last looked for the ground
  int pauseCount = 0;
};
