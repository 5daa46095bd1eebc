#pragma once

#include "engine/scene/scene_object.h"
#include "entity_world/entities/entity.h"
#include "modifiers/base/lifetime.h"
#include "modifiers/base/modifier.h"
#include "modifiers/base/modifier_effects.h"
#include "modifiers/base/modifier_info.h"
#include "modifiers/base/modifier_origin.h"
#include "modifiers/base/stat_change.h"
#include "modifiers/base/sub_actions.h"
#include "skills/framework/character.h"

class GameObjectComponent;

namespace HeroStateMachines {
class Animation;
}

namespace Modifiers {

// What all running modifiers have in common: they take effect after a delay, as the main one of their
// character or under a stronger one, show their effects, end with their lifetimes and leave no trace. A kind
// says in the small functions at the end what it does.
class BaseModifier : public Modifier, public std::enable_shared_from_this<BaseModifier> {
 public:
  explicit BaseModifier(const ModifierOrigin& origin);

  std::string Name() const override;
  ModifierType Type() const final { return info->ShowType(); }
  ModifierAttachType ShowAttachType() const final { return attachType; }

  void Update(float dt) final;
  void LateUpdate(float dt) final;
  bool IsFinish() const final;

  void OnReplaceOtherModifiers(Skills::Character& target, const Others& others) final;
  void OnAttachAsMain(Skills::Character& target) final;
  bool OnAttachAsSub(Skills::Character& target) final;
  void OnBeReplaced(Skills::Character&) override { Leave(); }
  void OnDetach(Skills::Character&) override { Leave(); }

 protected:
  // What it was made from. The info owns the configuration.
  const std::shared_ptr<const ModifierInfo> info;
  const ModifierServices services;
  const Engine::Ref<Entity> casterEntity;
  const Engine::Ref<Entity> targetEntity;  // whom it changes, also when a hit lays it on its caster

  std::string NameAndAttachType() const;
  Skills::Character& Target() const { return *character; }  // once it is attached
  HeroStateMachines::Animation& TargetAnimation() const;
  GameObjectComponent& TargetBody() const;
  const Engine::SceneObject& TargetModel() const;

  // Lifetimes: the first that ends ends it. They begin when it takes effect, and a duration is then longer by
  // the delay once more.
  DurationBasedLifetime& EndAfter(float seconds);
  void End() { ownEnd.End(); }

  // Stats of the target. Changes last until it goes.
  Stats* FindTargetStats(StatsType type) const;  // none where the target doesn't have it
  Stats& RequireTargetStats(StatsType type) const;
  void ChangeStats(Stats& stats, StatsModifierOperator modifierOperator, float value);

  bool IsInEffect() const { return isBegun && !hasLeft; }
  // Leaves no trace on its target, though it may not have ended yet. Of what a kind does, only
  // OnLateUpdate goes on.
  void Leave();

  // ---- what a kind does ----
  virtual void OnDelayedAttachAsMain(Skills::Character& target) = 0;  // takes effect; when it fails it ends
  virtual void OnUpdate(float) {}                                     // while it is in effect
  virtual void OnLateUpdate(float) {}                                 // in every frame, also before and after
  virtual void Undo() {}  // puts back what it has changed: once, and only what took effect
  virtual void OnVfxTemplateSpawn(const Skills::SpawnTemplate&) {}
  virtual float LyingDurationAsSub() const;  // by which a lying character lies longer; fails if it has none

 private:
  void TakeEffect(float dt);
  void Begin();
  void StartVfx();
  bool Perform(const ActionDetails& action, const Modifier& main);
  void LieLonger(float seconds);

  const float delayToApply;
  ModifierAttachType attachType = ModifierAttachType::Main;
  Engine::Ref<Skills::Character> character;
  float elapsed = 0;
  bool isBegun = false;
  bool hasLeft = false;

  std::vector<std::unique_ptr<Lifetime>> mainLifetimes;
  UnpredictableDurationLifetime ownEnd;
  SubActions subActions;
  std::vector<StatChange> statChanges;
  ModifierEffects effects;
};

}  // namespace Modifiers
