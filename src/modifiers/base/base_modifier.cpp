/*
 * Carries a modifier from attaching to leaving. As the main one it begins once its delay is over,
 * is updated while in effect and finishes with the first of its lifetimes. As a sub one it looks
 * up the rule for the pair, carries out the actions for where the target is, and lasts as long as
 * these do. Both ways share one clock, elapsed, which starts with the first Update, and both end
 * in Leave, which undoes only what has begun.
 */
#include "modifiers/base/base_modifier.h"

#include "character_control/animation.h"
#include "character_control/animation/animation_component.h"
#include "entity_world/model/game_object_component.h"
#include "foundation/dlog.h"
#include "foundation/not_null_reference.h"
#include "skills/framework/skill.h"

namespace Modifiers {

// Members are set up in the order of their declaration, so info and targetEntity must stay
// declared ahead of delayToApply, subActions and effects, which are built from them.
BaseModifier::BaseModifier(const ModifierOrigin& origin)
    : info(origin.info),
      services(origin.services),
      casterEntity(origin.source.caster),
      targetEntity(origin.source.target),
      delayToApply(info->DelayToApply()),
      subActions(*targetEntity),
      effects(info->ShowVfxConfig(), services.environment) {
  // Lifetimes are not updated during the delay, so a skill that finishes in that time ends the
  // modifier only once the delay is over.
  if (info->IsDependentOnSkill()) {
    mainLifetimes.push_back(std::make_unique<ParentSkillBasedLifetime>(info->ShowParentSkill()));
  }
}

std::string BaseModifier::Name() const { return EnumText(Type()); }

std::string BaseModifier::NameAndAttachType() const {
  return fmt::format("{}({})", EnumText(Type()), EnumText(attachType));
}

// ---- every frame ----

void BaseModifier::Update(float dt) {
  if (!targetEntity) return End();  // it lies on the caster, who has outlived whom it changed
  elapsed += dt;
  if (elapsed < delayToApply) return;
  // After Leave only the lifetimes go on, so a modifier that left early still comes to its end.
  if (!hasLeft) TakeEffect(dt);
  for (const auto& lifetime : mainLifetimes) lifetime->Update(dt);
}

void BaseModifier::TakeEffect(float dt) {
  // Reached only with a delay, as OnAttachAsMain has otherwise begun it already. A sub one doesn't
  // begin here, so it gets its effects but no OnUpdate.
  if (attachType == ModifierAttachType::Main && !isBegun) Begin();
  StartVfx();
  effects.Update(dt);
  // Begin may have ended it just now, hence the second check.
  if (IsInEffect() && !IsFinish()) OnUpdate(dt);
}

void BaseModifier::LateUpdate(float dt) {
  effects.LateUpdate(dt);
  OnLateUpdate(dt);
}

bool BaseModifier::IsFinish() const {
  // A sub one has not begun, so its lifetimes are not asked.
  if (attachType == ModifierAttachType::Sub) return subActions.IsOver();
  return ownEnd.IsEnd() || std::any_of(mainLifetimes.begin(), mainLifetimes.end(),
                                       [](const auto& lifetime) { return lifetime->IsEnd(); });
}

// ---- attaching ----

void BaseModifier::OnReplaceOtherModifiers(Skills::Character&, const Others& others) {
  // One of the same type among the others is enough to skip the start-up.
  const auto isOfSameType = [this](const auto& other) { return other->Type() == Type(); };
  if (std::any_of(others.begin(), others.end(), isOfSameType)) effects.SkipStartup();
}

// Also called by Perform when a sub one takes the main one's place. The character is set first
// because StartVfx and Begin both go through Target().
void BaseModifier::OnAttachAsMain(Skills::Character& target) {
  attachType = ModifierAttachType::Main;
  character = target;
  StartVfx();
  if (delayToApply == 0) Begin();
}

bool BaseModifier::OnAttachAsSub(Skills::Character& target) {
  attachType = ModifierAttachType::Sub;
  character = target;
  if (target.GetListModifiers().empty()) return false;  // what it would have lain under has just gone
  // Stays false when there is no rule for the pair or no action for the state.
  bool isToStay = false;
  DLog::Guarded([&] {
    NotNullReference::Check(services.interactions, "modifier interactions");
    // Held as a shared pointer, because an override takes this modifier off the target while later
    // actions are still handed a reference to it.
    const std::shared_ptr<Modifier> main = target.FindModifierOfHighestRank();
    const Interaction* const rule = services.interactions->Find(main->Type(), Type());
    if (rule == nullptr) return;
    const auto state = target.IsOnGround() ? MainModifierState::Ground : MainModifierState::Air;
    // Each action overwrites the answer, so the last one decides: Vibrate then DoNothing shakes
    // the target but gives false, the other way round gives true.
    for (const auto& action : rule->FindActions(state)) isToStay = Perform(*action, *main);
  });
  return isToStay;
}

// Whether it is to stay, as far as this action goes.
bool BaseModifier::Perform(const ActionDetails& action, const Modifier& main) {
  // The type is a text field of the record, and the casts below rely on it matching the record's
  // class. A mismatch throws std::bad_cast.
  switch (action.ShowActionType()) {
    case InteractionActionType::DoNothing:
      return false;
    case InteractionActionType::OverrideMainModifier:
      // The old one goes first, since attaching can begin the new one within the call. From then
      // on this modifier counts as a main one and ends with its lifetimes.
      Target().RemoveModifier(main);
      OnAttachAsMain(Target());
      break;
    case InteractionActionType::PlayAnimation:
      subActions.Play(dynamic_cast<const PlayAnimationActionDetails&>(action));
      break;
    case InteractionActionType::Vibrate:
      subActions.Shake(dynamic_cast<const VibrateActionDetails&>(action));
      break;
    case InteractionActionType::Jump:
      subActions.Jump(dynamic_cast<const JumpActionDetails&>(action));
      break;
    case InteractionActionType::Dash:
      subActions.Dash(dynamic_cast<const DashActionDetails&>(action));
      break;
    case InteractionActionType::IncreaseLyingDuration:
      LieLonger(LyingDurationAsSub());
      break;
  }
  return true;
}

void BaseModifier::LieLonger(float seconds) {
  if (Stats* const lying = FindTargetStats(StatsType::ExtraLyingDuration)) {
    ChangeStats(*lying, StatsModifierOperator::Addition, seconds);
  }
  // Counted on elapsed, which includes the delay: with a delay of 0.5 and 1.5 seconds more, the
  // condition holds once elapsed reaches 2.
  subActions.LastUntil([this, until = delayToApply + seconds] { return elapsed >= until; });
}

float BaseModifier::LyingDurationAsSub() const {
  throw Engine::NotSupportedException(Name() + " doesn't say how much longer its target is to lie");
}

// ---- taking effect, and leaving ----

void BaseModifier::Begin() {
  // Set before the kind's code runs. If that fails halfway, TakeEffect doesn't try again, and
  // Leave still calls Undo for what was changed until then.
  isBegun = true;
  try {
    OnDelayedAttachAsMain(Target());
  } catch (...) {
    End();
    throw;
  }
}

void BaseModifier::Leave() {
  effects.Destroy();
  statChanges.clear();
  // Read before hasLeft is set, which makes IsInEffect false. A second Leave, such as OnDetach
  // after a kind has left early, therefore doesn't undo twice.
  const bool isToUndo = IsInEffect();
  hasLeft = true;
  if (isToUndo) Undo();
}

// Called at attaching and again in each frame by TakeEffect, so starting has to bear repeated
// calls.
void BaseModifier::StartVfx() {
  effects.Start(elapsed, Target(),
                [this](const Skills::SpawnTemplate& effect) { OnVfxTemplateSpawn(effect); });
}

// ---- for the kinds ----

HeroStateMachines::Animation& BaseModifier::TargetAnimation() const {
  return *targetEntity->Require<HeroStateMachines::AnimationComponent>().Animation();
}

GameObjectComponent& BaseModifier::TargetBody() const {
  return dynamic_cast<GameObjectComponent&>(targetEntity->Require<EntityGameObjectComponent>());
}

const Engine::SceneObject& BaseModifier::TargetModel() const {
  return *targetEntity->Require<EntityGameObjectComponent>().GameObject();
}

// With 2 seconds and a delay of 0.5 the lifetime is 2.5 long and starts counting when the delay is
// over, so it ends at about 3 on the modifier's clock.
DurationBasedLifetime& BaseModifier::EndAfter(float seconds) {
  auto lifetime = std::make_unique<DurationBasedLifetime>(seconds);
  lifetime->SetDelay(delayToApply);
  // Taken before the move empties the pointer. It stays valid when the list grows, as the list
  // holds pointers and the lifetime itself doesn't move.
  DurationBasedLifetime& added = *lifetime;
  mainLifetimes.push_back(std::move(lifetime));
  return added;
}

Stats* BaseModifier::FindTargetStats(StatsType type) const {
  return targetEntity->Require<StatsComponent>().CharacterStats().FindStats(type);
}

Stats& BaseModifier::RequireTargetStats(StatsType type) const {
  if (Stats* const stats = FindTargetStats(type)) return *stats;
  throw Engine::KeyNotFoundException("Cannot find stats of type " + EnumText(type));
}

// Changes pile up in statChanges, and Leave drops them all together.
void BaseModifier::ChangeStats(Stats& stats, StatsModifierOperator modifierOperator, float value) {
  statChanges.emplace_back(targetEntity->ShareComponent<StatsComponent>(), stats, modifierOperator, value);
}

}  // namespace Modifiers
