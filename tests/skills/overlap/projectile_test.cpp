/*
 * Checks whom a melee blow hits, where it stays and how long it lasts, and how the hit filters
 * limit repeated blows. The arena stands in for collision detection and reports the characters
 * inside the blow's area, from which the blow picks and orders its victims. The filters are tested
 * on their own with explicit times, without a blow.
 */
#include "skills/overlap/projectile.h"

#include <gmock/gmock.h>

#include "support/bodiless_character.h"
#include "support/message_of.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class Enemy final : public BodilessCharacter {
 public:
  explicit Enemy(float x) : BodilessCharacter(nullptr) { SetPosition({x, 0, 0}); }
  const std::string& Group() const override { return group; }

 private:
  std::string group = "B";
};

class Arena final : public Skills::Collision {
 public:
  std::vector<Skills::Character*> FindCharactersCollideWith(const Skills::ZevoCollider& area) const override {
    std::vector<Skills::Character*> covered;
    for (Skills::Character* const character : characters) {
      // Compares centres only, with the edge counted as inside. The result keeps the order of the
      // list, so sorting by distance is left to the blow.
      if (glm::distance(character->Position(), area.WorldPosition()) <= area.Radius()) {
        covered.push_back(character);
      }
    }
    return covered;
  }
  std::vector<Skills::Obstacle*> FindObstaclesCollideWith(const Skills::ZevoCollider&) const override {
    return {};
  }

  std::vector<Skills::Character*> characters;
};

class Punch final : public Skills::Skill {
 public:
  // Gets no element factory, which is enough here because no event is ever added to this skill.
  explicit Punch(Skills::Character& caster)
      : Skill(caster, nullptr,
              {SkillId("1_NormalAttack1_1"), SkillCastingSource::FromUserInput(), 1, 1, AcceptWindow(0, 0)}) {
  }
  void OnFinish(Skills::Character&) override {}
  void OnProjectileHitObstacles(ProjectileComponent&,
                                const std::vector<Engine::Ref<Engine::SceneObject>>&) override {}

 protected:
  Projectiles LaunchProjectiles(const Event&) override { return {}; }
};

class MeleeBlowTest : public testing::Test {
 protected:
  BodilessCharacter caster{nullptr};
  Enemy near{-1}, far{-2};
  Arena arena;
  Punch punch{caster};
  // The area lies 1 in front of the caster with radius 1.5, and the blow lasts 1 second. Facing
  // right it spans -0.5 to 2.5 and misses both enemies; facing left it spans -2.5 to 0.5 and
  // covers both, and the caster too, who is not hit.
  Skills::MeleeBlow blow{caster, punch, arena,
                         std::make_shared<Skills::DefaultCollider>(glm::vec3(1, 0, 0), 1.5f), 1};
};

TEST_F(MeleeBlowTest, HitsEveryEnemyBesideItsCasterOnceTheNearestFirst) {
  arena.characters = {&far, &caster, &near};
  EXPECT_THAT(blow.Update(0.1f), IsEmpty()) << "the caster faces the other way";
  caster.SetFacingDirectionToLeft();
  EXPECT_THAT(blow.Update(0.1f), ElementsAre(&near, &far));
  EXPECT_THAT(blow.Update(0.1f), IsEmpty());
}

TEST_F(MeleeBlowTest, StaysWhereItBeganWhenItIsToldTo) {
  // Has to be set before the caster moves: the blow then stays at 1, where it began, instead of
  // following to 6.
  blow.trajectory = std::make_shared<Skills::StandStillTrajectory>();
  caster.SetPosition({5, 0, 0});
  blow.Update(0.1f);
  EXPECT_EQ(blow.Position().x, 1);
  arena.characters = {&near};
  // Together with the first update this makes up the full second of its life.
  blow.Update(0.9f);
  EXPECT_TRUE(blow.IsFinish());
  EXPECT_THAT(blow.Update(0.1f), IsEmpty());
}

TEST_F(MeleeBlowTest, NamesTheExtraThatIsMissing) {
  EXPECT_EQ(MessageOf([&] { blow.GetExtras(Skills::Projectile::ExtraName::EventFrame); }),
            "Key 'EventFrame' is not existed");
}

TEST_F(MeleeBlowTest, FiltersCountBlowsAndTimes) {
  const std::vector<Skills::Character*> both{&near, &far};
  // One enemy per blow, two blows, 0.5 seconds apart. The first of the list is taken at 0, 0.4 is
  // too soon, 0.5 gives the second blow, and at 2 none is left.
  Skills::MaxEnemyHitCountFilter oneEnemyTwice(1, 2, 0.5f);
  EXPECT_THAT(oneEnemyTwice.FilterForThisHit(0, both), ElementsAre(&near));
  EXPECT_THAT(oneEnemyTwice.FilterForThisHit(0.4f, both), IsEmpty());
  EXPECT_THAT(oneEnemyTwice.FilterForThisHit(0.5f, both), ElementsAre(&near));
  EXPECT_THAT(oneEnemyTwice.FilterForThisHit(2, both), IsEmpty());

  // Counts for each enemy separately. Near is hit at 0 and may be hit again at 0.5; far is first
  // hit at 0.4, so at 0.5 it has to wait. At 5 near has had its two hits and far gets its second.
  Skills::HitIntervalAndHitCountFilter everybodyTwice(2, 0.5f);
  EXPECT_THAT(everybodyTwice.TakeAction(0, {&near}), ElementsAre(&near));
  EXPECT_THAT(everybodyTwice.TakeAction(0.4f, both), ElementsAre(&far));
  EXPECT_THAT(everybodyTwice.TakeAction(0.5f, both), ElementsAre(&near));
  EXPECT_THAT(everybodyTwice.TakeAction(5, both), ElementsAre(&far));
}

}  // namespace
