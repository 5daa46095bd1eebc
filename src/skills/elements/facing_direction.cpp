/*
 * Turns the caster left, right or towards an enemy, once at the start and again whenever the
 * interval has passed. Start and Update share Face, which looks the enemy up anew each time and so
 * follows one that has changed sides.
 */
#include "skills/elements/facing_direction.h"

#include "skills/config/actions/facing_direction_action.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

FacingDirection::FacingDirection(const BaseEvent& ef, Character& castingCharacter, Environment& world)
    : action(RecordAs<FacingDirectionAction>(ef.action)),
      caster(castingCharacter),
      environment(world),
      facingDirection(action->ShowDirection()) {}

void FacingDirection::Update(float dt) {
  elapsed += dt;
  if (elapsed < action->interval) return;
  // Starts again from zero and drops the surplus: with an interval of 0.5 and steps of 0.2, the
  // caster turns every 0.6 seconds.
  elapsed = 0;
  Face();
}

void FacingDirection::Face() {
  using enum FacingDirectionAction::FacingDirection;
  bool isRight = facingDirection == Right;
  if (facingDirection == Enemy) {
    const Character* const enemy = environment.FindEnemy(*caster);
    // Without an enemy the caster keeps its side until the next try.
    if (enemy == nullptr) return;
    isRight = enemy->Position().x >= caster->Position().x;
  }
  if (isRight) {
    caster->SetFacingDirectionToRight();
  } else {
    caster->SetFacingDirectionToLeft();
  }
}

bool FacingDirection::IsFinished() const { return elapsed >= action->duration || isInterrupted; }

}  // namespace Skills
