/*
 * Launches models through the base emitter and waits until each one's game object has been
 * created. Then it starts the model's animator at the progress of the caster's clip and looks up
 * the joint that the pending effect events name. Effects produced from then on are put at that
 * joint and moved there again on each update. The joint must therefore be known when an effect is
 * produced, or that effect is not followed up.
 */
#include "skills/classes/bosses/character40011_skill3.h"

#include "engine/animation/clip_player.h"
#include "engine/animation/state_animator.h"
#include "engine/core/while_alive.h"
#include "engine/json/member_list.h"
#include "entity_world/components/entity_creation_promise_component.h"
#include "entity_world/components/entity_game_object_component.h"
#include "entity_world/entities/entity.h"
#include "foundation/time/frame_and_seconds_converter.h"
#include "projectiles/projectile_component.h"
#include "skills/config/actions/vfx_action.h"
#include "skills/config/skill_frame_config.h"
#include "skills/elements/vfx.h"
#include "skills/framework/character.h"

namespace Skills {

namespace {

// Only the frame needs converting, at 30 a second: activeFrame 15 becomes a wait of 0.5 seconds.
EmitterSkill::Emitter WithoutAngles(const Character40011Skill3::Emitter& own) {
  EmitterSkill::Emitter emitter;
  emitter.waitTime = FrameAndSecondsConverter::_30Fps.FramesToSeconds(own.activeFrame);
  emitter.count = own.count;
  emitter.interval = own.interval;
  emitter.intervalRandomness = own.intervalRandomness;
  emitter.launchAngle = {0, 0, own.count};
  return emitter;
}

// Each cast gives null for another kind, so an event without a template effect on a joint ends in
// null instead of failing.
const JointAttachment* JointOf(const BaseEvent& event) {
  const auto* const action = dynamic_cast<const VfxAction*>(event.action.get());
  const auto* const vfx =
      action == nullptr ? nullptr : dynamic_cast<const SpawnTemplateVfx*>(action->baseVfx.get());
  return vfx == nullptr ? nullptr : dynamic_cast<const JointAttachment*>(vfx->attachment.get());
}

}  // namespace

void Character40011Skill3::Emitter::Members(Engine::MemberList& members) {
  members("activeFrame", activeFrame);
  members("count", count);
  members("interval", interval);
  members("intervalRandomness", intervalRandomness);
}

void Character40011Skill3::Info::Members(Engine::MemberList& members) { members("emitter", emitter); }

// Reads the settings from the parameter, because the base is not built yet while its own argument
// is worked out.
Character40011Skill3::Character40011Skill3(const SkillDependencies& given)
    : EmitterSkill(given, WithoutAngles(given.skillConfig->Extras<Info>().emitter)) {}

Skill::Projectiles Character40011Skill3::LaunchProjectiles(const Event& event) {
  Projectiles launched = EmitterSkill::LaunchProjectiles(event);
  // Needs at least one launched projectile; only the first one's model gets the callback.
  const auto entity = launched.front()->Entity();
  entity->Require<EntityCreationPromiseComponent>().Promise().Then(
      Engine::WhileAlive(this, [this](const Entity* created) {
        const auto model = created->Require<EntityGameObjectComponent>().GameObject();
        if (model) OnModelCreated(*model);
      }));
  return launched;
}

void Character40011Skill3::OnModelCreated(const Engine::SceneObject& model) {
  if (auto* const animator = model.FindInChildren<Engine::StateAnimator>()) {
    // The caster's clip ends before the last one comes, which is to come down as the first.
    if (!partAtFirst) partAtFirst = PartOfCastingClip();
    // If the clip stood at 0.4 for the first model, later ones are given 0.4 too, however far the
    // clip has run since.
    animator->Play("Spawn", 0, *partAtFirst);
    animator->Play("shake", 1);
  }
  // Does not stop at a match, so with several joint attachments the last one decides.
  for (const Event& event : pendingEventFrames) {
    const JointAttachment* const attachment = JointOf(*event);
    if (attachment != nullptr) joint = model.FindDescendant(attachment->jointName);
  }
}

// Without a player or the clip this is 0, and the model's animation starts from its beginning.
float Character40011Skill3::PartOfCastingClip() const {
  auto* const clips = Caster().SceneObject().FindInChildren<Engine::ClipPlayer>();
  const Engine::ClipState* const clip =
      clips == nullptr ? nullptr : clips->Find(dependencies.skillConfig->animationName);
  return clip == nullptr ? 0 : clip->NormalizedTime();
}

void Character40011Skill3::OnLoopableElementProduction(const Event& event, Loopable& loopable) {
  EmitterSkill::OnLoopableElementProduction(event, loopable);
  // Read after the base has run, because the new effect is expected at the front by then. Elements
  // that are no Vfx are passed over.
  const auto effect = std::dynamic_pointer_cast<Vfx>(loopableElements.front());
  if (effect == nullptr || !joint) return;
  PutAtJoint(*effect);
  effectsAtJoint.push_back(effect);
}

void Character40011Skill3::OnUpdate(float dt) {
  EmitterSkill::OnUpdate(dt);
  if (!joint) return;
  for (const auto& effect : effectsAtJoint) PutAtJoint(*effect);
}

void Character40011Skill3::PutAtJoint(Vfx& effect) const {
  effect.SetVfxPosition(joint->transform.Position(), joint->transform.Rotation());
}

}  // namespace Skills
