#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "engine/scene/ref.h"
#include "entity_world/entities/component.h"
#include "foundation/identifiers/skill_id.h"
#include "skills/config/projectiles/lifetime.h"

class Entity;
class ProjectileCollisionComponent;
class StatsComponent;
class TimeScaleComponent;

namespace Skills {
class Character;
class Skill;
}  // namespace Skills

// A projectile in flight: who launched it, how old it is and when it ends. It ages in its caster's time. Its
// entity owns it and its skill shares it, so it can be asked after its entity and its caster have gone.
class ProjectileComponent final : public IComponent {
 public:
  // Which hits it blocks when it serves as a shield.
  enum class BlockDirection { Front, Any };
  using Lifetimes = std::vector<std::shared_ptr<Skills::Lifetime>>;

  // One rule by which it ends.
  class LifetimeLogic {
   public:
    virtual ~LifetimeLogic() = default;
    // Asked once a frame, and no more once it is over.
    virtual bool IsOver(float projectileAge, const ProjectileCollisionComponent& contacts) = 0;
  };

  ProjectileComponent(::Entity& entity, Skills::Character& parentCharacter, Skills::Skill& parentSkill,
                      std::shared_ptr<TimeScaleComponent> parentEntityTimeScaleComponent, Lifetimes lifetimes,
                      BlockDirection blockDirection);
  ~ProjectileComponent() override;

  // In order: the first lifetime that is over ends it, and the others aren't asked any more.
  void Update(float dt, const ProjectileCollisionComponent& contacts);
  void Destroy();  // takes its entity out of the world; nothing the second time

  Engine::Ref<::Entity> Entity() const { return entity; }
  Engine::Ref<Skills::Character> ParentCharacter() const { return parentCharacter; }
  Engine::Ref<Skills::Skill> ParentSkill() const { return parentSkill; }
  const std::optional<SkillId>& IdOfParentSkill() const { return idOfParentSkill; }
  const TimeScaleComponent& ParentEntityTimeScaleComponent() const { return *parentEntityTimeScaleComponent; }

  float AgeInSeconds() const { return ageInSeconds; }
  float LifetimeInSeconds() const { return lifetimeInSeconds; }  // 0 when no time ends it
  bool IsLifetimeEnd() const { return lifetimeConfigAtEndOfLifetime != nullptr; }
  bool IsDestroyed() const { return isDestroyed; }
  // The lifetime that ended it; none while it lives.
  const std::shared_ptr<const Skills::Lifetime>& LifetimeConfigAtEndOfLifetime() const {
    return lifetimeConfigAtEndOfLifetime;
  }

  int AttackValue() const { return attackValue; }  // what it takes off an enemy projectile's hp
  int BlockCount() const;                          // by its caster's stat, as that is now
  BlockDirection ShowBlockDirection() const { return blockDirection; }

 private:
  Engine::Ref<::Entity> entity;
  Engine::Ref<Skills::Character> parentCharacter;
  Engine::Ref<Skills::Skill> parentSkill;
  std::optional<SkillId> idOfParentSkill;
  std::shared_ptr<TimeScaleComponent> parentEntityTimeScaleComponent;
  std::shared_ptr<const StatsComponent> statsOfParent;
  Lifetimes lifetimes;
  std::vector<std::unique_ptr<LifetimeLogic>> lifetimeLogics;  // one for each
  std::shared_ptr<const Skills::Lifetime> lifetimeConfigAtEndOfLifetime;
  BlockDirection blockDirection;
  float ageInSeconds = 0;
  float lifetimeInSeconds = 0;
  int attackValue = 0;
  bool isDestroyed = false;
};

template <>
inline constexpr std::pair<ProjectileComponent::BlockDirection, std::string_view>
    ENUM_NAMES<ProjectileComponent::BlockDirection>[] = {
        {ProjectileComponent::BlockDirection::Front, "Front"},
        {ProjectileComponent::BlockDirection::Any, "Any"},
};
