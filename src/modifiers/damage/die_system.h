#pragma once

#include <cstdint>
#include <memory>

#include "engine/core/event.h"
#include "engine/scene/ref.h"

class DamageSystem;
class Entity;
class PromiseWorld;
struct EntityBeHitEventArgs;

namespace Skills {
class EquippedSkill;
class Skill;
}  // namespace Skills

// How a boss ends. Ordinary skills leave it a little health. It then lies open, and the player, who can only
// run any more, is offered the finishing move that the hero has for this boss. Of several bosses the latest
// counts. A step for which someone or some skill is missing does nothing.
class DieSystem final : public std::enable_shared_from_this<DieSystem> {
 public:
  // The hero is known by its unique id.
  DieSystem(PromiseWorld& promiseWorld, DamageSystem& damageSystem, std::int64_t uidOfCharacterToControl);
  void Prepare();  // hears of who comes and who is hit from now on

  // The steps, in their order.
  void TriggerVulnerableState();                          // the boss opens its guard
  void TriggerVulnerableStateAndStartDistanceTracking();  // once it lies there, finishing is offered
  void CastFinishSkill();                                 // nothing while the hero is at it

  void Update();  // once in every damage pass

  static bool IsBoss(const Entity& creature);  // a small one too

  // For the player's pad. When finishing is offered, all its buttons but jump and dash call CastFinishSkill,
  // and those two do nothing. Who strays too far from the boss loses the button for it, for good. When the
  // boss is dead and the hero done with it, others may still be there, and the buttons are what they were.
  Engine::Event<> finishOffered;
  Engine::Event<> finishOutOfReach;
  Engine::Event<> finishOver;

 private:
  using Skill = std::shared_ptr<const Skills::EquippedSkill>;

  void OnEntityCreation(Entity& creature);
  void OnEntityBeHit(const EntityBeHitEventArgs& hit);

  // The boss has one for each hero, and the hero one for each boss.
  Skill FindDiePrepareSkill() const;
  Skill FindFinishSkill() const;

  void TrackDistance();
  void AwaitOpenGuard();
  void StartDistanceTracking();
  void AwaitFinish();

  PromiseWorld& promiseWorld;
  DamageSystem& damageSystem;  // the owner
  std::int64_t uidOfCharacterToControl;
  Engine::Ref<Entity> hero;
  Engine::Ref<Entity> boss;

  bool isOpenGuardAwaited = false;
  std::shared_ptr<const Skills::Skill> ongoingGuardBreakSkill;  // none before it has begun
  bool shouldTrackDistance = false;
  float finishDistance = 3;
  bool isFinishOffered = false;
  bool isFinishAsked = false;
};
