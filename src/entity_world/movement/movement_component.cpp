/*
 * Holds a character's position, facing and list of movement requests, and turns moves into calls
 * of its SuperCharacterController. That controller exists once the model does, so Prepare has to
 * have done its work before anything here moves or asks for the ground. Requests are merely
 * collected and aborted here; the movement system carries them out, removes them and comes back
 * through Move, which also raises the wall and landing events.
 */
#include "entity_world/movement/movement_component.h"

#include "entity_world/components/entity_game_object_component.h"
#include "entity_world/movement/super_character_controller.h"
#include "foundation/math/vector_extension.h"

// ---- getting ready ----

MovementComponent::MovementComponent(std::shared_ptr<EntityGameObjectComponent> model,
                                     std::shared_ptr<const MovementTraits> characterTraits,
                                     Engine::Ref<MapColliderBoundariesConfig> mapColliders)
    : goc(std::move(model)), traits(std::move(characterTraits)), map(std::move(mapColliders)) {}

// Defined here because the header only declares SuperCharacterController, and unique_ptr needs the
// complete type to delete it.
MovementComponent::~MovementComponent() = default;

void MovementComponent::Prepare() {
  // Gravity is asked for once the model is there, and the promise passes on only after both the
  // controller and the gravity are set.
  goc->GetCreationPromise()
      .Then(Engine::WhileAlive(this, [this] { return traits->Gravity(); }))
      .Then(Engine::WhileAlive(this,
                               [this](float ownGravity) {
                                 OnGameObjectInstantiated();
                                 gravity = ownGravity;
                               }))
      .PassTo(creationPromise);
}

void MovementComponent::OnGameObjectInstantiated() {
  // Read before the first turn, while the sign of x is still the model's own; Turn builds on it.
  originalScaleOnX = Transform().LocalScale().x;
  superCharacterController = std::make_unique<SuperCharacterController>(*goc->GameObject(), map);
  UpdateGround();
}

SuperCharacterController& MovementComponent::Controller() const {
  if (superCharacterController == nullptr) throw Engine::NullReferenceException("The character isn't ready");
  return *superCharacterController;
}

// ---- requests ----

void MovementComponent::AddMovementRequest(std::shared_ptr<Request> request) {
  if (request == nullptr) return;
  // Stored before the request is told, so that it already finds itself in the list.
  movementRequests.push_back(request);
  request->OnAddToMovementComponent(*this);
}

void MovementComponent::AbortMovementRequest(RequestType type) {
  for (const auto& request : movementRequests) {
    // Aborting leaves the request in the list; the system's EndRequests takes it out once it
    // counts as completed.
    if (request->ShowRequestType() == type) request->Abort();
  }
}

void MovementComponent::AbortAllRequests() {
  for (const auto& request : movementRequests) request->Abort();
}

bool MovementComponent::IsRunning() const {
  return std::any_of(movementRequests.begin(), movementRequests.end(), [](const auto& request) {
    // A run that ended by itself counts for as long as it is listed, while one completed for
    // another reason stops counting at once.
    return request->ShowRequestType() == RequestType::Run &&
           (!request->IsCompleted() || request->CompleteReason() == Reason::EndOfLifeCycle);
  });
}

// ---- position ----

Engine::Transform& MovementComponent::Transform() const { return goc->GameObject()->transform; }

glm::vec2 MovementComponent::Position() const { return PositionV3(); }
glm::vec3 MovementComponent::PositionV3() const { return Transform().Position(); }
// Turned into a displacement so that it obeys the map: from (1, 1) to (3, 1) is a move by (2, 0),
// and the character may stop short of its goal.
void MovementComponent::SetPosition(const glm::vec2& position) { Move(position - Position()); }
void MovementComponent::ForceSetPosition(const glm::vec3& position) { Transform().SetPosition(position); }

void MovementComponent::Move(const glm::vec2& delta) {
  if (traits->IsImmovable()) return;
  const std::vector<SuperCollision>& collisions = Controller().Move({delta, 0});
  // A step of (0.2, 0) sets the flag, one of (0.2, -0.1) clears it. HasGroundWhereItStopped looks
  // for the ground anew only when it is set.
  hasWalkedOn = delta.y == 0;
  if (!collisions.empty()) {
    const SuperCollision first = collisions.front();  // a copy, since a handler may move the character too
    const bool isWall = first.gameObject == map->left.Get() || first.gameObject == map->right.Get();
    if (isWall) wallCollisionHandler.Raise(first);
  }
  // The old state is swapped out before the event, so a handler that moves the character again
  // doesn't report the same landing twice.
  const bool wasGrounded = std::exchange(isGroundAfterLastMove, IsGrounded());
  if (isGroundAfterLastMove && !wasGrounded) onGroundHandler.Raise();
}

void MovementComponent::ClampPositionToGround() {
  const glm::vec3 position = PositionV3();
  const float height = map->ClampPositionToGround(position).y;
  // Goes through Move, so an immovable character stays where it is and a landing is reported.
  // Without a difference in height nothing is moved.
  if (height != position.y) Move({0, height - position.y});
}

bool MovementComponent::IsGrounded() const { return Controller().IsGrounded(); }
void MovementComponent::UpdateGround() { Controller().ProbeGround(); }

// Walking doesn't look for the ground, so it may have led over an edge.
bool MovementComponent::HasGroundWhereItStopped() {
  if (std::exchange(hasWalkedOn, false)) UpdateGround();
  return IsGrounded();
}

// ---- direction and facing ----

void MovementComponent::SetMovingDirection(const glm::vec2& direction) {
  movingDirection = VectorExtension::Normalized(direction);
}

void MovementComponent::SetFacingDirection(Direction direction) {
  // Compares with the stored direction, not with the model. After
  // SetFacingDirectionWithoutRotation the model may differ, and then ForceFacingDirection is what
  // turns it.
  if (direction != facingDirection) Turn(direction);
  facingDirection = direction;
}

void MovementComponent::ForceFacingDirection(Direction direction) {
  Turn(direction);
  facingDirection = direction;
}

void MovementComponent::Turn(Direction direction) {
  glm::vec2 side = DirectionMethods::ToNormalizedVector2(direction);
  if (!IsFallable()) side = VectorExtension::ToLeftOrRightDirection(side);
  Engine::Transform& transform = Transform();
  const glm::vec3 scale = transform.LocalScale();
  switch (traits->RotationMode()) {
    case RotationMode::ScaleX:
      // Counts from the original scale, so turning left twice gives the same result: an original 2
      // becomes -2 both times. Using the current scale would flip it back.
      return transform.SetLocalScale({side.x * originalScaleOnX, scale.y, scale.z});
    case RotationMode::Rotation:
      return transform.SetRight({side, 0});
    case RotationMode::None:
      return;
  }
}

void MovementComponent::FaceTowardPoint(const glm::vec2& point) {
  SetFacingDirection(point.x >= Position().x ? Direction::Right : Direction::Left);
}

glm::quat MovementComponent::Orientation() const { return Transform().Rotation(); }
void MovementComponent::SetOrientation(const glm::quat& rotation) { Transform().SetRotation(rotation); }

// ---- state ----

void MovementComponent::Unpause() { pauseCount = std::max(pauseCount - 1, 0); }
