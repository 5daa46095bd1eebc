#pragma once

#include <array>
#include <string_view>
#include <vector>

#include "battle_ui/input/button_skill_view.h"
#include "battle_ui/input/detect_input_press.h"
#include "battle_ui/input/joy_stick.h"
#include "engine/ui/controls/button.h"

namespace HeroStateMachines {
class DefaultUserInput;
}

// The player's thumbs on the running dungeon's hero. What they do is only noted. Once a frame, before the
// world moves, it becomes requests to the hero, together with the keys of a keyboard; afterwards those are
// taken back that have to be renewed while a control is held.
class UserButtonInputLayout final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "UserButtonInputLayout";

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;
  void Update() override;

 private:
  static constexpr std::size_t SKILL_COUNT = 3;

  // Thumbs.
  void ListenToButtons();
  void ListenToDirections();
  void OnJoyStickDrag(const glm::vec2& offset);
  void OnJoyStickFinish();

  // The hero.
  void OnAttachEntityToControl(Entity& entity);
  HeroStateMachines::DefaultUserInput* FindInput() const;  // none without a hero

  // A frame.
  void HandleInput();
  void HandleDirection(HeroStateMachines::DefaultUserInput& input);
  void HandleRun(HeroStateMachines::DefaultUserInput& input);
  void HandleAttack(HeroStateMachines::DefaultUserInput& input);
  void HandleSkills(HeroStateMachines::DefaultUserInput& input);
  void ResetValues();

  // When a boss lies open, the buttons finish it.
  void ListenToFinish();
  void OfferFinish();
  void TakeFinishBack();
  static void Finish();

  std::vector<Engine::Ref<ButtonSkillView>> btn_skills;
  Engine::Ref<ButtonSkillView> btn_heal;
  Engine::Ref<ButtonSkillView> btn_finish;  // hidden until it is offered
  Engine::Ref<Engine::Button> btn_jump;
  Engine::Ref<Engine::Button> btn_dash;
  Engine::Ref<Engine::Button> btn_attack;
  Engine::Ref<DetectInputPress> btn_moveLeft;
  Engine::Ref<DetectInputPress> btn_moveRight;
  Engine::Ref<::JoyStick> JoyStick;
  float joyStickThreshHold = 0.1f;  // so far the stick has to travel to turn the hero, in its radii

  Engine::Ref<Entity> entityToControl;
  Engine::Ref<Entity> otherEntityToControl;  // until what the developers' keys asked of it is taken back

  // Held.
  bool isLeftButtonHold = false;
  bool isRightButtonHold = false;
  bool isComboAttackButtonClick = false;
  glm::vec2 joyStickPrepost{0};  // where it last turned the hero; (0, 0) after a press
  bool isLatestInputLeft = false;

  // Tapped, until the next frame takes them up.
  bool isComboAttackButtonTapped = false;  // a slow frame sees no hold
  bool isDashButtonClick = false;
  bool isJumpButtonClick = false;
  bool isHealButtonClick = false;
  std::array<bool, SKILL_COUNT> isSkillButtonClick{};

  bool isFinishOffered = false;
};
