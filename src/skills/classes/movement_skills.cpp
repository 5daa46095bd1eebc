/*
 * Lets the player's input drive running, and adjusts the jumps that a jump skill produces. A cast
 * collects the animation, the movement component and the move built on it; each update then uses
 * them, so the cast has to come first. Running ends when the input no longer asks for it.
 */
#include "skills/classes/movement_skills.h"

#include "character_control/animation.h"
#include "character_control/animation/animation_component.h"
#include "character_control/user_input.h"
#include "engine/json/member_list.h"
#include "entity_world/entities/entity.h"
#include "entity_world/movement/movement_component.h"
#include "game_data/stats/stats_component.h"
#include "skills/classes/parts/character_queries.h"
#include "skills/config/skill_frame_config.h"
#include "skills/elements/movement/jump.h"
#include "skills/framework/character.h"

namespace Skills {

// ---- running ----

void MoveSkill::Info::Members(Engine::MemberList& members) { members("speed", speed); }

// The base version is not called, so nothing that it would start takes place.
void MoveSkill::OnCast(Character& character) {
  const Entity& entity = character.Entity();
  animation = entity.Require<HeroStateMachines::AnimationComponent>().Animation();
  movementComponent = entity.ShareComponent<MovementComponent>();
  move.emplace(movementComponent);

  StatsOf(character, StatsType::MoveSpeed).SetBaseFloatValue(dependencies.skillConfig->Extras<Info>().speed);
}

void MoveSkill::OnUpdate(float) {
  const HeroStateMachines::UserInput& input = *dependencies.userInput;
  const SkillFrameConfig& file = *dependencies.skillConfig;
  // The feet follow the speed at once, so the clip is asked for again each time.
  const float speed = file.scaleTime * movementComponent->Traits().BakedMoveSpeedToBaseSpeedRatio();
  // Running backward plays the same clip in reverse: with a scale of 1 and a ratio of 1.5, the
  // speed is 1.5 forward and -1.5 backward.
  animation->PlayAnimation(file.animationName, input.IsBackward() ? -speed : speed,
                           HeroStateMachines::PlayMethod::Crossfade, 0.1f, 0);
  move->Perform(input.RunDirection(), input.IsBackward());
}

void MoveSkill::Interrupt() {
  DefaultSkill::Interrupt();
  // There is no move before the cast, and an interruption may come earlier.
  if (move) move->Interrupt();
}

bool MoveSkill::IsFinish() const { return !dependencies.userInput->IsInputRun(); }

// ---- jumping ----

void JumpSkill::OnLoopableElementProduction(const Event&, Loopable& loopable) {
  // Other loopables that the skill produces are left as they are.
  if (auto* const jump = dynamic_cast<Jump*>(&loopable)) jump->SetJumpOverDistance(false);
}

}  // namespace Skills
