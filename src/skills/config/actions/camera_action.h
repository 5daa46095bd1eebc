/*
 * Describes what a skill can do to the camera: shake it, fade the picture, zoom to the caster,
 * slow time down or follow a further target. CameraAction holds one such effect through a BaseFx
 * pointer, and the derived constructor records its kind in fxType. A reader of the action asks
 * ShowFxType for the kind and can then cast to the matching struct for its settings. Members takes
 * the same route, as the virtual call reaches the fields of the actual effect.
 */
#pragma once

#include <glm/glm.hpp>

#include "engine/camera/camera_cinematics.h"
#include "engine/math/color.h"
#include "engine/math/curve.h"
#include "foundation/text/choice.h"
#include "skills/config/base_action.h"
#include "skills/environment.h"

namespace Skills {

enum class FxType { Shake, Fade, CinematicZoomToSelf, SlowMotion, AddTarget };

// What happens to the camera. Times are in seconds.
struct BaseFx {
  Choice<FxType> fxType;

  explicit BaseFx(FxType type);
  virtual ~BaseFx() = default;
  // Has a body besides being pure: it lists fxType, and the overrides call it first.
  virtual void Members(Engine::MemberList& members) = 0;

  FxType ShowFxType() const;
};

// Inherits the shake's settings from CameraShake, so a ShakeFx can be passed as it is to code that
// takes a CameraShake.
struct ShakeFx final : BaseFx, CameraShake {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.CameraAction+ShakeFx";

  ShakeFx() : BaseFx(FxType::Shake) {}
  void Members(Engine::MemberList& members) override;
};

struct FadeFx final : BaseFx {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.CameraAction+FadeFx";

  float duration = 0;
  Engine::Color color = Engine::Color::BLACK;
  Engine::Curve alphaCurve = Engine::Curve::Linear(0, 0, 1, 1);

  FadeFx() : BaseFx(FxType::Fade) {}
  void Members(Engine::MemberList& members) override;
};

struct CinematicZoomToSelfFx final : BaseFx {
  static constexpr std::string_view TypeName =
      "Zevo.Combat.Skills.Events.Actions.CameraAction+CinematicZoomToSelfFx";

  glm::vec2 offset{0, 0};  // from the caster
  float easeDuration = 0;
  Choice<Engine::CameraEase> easeType = "EaseInOut";
  float holdDuration = 0;
  float zoomLevel = 0;

  CinematicZoomToSelfFx() : BaseFx(FxType::CinematicZoomToSelf) {}
  void Members(Engine::MemberList& members) override;

  Engine::CameraEase ShowEaseType() const;
};

struct SlowMotionFx final : BaseFx {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.CameraAction+SlowMotionFx";

  // At 1 time runs at its normal pace, so the default slows nothing; 0.5 would mean half the
  // speed.
  float timeScale = 1;
  float duration = 0;

  SlowMotionFx() : BaseFx(FxType::SlowMotion) {}
  void Members(Engine::MemberList& members) override;
};

// The camera follows an enemy too.
struct AddTargetFx final : BaseFx {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.CameraAction+AddTargetFx";

  float curInfX = 1;  // influence of the present target
  float curInfY = 1;
  std::string joint;  // of the enemy's model
  float influenceX = 1;
  float influenceY = 1;
  float duration = 1;
  float translationDuration = 0.5f;

  AddTargetFx() : BaseFx(FxType::AddTarget) {}
  void Members(Engine::MemberList& members) override;
};

struct CameraAction final : BaseAction {
  static constexpr std::string_view TypeName = "Zevo.Combat.Skills.Events.Actions.CameraAction";

  // A shake until something else is assigned, so a new action has an effect to list. Copies of the
  // action share the effect, because only the pointer is copied.
  std::shared_ptr<BaseFx> fx = std::make_shared<ShakeFx>();

  CameraAction() : BaseAction(ActionType::Camera) {}
  void Members(Engine::MemberList& members) override;
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::FxType, std::string_view> ENUM_NAMES<Skills::FxType>[] = {
    {Skills::FxType::Shake, "Shake"},
    {Skills::FxType::Fade, "Fade"},
    {Skills::FxType::CinematicZoomToSelf, "CinematicZoomToSelf"},
    {Skills::FxType::SlowMotion, "SlowMotion"},
    {Skills::FxType::AddTarget, "AddTarget"},
};

// The enum belongs to the engine, but the easeType above needs its texts. Only one definition may
// exist, so a second table for CameraEase in another header would clash wherever both are
// included.
template <>
inline constexpr std::pair<Engine::CameraEase, std::string_view> ENUM_NAMES<Engine::CameraEase>[] = {
    {Engine::CameraEase::EaseInOut, "EaseInOut"},
    {Engine::CameraEase::EaseOut, "EaseOut"},
    {Engine::CameraEase::EaseIn, "EaseIn"},
};
