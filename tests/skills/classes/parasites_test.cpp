/*
 * Lets parasites jump onto the hero, who has two slots for them, and lets a cloud slow him down. A
 * leap takes a free slot, and the slot is given back when the grab ends or is interrupted. The
 * cloud's modifier is a separate event that the skill applies to whoever stands inside, and it is
 * removed again when he leaves or the cloud ends.
 */
#include <gmock/gmock.h>

#include "game_data/stats/stats_component.h"
#include "modifiers/families/numbers/stat_modifiers.h"
#include "skills/classes/parasites/parasite_slots.h"
#include "skills/classes/scripted_skills_test.h"
#include "skills/config/actions/modifier_action.h"

namespace {

class ParasitesTest : public ScriptedSkillsTest {
 protected:
  Player EnterBesideHero() {
    const Player parasite = Enter(TemplateName::Boss);
    parasite.movement.SetPosition({0.6f, 0});
    // Nobody has asked it for a skill, so it would fall.
    parasite.entity.Require<StatsComponent>()
        .CharacterStats()
        .FindStats(StatsType::Fallable)
        ->SetBoolValue(false);
    return parasite;
  }
  // Runs 15 frames after the cast, so that one parasite has taken its slot before the next one
  // leaps.
  void Leap(const Player& parasite) {
    Cast(parasite,
         {"Character5004Skill1", R"({"grabDuration": 1})", {AtFrame(Ball(0.1f), 0), Manual(Ball(0.05f))}});
    RunFrames(15);
  }
  std::vector<bool> UsedSlots() const {
    std::vector<bool> used;
    for (const ParasiteSlots::Slot& slot : slots.slots) used.push_back(slot.used);
    return used;
  }

  const Player hero = Enter(TemplateName::Hero);
  // Has to come after hero, from whose scene object it is taken.
  ParasiteSlots& slots = hero.character.SceneObject().Require<ParasiteSlots>();
};

TEST_F(ParasitesTest, HoldOnWhereThereIsRoom) {
  const Player parasites[] = {EnterBesideHero(), EnterBesideHero(), EnterBesideHero()};
  for (const Player& parasite : parasites) Leap(parasite);
  // With both slots taken, the third parasite finds no room and stays on the ground, which the
  // check of its height confirms.
  EXPECT_EQ(UsedSlots(), (std::vector{true, true}));
  const auto* const joint = hero.character.SceneObject().FindDescendant(slots.slots[0].name);
  EXPECT_LT(glm::distance(parasites[0].movement.Position(), glm::vec2(joint->transform.Position())), 0.1f);
  EXPECT_NEAR(parasites[2].movement.Position().y, 0, 0.01f);

  // The slot is free as soon as the skill is interrupted, before another frame runs.
  parasites[1].character.InterruptOngoingSkills();
  EXPECT_EQ(UsedSlots(), (std::vector{true, false}));
  // 90 frames are 1.5 s, longer than the grabDuration of 1, so the first parasite has let go by
  // itself.
  RunFrames(90);
  EXPECT_EQ(UsedSlots(), (std::vector{false, false}));
}

TEST_F(ParasitesTest, AndTheirCloudSlowsWhoStandsInIt) {
  const auto slowness = std::make_shared<Modifiers::MoveSpeedModifierConfig>();
  // Longer than the test, so a return to full speed comes from leaving the cloud or from its end,
  // not from the modifier running out.
  slowness->duration = 100;
  slowness->percentage = -0.5f;
  const auto modifier = std::make_shared<Skills::AddModifierToTargetAction>();
  modifier->modifierConfig = slowness;
  // Reaches 3 to either side of its centre. With the parasite at 0.6, the hero is inside at 0 and
  // outside at 5.
  const auto area = std::make_shared<Skills::BoxShape>();
  area->size = {6, 2};
  const auto melee = std::make_shared<Skills::MeleeProjectile>();
  melee->lifetimes = {std::make_shared<Skills::DurationLifetime>()};
  melee->hitBoxes = {area};
  melee->damageTickerConfig = std::make_shared<Skills::NoneDamageTickerConfig>();
  const auto cloud = std::make_shared<Skills::CastProjectileAction>();
  cloud->projectile = melee;

  // Moves the hero, lets frames pass and gives his speed as a share of his base speed. The calls
  // build on each other, as the cloud's time runs on between them.
  const auto speedAt = [this](float x, int frames) {
    hero.movement.SetPosition({x, 0});
    RunFrames(frames);
    return hero.movement.Traits().BakedMoveSpeedToBaseSpeedRatio();
  };
  Cast(EnterBesideHero(), {"Character5004Skill2", "", {AtFrame(cloud, 15), Manual(modifier)}});
  // The cloud comes at file frame 15, test frame 30. After 25 frames the hero is still at full
  // speed, and after 35 he is at half.
  EXPECT_EQ(speedAt(0, 25), 1);
  EXPECT_EQ(speedAt(0, 10), 0.5f);
  EXPECT_EQ(speedAt(5, 5), 1);
  EXPECT_EQ(speedAt(0, 5), 0.5f);
  EXPECT_EQ(speedAt(0, 50), 1);

  // The same cloud without a modifier event: the skill reports the missing modifier in the log.
  Cast(EnterBesideHero(), {"Character5004Skill2", "", {AtFrame(cloud, 0)}});
  RunFrames(5);
  EXPECT_THAT(TakeLog(), testing::ElementsAre(testing::HasSubstr("The cloud's modifier is null")));
}

}  // namespace
