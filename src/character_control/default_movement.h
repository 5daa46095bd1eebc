#pragma once

#include <memory>

#include "character_control/hero.h"
#include "character_control/movement.h"

class ChangeMovingDirection;
class MovementComponent;
class RunRequest;

namespace HeroStateMachines {

// Runs one step after another: it is asked anew every frame.
class Move {
 public:
  explicit Move(std::shared_ptr<MovementComponent> movement) : movementComponent(std::move(movement)) {}

  void Perform(Direction direction, bool isBackward);  // backward, it faces the other way
  void Interrupt();                                    // what it asked for last

 private:
  std::shared_ptr<MovementComponent> movementComponent;
  std::shared_ptr<ChangeMovingDirection> changeMovingDirection;
  std::shared_ptr<RunRequest> followCurrentDirection;
};

// How one fighter moves, over its movement component. Made with make_shared.
class DefaultMovement final : public Movement, public std::enable_shared_from_this<DefaultMovement> {
 public:
  DefaultMovement(std::shared_ptr<MovementComponent> movement, std::shared_ptr<Hero> owner);
  void Prepare();  // hears of landings and ends of dashes from now on

  void Run(Direction direction, bool isBackward) override { move.Perform(direction, isBackward); }
  void Fall(float gravity) override;
  void AbortDash() override;

  bool IsInTheAir() const override;
  glm::vec2 CurrentVelocity() const override;

  Engine::Event<Movement&, const DashEndEventArgs&>& DashEndHandler() override { return dashEndHandler; }
  Engine::Event<Movement&, const FallEndEventArgs&>& FallEndHandler() override { return fallEndHandler; }

 private:
  void OnLanding();

  std::shared_ptr<MovementComponent> movementComponent;
  std::shared_ptr<Hero> hero;
  Move move;
  Engine::Event<Movement&, const DashEndEventArgs&> dashEndHandler;
  Engine::Event<Movement&, const FallEndEventArgs&> fallEndHandler;
};

}  // namespace HeroStateMachines
