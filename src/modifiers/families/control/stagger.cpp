/*
 * Pushes a target and plays its clips, for staggers, dashes and stuns alike. The three configs
 * differ in the Traits they hand over: how long it lasts, which clip loops, where the first clip
 * starts and whether a skill is broken off. Attaching turns the target, pushes it and plays the
 * first clip; an update later fades to the loop. A stun adds extra time from a stat and shows its
 * progress in a material of its effect.
 */
#include "modifiers/families/control/stagger.h"

#include "character_control/animation.h"
#include "engine/json/member_list.h"
#include "engine/rendering/renderer.h"
#include "entity_world/movement/requests/dash_request.h"
#include "entity_world/movement/requests/fall_request.h"
#include "entity_world/movement/requests/jump_request.h"
#include "modifiers/base/base_modifier.h"
#include "skills/config/animation_name.h"
#include "skills/vfx/spawn_template.h"

namespace Modifiers {
namespace {

using HeroStateMachines::PlayMethod;

class StaggerModifier : public BaseModifier {
 public:
  struct Traits {
    float duration;
    std::string loopAnimation;
    int startFrame;
    bool interruptsSkill;
  };

  StaggerModifier(const StaggerModifierConfig& config, Traits staggerTraits, const ModifierOrigin& origin)
      : BaseModifier(origin),
        lifetime(EndAfter(staggerTraits.duration)),
        stagger(config),
        traits(std::move(staggerTraits)),
        hitPosition(origin.source.projectilePosition) {}

  std::string Name() const override { return NameAndAttachType(); }
  bool IsBuff() const override { return false; }

  // Nobody is dazed after his death. Who was only pushed still goes where the blow sends him.
  void OnCharacterDeath(Skills::Character&) override {
    // Of the three configs only the dash sets this to false, so its push outlives the target.
    if (traits.interruptsSkill) Leave();
  }

 protected:
  void OnDelayedAttachAsMain(Skills::Character& target) override {
    auto& movement = targetEntity->Require<MovementComponent>();
    // Comes before the push, which is to go the way that is set here.
    TurnToBePushed(movement, casterEntity->Require<MovementComponent>(), hitPosition,
                   stagger.ShowMovementBehavior(), stagger.ShowFacingBehavior());
    Push(movement);
    if (traits.interruptsSkill) target.InterruptChannelingSkill();
    PlayClip();
  }

  void OnUpdate(float dt) override {
    elapsed += dt;
    // With a movement of 0.5 seconds and a crossfade of 0.1 the loop starts at 0.4, so the fade
    // ends with the push. A crossfade longer than the movement starts the loop in the first
    // update.
    if (isLoopAnimationPlayed || elapsed < stagger.movementDuration - stagger.crossfade) return;
    // Set even when there is no loop clip, so the question is settled once.
    isLoopAnimationPlayed = true;
    if (traits.loopAnimation.empty()) return;
    TargetAnimation().PlayAnimation(traits.loopAnimation, 1, PlayMethod::Crossfade, stagger.crossfade, 0);
  }

  // Kept from EndAfter so that StunModifier can lengthen the time while it runs.
  DurationBasedLifetime& lifetime;

 private:
  void Push(MovementComponent& movement) const {
    const auto push = std::make_shared<DashRequest>(stagger.distance, stagger.movementDuration, 0, false);
    // Gravity and speed are read before the push is added, while the earlier requests are still as
    // they were. The speed is a length without direction: a velocity of (3, -4) gives 5.
    const auto fall = std::make_shared<FallRequest>(GravityOf(movement), glm::length(movement.Velocity()));
    // Tied to the push before either is added, so the push already knows its companion when the
    // fall follows.
    push->AddCorunningRequest(fall);
    movement.AddMovementRequest(push);
    if (movement.IsFallable()) movement.AddMovementRequest(fall);
  }

  // Who is in a jump goes on falling as that jump does.
  static float GravityOf(const MovementComponent& movement) {
    float gravity = movement.Gravity();
    for (const auto& request : movement.MovementRequests()) {
      const auto* const jump = dynamic_cast<const StationaryJumpRequest*>(request.get());
      // If there are several such jumps, the last one in the list decides.
      if (jump != nullptr) gravity = jump->GroundingGravity();
    }
    return gravity;
  }

  void PlayClip() const {
    namespace Clips = Skills::AnimationName::Stagger;
    // The flag only picks the clip here; whether a skill is broken off is up to the traits. An
    // override replaces either clip.
    std::string clip = stagger.interruptTargetSkill ? Clips::HARD : Clips::SOFT;
    if (!stagger.overrideAnimation.empty()) clip = stagger.overrideAnimation;
    TargetAnimation().PlayAnimation(clip, 1, PlayMethod::Play, 0, 0);
    // Has to follow PlayAnimation, because it moves within the clip that was just started.
    TargetAnimation().JumpToFrame(traits.startFrame);
  }

  const StaggerModifierConfig& stagger;
  const Traits traits;
  // Copied at creation, because attaching can come later.
  const glm::vec2 hitPosition;
  float elapsed = 0;
  bool isLoopAnimationPlayed = false;
};

class StunModifier final : public StaggerModifier {
 public:
  StunModifier(const StunModifierConfig& config, Traits stunTraits, const ModifierOrigin& origin)
      : StaggerModifier(config, std::move(stunTraits), origin), duration(config.duration) {}

 protected:
  void OnUpdate(float dt) override {
    StaggerModifier::OnUpdate(dt);
    if (const Stats* const extra = FindTargetStats(StatsType::ExtraStunDuration)) {
      // Set again in each update, so a change of the stat during the stun still counts.
      lifetime.SetDynamicExtraDuration(extra->BakedFloatValue());
    }
    if (progress != nullptr) {
      // A stun of 2 seconds with 0.5 left gives 1 - 0.25 = 0.75. Without a fitting material
      // progress stays null and this is skipped.
      progress->SetNumber("_Cutoff", 1 - lifetime.ShowRemainingDuration() / duration);
    }
  }

  void OnVfxTemplateSpawn(const Skills::SpawnTemplate& effect) override {
    if (!effect.Vfx()) return;
    for (Engine::Renderer* const renderer : effect.Vfx()->FindAllInChildren<Engine::Renderer>()) {
      for (const auto& material : renderer->OwnMaterials()) {
        // If several materials have the property, the last one found is the one that shows the
        // progress.
        if (material != nullptr && material->Has("_Cutoff")) progress = material;
      }
    }
  }

  float LyingDurationAsSub() const override { return duration; }

 private:
  const float duration;
  std::shared_ptr<Engine::Material> progress;
};

}  // namespace

void StaggerModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("weightLevel", weightLevel);
  members("distance", distance);
  members("movementDuration", movementDuration);
  members("modifierDuration", modifierDuration);
  members("interruptTargetSkill", interruptTargetSkill);
  members("animFrame", animFrame);
  members("overrideAnimation", overrideAnimation);
  members("loopAnimation", loopAnimation);
  members("crossfade", crossfade);
  members("movement", movement);
  members("facing", facing);
}

void StunModifierConfig::Members(Engine::MemberList& members) {
  StaggerModifierConfig::Members(members);
  members("duration", duration);
}

std::shared_ptr<Modifier> StaggerModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  const StaggerModifier::Traits traits{modifierDuration, loopAnimation, animFrame, true};
  return std::make_shared<StaggerModifier>(*this, traits, origin);
}

std::shared_ptr<Modifier> DashModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  // No loop clip and no broken skill: the target is moved but not dazed.
  const StaggerModifier::Traits traits{modifierDuration, "", 0, false};
  return std::make_shared<StaggerModifier>(*this, traits, origin);
}

std::shared_ptr<Modifier> StunModifierConfig::CreateModifier(const ModifierOrigin& origin) const {
  // A stun without a loop of its own falls back to the common clip. Its time is its own duration,
  // not the modifierDuration it inherits.
  const std::string loop = loopAnimation.empty() ? Skills::AnimationName::STUN : loopAnimation;
  return std::make_shared<StunModifier>(*this, StunModifier::Traits{duration, loop, animFrame, true}, origin);
}

}  // namespace Modifiers
