/*
 * Gathers touches in flags and turns them, with the keys, into calls on the hero's
 * DefaultUserInput. The logic's polling signal runs HandleInput, which reads the flags; its signal
 * after the world's update runs ResetValues, which withdraws the requests, so a held control is
 * asked for again in the next frame. Update attaches the hero once the logic names one, and until
 * then both do nothing. While the die system offers a finish, the attack and skill controls cast
 * it instead, and dashes and jumps are dropped.
 */
#include "battle_ui/input/user_button_input_layout.h"

#include "battle_ui/input/developer_keys.h"
#include "battle_ui/input/keys.h"
#include "battle_ui/input/press_feedback.h"
#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "dungeon/run/logic_interface.h"
#include "engine/core/clock.h"
#include "engine/scene/field_list.h"
#include "entity_world/components/time_scale_component.h"
#include "entity_world/movement/direction.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/utils.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/damage_system.h"
#include "modifiers/damage/die_system.h"
#include "skills/binding/equipped_skills_component.h"
#include "skills/binding/skill_component.h"

using Engine::Key;
using HeroStateMachines::DefaultUserInput;

namespace {

// Whether a control was tapped; the tap is used up.
bool Take(bool& click) { return std::exchange(click, false); }

// Built from the group of the hero's character, not looked up among the equipped skills: group 7
// gives {7, Healing, 1, 1}.
SkillId HealingOf(const Entity& hero) {
  const int group = hero.Require<Skills::SkillComponent>().Character().CharacterId().GroupId();
  return {group, SkillCategory::Healing, 1, 1};
}

// Of the hero's active skills, counted from 1.
std::optional<SkillId> GetActiveSkill(const Entity& entity, int skillSlot) {
  const auto& equipped = entity.Require<Skills::EquippedSkillsComponent>().EquippedSkills();
  // With two active skills, slot 3 gives none; callers then leave the button without a skill or
  // ignore the tap.
  if (skillSlot > equipped.GetActiveCount()) return std::nullopt;
  return equipped.GetActive(skillSlot).SkillId();
}

// Dashes and jumps wait until they are taken up or too old. Taps on the others wait while a blow freezes the
// fighter, and then this is false.
bool TakeRequestsBack(const Entity& fighter) {
  DefaultUserInput& input = fighter.Require<HeroStateMachines::HeroStateMachineComponent>().UserInput();
  input.StopRun();
  input.SetBackward(false);
  // Tested only after the run and the backward step are withdrawn, so those end even for a frozen
  // fighter.
  if (fighter.Require<TimeScaleComponent>().IsPaused()) return false;
  input.StopComboAttack();
  input.StopSkill();
  return true;
}

}  // namespace

void UserButtonInputLayout::Fields(Engine::FieldList& fields) {
  fields.Parts("btn_skill", btn_skills, SKILL_COUNT);
  fields.Part("btn_heal", btn_heal);
  fields.Part("btn_finish", btn_finish);
  fields.Part("btn_jump", btn_jump);
  fields.Part("btn_dash", btn_dash);
  fields.Part("btn_attack", btn_attack);
  fields.Part("btn_moveLeft", btn_moveLeft);
  fields.Part("btn_moveRight", btn_moveRight);
  fields.Part("JoyStick", JoyStick);
  fields("joyStickThreshHold", joyStickThreshHold);
}

void UserButtonInputLayout::OnCreated() {
  ListenToButtons();
  ListenToDirections();
  ListenToFinish();
  // The run's logic must be there before this component is created. Its callbacks hold a Ref and
  // test it, so that they do nothing once the layout is gone.
  LogicInterface& logic = **Logic::instance;
  logic.OnAfterUpdateWorld().Subscribe([self = Engine::Ref(*this)](float) {
    if (self) self->ResetValues();
  });
  logic.OnInputPolling().Subscribe([self = Engine::Ref(*this)](float) {
    if (self) self->HandleInput();
  });
}

// ---- thumbs ----

void UserButtonInputLayout::ListenToButtons() {
  for (std::size_t slot = 0; slot < SKILL_COUNT; ++slot) {
    btn_skills.at(slot)->ListenOnClick([this, slot] { isSkillButtonClick.at(slot) = true; });
  }
  btn_heal->ListenOnClick([this] { isHealButtonClick = true; });
  btn_finish->ListenOnClick(&Finish);

  for (const auto& button : {btn_dash, btn_jump, btn_attack}) PlayTweenWhilePressed(*button);
  // Or-ing keeps a tap whose press and release both come before the next poll; a plain assignment
  // would lose it.
  btn_dash->press.Subscribe([this](bool isPressed) { isDashButtonClick |= isPressed; });
  btn_jump->press.Subscribe([this](bool isPressed) { isJumpButtonClick |= isPressed; });
  btn_attack->press.Subscribe([this](bool isPressed) {
    // Only a press is diverted to the finish. A release always goes on to end the hold.
    if (isPressed && isFinishOffered) return Finish();
    isComboAttackButtonClick = isPressed;
    isComboAttackButtonTapped |= isPressed;
  });
}

void UserButtonInputLayout::ListenToDirections() {
  btn_moveLeft->onPress.Subscribe([this](bool isPressed) { isLeftButtonHold = isPressed; });
  btn_moveRight->onPress.Subscribe([this](bool isPressed) { isRightButtonHold = isPressed; });
  JoyStick->onDragDelegate.Subscribe([this](const glm::vec2& offset) { OnJoyStickDrag(offset); });
  JoyStick->onFinishDelegate.Subscribe([this] { OnJoyStickFinish(); });
}

// The way that the stick goes counts, not the side that it is on: drawn back from the right, it turns the
// hero left.
void UserButtonInputLayout::OnJoyStickDrag(const glm::vec2& offset) {
  // Measured from the last turn, not the last frame, so slow drags add up. With a threshold of
  // 0.1, going from 0.8 to 0.75 changes nothing, but reaching 0.65 gives -0.15 and turns the hero
  // left.
  const float way = offset.x - joyStickPrepost.x;
  if (std::abs(way) < joyStickThreshHold) return;
  joyStickPrepost = offset;

  const bool wasHeld = way > 0 ? isRightButtonHold : isLeftButtonHold;
  isRightButtonHold = way > 0;
  isLeftButtonHold = way < 0;
  DefaultUserInput* const input = FindInput();
  // Going further the same way is no change, so only a new direction is reported.
  if (!wasHeld && input != nullptr) input->OnJoyStickDirectionJustChanged();
}

void UserButtonInputLayout::OnJoyStickFinish() {
  isLeftButtonHold = isRightButtonHold = false;
  // The next press is measured from the base again, not from where this one ended.
  joyStickPrepost = {0, 0};
}

// ---- the hero ----

void UserButtonInputLayout::Update() {
  if (entityToControl || *Logic::instance == nullptr) return;
  if (Entity* const hero = (*Logic::instance)->EntityToControl()) OnAttachEntityToControl(*hero);
}

void UserButtonInputLayout::OnAttachEntityToControl(Entity& entity) {
  entityToControl = entity;
  btn_heal->OnAttachEntity(entity, HealingOf(entity), {});
  for (std::size_t slot = 0; slot < SKILL_COUNT; ++slot) {
    // Slots count from 0 here and from 1 among the equipped skills. An empty one is still
    // attached, with no skill and no locks.
    const std::optional<SkillId> skill = GetActiveSkill(entity, static_cast<int>(slot) + 1);
    ButtonSkillView::Locks locks;
    if (skill) locks.push_back(std::make_shared<AetherLockSkillLogic>(*skill, entity));
    btn_skills.at(slot)->OnAttachEntity(entity, skill, std::move(locks));
  }
}

DefaultUserInput* UserButtonInputLayout::FindInput() const {
  if (!entityToControl) return nullptr;
  auto* const stateMachine = entityToControl->GetComponent<HeroStateMachines::HeroStateMachineComponent>();
  return stateMachine == nullptr ? nullptr : &stateMachine->UserInput();
}

// ---- a frame ----

void UserButtonInputLayout::HandleInput() {
  DefaultUserInput* const input = FindInput();
  // Returning before the flags are read leaves taps noted until polling goes on.
  if (input == nullptr || Engine::Clock::Current().TimeScale() == 0) return;  // no keys for a paused game
  HandleDirection(*input);
  HandleRun(*input);
  HandleAttack(*input);
  // Take stands first because || skips its right side: the other way round, a key press would
  // leave the tap for a second dash in the next frame. Both taps are taken before the offer is
  // tested, so none is left over from it.
  const bool isDashAsked = Take(isDashButtonClick) || WasPressed(Key::L);
  const bool isJumpAsked = Take(isJumpButtonClick) || WasPressed(Key::K);
  if (isDashAsked && !isFinishOffered) input->StartDash();
  if (isJumpAsked && !isFinishOffered) input->StartJump();
  HandleSkills(*input);
  if (!Utils::IsTester()) return;
  DeveloperKeys::Handle(*entityToControl);
  // Remembered so that ResetValues can withdraw these requests as well.
  if (Entity* const other = DeveloperKeys::HandleOther(*entityToControl)) otherEntityToControl = other;
}

void UserButtonInputLayout::HandleDirection(DefaultUserInput& input) {
  const bool wasLeft = isLatestInputLeft;
  if (WasPressed(Key::A)) isLatestInputLeft = true;
  if (WasPressed(Key::D)) isLatestInputLeft = false;
  // Reports only a change of side, so pressing A twice counts once. If both keys go down in one
  // frame, D wins.
  if (isLatestInputLeft != wasLeft) input.OnJoyStickDirectionJustChanged();
}

void UserButtonInputLayout::HandleRun(DefaultUserInput& input) {
  const auto& stats = entityToControl->Require<StatsComponent>().CharacterStats();
  const bool isWalkObject = stats.FindStats(StatsType::Fallable)->BoolValue();

  std::optional<Direction> movingDirection;
  // Later lines override earlier ones: A and D together go right, and W or S beats both for a
  // fighter who isn't fallable.
  if (IsHeld(Key::A) || isLeftButtonHold) movingDirection = Direction::Left;
  if (IsHeld(Key::D) || isRightButtonHold) movingDirection = Direction::Right;
  if (IsHeld(Key::W) && !isWalkObject) movingDirection = Direction::Up;
  if (IsHeld(Key::S) && !isWalkObject) movingDirection = Direction::Down;

  const bool isBackward = IsHeld(Key::LeftShift);
  // Asked for even when no direction is held, hence before the return below.
  if (isBackward) input.SetBackward(true);
  if (!movingDirection) return input.StopRun();

  const Stats* const flip = stats.FindStats(StatsType::InputDirectionFlipFactor);
  // A negative factor swaps the direction, so -1 makes left into right; without the stat it stays.
  if (flip != nullptr && flip->BakedIntValue() < 0) {
    movingDirection = DirectionMethods::Opposite(*movingDirection);
  }
  input.StartRun();
  input.SetRunDirection(*movingDirection, isBackward);
}

void UserButtonInputLayout::HandleAttack(DefaultUserInput& input) {
  if (isFinishOffered) {
    if (WasPressed(Key::J)) Finish();
    return;
  }
  // Taken on a line of its own, as the || below would skip it while J is held and the tap would
  // start another attack later.
  const bool isTapped = Take(isComboAttackButtonTapped);
  if (IsHeld(Key::J) || isComboAttackButtonClick || isTapped) input.StartComboAttack();
  if (WasPressed(Key::J)) input.OnAttackButtonPressed();
  if (Engine::Input::Current().WasReleased(Key::J)) input.OnAttackButtonReleased();
}

void UserButtonInputLayout::HandleSkills(DefaultUserInput& input) {
  constexpr std::array KEYS{Key::U, Key::I, Key::O};
  for (std::size_t slot = 0; slot < SKILL_COUNT; ++slot) {
    if (!isSkillButtonClick.at(slot) && !WasPressed(KEYS.at(slot))) continue;
    // A key press isn't noted as a tap is, so it is lost here. Healing isn't reached in this frame
    // either.
    if (IsHeld(Key::RightShift)) return;  // the tap waits
    isSkillButtonClick.at(slot) = false;
    // Comes before the skill is looked up, so even the button of an empty slot finishes.
    if (isFinishOffered) return Finish();
    const std::optional<SkillId> skill = GetActiveSkill(*entityToControl, static_cast<int>(slot) + 1);
    if (skill) input.StartSkill(*skill);
  }
  if (Take(isHealButtonClick) || WasPressed(Key::Space)) input.StartSkill(HealingOf(*entityToControl));
}

void UserButtonInputLayout::ResetValues() {
  DefaultUserInput* const input = FindInput();
  if (input == nullptr) return;
  // The result matters only for the other fighter below, who is kept while frozen because its
  // attack and skill requests still have to be withdrawn.
  TakeRequestsBack(*entityToControl);
  input->PostWorldUpdate();
  // Afterwards its buttons belong to its own mind again.
  if (otherEntityToControl && TakeRequestsBack(*otherEntityToControl)) otherEntityToControl = nullptr;
}

// ---- finishing a boss ----

void UserButtonInputLayout::ListenToFinish() {
  btn_finish->Object().SetActive(false);
  DieSystem& dieSystem = DamageSystem::Instance().DieSystem();
  dieSystem.finishOffered.Subscribe([self = Engine::Ref(*this)] {
    if (self) self->OfferFinish();
  });
  // Hides only the button. isFinishOffered stays set until finishOver, so attack and skill
  // controls still ask for the finish.
  dieSystem.finishOutOfReach.Subscribe([self = Engine::Ref(*this)] {
    if (self) self->btn_finish->Object().SetActive(false);
  });
  dieSystem.finishOver.Subscribe([self = Engine::Ref(*this)] {
    if (self) self->TakeFinishBack();
  });
}

void UserButtonInputLayout::OfferFinish() {
  isFinishOffered = true;
  // HandleAttack doesn't read these during an offer, so an attack noted before it would otherwise
  // start once the offer is over.
  isComboAttackButtonClick = isComboAttackButtonTapped = false;
  btn_finish->Object().SetActive(true);
}

void UserButtonInputLayout::TakeFinishBack() {
  isFinishOffered = false;
  btn_finish->Object().SetActive(false);
}

void UserButtonInputLayout::Finish() { DamageSystem::Instance().DieSystem().CastFinishSkill(); }
