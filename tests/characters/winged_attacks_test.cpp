/*
 * Casts the shipped skills of groups 50020 and 4007 and follows, frame by frame, how they hit, how
 * they can be countered and what they leave behind. Most attackers come from AddMindless and act
 * when the test calls Cast; only the knockdown test lets one act by itself. Several tests use the
 * same hero and attacker for more than one cast, so they restore his health first. The frame
 * numbers pick certain moments of the skills and have to follow when their timing changes.
 */
#include <gmock/gmock.h>

#include "character_control/input/default_user_input.h"
#include "engine/camera/camera_controller.h"
#include "engine/scene/scene_manager.h"
#include "modifiers/base/modifier.h"
#include "modifiers/damage/health_component.h"
#include "modifiers/families/knock_up/knockdown.h"
#include "support/characters_test.h"

namespace {

// What Stormcrown and the Cinderwings do to the hero, with the shipped skills.
class WingedAttacksTest : public CharactersTest {
 protected:
  static bool IsThere(const char* effect) {
    return Engine::SceneManager::Current().FindObject(effect) != nullptr;
  }
};

TEST_F(WingedAttacksTest, ABoltStunsUntilTheJoystickHasShakenItOff) {
  const Entity& hero = AddHero();
  const Entity& storm = AddMindless(50020, {4, 1});
  // Plays one whole cast and returns for how many frames the hero was stunned. It runs three times
  // on the same pair, so it refills his health at the start and makes sure at the end that no
  // modifier is left for the next run.
  const auto framesOfStun = [&](bool struggles) {
    hero.Require<HealthComponent>().SetHealth(hero.Require<HealthComponent>().MaxHealth());
    Cast(storm, "50020_Skill3_1");
    int frames = 0;
    for (int frame = 0; frame < 300; ++frame) {
      // While he struggles, the stick changes direction in every tenth frame, 30 times in all.
      if (struggles && frame % 10 == 0) ButtonsOf(hero).OnJoyStickDirectionJustChanged();
      RunFrames(1);
      ButtonsOf(hero).PostWorldUpdate();
      const bool isStunned = FighterOf(hero).State() == Skills::CharacterState::Stun;
      // The ring must be there in exactly the frames of the stun, neither a frame early nor a
      // frame late.
      EXPECT_EQ(IsThere("StunRing"), isStunned) << frame;
      frames += isStunned;
    }
    EXPECT_THAT(FighterOf(hero).GetListModifiers(), testing::IsEmpty());
    return frames;
  };
  const int whole = framesOfStun(false);
  EXPECT_GT(whole, 80);
  // Struggling must save more than a third: of 90 frames fewer than 60 may remain.
  EXPECT_LT(framesOfStun(true), whole * 2 / 3);
  // The full length must come back, so nothing of the struggle may carry over into the next stun.
  EXPECT_EQ(framesOfStun(false), whole);
}

TEST_F(WingedAttacksTest, TheHeroStrikesCindersOutOfTheAir) {
  const Entity& hero = AddHero();
  const Entity& cinderwing = AddMindless(4007, {5, 2});
  cinderwing.Require<MovementComponent>().SetFacingDirection(Direction::Left);
  const auto healthLost = [&](bool strikes) {
    auto& health = hero.Require<HealthComponent>();
    health.SetHealth(health.MaxHealth());
    Cast(cinderwing, "4007_Skill2_1");
    for (int frame = 0; frame < 180; ++frame) {
      // Start and stop enclose each frame, so the attack is pressed anew every time and not held.
      if (strikes) ButtonsOf(hero).StartComboAttack();
      RunFrames(1);
      ButtonsOf(hero).StopComboAttack();
    }
    return health.MaxHealth() - health.Health();
  };
  // Shows first that the skill does hurt a hero who stands idle; otherwise losing nothing in the
  // second run would prove nothing.
  EXPECT_GT(healthLost(false), 0);
  EXPECT_EQ(healthLost(true), 0);
}

TEST_F(WingedAttacksTest, ARushStaysNearThePictureAndNeverFollowsAJumpOutOfIt) {
  auto& hero = AddReadyHero().Require<MovementComponent>();
  const Entity& storm = AddMindless(50020, {4, 1});
  Cast(storm, "50020_Skill1_1");
  float start = 0, end = 0;  // of the rush
  float farthest = 0;
  for (int frame = 0; frame < 270; ++frame) {
    if (frame == 100) start = storm.Require<MovementComponent>().Position().y;  // all teleports are over
    // From here on the hero is put back to height 8 before each frame, as if he hung at the top of
    // a jump, while his x stays his own.
    if (frame >= 100) hero.ForceSetPosition({hero.Position().x, 8, 0});
    RunFrames(1);
    const glm::vec2 place = storm.Require<MovementComponent>().Position();
    // Takes the highest point over all frames, those before the rush included. If the start is at
    // 1, Stormcrown may not get to 2.6 at any time, although the hero is at 8.
    end = std::max(end, place.y);
    farthest = std::max(farthest, std::abs(place.x - hero.Position().x));
  }
  EXPECT_LT(end, start + 1.6f) << "no higher than it flies up before";
  EXPECT_LT(farthest, 13);
}

// Its flight would lift it off the ground again before it feels that it lies there.
TEST_F(WingedAttacksTest, ACinderwingThatIsThrownOutOfItsFlightGetsUpAgain) {
  AddReadyHero();
  Entity& cinderwing = Add(CharacterId(4007, 1), {4, 3});
  // Runs until the state is reached or 600 frames are over. It returns at once, without running a
  // frame, if the state is there already.
  const auto comesTo = [&](std::string_view state) {
    for (int frame = 0; frame < 600 && StateOf(cinderwing) != state; ++frame) RunFrames(1);
    return StateOf(cinderwing) == state;
  };
  ASSERT_TRUE(comesTo("Skill"));
  ASSERT_TRUE(comesTo("Idle"));
  RunFrames(5);  // it flutters off
  const auto knockdown = std::make_shared<Modifiers::KnockdownModifierConfig>();
  knockdown->weightLevel = "Ultimate";
  knockdown->height = 0.3f;
  knockdown->timeToPeak = knockdown->timeToGround = 0.1f;
  // Just above the ground, so that the short and low throw ends there almost at once.
  cinderwing.Require<MovementComponent>().ForceSetPosition({4, 0.1f, 0});
  FighterOf(cinderwing)
      .AddModifier(damageSystem->CreateModifier(std::make_shared<Modifiers::ModifierInfo>(knockdown),
                                                {cinderwing, cinderwing}));
  // The modifier has to be seen first: a Cinderwing still in Idle from before would satisfy the
  // last check without ever having been thrown.
  ASSERT_TRUE(comesTo("Modifier"));
  EXPECT_TRUE(comesTo("Idle"));
}

TEST_F(WingedAttacksTest, WithoutAnEnemyStormcrownDoesntPrepareToRush) {
  // Tries nine moments, ten frames apart, since the skill looks for its enemy at certain steps
  // only.
  for (int frames = 30; frames <= 110; frames += 10) {  // between two of its steps in one case at least
    Entity& hero = AddHero();
    Entity& storm = AddMindless(50020, {4, 1});
    Cast(storm, "50020_Skill1_1");
    RunFrames(frames);
    Kill(hero);
    RunFrames(100);
    EXPECT_EQ(LastFailure(), "none") << frames;
    hero.Delete();
    storm.Delete();
    // Gives the deleted pair two frames before the next round adds a new one.
    RunFrames(2);
  }
}

TEST_F(WingedAttacksTest, TheDeadComeDownUprightWhateverTheyWereDoing) {
  const struct {
    int group;
    const char* skill;
    int frames;
  } deaths[] = {{4007, "4007_Skill1_1", 1},
                {4007, "4007_Skill1_1", 50},
                {4007, "4007_Skill2_1", 14},
                {50020, "50020_Skill1_1", 110},
                {50020, "50020_Skill2_1", 60}};
  AddReadyHero();
  for (const auto& [group, skill, frames] : deaths) {
    SCOPED_TRACE(fmt::format("{} {}", skill, frames));
    const Entity& monster = AddMindless(group, {4, 4});
    const auto& movement = monster.Require<MovementComponent>();
    Cast(monster, skill);
    RunFrames(frames);
    Kill(monster);
    // The attack is broken off before the death skill is cast by hand, whose id is made from the
    // group, as in "4007_Die1_0".
    FighterOf(monster).InterruptOngoingSkills();
    Cast(monster, fmt::format("{}_Die1_0", group));
    RunFrames(80);
    // Checks height and rotation together: a body must have come down to the ground from y 4, and
    // any tilt from its flight must be gone.
    EXPECT_NEAR(movement.Position().y, 0, 0.05f);
    EXPECT_NEAR(movement.Orientation().z, 0, 1e-3);
    RunFrames(40);
  }
}

// In the middle of each attack somebody falls, or it is interrupted.
TEST_F(WingedAttacksTest, EndCleanly) {
  const struct {
    int group;
    const char* skill;
    int frames;
  } attacks[] = {{50020, "50020_Skill1_1", 110},
                 {50020, "50020_Skill3_1", 60},
                 {50020, "50020_Skill3_1", 100},
                 {4007, "4007_Skill2_1", 14},
                 {4007, "4007_Skill2_1", 62}};
  enum class End { Caster, Hero, Interruption };
  auto& camera = Engine::Camera::Main()->Object().Require<Engine::CameraController>();
  for (const auto& [group, skill, frames] : attacks) {
    for (const End end : {End::Caster, End::Hero, End::Interruption}) {
      SCOPED_TRACE(fmt::format("{} {} {}", skill, frames, static_cast<int>(end)));
      Entity& hero = AddHero();
      // Follows the hero as a fight would, and keeps the target so that its influence can be read
      // later: whatever an attack does to it, it must be back at 1 on both axes.
      const auto followed = camera.AddTarget(FighterOf(hero).SceneObject());
      Entity& monster = AddMindless(group, {4, 1});
      Cast(monster, skill);
      RunFrames(frames);
      if (end == End::Caster) Kill(monster);
      if (end == End::Hero) Kill(hero);
      if (end == End::Interruption) FighterOf(monster).InterruptOngoingSkills();
      RunFrames(240);

      EXPECT_EQ(followed->influence, glm::vec2(1));
      for (const char* const effect :
           {"StunRing", "Warning", "GreatWarning", "GroundWarning", "Cinder", "Beam"})
        EXPECT_FALSE(IsThere(effect)) << effect;
      if (end != End::Hero) {
        EXPECT_THAT(FighterOf(hero).GetListModifiers(), testing::IsEmpty());
        EXPECT_EQ(StateOf(hero), "Idle");
      }
      // The rotation is checked only for an interrupted attacker of group 4007, which is still
      // alive and has to fly on level.
      const bool isInLoop = group == 4007 && end == End::Interruption;
      if (isInLoop) EXPECT_NEAR(monster.Require<MovementComponent>().Orientation().z, 0, 1e-3);
      // Clears the targets before the hero whose scene object they follow is removed, so that each
      // round starts with a camera that follows nobody.
      camera.RemoveAllTargets();
      Remove(hero, monster);
    }
  }
}

}  // namespace
