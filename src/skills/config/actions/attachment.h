/*
 * Describes as plain data where an effect is placed: at an offset from the caster, on a joint, at
 * an impact, at a preset position or relative to the camera. Attachment carries the kind in
 * attachType, which each derived constructor sets to its own value, and Members hands the fields
 * to a member list. Code that holds only an Attachment pointer can ask ShowAttachType for the kind
 * before it casts to the matching struct. The tables at the end tie the enum values to their text.
 */
#pragma once

#include <glm/glm.hpp>
#include <string>
#include <string_view>

#include "foundation/text/choice.h"

namespace Engine {
class MemberList;
}

namespace Skills {

enum class AttachType { RelativePosition, Joint, ImpactPosition, PresetPosition, Camera };
enum class UpdateType { Update, LateUpdate };

// Where an effect appears, and what it stays with.
struct Attachment {
  Choice<AttachType> attachType;

  explicit Attachment(AttachType type);
  virtual ~Attachment() = default;
  // Pure, yet it has a body that lists attachType. The overrides call that body before they list
  // their own fields; a new kind that didn't would leave attachType out.
  virtual void Members(Engine::MemberList& members) = 0;

  AttachType ShowAttachType() const;
};

struct RelativePositionAttachment final : Attachment {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.VfxAction+RelativePositionAttachment";

  glm::vec2 relativePosition{0, 0};  // from the caster, x the way it faces
  bool followCaster = false;

  RelativePositionAttachment() : Attachment(AttachType::RelativePosition) {}
  void Members(Engine::MemberList& members) override;
};

struct JointAttachment final : Attachment {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.VfxAction+JointAttachment";

  std::string jointName;  // of the caster's model
  bool rotation = true;   // turns with it
  Choice<UpdateType> updateType = "Update";
  bool _2d = false;
  glm::vec3 jointAxis{0, 1, 0};
  bool flip = false;

  JointAttachment() : Attachment(AttachType::Joint) {}
  void Members(Engine::MemberList& members) override;

  UpdateType ShowUpdateType() const;
};

// Where a projectile has hit.
struct ImpactPositionAttachment final : Attachment {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.VfxAction+ImpactPositionAttachment";

  ImpactPositionAttachment() : Attachment(AttachType::ImpactPosition) {}
  // Adds no field, but without this override the struct would stay abstract and couldn't be
  // created.
  void Members(Engine::MemberList& members) override { Attachment::Members(members); }
};

struct PresetPositionAttachment final : Attachment {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.VfxAction+PresetPositionAttachment";

  glm::vec2 position{0, 0};

  PresetPositionAttachment() : Attachment(AttachType::PresetPosition) {}
  void Members(Engine::MemberList& members) override;
};

struct CameraAttachment final : Attachment {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.VfxAction+CameraAttachment";

  glm::vec3 relativePosition{0, 0, 0};
  bool xOnly = false;

  CameraAttachment() : Attachment(AttachType::Camera) {}
  void Members(Engine::MemberList& members) override;
};

}  // namespace Skills

// Stands outside Skills because the template it specializes isn't part of that namespace. A value
// added to AttachType needs a row here to have a text.
template <>
inline constexpr std::pair<Skills::AttachType, std::string_view> ENUM_NAMES<Skills::AttachType>[] = {
    {Skills::AttachType::RelativePosition, "RelativePosition"},
    {Skills::AttachType::Joint, "Joint"},
    {Skills::AttachType::ImpactPosition, "ImpactPosition"},
    {Skills::AttachType::PresetPosition, "PresetPosition"},
    {Skills::AttachType::Camera, "Camera"},
};

template <>
inline constexpr std::pair<Skills::UpdateType, std::string_view> ENUM_NAMES<Skills::UpdateType>[] = {
    {Skills::UpdateType::Update, "Update"},
    {Skills::UpdateType::LateUpdate, "LateUpdate"},
};
