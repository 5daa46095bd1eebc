/*
 * Registers the data types of modifiers with the engine. NameRecords adds each record to the
 * RecordTypes of its base class, so modifier settings, data assets and action details end up in
 * three separate sets, and names one component besides. The lists are kept by hand: a new record
 * has to be included above and entered under the right base.
 */
#include "modifiers/modifier_records.h"

#include "engine/json/record_types.h"
#include "engine/scene/component_names.h"
#include "modifiers/base/interaction.h"
#include "modifiers/base/vfx_tag.h"
#include "modifiers/base/wall_hit_config.h"
#include "modifiers/families/body/collider_config.h"
#include "modifiers/families/body/hitbox_transform.h"
#include "modifiers/families/body/ik.h"
#include "modifiers/families/control/shackle.h"
#include "modifiers/families/control/stagger.h"
#include "modifiers/families/control/stun_break.h"
#include "modifiers/families/control/vanish.h"
#include "modifiers/families/health/damage_over_time.h"
#include "modifiers/families/health/healing.h"
#include "modifiers/families/knock_up/blast.h"
#include "modifiers/families/knock_up/knockdown.h"
#include "modifiers/families/knock_up/ragdoll.h"
#include "modifiers/families/looks/camera_shake_fx.h"
#include "modifiers/families/looks/impact_vfx.h"
#include "modifiers/families/looks/invisible.h"
#include "modifiers/families/looks/play_animation.h"
#include "modifiers/families/looks/scale.h"
#include "modifiers/families/looks/vibrate.h"
#include "modifiers/families/numbers/stat_modifiers.h"
#include "modifiers/families/time/advanced_frame.h"
#include "modifiers/families/time/lock_frame.h"
#include "modifiers/families/time/pause.h"

namespace Modifiers {
namespace {

// The caller writes out Base, then any number of records. The fold over the comma operator calls
// Add once for each of them, from left to right. The word template is needed because
// RecordTypes<Base> depends on a parameter.
template <class Base, class... Records>
void Name() {
  (Engine::RecordTypes<Base>::template Add<Records>(), ...);
}

}  // namespace

void NameRecords() {
  // Deriving one record from another doesn't register it. That is why MoveSpeed2ModifierConfig
  // stands here beside MoveSpeedModifierConfig, and likewise the knockdown weight and the pause of
  // animation beside the records they extend.
  Name<BaseModifierConfig,
       // They control their target.
       StaggerModifierConfig, StunModifierConfig, TripModifierConfig, LauncherModifierConfig,
       BlastModifierConfig, KnockdownModifierConfig, ShackleModifierConfig, RagdollModifierConfig,
       VanishModifierConfig, DashModifierConfig, StunBreakModifierConfig,
       // Numbers and health.
       StatsModifierConfig, MoveSpeedModifierConfig, MoveSpeed2ModifierConfig, SuperArmorModifierConfig,
       WeakArmorModifierConfig, KnockbackWeightModifierConfig, KnockdownWeightModifierConfig,
       ImmuneModifierConfig, DamageOverTimeModifierConfig, HealingModifierConfig,
       // Time.
       LockFrameModifierConfig, AdvancedFrameModifierConfig, PauseMovementModifierConfig,
       PauseAnimationModifierConfig,
       // Looks and bodies.
       VibrateModifierConfig, ScaleModifierConfig, InvisibleModifierConfig, PlayAnimationModifierConfig,
       ImpactVfxModifierConfig, CameraShakeFxConfig, HitboxTransformModifierConfig,
       ColliderConfigModifierConfig, IkModifierConfig>();

  // Registered as data assets, not as modifier settings, so they need a call with a base of their
  // own.
  Name<Engine::DataAsset, ModifiersInteractionConfig, WallHitConfigContainer>();
  Name<ActionDetails, OverrideMainModifierActionDetails, PlayAnimationActionDetails, VibrateActionDetails,
       DoNothingActionDetails, JumpActionDetails, DashActionDetails, IncreaseLyingDurationDetails>();
  // A component and not a record, hence the other function.
  Engine::NameComponent<VfxTag>();
}

}  // namespace Modifiers
