/*
 * Tells why a skill is cast, as a tag with an optional hit. The constructor is private, so a new
 * value comes from one of the named factories, and only FromKilledByEnemy supplies a hit. Copies
 * share it through a pointer to const, so copying a source copies no vectors.
 */
#pragma once

#include <glm/glm.hpp>
#include <memory>
#include <vector>

#include "entity_world/movement/direction.h"

// Why a skill is cast. Cheap to copy.
class SkillCastingSource {
 public:
  enum class Source {
    UserInput,
    KilledByEnemy,
    EnemyDeath,
    AI,
    EntityCreation,
    DiePrepare,
    Finish,
    Resurrection,
    Suicide,
  };

  // The hit that killed the caster.
  struct KillingHit {
    Direction enemyFacingDirection;
    std::vector<glm::vec2> projectilesPosition;
    std::vector<glm::vec2> impactPositions;
  };

  static SkillCastingSource FromUserInput() { return {Source::UserInput}; }
  static SkillCastingSource FromKilledByEnemy(KillingHit hit);
  static SkillCastingSource FromEnemyDeath() { return {Source::EnemyDeath}; }
  static SkillCastingSource FromAI() { return {Source::AI}; }
  static SkillCastingSource FromEntityCreation() { return {Source::EntityCreation}; }
  static SkillCastingSource FromDiePrepare() { return {Source::DiePrepare}; }
  static SkillCastingSource FromFinish() { return {Source::Finish}; }
  static SkillCastingSource FromResurrection() { return {Source::Resurrection}; }
  static SkillCastingSource FromSuicide() { return {Source::Suicide}; }

  Source Src() const { return src; }
  // None for every source but KilledByEnemy.
  const KillingHit* Param() const { return param.get(); }

 private:
  // Not explicit, because the factories return a braced list such as {Source::AI}, which needs an
  // implicit conversion.
  SkillCastingSource(Source source, std::shared_ptr<const KillingHit> hit = nullptr)
      : src(source), param(std::move(hit)) {}

  Source src;
  // Param hands out a plain pointer to this hit, which stays valid only while this source or a
  // copy of it still holds it.
  std::shared_ptr<const KillingHit> param;
};
