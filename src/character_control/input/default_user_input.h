#pragma once

#include <memory>
#include <optional>

#include "character_control/user_input.h"

class MovementComponent;

namespace HeroStateMachines {

// The buttons of one fighter. Its controller presses them; a frame's order is: presses, the fighter's state
// machine, PostWorldUpdate, Update.
class DefaultUserInput final : public UserInput {
 public:
  // How long a jump and a dash wait to be taken up, in seconds. Even the shortest is seen once.
  DefaultUserInput(std::shared_ptr<const MovementComponent> movementComponent, float inputJumpLifetime,
                   float inputDashLifetime);

  // Presses. They are ignored while input is disabled.
  void StartRun();
  void SetRunDirection(Direction direction, bool isBackward);
  void StartComboAttack();
  void StartDash();
  void StartJump();  // can't be taken back
  void StartSkill(const ::SkillId& skillId);

  // What the game itself asks of the fighter, such as to rise again. Until that is taken up, presses don't
  // replace it and releases don't take it back. Only ReleaseAllInput does.
  void OrderSkill(const ::SkillId& skillId);

  // Releases, at any time.
  void StopRun() { isInputRun = false; }
  void SetBackward(bool enable) { isBackward = enable; }
  void StopComboAttack() { isInputAttack = false; }
  void StopDash() { dash.isPending = false; }
  void StopSkill();

  // The controls on the screen.
  void OnAttackButtonPressed();
  void OnAttackButtonReleased();
  void OnJoyStickDirectionJustChanged() { isJoyStickDirectionJustChanged = true; }

  // Every frame.
  void PostWorldUpdate();  // what has just happened is no longer new
  void Update(float dt);   // dashes and jumps grow old, in the world's time and not in the fighter's

  // What the state machine reads and takes up.
  bool IsInputRun() const override { return isInputRun; }
  Direction RunDirection() const override { return runDirection; }
  bool IsInputRunInOppositeDirection() const override;
  bool IsBackward() const override { return isBackward; }
  void SteerAhead() override;
  bool IsInputAttack() const override { return isInputAttack; }
  bool IsInputDash() const override { return dash.isPending; }
  void OnDashInputConsumed() override { dash.isPending = false; }
  bool IsInputJump() const override { return jump.isPending; }
  void OnJumpInputConsumed() override { jump.isPending = false; }
  bool IsInputSkill() const override { return isInputSkill; }
  const ::SkillId* SkillId() const override { return requestedSkill ? &*requestedSkill : nullptr; }
  void OnSkillCastingRequestConsumed() override;
  bool IsAttackJustPressed() const override;
  bool IsJoyStickDirectionJustChanged() const override { return isJoyStickDirectionJustChanged; }
  bool EnableInput() const override { return enableInput; }
  void SetEnableInput(bool on) override { enableInput = on; }
  void ReleaseAllInput() override;
  bool EnableLog() const override { return false; }

 private:
  struct BufferedRequest {
    float lifetime;
    float elapsed = 0;
    bool isPending = false;

    void Begin();
    void Age(float dt);
  };

  std::shared_ptr<const MovementComponent> movementComponent;
  BufferedRequest jump;
  BufferedRequest dash;
  bool isInputRun = false;
  Direction runDirection{};  // none until the first request
  bool isBackward = false;
  bool isInputAttack = false;
  bool isInputSkill = false;
  bool isSkillOrdered = false;
  std::optional<::SkillId> requestedSkill;
  bool enableInput = true;
  int attackButtonPressCounter = 0;            // not yet released
  int recognizedAttackButtonPressCounter = 0;  // of those, while the last one is new
  bool isJoyStickDirectionJustChanged = false;
};

}  // namespace HeroStateMachines
