/*
 * Grows a beam from a joint, holds it where a ray meets something hard and draws it in again after
 * its duration. The constructor takes the side walls that shouldn't stop the beam out of the ray's
 * way, LateUpdate moves the state from Expand to Active to Colapse and sets the end point, and
 * PlaceBolt hands that point to the effect. The walls go back when the shrinking begins, and also
 * in End, which is reached by the last of the shrinking, by an interrupt and by the end of the
 * skill.
 */
#include "skills/classes/bosses/lightning_beam.h"

#include <algorithm>

#include "engine/collision/collision_world.h"
#include "engine/effects/lightning_bolt.h"
#include "engine/math/rotation.h"
#include "entity_world/components/entity_layer_name.h"
#include "entity_world/movement/map_collider_boundaries_config.h"
#include "foundation/text/string_extension.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

namespace {

constexpr float LONGEST_BEAM = 40;

}  // namespace

LightningBeam::LightningBeam(const Character50020Skill2::Info& skillInfo, const Character& caster,
                             Environment& world)
    : info(skillInfo),
      environment(world),
      joint(caster.SceneObject().FindDescendant(info.joint)),
      jointForRotation(caster.SceneObject().FindDescendant(info.jointRotation)) {
  Along();  // fails before a wall has moved
  LetThroughWalls();
}

void LightningBeam::Show(const StoredTemplate& effect) {
  if (effect == nullptr) return;
  model = environment.InstantiateSceneObject(*effect);
  bolt = model->FindInChildren<Engine::LightningBolt>();
  // Starts as a point at the joint, as the bolt would otherwise reach to the origin until the
  // first LateUpdate.
  end = joint->transform.Position();
  PlaceBolt();
}

void LightningBeam::LateUpdate(float dt) {
  if (IsFinished()) return;
  elapsed += dt;
  const glm::vec3 start = joint->transform.Position();
  const glm::vec3 along = Along();
  const auto found = Engine::CollisionWorld::Current().Raycast(
      start, along, LONGEST_BEAM, EntityLayerNameMethods::ToLayerMask(EntityLayerName::HardBlock));
  hit = found.has_value();
  // The length is still that of the last update. With a speed of 10 and a dt of 0.1 it is 0, 1 and
  // 2 in the first three, so a hit at distance 1.5 makes the beam Active in the third.
  if (state == State::Expand && hit && found->distance <= length) state = State::Active;
  // The time counts from the creation of the beam, its growth included, but is looked at only once
  // the beam is Active.
  if (state == State::Active && elapsed >= info.duration) {
    state = State::Colapse;
    // Shrinks from the length that it has now. With no hit, that is the way to the end point of
    // the last update.
    lengthLeft = hit ? found->distance : glm::distance(glm::vec2(start), end);
    PutWallsBack();
  }

  switch (state) {
    case State::Expand:
      length += info.expandSpeed * dt;
      end = start + along * length;
      break;
    case State::Active:
      end = hit ? found->point : start + along * LONGEST_BEAM;
      if (hit) hitObstacle = KindOf(found->collider->Object().name);
      break;
    case State::Colapse:
      lengthLeft -= info.colapseSpeed * dt;
      end = start + along * std::max(lengthLeft, 0.0f);
      // Leaves before PlaceBolt, since End destroys the model to which the bolt belongs.
      if (lengthLeft <= 0) return End();
      break;
  }
  PlaceBolt();
}

// On a mirrored model too, whose joints' rotations don't know of that.
glm::vec3 LightningBeam::Along() const {
  const Engine::Transform& transform = jointForRotation->transform;
  // Carries the tip of the axis into the world as a point and takes off the joint's place.
  // Normalizing removes the joint's scale, so lengths along the beam are world units.
  return glm::normalize(transform.ToWorld(Axis()) - transform.Position());
}

glm::vec3 LightningBeam::Axis() const {
  switch (info.ShowAxisOfRotationJoint()) {
    case Character50020Skill2::Axis::Up:
      return Engine::UP;
    case Character50020Skill2::Axis::Right:
      return Engine::RIGHT;
    case Character50020Skill2::Axis::Forward:
      return Engine::FORWARD;
    case Character50020Skill2::Axis::Custom:
      break;
  }
  return info.axis;
}

void LightningBeam::PlaceBolt() {
  if (!bolt) return;
  bolt->source->transform.SetPosition(joint->transform.Position());
  bolt->destination->transform.SetPosition({end, 0});
}

void LightningBeam::End() {
  // End can come more than once, for instance after the shrinking and again at the skill's end, so
  // both steps must bear being repeated.
  PutWallsBack();
  if (model) Engine::Destroy(*model);
  model = nullptr;
}

// ---- walls ----

bool LightningBeam::IsStoppedBy(std::string_view wall) const {
  std::string walls = info.wall;
  // The list "left, right" becomes "left,right" and splits into two names. They must match
  // exactly, capitals included.
  std::erase(walls, ' ');
  const auto names = StringExtension::SplitAt(walls, ',');
  return std::ranges::find(names, wall) != names.end();
}

LightningBeam::Obstacle LightningBeam::KindOf(std::string_view obstacle) const {
  if (obstacle == "top" || obstacle == "bottom") return Obstacle::Ground;
  return IsStoppedBy(obstacle) ? Obstacle::Wall : Obstacle::Undefined;
}

// The ray asks for HardBlock alone, so a wall on the Gate layer lets it pass. The walls are the
// map's own, so the change holds for everything that looks at their layer until PutWallsBack.
void LightningBeam::LetThroughWalls() {
  const MapColliderBoundariesConfig& map = environment.MapColliders();
  const int layer = EntityLayerNameMethods::ToLayerIndex(EntityLayerName::Gate);
  if (!IsStoppedBy("left")) map.left->SetLayer(layer);
  if (!IsStoppedBy("right")) map.right->SetLayer(layer);
}

void LightningBeam::PutWallsBack() {
  // Doesn't ask which walls were moved, but puts each one that the map shows on HardBlock.
  for (const auto& wall : environment.MapColliders().ShowWalls()) {
    wall->SetLayer(EntityLayerNameMethods::ToLayerIndex(EntityLayerName::HardBlock));
  }
}

}  // namespace Skills
