/*
 * Runs casts inside a world with a hero in group A and, where needed, fighters in group B. The
 * first tests use the hero's own loadout and watch projectiles, hits, the combo and the costs. The
 * later ones fill a skill file in code, have a factory build a skill from it and start that
 * through OnCast, without going through CastSkill. Skill files count 30 frames to the second while
 * the tests run 60, so a file's frame number doubles when it is turned into test frames.
 */
#include <gmock/gmock.h>

#include <cmath>

#include "character_control/input/default_user_input.h"
#include "engine/camera/camera.h"
#include "entity_world/components/time_scale_component.h"
#include "modifiers/damage/aether_component.h"
#include "modifiers/damage/health_component.h"
#include "modifiers/families/control/stagger.h"
#include "projectiles/flight/projectile_movement_component.h"
#include "projectiles/projectile_component.h"
#include "skills/binding/equipped_skills_component.h"
#include "skills/binding/skill_component.h"
#include "skills/casting/default_skill_factory.h"
#include "skills/config/actions/cast_enemy_skill_action.h"
#include "skills/config/actions/modifier_action.h"
#include "skills/config/skill_frame_config.h"
#include "skills/framework/skill_casting_requirement.h"
#include "support/characters_test.h"
#include "support/message_of.h"

namespace {

using Skills::CharacterState;

// The hero's skills in a whole fight, as their files have them.
class CastInFightTest : public CharactersTest {
 protected:
  static Skills::Character& FighterOf(const Entity& entity) {
    return entity.Require<Skills::SkillComponent>().Character();
  }

  // Goes through the fighter's own CastSkill as if the player had asked for it, and hands back the
  // running skill so that a test can report hits to it.
  std::shared_ptr<Skills::Skill> Cast(const std::string& id) {
    return FighterOf(hero).CastSkill(SkillId(id), SkillCastingSource::FromUserInput());
  }

  std::vector<Entity*> Projectiles() {
    std::vector<Entity*> found;
    // The list of active entities can hold null entries, hence the check before the component is
    // looked up.
    for (Entity* const entity : world->EntityWorld().EntityManager().ActiveEntities()) {
      if (entity != nullptr && entity->HasComponent<ProjectileComponent>()) found.push_back(entity);
    }
    return found;
  }

  // A hero who has appeared.
  Entity& AddFighter(float x, const std::string& group) {
    Entity& entity = Add(CharacterId(1, 1), {x, 0}, group);
    // Waits for the animation state "Idle", so that a test doesn't begin while the fighter is
    // still appearing.
    WaitUntil([&] { return StateOf(entity) == "Idle"; });
    return entity;
  }

  Entity& hero = AddFighter(0, "A");
};

TEST_F(CastInFightTest, AnEventFiresOnItsFrameInItsCastersTime) {
  const auto& loadout = hero.Require<Skills::EquippedSkillsComponent>().EquippedSkills();
  const Skills::EventCollection& phase = loadout.GetCombo(1).SkillConfig()->eventCollection.front();
  const auto strike = phase.FindEvents(Skills::ActionType::CastProjectile).front();
  // The moment comes from the trigger itself, so the test keeps working when the frame in the
  // shipped file changes.
  const float due = dynamic_cast<Skills::TimelineTrigger&>(*strike->trigger).ShowScaledFrameInSeconds();

  for (const float timeScale : {1.0f, 0.5f, 2.0f}) {
    SCOPED_TRACE(timeScale);
    hero.Require<TimeScaleComponent>().ChangeTimeScaleTo(timeScale);
    Cast("1_NormalAttack1_1");
    // Stops one frame short of the event. If it is due at 0.25 s, that is frame 15 at normal
    // speed, so 14 run here and the 15th follows below. At half speed it is frame 30, and at
    // double speed 7.5 is rounded up to 8.
    RunFrames(static_cast<int>(std::ceil(due * 60 / timeScale)) - 1);
    EXPECT_EQ(Projectiles().size(), 0u);
    RunFrames(1);
    EXPECT_EQ(Projectiles().size(), 1u);
    // Also clears the way for the next time scale, which counts projectiles from zero again.
    FighterOf(hero).InterruptOngoingSkills();
    RunFrames(1);
    EXPECT_EQ(Projectiles().size(), 0u) << "what it had started goes with it";
  }
}

TEST_F(CastInFightTest, ABlowHurtsAndStaggersWhoStandsInFront) {
  // Both fighters are in the enemy group, so group alone can't explain why one is hit and the
  // other is spared. Their places make the difference.
  const Entity& inFront = AddFighter(1.2f, "B");
  const Entity& behind = AddFighter(-3, "B");
  int hits = 0;
  damageSystem->entityBeHitEventHandler.Subscribe([&](const EntityBeHitEventArgs& hit) {
    ++hits;
    EXPECT_EQ(hit.caster, &hero);
    EXPECT_EQ(hit.target, &inFront);
    EXPECT_GT(hit.damage, 0);
    // Checked inside the handler: by the time the hit is announced, the target must already be
    // staggered.
    EXPECT_EQ(FighterOf(inFront).State(), CharacterState::Stagger);
  });
  Cast("1_NormalAttack1_1");
  RunFrames(60);
  // Guards the checks in the handler too, since they would pass unnoticed if no hit was ever
  // announced.
  EXPECT_EQ(hits, 1);
  EXPECT_FALSE(inFront.Require<HealthComponent>().IsFullHealth());
  EXPECT_TRUE(behind.Require<HealthComponent>().IsFullHealth());
}

TEST_F(CastInFightTest, TheHitOfAnotherCastsProjectileDoesNoDamage) {
  const Entity& target = AddFighter(8, "B");
  FighterOf(target).CastSkill(SkillId("1_NormalAttack2_1"), SkillCastingSource::FromAI());
  // The target's own cast has to launch something first, because that projectile is what gets
  // reported to the wrong skill below.
  WaitUntil([&] { return !Projectiles().empty(); });
  // Reports a hit by hand to the hero's skill, with a projectile which the target's skill
  // launched. The skill must tell that the projectile isn't its own and leave the target unhurt.
  Cast("1_NormalAttack1_1")
      ->OnProjectileHitTargets(Projectiles().front()->Require<ProjectileComponent>(), {&FighterOf(target)},
                               {1}, {{0, 0}});
  RunFrames(2);
  EXPECT_TRUE(target.Require<HealthComponent>().IsFullHealth());
}

TEST_F(CastInFightTest, HeldDownTheAttackButtonGivesTheWholeCombo) {
  auto& buttons = ButtonsOf(hero);
  std::vector<std::string> cast;
  buttons.StartComboAttack();
  // Looks after every frame and notes a skill when its id differs from the last one noted, so an
  // attack that lasts many frames counts once. Frames without a channeling skill are passed over
  // and don't make the same attack count again. The limit of 240 frames is four seconds.
  for (int frame = 0; frame < 240 && cast.size() < 5; ++frame) {
    RunFrames(1);
    const auto channeling = FighterOf(hero).ShowChannelingSkillId();
    if (channeling.has_value() && (cast.empty() || cast.back() != channeling->StringValue())) {
      cast.push_back(channeling->StringValue());
    }
  }
  EXPECT_THAT(cast, testing::ElementsAre("1_NormalAttack1_1", "1_NormalAttack2_1", "1_NormalAttack3_1",
                                         "1_NormalAttack4_1", "1_NormalAttack5_1"));
}

TEST_F(CastInFightTest, ActiveSkillsCostWhatTheRulesSay) {
  Skills::Character& fighter = FighterOf(hero);
  const SkillId shout("1_Skill1_1");
  auto& aether = hero.Require<AetherComponent>();
  EXPECT_EQ(fighter.FindSkillCastingRequirement(shout)->Reasons(), "Not enough aether");
  aether.Add(25);
  ASSERT_TRUE(fighter.IsSkillCastable(shout));
  // Starts the cooldown without casting. This is also the step that takes the price: 25 aether go
  // down to 5, so the skill costs 20.
  fighter.StartToCoolSkillDown(shout);
  EXPECT_EQ(aether.ShowValue(), 5);
  // The 5 that are left wouldn't pay for another cast either, yet the cooldown is the one reason
  // given.
  EXPECT_EQ(fighter.FindSkillCastingRequirement(shout)->Reasons(), "Not yet cooldown");
  EXPECT_EQ(fighter.FindSkillCastingRequirement(SkillId("1_Healing1_1"))->GetCurrentCharge(), 2);
  // The fifth attack of the combo may be cast directly, without the four before it.
  EXPECT_TRUE(fighter.IsSkillCastable(SkillId("1_NormalAttack5_1")));
}

// ---- skills of the test's own ----

template <class Trigger>
Skills::Skill::Event Launching(const std::shared_ptr<Trigger>& trigger,
                               const std::shared_ptr<Skills::BaseProjectile>& projectile) {
  // The event shares the trigger with the caller, who can therefore still read from it what making
  // the skill has done to it.
  const auto action = std::make_shared<Skills::CastProjectileAction>();
  action->projectile = projectile;
  const auto event = std::make_shared<Skills::BaseEvent>();
  event->trigger = trigger;
  event->action = action;
  return event;
}

// Builds skills from a file which the test fills in memory. The file is read when Make runs, so
// changes to it belong before that call.
class OwnSkillTest : public CastInFightTest {
 protected:
  // Puts the file into a new loadout under the fixture's id and lets the factory create the skill
  // for the hero. The result hasn't been cast yet. Errors of the factory pass through to the
  // caller.
  std::shared_ptr<Skills::Skill> Make() {
    const auto loadout = std::make_shared<Skills::EquippedSkills>();
    loadout->AddActive(std::make_shared<Skills::EquippedSkill>(
        id, IgnoreWindow(0, 0), HeroStateMachines::AnimationFrame(), file, nullptr, nullptr));
    Skills::DefaultSkillFactory factory({*world, *environment, *this, loadout, nullptr});
    return factory.Create(FighterOf(hero), id, SkillCastingSource::FromUserInput());
  }

  const SkillId id{"1_Skill7_1"};
  std::shared_ptr<Skills::SkillFrameConfig> file = std::make_shared<Skills::SkillFrameConfig>();
};

TEST_F(OwnSkillTest, WhatFollowsAProjectileAppearsWhereThatEnded) {
  const auto arrow = std::make_shared<Skills::RangerProjectile>();
  arrow->templatePath = "Effect/Effect Common/MeleeProjectile";
  const auto flight = std::make_shared<Skills::DurationLifetime>();
  flight->lifetimeInSeconds = 0.5f;
  // Ties the two events together: the end of the arrow's flight raises number 5, which is what the
  // blast's trigger waits for.
  flight->eventIdAtEndOfLifetime = 5;
  arrow->lifetimes = {flight};
  const auto trajectory = std::make_shared<Skills::BulletTrajectoryConfig>();
  const auto direction = std::make_shared<Skills::VectorDirectionRepresentation>();
  direction->direction = {1, 0};
  trajectory->direction = direction;
  trajectory->initialSpeed = 10;
  arrow->trajectoryConfig = trajectory;

  const auto blast = std::make_shared<Skills::MeleeProjectile>();
  const auto circle = std::make_shared<Skills::CircleShape>();
  // The centre lies 1 above the place where the blast appears, which is the 1 added to end.y in
  // the last check.
  circle->relativePositionOfCenter = {0, 1};
  blast->hitBoxes = {circle};
  const auto raised = std::make_shared<Skills::EventBasedTrigger>();
  raised->id = 5;
  file->eventCollection.emplace_back().events = {
      Launching(std::make_shared<Skills::TimelineTrigger>(), arrow), Launching(raised, blast)};

  const auto skill = Make();
  // The arrow's trigger keeps its default time and fires within OnCast, so a projectile is there
  // before any frame has run.
  skill->OnCast(FighterOf(hero));
  ASSERT_EQ(Projectiles().size(), 1u);
  // A Ref turns false once its entity is gone, which makes it fit to end the loop. A plain pointer
  // couldn't tell.
  const Engine::Ref<Entity> flying = Projectiles().front();
  glm::vec2 end{0, 0};
  while (flying) {
    // Keeps the last place seen while the arrow was still enabled, as it can be disabled before it
    // is gone.
    if (flying->IsEnabled()) end = flying->Require<ProjectileMovementComponent>().Position();
    RunFrames(1);
  }
  ASSERT_EQ(Projectiles().size(), 1u);
  const glm::vec2 next = Projectiles().front()->Require<ProjectileMovementComponent>().Position();
  // Half a second at speed 10 is a flight of about 5, so passing 3 shows that the arrow really
  // flew.
  EXPECT_GT(end.x, 3);
  // The arrow covers about 0.17 in one frame, so the tolerance allows for it having moved on once
  // after the last look.
  EXPECT_NEAR(next.x, end.x, 0.3f);
  EXPECT_NEAR(next.y, end.y + 1, 1e-3f);
}

TEST_F(OwnSkillTest, GetsItsEnabledEventsInItsOwnSpeed) {
  const auto trigger = std::make_shared<Skills::TimelineTrigger>();
  trigger->frame = 30;
  const auto event = Launching(trigger, std::make_shared<Skills::MeleeProjectile>());
  event->enable = false;
  file->eventCollection.emplace_back().events = {event};
  file->scaleTime = 2;
  Make();
  // A disabled event is left out when the skill is made, so its trigger keeps the plain time:
  // frame 30 at 30 frames a second is 1 s.
  EXPECT_EQ(trigger->ShowScaledFrameInSeconds(), 1);
  event->enable = true;
  Make();
  // Now that the event takes part, the file's scaleTime of 2 halves the second.
  EXPECT_EQ(trigger->ShowScaledFrameInSeconds(), 0.5f);
}

TEST_F(OwnSkillTest, AfflictsItsCasterOrItsEnemiesAndLetsThemCast) {
  const Entity& enemy = AddFighter(5, "B");
  // Replaces the file's events with a single phase holding a single event, so nothing of an
  // earlier call is repeated. The event has no trigger and acts during OnCast, which is why the
  // results can be checked without running frames.
  const auto cast = [&](const std::shared_ptr<Skills::BaseAction>& action) {
    const auto event = std::make_shared<Skills::BaseEvent>();
    event->action = action;
    file->eventCollection = {{{event}}};
    Make()->OnCast(FighterOf(hero));
  };

  const auto order = std::make_shared<Skills::CastEnemySkillAction>();
  order->skillCategory = "NormalAttack";
  order->skillSubId = 1;
  cast(order);
  // Category and sub id are completed to the enemy's own skill id: "NormalAttack" and 1 give
  // 1_NormalAttack1_1.
  EXPECT_THAT(FighterOf(enemy).OngoingSkills(), testing::Contains(SkillId("1_NormalAttack1_1")));

  const auto stun = std::make_shared<Modifiers::StunModifierConfig>();
  stun->weightLevel = "Ultimate";
  stun->duration = 1;
  const auto stunTarget = std::make_shared<Skills::AddModifierToTargetAction>();
  stunTarget->modifierConfig = stun;
  // The same stun serves both casts, so who gets it depends on the type of the action: this one
  // afflicts the enemy and leaves the caster alone, the next one afflicts the caster.
  cast(stunTarget);
  EXPECT_EQ(FighterOf(enemy).State(), CharacterState::Stun);
  EXPECT_EQ(FighterOf(hero).State(), CharacterState::Default);
  const auto stunSelf = std::make_shared<Skills::ModifierAction>();
  stunSelf->modifierConfig = stun;
  cast(stunSelf);
  EXPECT_EQ(FighterOf(hero).State(), CharacterState::Stun);
}

TEST_F(OwnSkillTest, SaysWhyItCantBeMade) {
  // No such class exists. The message has to begin with the skill's id and name the full class,
  // whose namespace part "Character9" comes from the front of the class name.
  file->skillClassName = "Character9Skill9";
  EXPECT_THAT(MessageOf([&] { Make(); }),
              testing::AllOf(testing::StartsWith("Error creating skill of id 1_Skill7_1\n"),
                             testing::HasSubstr("Zevo.Combat.Skills.Character9.Character9Skill9")));
}

}  // namespace
