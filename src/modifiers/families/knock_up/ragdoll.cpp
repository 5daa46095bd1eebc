/*
 * Hangs a target by one of its joints on a joint of the caster, then drops it, lets it lie and
 * gets it up. OnUpdate walks through these states by elapsed time, while a separate task drags the
 * target along in LateUpdate for as long as it is held. Fall ends the drag by leaving the Held
 * state and hands the movement to a fall request. Landing is watched apart from the states, and a
 * wall hit ends everything early.
 */
#include "modifiers/families/knock_up/ragdoll.h"

#include "engine/core/clock.h"
#include "engine/core/while_alive.h"
#include "engine/effects/spring_bone.h"
#include "engine/json/member_list.h"
#include "engine/tasks/task_runner.h"
#include "entity_world/components/entity_game_object_component.h"
#include "entity_world/movement/requests/fall_request.h"
#include "foundation/dlog.h"
#include "foundation/scene/util_method.h"
#include "modifiers/base/progress.h"
#include "skills/framework/character.h"

namespace Modifiers {
namespace {

using HeroStateMachines::PlayMethod;

// Every frame until it says no.
Engine::Task Repeat(std::function<bool()> step) {
  while (step()) co_await Engine::NextFrame();
}

class RagdollModifier final : public KnockUpModifier {
 public:
  // The times are points counted from attaching, each built on the one before. A projectile's
  // flight counts as part of the grab: with timeToGrab 1, an age of 0.2, a fall of 0.4, lying for
  // 1 and getting up in 0.5, they are 0.8, 1.2, 2.2 and 2.7.
  RagdollModifier(const RagdollModifierConfig& config, const ModifierOrigin& origin)
      : KnockUpModifier(config, origin),
        ragdoll(config),
        clips(ClipsOf(config.ShowAnimationProfile())),
        timeUntilFall(config.timeToGrab - info->ProjectileAge()),
        timeUntilGround(timeUntilFall + config.timeToFall),
        timeUntilReturnToIdle(timeUntilGround + config.timeToLie),
        duration(timeUntilReturnToIdle + config.lieToIdleDuration) {}

 protected:
  void OnDelayedAttachAsMain(Skills::Character& target) override {
    KnockUpModifier::OnDelayedAttachAsMain(target);
    if (ragdoll.forceFacingTowardCaster) {
      const auto& caster = casterEntity->Require<MovementComponent>();
      Movement().SetFacingDirection(
          VectorExtension::ToLeftOrRightDirectionEnum(caster.Position() - Movement().Position()));
    }
    TargetAnimation().Stop();
    TargetAnimation().PlayAnimation(ragdoll.posingAnimation, 1, PlayMethod::Play, 0, 0);
    SwitchSpringBones(true);
    Grab();
  }

  void OnUpdate(float dt) override {
    elapsed += dt;
    // Plain ifs in the order of the states, so one long update can pass through several of them
    // and none is skipped.
    if (state == State::Held && elapsed >= timeUntilFall) Fall();
    if (state == State::Falling && elapsed >= timeUntilGround) Lie();
    if (state == State::Lying && elapsed >= timeUntilReturnToIdle) GetUp();
    // The ground decides here, not the clock, since a push may bring the target down sooner or
    // later than planned.
    if (isInAir && Target().IsOnGround()) {
      isInAir = false;
      Land();
    }
    // Last, so that a landing in the final update still shows its effects.
    if (elapsed >= duration) End();
  }

  // Walls count while held and while falling, up to the planned landing.
  bool CanHitWall() const override { return elapsed < timeUntilGround; }
  void OnWallHit() override { End(); }
  bool IsGettingUp() const override { return state == State::LieToIdle; }

  void Undo() override {
    KnockUpModifier::Undo();
    // Fall has done this already, unless the modifier was removed while the target still hung.
    SwitchSpringBones(false);
  }

 private:
  enum class State { Held, Falling, Lying, LieToIdle };

  MovementComponent& Movement() const { return targetEntity->Require<MovementComponent>(); }

  void SwitchSpringBones(bool on) const {
    for (auto* const bone : TargetModel().FindAllInChildren<Engine::SpringBone>(Engine::Search::All)) {
      bone->SwitchOn(on);
    }
  }

  // ---- held ----

  void Grab() {
    const auto& caster = casterEntity->Require<EntityGameObjectComponent>();
    casterJoint = UtilMethod::FindDeepChild(*caster.GameObject(), ragdoll.parentJointName);
    targetJoint = UtilMethod::FindDeepChild(TargetModel(), ragdoll.childJointName);
    if (!targetJoint) {
      DLog::LogError(fmt::format("Cannot find joint of name '{}'", ragdoll.childJointName));
    }
    // Without both joints nothing is dragged, but the states still run their course by time.
    if (!targetJoint || !casterJoint) return;

    // The offset is given for a caster facing right. It is turned once, so a caster that turns
    // round later doesn't swing the target to its other side.
    offset = VectorExtension::FlipFollowDirection(
        ragdoll.grabOffset, casterEntity->Require<MovementComponent>().FacingDirection(), Direction::Right);
    // The distance at the grab, which Drag then shrinks to nothing.
    initialRadius = glm::distance(HoldPoint(), HeldPoint());
    // It hangs on the caster also while its own time stands still.
    Engine::TaskRunner::Shared().Start(Repeat(Engine::WhileAlive(this, [this] { return Drag(); })),
                                       Engine::Segment::LateUpdate);
  }

  glm::vec2 HoldPoint() const { return glm::vec2(casterJoint->transform.Position()) + offset; }

  // Where its joint would be if the model weren't shaken.
  glm::vec2 HeldPoint() const {
    // The first child's distance from the model's root is the shake; left in, the drag would work
    // against it.
    const glm::vec3 shake = TargetModel().Child(0).transform.Position() - TargetModel().transform.Position();
    return targetJoint->transform.Position() - shake;
  }

  // False once it is let go.
  bool Drag() {
    // The joints are asked for again each time, since either model may go while the target hangs.
    if (!IsInEffect() || IsFinish() || state != State::Held || !casterJoint || !targetJoint) return false;
    const glm::vec2 held = HeldPoint();
    const glm::vec2 back = held - HoldPoint();
    glm::vec2 place = HoldPoint();
    const float wayMade = Progress(reductionTime, ragdoll.timeToReachDragTargetIfBehind);
    // The target stays on the side where it hangs and comes closer: with a radius of 2 and a
    // quarter of the way made, it is held 1.5 from the hold point. At a distance of zero there is
    // no direction, and normalizing would give NaN.
    if (glm::length(back) > 0) place += glm::normalize(back) * initialRadius * (1 - wayMade);
    // Moves the whole body by what the joint lacks, since the joint itself is placed by the
    // animation.
    Movement().Move(place - held);
    // Added after the move, so the first step starts from the full radius. The clock is read
    // because this runs outside OnUpdate and gets no dt.
    reductionTime += Engine::Clock::Current().DeltaTime();
    return true;
  }

  // ---- let go ----

  void Fall() {
    state = State::Falling;
    TargetAnimation().PlayAnimation(clips.FALL_LOOP, 1, false, false);
    SwitchSpringBones(false);
    Movement().UpdateGround();
    // The height less what initSpeedOfFall covers in the time of the fall. From 3 up, with 0.5
    // seconds and a speed of 2, that leaves 2.
    const float way = Movement().Position().y - ragdoll.timeToFall * ragdoll.initSpeedOfFall;
    // Has to come before the new request, which would otherwise be aborted too.
    Movement().AbortAllRequests();
    Movement().AddMovementRequest(
        std::make_shared<FallRequest>(2 * way / (ragdoll.timeToFall * ragdoll.timeToFall)));
    isInAir = true;
  }

  void Lie() {
    state = State::Lying;
    TargetAnimation().PlayAnimation(clips.FALL_TO_LIE, 1, false, false);
    // Needs the clip to be playing already. It skips the clip's first frames, and the loop queued
    // next follows when the rest is over.
    TargetAnimation().JumpToFrame(ragdoll.onGroundAnimationStartFrame);
    TargetAnimation().QueueAnimation(clips.LIE_LOOP);
  }

  void GetUp() {
    // Changes for the dead as well, so that the time runs out as usual; they just get no clip and
    // stay down.
    state = State::LieToIdle;
    if (IsTargetAlive())
      TargetAnimation().PlayAnimation(clips.LIE_TO_IDLE, 1, PlayMethod::Crossfade, 0.1f, 0);
  }

  const RagdollModifierConfig& ragdoll;
  const Skills::AnimationName::FallClips& clips;
  const float timeUntilFall;
  const float timeUntilGround;
  const float timeUntilReturnToIdle;
  const float duration;

  State state = State::Held;
  float elapsed = 0;
  bool isInAir = false;  // let go, and not down yet: it may be pushed on meanwhile

  Engine::Ref<Engine::SceneObject> casterJoint;
  Engine::Ref<Engine::SceneObject> targetJoint;
  glm::vec2 offset{0, 0};
  float initialRadius = 0;
  float reductionTime = 0;
};

}  // namespace

void RagdollModifierConfig::Members(Engine::MemberList& members) {
  KnockUpModifierConfig::Members(members);
  members("posingAnimation", posingAnimation);
  members("timeToGrab", timeToGrab);
  members("timeToFall", timeToFall);
  members("timeToReachDragTargetIfBehind", timeToReachDragTargetIfBehind);
  members("initSpeedOfFall", initSpeedOfFall);
  members("parentJointName", parentJointName);
  members("childJointName", childJointName);
  members("animationProfile", animationProfile);
  members("onGroundAnimationStartFrame", onGroundAnimationStartFrame);
  members("forceFacingTowardCaster", forceFacingTowardCaster);
  members("grabOffset", grabOffset);
}

std::shared_ptr<Modifier> RagdollModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<RagdollModifier>(*this, origin);
}

}  // namespace Modifiers
