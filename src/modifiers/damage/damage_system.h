#pragma once

#include <glm/glm.hpp>
#include <memory>
#include <vector>

#include "engine/core/event.h"
#include "engine/tasks/promise.h"
#include "entity_world/systems/processing_system.h"
#include "modifiers/base/modifier_origin.h"
#include "modifiers/damage/damage_from_attack.h"

class CollectorSystem;
class DieSystem;
class HealthComponent;
class ProjectileSystem;

namespace JsonConfig::Model {
class HeroAndMonsterConfig;
}
namespace Modifiers {
class Modifier;
}

// The caster is none when it has gone.

struct EntityBeHitEventArgs {  // all hits on one target in one frame
  Entity* caster;              // of the first
  Entity* target;
  float healthDrop;
  float damage;
  bool isCritical;  // any of them
};

struct EntityImmuneToHitEventArgs {
  Entity* caster;
  Entity* target;
};

struct EntityDeathEventArgs {
  Entity* byWhom;
  Entity* entity;
  std::vector<glm::vec2> projectilesPosition;
  std::vector<glm::vec2> impactPositions;
  Skills::DeathBehavior deathBehavior = Skills::DeathBehavior::Neutral;
  bool isSuicide = false;
};

struct EntityHealthRecoveryArgs {
  Entity* entity;
  const std::vector<int>& healthRecoveryHistory;  // during the call only
};

// Resolves the hits and heals of a frame, when all skills, projectiles and movement have run: modifiers,
// damage, deaths. At most 50 characters in one frame, the others in the next. What fails is logged, and the
// rest goes on. A run has one.
class DamageSystem final : public QueueProcessingSystem, public std::enable_shared_from_this<DamageSystem> {
 public:
  struct Dependencies {
    PromiseWorld& promiseWorld;
    Skills::Environment& environment;
    std::shared_ptr<const ProjectileSystem> projectileSystem;
    std::shared_ptr<const CollectorSystem> collectorSystem;
    std::shared_ptr<const JsonConfig::Model::HeroAndMonsterConfig> heroAndMonsterConfig;
    std::int64_t uidOfCharacterToControl = 0;
  };

  static DamageSystem& Instance();  // the running fight's; fails when there is none

  explicit DamageSystem(Dependencies dependencies);
  ~DamageSystem() override;
  void Prepare();  // loads the rules for modifiers, without which no fight may begin
  const Engine::Promise<>& CreationPromise() const { return creationPromise; }
  ::DieSystem& DieSystem() const { return *dieSystem; }  // how bosses end

  // A handler that fails ends that call of its event.
  Engine::Event<const EntityBeHitEventArgs&> entityBeHitEventHandler;
  Engine::Event<const EntityImmuneToHitEventArgs&> entityImmuneToHitEventHandler;
  Engine::Event<const EntityHealthRecoveryArgs&> entityHealthRecoveryHandler;
  Engine::Event<const EntityDeathEventArgs&> entityDeathEventHandlerEarly;  // all of these before
  Engine::Event<const EntityDeathEventArgs&> entityDeathEventHandlerLate;   // any of these

  // The gate through which every description becomes a running modifier. None when the target is too heavy,
  // or for what takes effect at once.
  std::shared_ptr<Modifiers::Modifier> CreateModifier(
      const std::shared_ptr<const Modifiers::ModifierInfo>& info, const Modifiers::ModifierSource& source);
  // Each with its chance, on the caster or on the target.
  void AddModifiersToCharacter(const DamageFromAttack::Infos& infos, const Modifiers::ModifierSource& source);

 protected:
  void Begin() override;
  void Process(Entity* entity) override;
  void End() override;

 private:
  // What all hits on one target in one frame come to.
  struct Toll {
    float damage = 0;
    float healthDrop = 0;
    bool isCritical = false;
    bool isReported = true;
    Skills::DeathBehavior deathBehavior = Skills::DeathBehavior::Neutral;  // of the last one
  };

  void ResolveHits(Entity& target, HealthComponent& health);
  void Resolve(const DamageFromAttack& damage, Entity& target, Toll& toll);
  int CalculateDamage(const DamageFromAttack::Hit& hit, const Entity& target, Toll& toll) const;
  void AddModifiers(const DamageFromAttack& damage, Skills::OnHitPhase phase, Entity& target);
  void GenerateAetherAndAddToCaster(const DamageFromAttack::Hit& hit) const;
  void AnnounceDeath(Entity& target, const DamageFromAttack::Hit& firstHit, const Toll& toll);

  Dependencies dependencies;
  Modifiers::ModifierServices modifierServices;
  std::shared_ptr<::DieSystem> dieSystem;
  Engine::Promise<> creationPromise;
};
