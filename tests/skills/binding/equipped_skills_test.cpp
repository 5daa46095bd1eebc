/*
 * Checks how a fighter's skills are loaded and sorted into their places. Load writes a config file
 * for each name, starts the component and runs frames until its promise settles; the tests then
 * read the resulting set or the reason for a rejection. Load returns the component in either case,
 * so the caller has to look at the promise before using the skills.
 */
#include <gmock/gmock.h>

#include "skills/binding/default_equipped_skills_component.h"
#include "skills/config/config_records.h"
#include "support/application_test.h"
#include "support/message_of.h"

namespace {

using Skills::EquippedSkills;
using testing::ElementsAre;
using testing::HasSubstr;

class EquippedSkillsTest : public ApplicationTest {
 protected:
  EquippedSkillsTest() { Skills::NameConfigRecords(); }

  std::shared_ptr<Skills::DefaultEquippedSkillsComponent> Load(const std::vector<std::string>& names,
                                                               std::vector<int> spawnLevels = {1}) {
    std::vector<SkillId> ids;
    for (const std::string& name : names) {
      ids.emplace_back("1_" + name);
      // The folder is named after the parent category, not the skill's own, so the file has to be
      // written where the component will look for it.
      const ParentSkillCategory parent = SkillCategoryMethods::ShowParentSkillCategory(ids.back().Category());
      WriteAsset(fmt::format("Characters/Group_1/SkillConfig/{}/1_{}.asset", EnumName(parent), name), R"({
        "__type__": "SkillFrameConfig",
        "__value__": { "scaleTime": 2, "acceptWindowStartFrame": 15, "acceptWindowEndFrame": 30 }
      })");
    }
    const auto component = std::make_shared<Skills::DefaultEquippedSkillsComponent>(
        CharacterId(1, 1), std::move(ids), std::move(spawnLevels));
    component->Prepare();
    // Stops as soon as the promise settles, and after 30 frames at the latest, so a promise left
    // pending can't hang the test.
    for (int i = 0; i < 30 && component->GetCreationPromise().IsPending(); ++i) RunFrames(1);
    return component;
  }

  static std::vector<std::string> Names(const EquippedSkills::Entries& skills) {
    std::vector<std::string> names;
    for (const auto& skill : skills) names.push_back(skill->SkillId().StringValue().substr(2));
    return names;
  }
};

TEST_F(EquippedSkillsTest, EverySkillGetsThePlaceForItsCategory) {
  const auto component =
      Load({"Undefined1_1", "NormalAttack1_1", "NormalAttack2_1", "Jump1_1", "Jump2_1", "Jump3_1", "Spawn1_1",
            "Spawn1_2", "FinishMove1_1", "Skill3_1", "Healing3_1", "Passive1_1", "Die1_0", "GuardBreak1_1"});
  ASSERT_TRUE(component->GetCreationPromise().IsResolved());
  const EquippedSkills& skills = component->EquippedSkills();

  EXPECT_EQ(skills.ComboCount(), 2);
  EXPECT_EQ(skills.GetCombo(2).SkillId().StringValue(), "1_NormalAttack2_1");
  EXPECT_EQ(skills.Get2ndJump().SkillId().StringValue(), "1_Jump2_1");
  // The last number of a spawn is its level, and the default pool holds just level 1, so the
  // second spawn is dropped.
  EXPECT_THAT(Names(skills.GetSpawns()), ElementsAre("Spawn1_1"));
  // Grouped by kind rather than in the order given: the finishing move was listed before the other
  // two but comes last. The families below name each number once, though two skills share the 3.
  EXPECT_THAT(Names(skills.Actives()), ElementsAre("Skill3_1", "Healing3_1", "FinishMove1_1"));
  EXPECT_THAT(skills.ShowActiveFamily(), ElementsAre(3, 1));
  EXPECT_THAT(Names(skills.Passives()), ElementsAre("Passive1_1", "Die1_0", "GuardBreak1_1"));
  EXPECT_THAT(Names(skills.GetPassiveSkills()), ElementsAre("Passive1_1"));
  EXPECT_TRUE(skills.IsNeutralDieEquipped());
  EXPECT_FALSE(skills.IsExplosiveDieEquipped());
  EXPECT_EQ(skills.AllEquippedSkills().size(), 11u)
      << "without the undefined one, the third jump and the second spawn";

  // The window opens at frame 15 of the file, which at a scaleTime of 2 comes to 0.25 seconds. It
  // is open to the next blow of the combo but not to a dash.
  const InputAcceptWindow& forNextBlow = *skills.GetCombo(1).InputAcceptWindow();
  EXPECT_FALSE(forNextBlow.IsAccept(0.2f, InputAcceptWindow::Input::ComboAttack));
  EXPECT_TRUE(forNextBlow.IsAccept(0.25f, InputAcceptWindow::Input::ComboAttack));
  EXPECT_FALSE(forNextBlow.IsAccept(0.25f, InputAcceptWindow::Input::Dash));
}

TEST_F(EquippedSkillsTest, AFighterNeedsSomethingToAppearWith) {
  const auto component = Load({"NormalAttack1_1", "Spawn1_1"}, {2, 3});
  std::string reason;
  // The promise has settled inside Load, and the handler is expected to run at once, as no frame
  // follows before the reason is compared.
  component->GetCreationPromise().Catch(
      [&](const std::exception_ptr& failure) { reason = Engine::Describe(failure).message; });
  EXPECT_EQ(reason, "There isn't any level of Spawn skill matches with level pool of [2,3]");
}

TEST_F(EquippedSkillsTest, AMissingFileRejectsTheFighter) {
  // Built by hand because Load would write the file whose absence is tested. The rejection carries
  // a general message about the component, not the name of the skill.
  const auto component = std::make_shared<Skills::DefaultEquippedSkillsComponent>(
      CharacterId(1, 1), std::vector{SkillId("1_Dash1_1")}, std::vector<int>{});
  component->Prepare();
  RunFrames(5);
  EXPECT_TRUE(component->GetCreationPromise().IsRejected());
  component->GetCreationPromise().Catch([](const std::exception_ptr& failure) {
    EXPECT_EQ(Engine::Describe(failure).message, "Error at EquippedSkillsComponent");
  });
}

TEST_F(EquippedSkillsTest, EmptyPlacesSayWhatIsMissing) {
  // The getters return references and so can't answer with null: an empty place is reported by an
  // exception that names it. A missing skill is already refused when it is added.
  EquippedSkills none;
  EXPECT_EQ(MessageOf([&] { none.GetAirDash(); }), "airDash has not been set");
  EXPECT_EQ(MessageOf([&] { none.GetNeutralDie(); }), "NeutralDie has not been equipped");
  EXPECT_EQ(MessageOf([&] { none.GetCombo(3); }), "Invalid order of 3");
  EXPECT_EQ(MessageOf([&] { none.AddBackwardDashAtk(nullptr); }), "Backward Dash atk is null");
}

}  // namespace
