/*
 * Decides when a projectile ends. The constructor builds one logic for each configured lifetime,
 * at the same index, and Update adds to the age and asks them in order until one is over. That
 * lifetime is kept as the cause of the end, from which the projectile system chooses what to tell
 * the skill. The logics judge by the age and by the contacts of the current frame, so those must
 * be complete before Update is called.
 */
#include "projectiles/projectile_component.h"

#include <algorithm>

#include "entity_world/entities/entity.h"
#include "game_data/stats/stats_component.h"
#include "projectiles/hits/projectile_collision_component.h"
#include "skills/framework/character.h"

namespace {

template <class Config>
class LogicOf : public ProjectileComponent::LifetimeLogic {
 public:
  // Throws std::bad_cast when the lifetime isn't a Config, so the type it reports in
  // CreateLifetimeLogic must agree with its real class.
  explicit LogicOf(const Skills::Lifetime& lifetime) : config(dynamic_cast<const Config&>(lifetime)) {}

 protected:
  const Config& config;  // the projectile holds it
};

class DurationLifetimeLogic final : public LogicOf<Skills::DurationLifetime> {
 public:
  using LogicOf::LogicOf;
  bool IsOver(float projectileAge, const ProjectileCollisionComponent&) override {
    // Reaching the limit is enough: with a limit of 2 seconds it ends at age 2.0.
    return projectileAge >= config.ShowLifetimeSeconds();
  }
};

// The damage ticker knows the count: it lets no further hit through.
class HitCountLifetimeLogic final : public LogicOf<Skills::HitCountLifetime> {
 public:
  using LogicOf::LogicOf;
  bool IsOver(float, const ProjectileCollisionComponent& contacts) override {
    return contacts.IsMaxHitCountReached();
  }
};

class ContactLifetimeLogic final : public LogicOf<Skills::ContactLifetime> {
 public:
  using LogicOf::LogicOf;
  bool IsOver(float projectileAge, const ProjectileCollisionComponent& contacts) override {
    // The age must be past the delay: with a delay of 0.5 an enemy touched at age 0.5 doesn't end
    // it yet, but one still in contact a frame later does.
    return projectileAge > config.delay && !contacts.ContactedEnemyCharacters().empty();
  }
};

class ObstacleContactLifetimeLogic final : public LogicOf<Skills::ObstacleContactLifetime> {
 public:
  using LogicOf::LogicOf;
  bool IsOver(float, const ProjectileCollisionComponent& contacts) override {
    const auto counts = [this](const auto& obstacle) {
      // The obstacle's whole name is looked for inside the filter, with case: a filter of
      // "Wall,Rock" counts an obstacle named "Rock" but not one named "Rock2".
      return config.filter.find(obstacle->name) != std::string::npos;
    };
    return std::ranges::any_of(contacts.CollidedObstacles(), counts);
  }
};

class AtkAndHpLifetimeLogic final : public LogicOf<Skills::AtkAndHpLifetime> {
 public:
  explicit AtkAndHpLifetimeLogic(const Skills::Lifetime& lifetime) : LogicOf(lifetime), hp(config.hp) {}
  // Each call takes hp away for good, so it must not be asked twice for the same contacts. With hp
  // 10, two enemies of attack 4 in one frame leave 2, and a third ends it.
  bool IsOver(float, const ProjectileCollisionComponent& contacts) override {
    for (const ProjectileComponent* const enemy : contacts.CollidedEnemyProjectiles()) {
      hp -= enemy->AttackValue();
    }
    return hp <= 0;
  }

 private:
  int hp;
};

std::unique_ptr<ProjectileComponent::LifetimeLogic> CreateLifetimeLogic(const Skills::Lifetime& lifetime) {
  switch (lifetime.ShowLifetimeType()) {
    case Skills::LifetimeType::Duration:
      return std::make_unique<DurationLifetimeLogic>(lifetime);
    case Skills::LifetimeType::HitCount:
      return std::make_unique<HitCountLifetimeLogic>(lifetime);
    case Skills::LifetimeType::Contact:
      return std::make_unique<ContactLifetimeLogic>(lifetime);
    case Skills::LifetimeType::ObstacleContact:
      return std::make_unique<ObstacleContactLifetimeLogic>(lifetime);
    case Skills::LifetimeType::AtkAndHp:
      return std::make_unique<AtkAndHpLifetimeLogic>(lifetime);
  }
  throw Engine::NotSupportedException("Cannot create lifetime logic of type " + lifetime.lifetimeType);
}

}  // namespace

ProjectileComponent::ProjectileComponent(::Entity& own, Skills::Character& character, Skills::Skill& skill,
                                         std::shared_ptr<TimeScaleComponent> timeScale, Lifetimes rules,
                                         BlockDirection blocked)
    : entity(own),
      parentCharacter(character),
      parentSkill(skill),
      idOfParentSkill(character.FindSkillId(skill)),
      parentEntityTimeScaleComponent(std::move(timeScale)),
      statsOfParent(character.Entity().ShareComponent<StatsComponent>()),
      lifetimes(std::move(rules)),
      blockDirection(blocked) {
  for (const auto& lifetime : lifetimes) {
    lifetimeLogics.push_back(CreateLifetimeLogic(*lifetime));
    // Copied out of the configs so that others can ask the projectile itself. Without an AtkAndHp
    // lifetime attackValue stays 0, and it wears no enemy projectile out.
    if (const auto* const duration = dynamic_cast<const Skills::DurationLifetime*>(lifetime.get())) {
      lifetimeInSeconds = duration->ShowLifetimeSeconds();
    } else if (const auto* const fighting = dynamic_cast<const Skills::AtkAndHpLifetime*>(lifetime.get())) {
      attackValue = fighting->atk;
    }
  }
}

ProjectileComponent::~ProjectileComponent() = default;

void ProjectileComponent::Update(float dt, const ProjectileCollisionComponent& contacts) {
  ageInSeconds += dt;
  // Once a lifetime has ended it, later calls add to the age but ask nothing, so the first cause
  // stays.
  for (std::size_t i = 0; i < lifetimes.size() && !IsLifetimeEnd(); ++i) {
    if (lifetimeLogics[i]->IsOver(ageInSeconds, contacts)) lifetimeConfigAtEndOfLifetime = lifetimes[i];
  }
}

void ProjectileComponent::Destroy() {
  if (isDestroyed) return;
  // Set before Delete, so that a call coming back here on the way does nothing.
  isDestroyed = true;
  if (entity) entity->Delete();
}

int ProjectileComponent::BlockCount() const {
  const Stats* const block = statsOfParent->CharacterStats().FindStats(StatsType::ShieldBlock);
  return block == nullptr ? 0 : block->BakedIntValue();
}
