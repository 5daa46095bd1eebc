/*
 * Moves a character, made up of spheres of one radius, through solid colliders and the bounds of
 * the map. A move first shortens its sideways part by raycasts, then sets the position, keeps it
 * within ground and ceiling, pushes the spheres out of what they overlap and probes the ground if
 * it went up or down. Meanwhile the character's own solid colliders lie on another layer, so that
 * the casts miss them. Without collider data a move only shifts the position, and the character
 * never counts as grounded.
 */
#include "entity_world/movement/super_character_controller.h"

#include <fmt/format.h>

#include "engine/collision/collision_world.h"
#include "engine/math/rotation.h"
#include "engine/scene/scene_object.h"
#include "entity_world/battle_utils.h"
#include "foundation/dlog.h"

namespace {

constexpr float lookAhead = 0.1f;        // beyond a move
constexpr float standingHeight = 0.06f;  // over the ground, as a probe measures it
constexpr float graze = 1e-5f;           // how deep a touch doesn't count, since rounding makes some

// The layers that stop a character, as one mask for the casts. Only creatures have such a set; for
// another layer it throws, which lets the construction of the controller fail.
Engine::LayerMask WalkableLayers(EntityLayerName layer) {
  if (layer != EntityLayerName::CreatureEntity) {
    throw Engine::ArgumentException(
        fmt::format("Walkable layers config not found for entity of layer {}", EnumName(layer)));
  }
  return EntityLayerNameMethods::ToLayerMask(EntityLayerName::HardBlock) |
         EntityLayerNameMethods::ToLayerMask(EntityLayerName::SoftBlock) |
         EntityLayerNameMethods::ToLayerMask(EntityLayerName::Gate);
}

}  // namespace

// A character doesn't run into itself: those of its colliders that lie among the solid ones wait elsewhere.
class SuperCharacterController::OwnCollidersAside {
 public:
  explicit OwnCollidersAside(SuperCharacterController& owner) : controller(owner) {
    for (std::size_t i = 0; i < controller.ignoredColliders.size(); ++i) {
      const Engine::Collider* const collider = controller.ignoredColliders[i].Get();
      if (collider == nullptr) continue;
      const int layer = collider->Object().Layer();
      // A collider outside the mask can't be hit anyway and keeps its layer. This also skips a
      // second collider on an object that was just moved, as long as TempCast isn't walkable;
      // otherwise TempCast would be noted as the layer to go back to.
      if ((Engine::MaskOfLayer(layer) & controller.walkable) == 0) continue;
      moved.push_back({collider->Object(), layer});
      collider->Object().SetLayer(Engine::Layers::Current().Index("TempCast"));
    }
  }
  // Puts the layers back however the scope is left, also by an early return or an exception.
  ~OwnCollidersAside() {
    for (const auto& [object, layer] : moved) object->SetLayer(layer);
  }
  // A copy would restore the layers a second time, perhaps while the other one still needs them
  // aside.
  OwnCollidersAside(const OwnCollidersAside&) = delete;
  OwnCollidersAside& operator=(const OwnCollidersAside&) = delete;

 private:
  struct Moved {
    Engine::Ref<Engine::SceneObject> object;
    int layer;
  };

  SuperCharacterController& controller;
  std::vector<Moved> moved;
};

SuperCharacterController::SuperCharacterController(Engine::SceneObject& model,
                                                   Engine::Ref<MapColliderBoundariesConfig> map)
    : gameObject(model), colliderConfigData(model.Find<ColliderConfigData>()), mapCollider(std::move(map)) {
  // The mask and the ignored colliders stay unfilled in this case, so what uses them has to check
  // for the data first.
  if (!colliderConfigData) return;
  if (colliderConfigData->ownCollider) ignoredColliders.push_back(colliderConfigData->ownCollider);
  if (const auto* const parts = model.Find<WeightColliders>()) {
    for (const WeightCollider& part : parts->colliders) ignoredColliders.push_back(part.collider);
  }
  // A missing sphere is only logged. StayWithinMap and Probe look for it again and do nothing
  // without it.
  if (colliderConfigData->GetFeetSphere() == nullptr) {
    DLog::LogError("[SuperCharacterController] Feet not found on controller", &model);
  }
  if (colliderConfigData->GetHeadSphere() == nullptr) {
    DLog::LogError("[SuperCharacterController] Head not found on controller", &model);
  }
  walkable = WalkableLayers(EntityLayerNameMethods::FromIndex(model.Layer()));
}

// The result refers to a member that the next move clears, so a caller who needs it longer has to
// copy it.
const std::vector<SuperCollision>& SuperCharacterController::Move(glm::vec3 delta) {
  firstCollisionData.clear();
  const OwnCollidersAside aside(*this);
  if (colliderConfigData && delta.x != 0) delta.x = CheckSideways(delta.x);
  Engine::Transform& transform = gameObject->transform;
  transform.SetPosition(transform.Position() + delta);
  if (!colliderConfigData) return firstCollisionData;

  StayWithinMap(delta.y);
  // Leaving one collider may push the character into another, hence the repetition. It ends with
  // the first pass that touches nothing, or after MaxPushbackIterations + 1 passes.
  for (int pass = 0; pass <= MaxPushbackIterations && PushBack(); ++pass) {
  }
  // A purely sideways move keeps the ground of the last probe. Probe is enough here, as the
  // colliders are aside already.
  if (delta.y != 0) Probe();
  return firstCollisionData;
}

// How much of the way is free. However fast a character is, its middle never crosses a wall.
float SuperCharacterController::CheckSideways(float distance) {
  const glm::vec3 side{std::copysign(1.0f, distance), 0, 0};
  // Measured from the middle of a sphere, not from its edge. With a radius of 0.5 and a move of
  // 0.2 the ray ends at 0.3; a wall at 0.6 goes unseen, and PushBack undoes the overlap of 0.1.
  const float reach = std::abs(distance) + lookAhead;
  const float radius = colliderConfigData->radius;
  const glm::vec3 position = gameObject->transform.Position();
  for (const CollisionSphere& sphere : colliderConfigData->spheres) {
    const auto hit = Engine::CollisionWorld::Current().Raycast(position + glm::vec3(sphere.offset, 0), side,
                                                               reach, walkable);
    if (!hit) continue;
    // With a radius of 0.5, a wall 0.8 away leaves 0.3 of the way. One at 0.4 leaves none, but
    // doesn't move the character back here.
    distance = hit->distance <= radius ? 0 : side.x * (hit->distance - radius);
    firstCollisionData.push_back({&sphere, &hit->collider->Object(), hit->point, hit->normal});
  }
  return distance;
}

// The lowest point of the feet stays above the ground's boxes, that of the head below those of the ceiling.
void SuperCharacterController::StayWithinMap(float rise) {
  if (rise == 0) return;
  const CollisionSphere* const sphere =
      rise < 0 ? colliderConfigData->GetFeetSphere() : colliderConfigData->GetHeadSphere();
  if (sphere == nullptr) return;
  Engine::Transform& transform = gameObject->transform;
  glm::vec3 position = transform.Position();
  const std::optional<float> limit =
      rise < 0 ? mapCollider->GroundHeight(position) : mapCollider->CeilingHeight(position);
  if (!limit) return;
  // Turns the limit of the sphere's lowest point into one of the character's position. With the
  // feet 0.6 up, a radius of 0.5 and ground at 2, the position may not go below 1.9.
  const float limitForPosition = *limit - (sphere->offset.y - colliderConfigData->radius);
  if (rise < 0 ? position.y >= limitForPosition : position.y <= limitForPosition) return;
  position.y = limitForPosition;
  transform.SetPosition(position);
}

// Moves the character out of all that it overlaps, the nearest way. True when there was anything.
bool SuperCharacterController::PushBack() {
  bool hasTouched = false;
  const float radius = colliderConfigData->radius;
  Engine::Transform& transform = gameObject->transform;
  for (const CollisionSphere& sphere : colliderConfigData->spheres) {
    Engine::CollisionWorld::Current().OverlapSphere(BattleUtils::SpherePosition(transform, sphere), radius,
                                                    overlapping, walkable);
    for (const Engine::Collider* const collider : overlapping) {
      if (collider->isTrigger) continue;
      // The place is worked out anew for each collider, since an earlier push may have moved the
      // character. The list is older than that push, so some of its colliders may no longer
      // overlap.
      const Engine::NearestSurface surface =
          collider->FindNearestSurface(BattleUtils::SpherePosition(transform, sphere));
      const float overlap = radius - static_cast<float>(surface.distance);
      // Without this margin, rounding could make a mere touch count as an overlap in pass after
      // pass.
      if (overlap <= graze) continue;
      transform.SetPosition(transform.Position() + glm::vec3(surface.normal) * overlap);
      // Only the first contact of a move is noted here, and none when the sideways check has
      // already reported one.
      if (firstCollisionData.empty()) {
        firstCollisionData.push_back({&sphere, &collider->Object(), surface.place, surface.normal});
      }
      hasTouched = true;
    }
  }
  return hasTouched;
}

// Looks for the ground anew without a move, and puts the colliders aside itself.
void SuperCharacterController::ProbeGround() {
  if (!colliderConfigData) return;
  const OwnCollidersAside aside(*this);
  Probe();
}

// Expects the collider data to be there and the own colliders to be aside. Without feet the
// earlier ground stays.
void SuperCharacterController::Probe() {
  if (const CollisionSphere* const feet = colliderConfigData->GetFeetSphere()) {
    currentGround.ProbeGround(Stance(), BattleUtils::SpherePosition(gameObject->transform, *feet));
  }
}

bool SuperCharacterController::IsGrounded() const {
  // Casts nothing, so the answer rests on the last probe. The data is checked first because Stance
  // reads the radius from it.
  return colliderConfigData && currentGround.IsGrounded(Stance(), standingHeight);
}

SuperGround::Stance SuperCharacterController::Stance() const {
  const Engine::Transform& transform = gameObject->transform;
  // Down is taken from the model's own up axis, so it tilts with the model.
  return {transform.Position(), -transform.Up(), colliderConfigData->radius, walkable};
}
