/*
 * Plays the hero's combo and one further skill through his input and judges them by what happens
 * to the target. The fixture sets the target down close in front of him. The tests then step the
 * fight and follow the target's health, state and position.
 */
#include "character_control/controlled_fight.h"
#include "modifiers/damage/health_component.h"

namespace {

using Skills::CharacterState;

// The hero's shipped skills against somebody who only stands there.
class ComboTest : public ControlledFight {
 protected:
  // Both players have entered by the time this body runs, the hero first, as members are set up in
  // the order of their declaration.
  ComboTest() {
    target.character.SetPosition({1.5f, 0, 0});
    RunFrames(5);
  }

  float Health() const { return target.entity.Require<HealthComponent>().Health(); }

  const Player hero = Enter(TemplateName::Hero);
  const Player target = Enter(TemplateName::Boss);
};

TEST_F(ComboTest, NobodyWhomTheFirstBlowHitsEscapesTheOthersAndTheLastOneThrows) {
  hero.input.StartComboAttack();
  int blows = 0;
  for (int frame = 0; frame < 300 && target.character.State() != CharacterState::Blast; ++frame) {
    const float health = Health();
    RunFrames(1);
    // A blow is known only by a drop in health between two frames, so two hits within one frame
    // would count as one.
    if (Health() < health) ++blows;
    // Before the first blow the target may stand free. From then on, being back in the default
    // state before the throw means that it could have escaped.
    const bool isFree = target.character.State() == CharacterState::Default;
    ASSERT_FALSE(isFree && blows > 0) << "after " << blows << " blows, in " << hero.State();
    ASSERT_LT(hero.movement.Position().x, target.movement.Position().x);
  }
  hero.input.StopComboAttack();
  EXPECT_EQ(blows, 6) << "the fourth one strikes twice";
  EXPECT_EQ(hero.State(), "ComboAttack5");

  // Taken as the blast begins, so the distance below measures the throw alone and not what earlier
  // blows pushed.
  const float place = target.movement.Position().x;
  EXPECT_TRUE(RunUntil([&] { return target.character.State() == CharacterState::Default; }));
  EXPECT_GT(target.movement.Position().x, place + 3);
}

TEST_F(ComboTest, ACrowdIsHitByTheLastBlowToo) {
  // Together with the fixture's target, six now stand on the same spot.
  for (int i = 0; i < 5; ++i) Enter(TemplateName::Boss).movement.SetPosition({1.5f, 0});
  hero.input.StartComboAttack();
  EXPECT_TRUE(RunUntilIn(hero, "ComboAttack5"));
}

TEST_F(ComboTest, TheWaveOfHisStrongestSkillReachesWhoStandsFarOff) {
  // Six times as far away as where the fixture put it.
  target.movement.SetPosition({9, 0});
  const float health = Health();
  hero.input.StartSkill(SkillId("1_Skill3_1"));
  EXPECT_TRUE(RunUntil([&] { return Health() < health; }));
}

}  // namespace
