/*
 * Steers a limb solver of the caster so that the limb swings towards an enemy, reaches for it,
 * holds and returns. OnUpdate keeps the clock, tracks the enemy and starts the reach; OnLateUpdate
 * aims, swings and recovers on top of the posed model. The two meet in aimPosition and ikPosition,
 * from which the solver's target is derived. The solver is switched on by the first late update
 * and off after the recovery, on replacement or on detaching.
 */
#include "modifiers/families/body/ik.h"

#include "engine/effects/limb_solver.h"
#include "engine/json/member_list.h"
#include "entity_world/movement/map_collider_boundaries_config.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "modifiers/base/base_modifier.h"
#include "modifiers/base/progress.h"
#include "skills/binding/skill_component.h"
#include "skills/environment.h"

namespace Modifiers {
namespace {

float Seconds(int frames) { return FrameAndSecondsConverter::_30Fps.FramesToSeconds(frames); }

// A time that is spent in steps.
struct Phase {
  explicit Phase(int frames) : duration(Seconds(frames)) {}

  bool IsOver() const { return elapsed >= duration; }
  // Adds the step before measuring, so the call that crosses the end still delivers the last part.
  // Callers ask IsOver first, which also keeps a phase of 0 frames from being advanced at all.
  float Advance(float dt) { return Progress(elapsed += dt, duration); }

  float duration;
  float elapsed = 0;
};

class IkModifier final : public BaseModifier {
 public:
  IkModifier(const IkModifierConfig& ikConfig, const ModifierOrigin& origin)
      : BaseModifier(origin),
        config(ikConfig),
        startupAt(Seconds(config.aimDuration)),
        recoveryAt(startupAt + Seconds(config.startupDuration) + Seconds(config.activeDuration)),
        swing(config.aimInterpolationDuration),
        startup(config.startupDuration),
        recovery(config.recoveryDuration) {
    const auto& caster = origin.source.caster.Require<Skills::SkillComponent>().Character();
    // Chosen once: the limb stays with this enemy even if another comes nearer.
    enemy = FindEnemy(caster);
    solver = caster.SceneObject().FindInChildren<Engine::LimbSolver>(Engine::Search::All);
    // The swing turns the line from the second to last bone to the last one, so both must exist.
    if (solver->bones.size() < 2) throw Engine::NotSupportedException("A limb that aims needs two bones");
    joint = solver->bones.back();
    parentJoint = solver->bones[solver->bones.size() - 2];
    EndAfter(config.ShowTotalDurationInSeconds());
  }

  bool IsBuff() const override { return true; }

  void OnBeReplaced(Skills::Character& target) override {
    BaseModifier::OnBeReplaced(target);
    DisableIk();
  }
  void OnDetach(Skills::Character& target) override {
    BaseModifier::OnDetach(target);
    DisableIk();
  }

 protected:
  // Nothing to do yet: the aim waits for the first late update, when there is a pose to start
  // from.
  void OnDelayedAttachAsMain(Skills::Character&) override {}

  void OnUpdate(float dt) override {
    const bool isFirst = elapsed == 0;
    elapsed += dt;
    // The first update is left out because Aim has not yet set aimPivot, and the clamp would work
    // around the origin. Once aimLogicDuration is over, aimPosition stays put and the enemy can
    // step away from it.
    if (!isFirst && elapsed < Seconds(config.aimLogicDuration)) FollowEnemy();
    if (config.startupEnable && elapsed >= startupAt) ReachOut(dt);
  }

  // When the clips have posed the model. It begins to swing before the delay is over.
  void OnLateUpdate(float dt) override {
    if (!isAiming) Aim();
    if (!swing.IsOver()) Swing(dt);
    if (elapsed >= recoveryAt) Recover(dt);
  }

 private:
  Skills::Character& FindEnemy(const Skills::Character& caster) const {
    Skills::Character* const found = services.environment.FindEnemy(caster);
    if (found == nullptr) throw Engine::NotSupportedException("There is no enemy to aim at");
    return *found;
  }

  glm::vec3 ClampToGround(const glm::vec3& place) const {
    return services.environment.MapColliders().ClampPositionToGround(place);
  }
  // Where the enemy is, or was last.
  glm::vec3 EnemyPosition() {
    if (enemy) lastEnemyPosition = ClampToGround(enemy->Position()) + config.offset;
    return lastEnemyPosition;
  }

  void FollowEnemy() {
    aimPosition = EnemyPosition();
    const float reach = config.startupMaxDistance;
    // Only x is limited: with the pivot at 2 and a reach of 5 it stays from -3 to 7, so an enemy
    // at 10 is aimed at as if at 7.
    aimPosition.x = std::clamp(aimPosition.x, aimPivot.x - reach, aimPivot.x + reach);
  }

  // ---- the phases ----

  void Aim() {
    isAiming = true;
    solver->SwitchOn(true);
    // The axis is given in the joint's own space; the joint's rotation turns it into a direction
    // in the world.
    const glm::vec3 axis = glm::normalize(joint->Require<Engine::RotationLimit>().axis);
    PointAlong(*joint, joint->transform.Rotation() * axis);
  }

  void Swing(float dt) {
    const float part = swing.Advance(dt);
    const glm::vec3 from = parentJoint->transform.Position();
    const glm::vec3 limb = joint->transform.Position() - from;
    // Done anew in each step of the swing, since the clip keeps moving the limb. It resets
    // ikPosition to where the limb points by itself, and the blend below starts from there.
    PointAlong(*parentJoint, glm::normalize(limb));
    glm::vec3 place = ikPosition;
    // Halfway through the swing, a natural x of 2 and an enemy at 6 give 4.
    place.x = glm::mix(place.x, EnemyPosition().x, part);
    // Only the direction of the place is kept. The target lies one unit farther from the parent
    // joint than the joint itself does.
    ikPosition = from + glm::normalize(place - from) * (glm::length(limb) + 1);
    solver->target = ikPosition;
  }

  void ReachOut(float dt) {
    if (!isReachingOut) {
      isReachingOut = true;
      const glm::vec3 from = joint->transform.Position();
      // The reach starts half a unit in front of the joint, on the line to aimPosition, and the
      // blend below goes on from there.
      ikPosition = from + glm::normalize(aimPosition - from) * 0.5f;
      solver->target = ikPosition;
    }
    // When the startup is over the target is no longer written, and the limb holds the last one
    // through the active time.
    if (!startup.IsOver()) solver->target = glm::mix(ikPosition, aimPosition, startup.Advance(dt));
  }

  void Recover(float dt) {
    if (recovery.IsOver()) return;
    // Recovery starts from the last goal: aimPosition after a reach, or the end of the swing if
    // there was none.
    const glm::vec3 from = config.startupEnable ? aimPosition : ikPosition;
    const float part = recovery.Advance(dt);
    // The joint's position is read again in each step, so the limb returns to where the clip has
    // it now.
    solver->target = glm::mix(from, joint->transform.Position(), part);
    if (part >= 1) DisableIk();
  }

  void DisableIk() const {
    // May run more than once, after the recovery and again on detaching.
    if (solver) solver->SwitchOn(false);
  }

  // Where a limb points by itself: where its line meets the plane of the map. One that lies in that plane
  // points just ahead.
  void PointAlong(const Engine::SceneObject& from, const glm::vec3& direction) {
    const glm::vec3 start = from.transform.Position();
    // Solves start.z + way * direction.z = 0: a start at z -4 and a direction with z 0.8 give a
    // way of 5.
    const float way = direction.z == 0 ? 1 : -start.z / direction.z;
    ikPosition = start + direction * way;
    // Aim and Swing both come through here, so the range that FollowEnemy clamps to moves with the
    // limb.
    aimPivot = ClampToGround(ikPosition);
  }

  const IkModifierConfig& config;
  const float startupAt;
  // With the default frames the reach starts at 0.5 seconds, the recovery at 1.5, and the modifier
  // ends at 2. It is computed from startupAt, which must stay declared before it, as members are
  // initialised in that order.
  const float recoveryAt;
  Phase swing;
  Phase startup;
  Phase recovery;
  float elapsed = 0;
  bool isAiming = false;
  bool isReachingOut = false;

  Engine::Ref<Skills::Character> enemy;
  glm::vec3 lastEnemyPosition{0};
  glm::vec3 aimPivot{0};
  glm::vec3 aimPosition{0};  // where the limb is to reach
  glm::vec3 ikPosition{0};   // where it was last told to

  Engine::Ref<Engine::LimbSolver> solver;
  Engine::Ref<Engine::SceneObject> joint;
  Engine::Ref<Engine::SceneObject> parentJoint;
};

}  // namespace

void IkModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("aimDuration", aimDuration);
  members("aimLogicDuration", aimLogicDuration);
  members("aimInterpolationDuration", aimInterpolationDuration);
  members("startupDuration", startupDuration);
  members("startupEnable", startupEnable);
  members("startupMaxDistance", startupMaxDistance);
  members("activeDuration", activeDuration);
  members("recoveryDuration", recoveryDuration);
  members("offset", offset);
}

float IkModifierConfig::ShowTotalDurationInSeconds() const {
  // The following and the swing aren't added, as they run alongside the other phases from the
  // start.
  return Seconds(aimDuration + startupDuration + activeDuration + recoveryDuration);
}

std::shared_ptr<Modifier> IkModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<IkModifier>(*this, origin);
}

}  // namespace Modifiers
