#pragma once

#include <any>
#include <map>
#include <memory>
#include <optional>

#include "foundation/text/enum_names.h"
#include "skills/framework/skill.h"
#include "skills/overlap/collider.h"
#include "skills/overlap/hit_filters.h"

namespace Skills {

// A projectile without an entity, for whoever drives it himself: it asks a Collision whom it covers. The
// projectiles that fights launch are entities.
class Projectile {
 public:
  using Characters = std::vector<Character*>;
  enum class ExtraName { EventFrame };

  Projectile(Skill& parentSkill, const Collision& world, int maxEnemies, float secondsBeforeItHits = 0);
  virtual ~Projectile() = default;

  Characters Update(float dt);  // gives those whom it hits now, the nearest to its caster first
  void Destroy();               // nothing the second time
  virtual bool IsFinish() const = 0;
  float AgeInSeconds() const { return elapsed; }

  virtual glm::vec3 Position() const = 0;
  virtual void SetPosition(const glm::vec3& position) = 0;

  void PutExtras(ExtraName name, std::any value) { extras[name] = std::move(value); }
  const std::any& GetExtras(ExtraName name) const;  // fails for a missing one

 protected:
  virtual ZevoCollider& GetCollider() = 0;
  virtual void UpdateTrajectory(float dt) = 0;
  virtual Characters PickInterestedOnesFrom(const Characters& characters) = 0;
  virtual Characters FindAdditionalCollidedCharacters() { return {}; }  // counted when it covers an enemy
  virtual bool ShouldFilterMaxEnemyHitCount() const { return true; }
  virtual void OnDestroy() {}

  const Engine::Ref<Skill> skill;

 private:
  Characters FindEnemies();
  bool TakesOn(Character& enemy);

  const Collision& collision;
  int maxEnemyHitCount;
  float delayHandleObjectCollision;
  std::vector<Engine::Ref<Character>> hitEnemiesSoFar;
  std::map<ExtraName, std::any> extras;
  bool isDestroyed = false;
  float elapsed = 0;
};

// How a blow moves with its caster, or doesn't.
class Trajectory {
 public:
  virtual ~Trajectory() = default;
  virtual glm::vec3 AdjustCharacterPositionParam(const glm::vec3& current,
                                                 const glm::vec3& atCreation) const = 0;
  virtual void Update(float dt, Projectile& projectile, const glm::vec3& currentPosition) = 0;
};

// Stays where the blow began.
class StandStillTrajectory final : public Trajectory {
 public:
  glm::vec3 AdjustCharacterPositionParam(const glm::vec3&, const glm::vec3& atCreation) const override {
    return atCreation;
  }
  void Update(float dt, Projectile& projectile, const glm::vec3& currentPosition) override;

 private:
  std::optional<glm::vec3> position;
};

// A blow beside its caster. It hits everybody once.
class MeleeBlow final : public Projectile {
 public:
  MeleeBlow(Character& caster, Skill& skill, const Collision& collision,
            std::shared_ptr<ZevoCollider> collider, float timeToLive);

  std::shared_ptr<Trajectory> trajectory;  // with its caster when there is none

  bool IsFinish() const override { return AgeInSeconds() >= timeToLive; }
  void AdjustTimeToLive(float seconds) { timeToLive = seconds; }
  glm::vec3 Position() const override { return collider->WorldPosition(); }
  void SetPosition(const glm::vec3& position) override { collider->SetWorldPosition(position); }

 protected:
  ZevoCollider& GetCollider() override { return *collider; }
  void UpdateTrajectory(float dt) override;
  Characters PickInterestedOnesFrom(const Characters& characters) override {
    return damageFilter.FilterForThisHit(characters);
  }
  bool ShouldFilterMaxEnemyHitCount() const override { return false; }

 private:
  Engine::Ref<Character> character;
  std::shared_ptr<ZevoCollider> collider;
  float timeToLive;
  glm::vec3 positionAtCreation;
  MeleeDamageFilter damageFilter;
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::Projectile::ExtraName, std::string_view>
    ENUM_NAMES<Skills::Projectile::ExtraName>[] = {{Skills::Projectile::ExtraName::EventFrame, "EventFrame"}};
