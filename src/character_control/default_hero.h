/*
 * Holds the counters and events through which a state machine follows one fighter. Charges start
 * full, go down when consumed and are refilled to their maximum by the Recover methods, while the
 * jump order is counted separately. Most questions about attacks have fixed answers here; whether
 * a jump is available is asked of the character.
 */
#pragma once

#include <memory>

#include "character_control/hero.h"
#include "engine/scene/ref.h"

class HealthComponent;
class MovementComponent;

namespace Skills {
class Character;
}

namespace HeroStateMachines {

// The bookkeeping of one fighter, over its components. Made with make_shared.
class DefaultHero final : public Hero, public std::enable_shared_from_this<DefaultHero> {
 public:
  // The hero shares ownership of the movement and health components, but holds the entity and the
  // character only through an Engine::Ref.
  struct Parts {
    ::Entity& entity;
    Skills::Character& character;
    std::shared_ptr<MovementComponent> movement;
    std::shared_ptr<HealthComponent> health;
  };
  explicit DefaultHero(const Parts& parts);
  void Prepare();  // hears of deaths and states from now on

  void NotifyResurrection();

  ::Entity& Entity() const override { return *entity; }

  bool HasEnoughJumpCharge() const override { return jumpCharge > 0; }
  void ConsumeJumpCharge(int count) override;
  // Refills to the maximum however much was left, so recovering twice gives no extra jump.
  void RecoverJumpCharge() override { jumpCharge = MAX_JUMP_CHARGE; }
  bool HasEnoughAirDashCharge() const override { return remainingAirDashCharge > 0; }
  void ConsumeAirDashCharge() override;
  void RecoverAirDashCharge() override { remainingAirDashCharge = MAX_AIR_DASH_CHARGE; }

  int JumpOrder() const override { return jumpOrder; }
  // Consuming a jump charge does not change the order, so whoever performs the jump has to call
  // both.
  void IncreaseJumpOrder() override { ++jumpOrder; }
  void ResetJumpOrder() override { jumpOrder = 0; }
  // Derived from the charge, so it needs no reset of its own: 1 - 1 = 0 before an air dash, 1 - 0
  // = 1 after it, and 0 again once the charge has recovered.
  int AirDashOrder() const override { return MAX_AIR_DASH_CHARGE - remainingAirDashCharge; }

  void FaceOppositeDirection() override;

  bool IsComboAttack1Available() const override { return false; }
  bool IsComboAttack2Available() const override { return true; }
  bool IsComboAttack3Available() const override { return true; }
  bool IsComboAttack4Available() const override { return true; }
  bool IsComboAttack5Available() const override { return true; }
  bool IsDashAttackAvailable() const override { return true; }
  bool IsJumpAttack1Available() const override { return true; }
  bool IsJumpAttack2Available() const override { return true; }
  bool IsDashEquipped() const override { return true; }
  bool IsJumpAvailable() const override;

  Engine::Event<Hero&, const DieEventArgs&>& DieHandler() override { return dieHandler; }
  Engine::Event<Hero&, const ResurrectionEventArgs&>& ResurrectionHandler() override {
    return resurrectionHandler;
  }
  Engine::Event<const ModifierStateEventArgs&>& ModifierStateHandler() override {
    return modifierStateHandler;
  }

 private:
  static constexpr int MAX_JUMP_CHARGE = 2;
  static constexpr int MAX_AIR_DASH_CHARGE = 1;

  Engine::Ref<::Entity> entity;
  Engine::Ref<Skills::Character> character;
  std::shared_ptr<MovementComponent> movementComponent;
  std::shared_ptr<HealthComponent> healthComponent;

  int jumpCharge = MAX_JUMP_CHARGE;
  int remainingAirDashCharge = MAX_AIR_DASH_CHARGE;
  int jumpOrder = 0;

  Engine::Event<Hero&, const DieEventArgs&> dieHandler;
  Engine::Event<Hero&, const ResurrectionEventArgs&> resurrectionHandler;
  Engine::Event<const ModifierStateEventArgs&> modifierStateHandler;
};

}  // namespace HeroStateMachines
