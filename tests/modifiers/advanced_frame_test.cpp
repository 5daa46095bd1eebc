/*
 * Checks a modifier that lets the next blow of a combo follow earlier after a hit. The test
 * applies it by hand in the middle of a real fight and watches the start of the attack window in
 * the equipped skills. The change must add up over hits, last as long as the attack does and leave
 * nothing behind.
 */
#include "modifiers/families/time/advanced_frame.h"

#include <gtest/gtest.h>

#include "character_control/controlled_fight.h"
#include "modifiers/base/modifier.h"
#include "modifiers/base/modifier_info.h"
#include "skills/binding/equipped_skills_component.h"

namespace Modifiers {
namespace {

class AdvancedFrameTest : public ControlledFight {
 protected:
  // Three frames make 0.1 seconds at 30 frames a second, which is the step expected for each hit
  // below.
  AdvancedFrameTest() { advance->valueInFrame = advance->channelingValueInFrame = 3; }

  // As a hit of his present skill does it.
  void Hit() {
    const auto skillId = hero.character.ShowChannelingSkillId();
    // Outside a channeling skill there is no id, so the modifier is made with a null skill.
    const auto skill = skillId ? hero.character.FindOngoingSkill(*skillId) : nullptr;
    hero.character.AddModifier(damageSystem->CreateModifier(
        std::make_shared<ModifierInfo>(advance),
        {.caster = hero.entity, .target = monster.entity, .skill = skill.get()}));
  }

  // When the blow after the third may follow.
  float NextBlowAt() const {
    const auto& equipped = hero.entity.Require<Skills::EquippedSkillsComponent>().EquippedSkills();
    return equipped.GetCombo(3).AttackStateWindow()->Start();
  }

  const Player hero = Enter(TemplateName::Hero);
  const Player monster = Enter(TemplateName::Boss);
  const std::shared_ptr<AdvancedFrameModifierConfig> advance =
      std::make_shared<AdvancedFrameModifierConfig>();
};

TEST_F(AdvancedFrameTest, OpensTheComboSoonerUntilTheHeroDoesSomethingElse) {
  const float usual = NextBlowAt();
  Hit();
  EXPECT_EQ(NextBlowAt(), usual) << "he isn't in a combo";
  // Clears what the hit without a combo has left, so that the next part starts with no modifiers.
  hero.character.InterruptOngoingModifiers();

  hero.input.StartComboAttack();
  ASSERT_TRUE(RunUntilIn(hero, "ComboAttack1"));
  Hit();
  EXPECT_FLOAT_EQ(NextBlowAt(), usual - 0.1f);
  Hit();
  EXPECT_FLOAT_EQ(NextBlowAt(), usual - 0.2f) << "each hit counts";
  RunFrames(1);
  // A frame without a hit neither adds to the gain nor takes it back.
  EXPECT_FLOAT_EQ(NextBlowAt(), usual - 0.2f);

  ASSERT_TRUE(RunUntilIn(hero, "ComboAttack2"));
  RunFrames(1);
  // The next attack ends the effect: the window is back at its usual start and no modifier
  // remains.
  EXPECT_FLOAT_EQ(NextBlowAt(), usual);
  EXPECT_TRUE(hero.character.GetListModifiers().empty());
}

}  // namespace
}  // namespace Modifiers
