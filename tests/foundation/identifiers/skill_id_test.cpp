/*
 * Checks the text form of a SkillId, made of the group, the category with its minor number, and
 * the level, and how categories map to their parents. As the text is the identity, a leading zero
 * makes a different id.
 */
#include "foundation/identifiers/skill_id.h"

#include <gmock/gmock.h>

#include <unordered_set>

namespace {

using testing::ThrowsMessage;

TEST(SkillId, IsItsText) {
  const SkillId built(1, SkillCategory::NormalAttack, 1, 1);
  EXPECT_EQ(built.StringValue(), "1_NormalAttack1_1");
  const std::unordered_set<SkillId> known{built};
  EXPECT_TRUE(known.contains(SkillId("1_NormalAttack1_1")));
  EXPECT_FALSE(known.contains(SkillId("01_NormalAttack1_1")));

  // The category ends where the digits begin: Skill10 is the category Skill with minor number 10.
  const SkillId read("50000_Skill10_2");
  EXPECT_EQ(read.GroupId(), 50000);
  EXPECT_EQ(read.Category(), SkillCategory::Skill);
  EXPECT_EQ(read.MinorId(), 10);
  EXPECT_EQ(read.Level(), 2);
}

TEST(SkillId, RefusesOtherTexts) {
  // These fail on their shape: too few or too many parts, no minor number, or a letter behind it.
  for (const std::string text : {"", "1_NormalAttack1", "1_NormalAttack_1", "1_Skill1a_1", "1_Skill1_1_1"}) {
    EXPECT_THAT([&] { SkillId{text}; },
                ThrowsMessage<Engine::Exception>("Invalid skill config id: '" + text + "'"));
  }
  // The shape is right here, but case matters in category names and the group must be a number;
  // both cases have exceptions of their own.
  EXPECT_THROW(SkillId("1_normalattack1_1"), Engine::ArgumentException);
  EXPECT_THROW(SkillId("x_Skill1_1"), Engine::FormatException);
}

TEST(SkillCategory, HasAFamily) {
  using SkillCategoryMethods::ShowParentSkillCategory;
  EXPECT_EQ(ShowParentSkillCategory(SkillCategory::DashAttack), ParentSkillCategory::Combo);
  EXPECT_EQ(ShowParentSkillCategory(SkillCategory::Spawn), ParentSkillCategory::Move);
  EXPECT_EQ(ShowParentSkillCategory(SkillCategory::Healing), ParentSkillCategory::Active);
  EXPECT_EQ(ShowParentSkillCategory(SkillCategory::Die), ParentSkillCategory::Passive);
  // Undefined maps to its counterpart instead of failing.
  EXPECT_EQ(ShowParentSkillCategory(SkillCategory::Undefined), ParentSkillCategory::Undefined);
}

}  // namespace
