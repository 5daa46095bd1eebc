/*
 * Gives tests a skill that launches nothing by itself and turns the callbacks of its projectiles
 * into lines of text, in the order they arrive.
 */
#pragma once

#include <algorithm>

#include "support/battle_test.h"

// Writes down what it hears of its projectiles.
class Volley final : public Skills::Skill {
 public:
  explicit Volley(Skills::Character& fighter)
      : Skill(fighter, nullptr,
              {SkillId("1_NormalAttack1_1"), SkillCastingSource::FromUserInput(), 100, 100,
               AcceptWindow(0, 0)}) {}

  void OnFinish(Skills::Character&) override {}
  void OnProjectileHitTargets(ProjectileComponent&, const std::vector<Skills::Character*>& hitTargets,
                              const std::vector<float>& weights,
                              const std::vector<glm::vec2>& impactPositions) override {
    for (std::size_t i = 0; i < hitTargets.size(); ++i) {
      log.push_back(
          fmt::format("hit {} at {:.2f} weighs {}", hitTargets[i]->Id(), impactPositions[i].x, weights[i]));
    }
    // Runs once per call, after all its lines are written, and comes last because it may throw or
    // let go of this very skill.
    if (whenHit) whenHit();
  }
  void OnProjectileContactTargets(ProjectileComponent&,
                                  const std::vector<Skills::Character*>& hitTargets) override {
    log.push_back(fmt::format("touches {}", hitTargets.size()));
  }
  void OnProjectileHitObstacles(ProjectileComponent&,
                                const std::vector<Engine::Ref<Engine::SceneObject>>& hitObstacles) override {
    // Names just the first obstacle and needs the list to hold at least one.
    log.push_back("meets " + hitObstacles.front()->name);
  }
  void OnSuccessulShieldBlock(ProjectileComponent&) override { log.push_back("blocks"); }
  void OnProjectileDestroy(ProjectileComponent& projectile) override {
    // Relies on a lifetime having ended the projectile, as its config is read unchecked.
    log.push_back("ends by " + projectile.LifetimeConfigAtEndOfLifetime()->lifetimeType);
  }

  std::vector<std::string> Take() { return std::exchange(log, {}); }
  // Empties the whole log, so endings and touches logged so far are lost along with the hits.
  int TakeHits() {
    const auto taken = Take();
    return static_cast<int>(
        std::ranges::count_if(taken, [](const auto& line) { return line.starts_with("hit"); }));
  }

  std::function<void()> whenHit;

 protected:
  Projectiles LaunchProjectiles(const Event&) override { return {}; }

 private:
  std::vector<std::string> log;
};
