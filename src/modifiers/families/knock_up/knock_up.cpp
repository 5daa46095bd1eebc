/*
 * Holds what the knock-up modifiers share: interrupting the target, one possible hit against a
 * wall, and the effects of landing. Attaching subscribes to the target's wall collisions and Undo
 * ends that. Derived classes say through CanHitWall and IsGettingUp what phase they are in, and
 * call Land themselves when the target comes down. The config part also passes the templates of
 * its events on to whoever loads them.
 */
#include "modifiers/families/knock_up/knock_up.h"

#include "engine/core/while_alive.h"
#include "engine/json/member_list.h"
#include "entity_world/movement/movement_component.h"
#include "modifiers/base/wall_hit_config.h"
#include "modifiers/damage/health_component.h"
#include "skills/config/animation_name.h"
#include "skills/environment.h"
#include "skills/vfx/vfx_logic.h"

namespace Modifiers {
namespace {

// The length given to each landing effect, which belongs to no skill action that could set one.
constexpr float LANDING_EFFECT_SECONDS = 10;

}  // namespace

// ---- the record ----

void EventCollection::Members(Engine::MemberList& members) { members("events", events); }

void KnockUpModifierConfig::Members(Engine::MemberList& members) {
  BaseModifierConfig::Members(members);
  members("weightLevel", weightLevel);
  members("timeToLie", timeToLie);
  members("lieToIdleDuration", lieToIdleDuration);
  members("eventCollection", eventCollection);
  members("enableWallHit", enableWallHit);
}

// Keeps the order of the configured events.
Skills::JumpAction::Events KnockUpModifierConfig::ListAllEnabledEvents() const {
  Skills::JumpAction::Events enabled;
  std::copy_if(eventCollection.events.begin(), eventCollection.events.end(), std::back_inserter(enabled),
               [](const auto& event) { return event->enable; });
  return enabled;
}

// Disabled events are listed too, unlike in ListAllEnabledEvents.
std::vector<std::string> KnockUpModifierConfig::ListAllTemplatePaths() const {
  std::vector<std::string> paths;
  for (const auto& event : eventCollection.events) {
    for (std::string& path : event->ListAllTemplatePaths()) paths.push_back(std::move(path));
  }
  return paths;
}

void KnockUpModifierConfig::TemporarilyStoreTemplate(const std::string& path,
                                                     const Skills::StoredTemplate& stored) {
  // Each event is offered every template, whichever of them named the path.
  for (const auto& event : eventCollection.events) event->TemporarilyStoreTemplate(path, stored);
}

std::vector<Skills::PathAndTemplate> KnockUpModifierConfig::ShowPathsAndStoredTemplates() const {
  std::vector<Skills::PathAndTemplate> all;
  for (const auto& event : eventCollection.events) {
    for (Skills::PathAndTemplate& stored : event->ShowPathsAndStoredTemplates()) {
      all.push_back(std::move(stored));
    }
  }
  return all;
}

// ---- the modifier ----

KnockUpModifier::KnockUpModifier(const KnockUpModifierConfig& config, const ModifierOrigin& origin)
    : BaseModifier(origin), knockUp(config), wallHit(origin.source), damageScale(origin.source.damageScale) {}

void KnockUpModifier::OnDelayedAttachAsMain(Skills::Character& target) {
  // Derived classes that override this must call it, or their target never hits a wall. WhileAlive
  // ties the callback to this modifier, whose members it reads.
  wallCollision = targetEntity->Require<MovementComponent>().wallCollisionHandler.Subscribe(
      Engine::WhileAlive(this, [this](const SuperCollision&) {
        // One wall hit for each modifier: the flag is never reset, so bouncing between two walls
        // hurts once.
        if (knockUp.enableWallHit && !isWallHit && CanHitWall()) HitWall();
      }));
  target.InterruptChannelingSkill();
}

void KnockUpModifier::Undo() {
  targetEntity->Require<MovementComponent>().wallCollisionHandler.Unsubscribe(wallCollision);
}

// The dead stay as this leaves them. Half up again, that would be on their feet.
void KnockUpModifier::OnCharacterDeath(Skills::Character& target) {
  if (IsGettingUp()) target.PlayAnimation(Skills::AnimationName::DIE, 1, false, false);
}

void KnockUpModifier::HitWall() {
  // Set before anything else, so that a collision during the steps below can't start a second hit.
  isWallHit = true;
  // Comes before the damage, so a derived class may already have ended the modifier when the hit
  // arrives.
  OnWallHit();

  // Both scales multiply: 0.5 for walls and 1.2 for the hit that threw the target make 0.6.
  const float scale = services.wallHitConfig->damageScale * damageScale;
  const auto damage = std::make_shared<DamageFromAttack>(wallHit.At(Target().Position(), scale));
  for (const auto& modifier : services.wallHitConfig->modifiers) {
    // The wall's own modifiers travel with the damage and belong to its Damaged phase.
    damage->AddModifierInfo(Skills::OnHitPhase::Damaged, std::make_shared<ModifierInfo>(modifier));
  }
  Target().ReceiveDamage(damage);
}

void KnockUpModifier::Land() const {
  for (const auto& event : knockUp.ListAllEnabledEvents()) {
    if (event->ShowTriggerType() == Skills::JumpAction::Event::TriggerType::OnGroundLanding) {
      PlayOnLanding(*event);
    }
  }
}

// Cameras can only shake here, and effects only spawn templates.
void KnockUpModifier::PlayOnLanding(const Skills::JumpAction::Event& event) const {
  // A camera event with another effect than a shake is passed over silently.
  if (const auto* const camera = dynamic_cast<const Skills::JumpAction::CameraFxEvent*>(&event)) {
    const auto* const shake = dynamic_cast<const Skills::ShakeFx*>(camera->fx.get());
    if (shake != nullptr) services.environment.ShakeCamera(*shake);
  }
  if (const auto* const vfx = dynamic_cast<const Skills::JumpAction::VfxEvent*>(&event)) {
    if (vfx->fx->ShowVfxType() != Skills::VfxType::SpawnTemplate) return;
    // The effect is handed over to be shown to its end, so it needn't stop with the knock-up.
    ShowToItsEnd(Skills::CreateVfxLogic(vfx->fx, LANDING_EFFECT_SECONDS, services.environment, Target()));
  }
}

bool KnockUpModifier::IsTargetAlive() const { return targetEntity->Require<HealthComponent>().IsAlive(); }

}  // namespace Modifiers
