#pragma once

#include <glm/glm.hpp>
#include <memory>
#include <optional>
#include <vector>

#include "engine/core/event.h"
#include "engine/scene/scene_object.h"
#include "engine/tasks/promise.h"
#include "entity_world/systems/processing_system.h"
#include "foundation/identifiers/skill_id.h"
#include "modifiers/base/modifier_origin.h"
#include "modifiers/damage/damage_from_attack.h"

class CollectorSystem;
class DieSystem;
class HealthComponent;
class ProjectileSystem;
class PromiseWorld;

namespace JsonConfig::Model {
class HeroAndMonsterConfig;
}
namespace Modifiers {
class CollectionOfInteractions;
class Modifier;
struct WallHitConfig;
}  // namespace Modifiers
namespace Skills {
class Environment;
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
// damage, deaths. At most 50 characters in one frame, the others in the next. A run has one.
class DamageSystem final : public QueueProcessingSystem {
 public:
  struct Dependencies {
    PromiseWorld& promiseWorld;
    std::shared_ptr<ProjectileSystem> projectileSystem;
    std::shared_ptr<CollectorSystem> collectorSystem;
    std::shared_ptr<const JsonConfig::Model::HeroAndMonsterConfig> heroAndMonsterConfig;
    std::int64_t uidOfCharacterToControl;
    Skills::Environment& environment;
  };

  static DamageSystem& Instance();  // the running fight's; fails when there is none

  explicit DamageSystem(const Dependencies& dependencies);
  ~DamageSystem() override;
  void Prepare();  // loads the rules; the fight begins when the creation promise has resolved
  const Engine::Promise<>& CreationPromise() const { return creationPromise; }

  // A handler that fails is logged, and ends that call of its event.
  Engine::Event<const EntityBeHitEventArgs&> entityBeHitEventHandler;
  Engine::Event<const EntityImmuneToHitEventArgs&> entityImmuneToHitEventHandler;
  Engine::Event<const EntityHealthRecoveryArgs&> entityHealthRecoveryHandler;
  Engine::Event<const EntityDeathEventArgs&> entityDeathEventHandlerEarly;  // all of these before
  Engine::Event<const EntityDeathEventArgs&> entityDeathEventHandlerLate;   // any of these

  // What a hit, or a skill, puts on a character.
  using ModifierSource = Modifiers::ModifierSource;
  // The gate through which every description becomes a running modifier. None when the target is too heavy,
  // or for what takes effect at once.
  std::shared_ptr<Modifiers::Modifier> CreateModifier(const std::shared_ptr<Modifiers::ModifierInfo>& info,
                                                      const ModifierSource& source);
  void AddModifiersToCharacter(const DamageFromAttack::Infos& infos, const ModifierSource& source);

 protected:
  void Begin() override;
  void Process(Entity* entity) override;
  void End() override;

 private:
  Dependencies dependencies;
  std::unique_ptr<DieSystem> dieSystem;
  std::shared_ptr<const Modifiers::CollectionOfInteractions> modifierInteractionCollection;
  std::shared_ptr<const Modifiers::WallHitConfig> wallHitConfig;
  Engine::Promise<> creationPromise;
};
