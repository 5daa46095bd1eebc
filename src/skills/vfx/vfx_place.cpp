/*
 * Works out where an effect's object goes and moves it there. Create picks a kind of place by the
 * attachment's type. Put then sets the object down once, and Follow and FollowLate move it along
 * with a caster, a joint or the camera, where the kind does so. The places take what they need out
 * of the Surroundings, which may be a temporary, and hold caster, joint and camera by Ref, so that
 * following stops when one of them has gone.
 */
#include "skills/vfx/vfx_place.h"

#include "engine/camera/camera.h"
#include "engine/math/rotation.h"
#include "entity_world/templates/template_args.h"
#include "foundation/dlog.h"
#include "foundation/scene/util_method.h"
#include "skills/config/actions/attachment.h"
#include "skills/config/record_as.h"
#include "skills/framework/character.h"
#include "skills/vfx/particle_rotation.h"

namespace Skills {
namespace {

using Surroundings = VfxPlace::Surroundings;
using VectorExtension::FlipFollowDirection;

void MoveTo(Engine::SceneObject& vfx, const glm::vec2& position) { vfx.transform.SetPosition({position, 0}); }

// Stands at an offset from the caster, or from the position in the arguments. The offset is
// written for facing right and mirrored for left.
class BesideCaster final : public VfxPlace {
 public:
  BesideCaster(const RelativePositionAttachment& attachment, const Surroundings& around)
      : caster(around.caster),
        start(around.args != nullptr && around.args->Contains(TemplateArgsName::Position)
                  ? around.args->GetEntry(TemplateArgsName::Position)
                  : around.caster.Position()),
        relativePosition(
            FlipFollowDirection(attachment.relativePosition, around.direction, Direction::Right)),
        followCaster(attachment.followCaster),
        direction(around.direction) {}

  void Put(Engine::SceneObject& vfx) override {
    ParticleRotation::Face(vfx, direction);
    MoveTo(vfx, start + relativePosition);
  }
  void Follow(Engine::SceneObject& vfx) override {
    // Following drops a position from the arguments: with start (10, 0), offset (1, 0) and the
    // caster at (4, 0), Put gives x = 11 and the next Follow x = 5.
    if (followCaster && caster) MoveTo(vfx, glm::vec2(caster->Position()) + relativePosition);
  }

 private:
  Engine::Ref<Character> caster;
  glm::vec2 start;
  glm::vec2 relativePosition;
  bool followCaster;
  Direction direction;
};

class AtJoint final : public VfxPlace {
 public:
  // updateType and joint read the member, since the parameter has been moved from. Members are
  // initialised in the order of their declaration, so attachment must stay the first.
  AtJoint(std::shared_ptr<const JointAttachment> jointAttachment, const Surroundings& around)
      : attachment(std::move(jointAttachment)),
        updateType(attachment->ShowUpdateType()),
        joint(UtilMethod::FindDeepChild(around.caster.SceneObject(), attachment->jointName)),
        direction(around.direction) {
    // Not fatal: without a joint the effect stays where its template stands.
    if (!joint) DLog::LogError(fmt::format("Cannot find joint named '{}'", attachment->jointName));
  }

  void Put(Engine::SceneObject& vfx) override {
    if (joint) vfx.transform.SetPosition(joint->transform.Position());
    if (attachment->flip) ParticleRotation::Face(vfx, direction);
  }
  void Follow(Engine::SceneObject& vfx) override {
    if (updateType == UpdateType::Update) FollowJoint(vfx);
  }
  void FollowLate(Engine::SceneObject& vfx) override {
    if (updateType == UpdateType::LateUpdate) FollowJoint(vfx);
  }

 private:
  void FollowJoint(Engine::SceneObject& vfx) const {
    if (!joint) return;
    vfx.transform.SetPosition(joint->transform.Position());
    if (attachment->rotation) vfx.transform.SetRotation(RotationOfJoint());
  }
  glm::quat RotationOfJoint() const {
    const glm::quat rotation = joint->transform.Rotation();
    if (!attachment->_2d) return rotation;
    // Flattens the joint's turn into the xy plane: an axis (1, 0, 0) that the joint turns to (0.6,
    // 0, 0.8) becomes (0.6, 0, 0), so its tilt out of the plane is lost.
    const glm::vec3 axis = rotation * attachment->jointAxis;
    return Engine::RotationBetween(attachment->jointAxis, {axis.x, axis.y, 0});
  }

  std::shared_ptr<const JointAttachment> attachment;
  UpdateType updateType;
  Engine::Ref<Engine::SceneObject> joint;
  Direction direction;
};

// On the map: where the caster was hit to death, or where the data says. Without either it stays where its
// template stands.
class AtPosition final : public VfxPlace {
 public:
  AtPosition(std::optional<glm::vec2> positionOnMap, Direction facing)
      : position(positionOnMap), direction(facing) {}

  void Put(Engine::SceneObject& vfx) override {
    ParticleRotation::Face(vfx, direction);
    if (position) MoveTo(vfx, *position);
  }

 private:
  std::optional<glm::vec2> position;
  Direction direction;
};

// Keeps an offset from the camera in three dimensions, so unlike MoveTo it doesn't put z at 0. The
// effect itself isn't turned; its offset is mirrored.
class BeforeCamera final : public VfxPlace {
 public:
  BeforeCamera(const CameraAttachment& attachment, const Surroundings& around)
      : camera(around.camera),
        relativePosition(
            FlipFollowDirection(attachment.relativePosition, around.direction, Direction::Right)),
        xOnly(attachment.xOnly) {}

  void Put(Engine::SceneObject& vfx) override { vfx.transform.SetPosition(Position()); }
  void Follow(Engine::SceneObject& vfx) override {
    if (!camera) return;
    const glm::vec3 own = vfx.transform.Position();
    const glm::vec3 position = Position();
    // With offset (1, 0, 10), a camera that goes from (5, 2, -10) to (8, 4, -10) moves the effect
    // from (6, 2, 0) to (9, 4, 0), or with xOnly to (9, 2, 0).
    vfx.transform.SetPosition(xOnly ? glm::vec3(position.x, own.y, own.z) : position);
  }

 private:
  glm::vec3 Position() const { return camera->Object().transform.Position() + relativePosition; }

  Engine::Ref<Engine::Camera> camera;
  glm::vec3 relativePosition;
  bool xOnly;
};

// None when the source has no hit or the hit no positions; of several the first counts.
std::optional<glm::vec2> ImpactPosition(const SkillCastingSource& source) {
  const auto* const hit = source.Param();
  if (hit == nullptr || hit->impactPositions.empty()) return std::nullopt;
  return hit->impactPositions.front();
}

}  // namespace

std::unique_ptr<VfxPlace> VfxPlace::Create(const std::shared_ptr<Attachment>& attachment,
                                           const Surroundings& surroundings) {
  switch (attachment->ShowAttachType()) {
    case AttachType::RelativePosition:
      return std::make_unique<BesideCaster>(*RecordAs<RelativePositionAttachment>(attachment), surroundings);
    case AttachType::Joint:
      // AtJoint shares the record, as it reads it in later frames; BesideCaster and BeforeCamera
      // copy their values.
      return std::make_unique<AtJoint>(RecordAs<JointAttachment>(attachment), surroundings);
    case AttachType::ImpactPosition:
      return std::make_unique<AtPosition>(ImpactPosition(surroundings.source), surroundings.direction);
    case AttachType::PresetPosition:
      return std::make_unique<AtPosition>(RecordAs<PresetPositionAttachment>(attachment)->position,
                                          surroundings.direction);
    case AttachType::Camera:
      return std::make_unique<BeforeCamera>(*RecordAs<CameraAttachment>(attachment), surroundings);
  }
  throw Engine::Exception("Missing logic to attach an effect by " + attachment->attachType);
}

}  // namespace Skills
