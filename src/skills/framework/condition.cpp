/*
 * Answers whether a character is on the ground or in the air, and whether a hero has enough jump
 * charge. The answer isn't stored: each IsMeet asks the character or hero anew.
 */
#include "skills/framework/condition.h"

#include "character_control/hero.h"
#include "foundation/not_null_reference.h"
#include "skills/framework/character.h"

namespace Skills {

CharacterOnGround::CharacterOnGround(Engine::Ref<Character> subject) : character(std::move(subject)) {
  // Checks the member, since the parameter has been moved from by now.
  NotNullReference::Check(character, "Character");
}
bool CharacterOnGround::IsMeet() const { return character->IsOnGround(); }

CharacterInTheAir::CharacterInTheAir(Engine::Ref<Character> subject) : character(std::move(subject)) {
  NotNullReference::Check(character, "Character");
}
bool CharacterInTheAir::IsMeet() const { return !character->IsOnGround(); }

bool HeroHasEnoughJumpChargeCondition::IsMeet() const { return hero.HasEnoughJumpCharge(); }

}  // namespace Skills
