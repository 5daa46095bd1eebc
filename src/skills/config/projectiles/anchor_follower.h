/*
 * Describes what a hit area is attached to as a base that holds the mode and one final subtype for
 * each mode. Each subtype's constructor hands its own mode to the base, so a fresh object's tag
 * and type agree. Through a base pointer, Members reaches the fields of the actual subtype, while
 * ShowFollowerMode reads only the tag.
 */
#pragma once

#include <string>
#include <string_view>

#include "foundation/text/choice.h"
#include "skills/config/projectiles/trajectory_config.h"

namespace Engine {
class MemberList;
}

namespace Skills {

// What a melee projectile stays with.

enum class FollowerMode { None, Caster, Joint };

struct AnchorFollower {
  Choice<FollowerMode> mode;

  explicit AnchorFollower(FollowerMode followerMode);
  virtual ~AnchorFollower() = default;
  // Pure, so the base can't be created by itself, yet it has a body that the subtypes call to name
  // mode.
  virtual void Members(Engine::MemberList& members) = 0;

  FollowerMode ShowFollowerMode() const;
};

struct NoneAnchorFollower final : AnchorFollower {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+NoneAnchorFollower";

  NoneAnchorFollower() : AnchorFollower(FollowerMode::None) {}
  void Members(Engine::MemberList& members) override;
};

struct CasterAnchorFollower final : AnchorFollower {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+CasterAnchorFollower";

  CasterAnchorFollower() : AnchorFollower(FollowerMode::Caster) {}
  void Members(Engine::MemberList& members) override;
};

struct JointAnchorFollower final : AnchorFollower {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CastProjectileAction+JointAnchorFollower";

  std::string joint;                                      // of the caster's model
  bool rotation = false;                                  // turns with it
  Choice<RotationDirection> rotationDirection = "Right";  // the joint's axis that gives the direction

  JointAnchorFollower() : AnchorFollower(FollowerMode::Joint) {}
  void Members(Engine::MemberList& members) override;

  // Parses the choice anew at each call, so a change to rotationDirection shows at once.
  RotationDirection ShowRotationDirection() const;
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::FollowerMode, std::string_view> ENUM_NAMES<Skills::FollowerMode>[] = {
    {Skills::FollowerMode::None, "None"},
    {Skills::FollowerMode::Caster, "Caster"},
    {Skills::FollowerMode::Joint, "Joint"},
};
