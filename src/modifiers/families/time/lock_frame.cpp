/*
 * Freezes the caster and the target of a hit, and if configured the other entities with an
 * AnimationComponent, for some frames each. Lock waits out a fighter's delay, Freeze pauses its
 * time and its animation, and a timer lets both go again. The locks of one modifier share a
 * counter, openLocks, which the timers hold as well; OnUpdate ends the modifier when it is back at
 * zero.
 */
#include "modifiers/families/time/lock_frame.h"

#include "character_control/animation.h"
#include "character_control/animation/animation_component.h"
#include "engine/json/member_list.h"
#include "engine/tasks/timers.h"
#include "entity_world/components/time_scale_component.h"
#include "entity_world/promise_world.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "modifiers/base/base_modifier.h"

namespace Modifiers {
namespace {

using HeroStateMachines::AnimationComponent;

constexpr const FrameAndSecondsConverter& FRAMES = FrameAndSecondsConverter::_30Fps;

// Locks run on the game's clock, and all of their time, even when the modifier has been replaced.
class LockFrameModifier final : public BaseModifier {
 public:
  LockFrameModifier(const LockFrameModifierConfig& lockConfig, const ModifierOrigin& origin)
      : BaseModifier(origin), config(lockConfig) {}

  std::string Name() const override { return NameAndAttachType(); }
  bool IsBuff() const override { return false; }

 protected:
  void OnDelayedAttachAsMain(Skills::Character&) override {
    // Delays are whole frames, but these durations may have fractions: 1.5 frames are 0.05
    // seconds.
    Lock(*casterEntity, FRAMES.FramesToSeconds(config.delayInFramesForCaster),
         FRAMES.FloatFramesToSeconds(config.durationInFramesForCaster));
    Lock(*targetEntity, FRAMES.FramesToSeconds(config.delayInFramesForTarget),
         FRAMES.FloatFramesToSeconds(config.durationInFramesForTarget));
    if (config.lockGlobally) LockOthers();
  }

  void OnUpdate(float) override {
    // When there are neither delays nor durations, the count is back at zero right after the
    // attach, and the first update ends the modifier.
    if (*openLocks == 0) End();
  }

 private:
  using OpenLocks = std::shared_ptr<int>;

  void LockOthers() const {
    services.promiseWorld.VisitEntities(Aspect::All<AnimationComponent>(), [this](Entity* fighter) {
      // These two have had their own locks already; another would pause them a second time.
      if (fighter == casterEntity.Get() || fighter == targetEntity.Get()) return;
      Lock(*fighter, FRAMES.FramesToSeconds(config.delayInFramesForGlobal),
           FRAMES.FramesToSeconds(config.durationInFramesForGlobal));
    });
  }

  // Counts the lock before its delay starts, or the modifier could end while a timer is still
  // waiting. Every way out must take the count back exactly once: at the end of the freeze, for an
  // empty duration, or when the fighter has gone during the delay.
  void Lock(Entity& fighter, float delay, float duration) const {
    ++*openLocks;
    if (delay == 0) return Freeze(fighter, duration, openLocks);
    // The timer can fire after the modifier has gone, so it captures no this, only a checked
    // reference to the fighter and its own share of the counter.
    Engine::Timers::Current().Start(
        delay, [fighter = Engine::Ref<Entity>(fighter), duration, openLocks = openLocks] {
          if (fighter) return Freeze(*fighter, duration, openLocks);
          --*openLocks;
        });
  }

  static void Freeze(Entity& fighter, float duration, const OpenLocks& openLocks) {
    // Nothing is paused for a duration of zero or less, so only the count has to go back.
    if (duration <= 0) {
      --*openLocks;
      return;
    }
    // Kept, so that the clips of a model go on too whose fighter has left meanwhile.
    const auto time = fighter.ShareComponent<TimeScaleComponent>();
    const auto animation = fighter.Require<AnimationComponent>().Animation();
    time->Pause();
    animation->PauseAnimation();
    // Holds the very time and animation that were paused, so that the release doesn't need the
    // fighter or the modifier any more.
    Engine::Timers::Current().Start(duration, [time, animation, openLocks] {
      time->Unpause();
      animation->UnpauseAnimation();
      --*openLocks;
    });
  }

  const LockFrameModifierConfig& config;
  // Shared, not a plain int, because timers may still count down after the modifier is destroyed.
  const OpenLocks openLocks = std::make_shared<int>(0);
};

}  // namespace

void LockFrameModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("delayInFramesForCaster", delayInFramesForCaster);
  members("delayInFramesForTarget", delayInFramesForTarget);
  members("durationInFramesForCaster", durationInFramesForCaster);
  members("durationInFramesForTarget", durationInFramesForTarget);
  members("lockGlobally", lockGlobally);
  members("delayInFramesForGlobal", delayInFramesForGlobal);
  members("durationInFramesForGlobal", durationInFramesForGlobal);
}

std::shared_ptr<Modifier> LockFrameModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  return std::make_shared<LockFrameModifier>(*this, origin);
}

}  // namespace Modifiers
