/*
 * Registers the concrete classes that can stand behind the base pointers in skill data. Each
 * registration goes to the table of one base class, so a record is known only for the base it is
 * listed under. The work is done by one variadic helper, with the projectile families split off
 * into a function of their own. It has to run before skill data that relies on these classes is
 * read.
 */
#include "skills/config/config_records.h"

#include "engine/json/record_types.h"
#include "skills/config/actions/animation_action.h"
#include "skills/config/actions/camera_action.h"
#include "skills/config/actions/cast_enemy_skill_action.h"
#include "skills/config/actions/dash_action.h"
#include "skills/config/actions/facing_direction_action.h"
#include "skills/config/actions/jump_action.h"
#include "skills/config/actions/jump_toward_target_action.h"
#include "skills/config/actions/modifier_action.h"
#include "skills/config/actions/rotation_action.h"
#include "skills/config/actions/spawn_character_action.h"
#include "skills/config/actions/teleport_action.h"
#include "skills/config/actions/vfx_action.h"
#include "skills/config/flashing_color_config.h"
#include "skills/config/projectiles/cast_projectile_action.h"
#include "skills/config/skill_frame_config.h"

namespace Skills {
namespace {

// Base picks the table, and the classes after it are added from left to right by a fold over the
// comma operator. Name<BaseTrigger, TimelineTrigger, ManualTrigger>() would make two Add calls.
// Base itself isn't added.
template <class Base, class... Records>
void Name() {
  (Engine::RecordTypes<Base>::template Add<Records>(), ...);
}

// Covers the parts a projectile is built from, one line for each base. A new lifetime, shape or
// trajectory class belongs in the list of its base.
void NameProjectileRecords() {
  Name<BaseProjectile, MeleeProjectile, RangerProjectile>();
  Name<Lifetime, DurationLifetime, HitCountLifetime, ContactLifetime, ObstacleContactLifetime,
       AtkAndHpLifetime>();
  Name<HitBoxShape, BoxShape, CircleShape, CapsuleShape, ConeShape>();
  Name<DamageTickerConfig, NoneDamageTickerConfig, MasterIntervalDamageTickerConfig,
       TargetIntervalDamageTickerConfig>();
  Name<AnchorFollower, NoneAnchorFollower, CasterAnchorFollower, JointAnchorFollower>();
  Name<TrajectoryConfig, StationaryTrajectoryConfig, BulletTrajectoryConfig, CannonTrajectoryConfig,
       ArrowTrajectoryConfig, BallTrajectoryConfig, JointFollowerTrajectoryConfig>();
  Name<DirectionRepresentation, VectorDirectionRepresentation, AngleDirectionRepresentation>();
}

}  // namespace

void NameConfigRecords() {
  Name<Engine::DataAsset, SkillFrameConfig, FlashingColorConfig>();
  // One class for each TriggerType.
  Name<BaseTrigger, TimelineTrigger, EventBasedTrigger, ManualTrigger>();
  // One class for each ActionType, in the enum's order, which makes a missing one easy to spot. A
  // new kind needs an enum value, a row in ENUM_NAMES and an entry here.
  Name<BaseAction, CastProjectileAction, ImpactAction, JumpAction, DashAction, CameraAction, VfxAction,
       ModifierAction, AnimationAction, CastEnemySkillAction, TeleportAction, FacingDirectionAction,
       DashTowardTargetAction, JumpTowardTargetAction, AddModifierToTargetAction, SpawnCharacterAction,
       RotationAction>();

  NameProjectileRecords();
  Name<BaseFx, ShakeFx, FadeFx, CinematicZoomToSelfFx, SlowMotionFx, AddTargetFx>();
  Name<BaseVfx, SpawnTemplateVfx, ChangeMaterialColorVfx, ChangeMaterialVfx>();
  Name<Attachment, RelativePositionAttachment, JointAttachment, ImpactPositionAttachment,
       PresetPositionAttachment, CameraAttachment>();
  Name<JumpAction::Event, JumpAction::CameraFxEvent, JumpAction::VfxEvent>();
  // The modes are registered under their own base, apart from the action that holds them, because
  // the action reaches them through a pointer to that base.
  Name<TeleportAction::BaseMode, TeleportAction::PredefinedPositionOnMapMode,
       TeleportAction::KeepDistanceMode, TeleportAction::AroundTargetMode>();
  Name<RotationAction::BaseRotationMode, RotationAction::DeltaRotationMode,
       RotationAction::DestinationRotationMode>();
}

}  // namespace Skills
