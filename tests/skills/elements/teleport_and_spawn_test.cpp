/*
 * Runs a skill's teleport and summoning elements in a small skirmish and reads the effect from
 * where the boss ends up, which event ids land in raised and which objects stand at the scene's
 * root. The fixtures build on TeleportTest and add a mode, which a test adjusts before it builds
 * the element. Time passes through Run or through the owning skill's Update. For summoning, the
 * fixture itself plays the spawner and notes what it is asked for.
 */
#include <gmock/gmock.h>

#include "entity_world/templates/template_args.h"
#include "modifiers/damage/health_component.h"
#include "skills/config/actions/spawn_character_action.h"
#include "skills/config/actions/teleport_action.h"
#include "skills/config/base_event.h"
#include "skills/elements/spawn_character.h"
#include "skills/elements/teleport/teleport.h"
#include "skills/elements/teleport/teleport_around_target_logic.h"
#include "skills/elements/teleport/teleport_keep_distance_logic.h"
#include "skills/spawner.h"
#include "support/skirmish_test.h"

namespace {

using Skills::Character;
using Skills::TeleportAction;
using testing::ElementsAre;
using testing::IsEmpty;

class TeleportTest : public SkirmishTest {
 protected:
  template <class Mode>
  static Skills::BaseEvent EventOfMode(const std::shared_ptr<Mode>& mode) {
    const auto action = std::make_shared<TeleportAction>();
    action->mode = mode;
    return EventOf(action);
  }
  // Empties raised while reading it, so a check sees just the events since the previous call, in
  // the order they came.
  std::vector<int> TakeRaised() {
    std::vector<int> ids;
    for (const Raised& event : std::exchange(raised, {})) ids.push_back(event.id);
    return ids;
  }

  Character& boss = Add({.position = {0, 0}, .role = "Boss"});
};

TEST_F(TeleportTest, GoesToANamedPlace) {
  map->right->name = "exit";
  map->right->transform.SetPosition({7, 1, 0});
  const auto mode = std::make_shared<TeleportAction::PredefinedPositionOnMapMode>();
  mode->positionName = "exit";
  Skills::Teleport teleport(EventOfMode(mode), boss, *environment);
  teleport.Start();
  EXPECT_TRUE(teleport.IsFinished());
  EXPECT_GT(boss.Position().x, 4) << "up to the wall";
}

// ---- before the enemy ----

class KeepDistanceTest : public TeleportTest {
 protected:
  std::shared_ptr<TeleportAction::KeepDistanceMode> mode =
      std::make_shared<TeleportAction::KeepDistanceMode>();
};

TEST_F(KeepDistanceTest, StandsBeforeTheEnemyWithinTheRange) {
  Character& hero = Add({.position = {0, 0}, .group = "A", .role = "Hero"});
  mode->distanceRange = {2, 5};
  mode->notiEventId = 7;
  const auto skill = Cast(boss, {7});
  // The gap between the two is clamped to 2..5: 1 becomes 2, 3 stays, 9 becomes 5. It is laid off
  // from the hero on the side he faces, which puts the boss at 3, 6 and 14.
  for (const auto& [distance, expected] : {std::pair{1, 2}, {3, 3}, {9, 5}}) {
    boss.SetPosition({0, 0, 0});
    hero.SetPosition({distance, 0, 0});
    Skills::TeleportKeepDistanceLogic teleport(EventOfMode(mode), *skill, *environment, boss);
    teleport.Update(0);
    EXPECT_TRUE(teleport.IsFinished());
    EXPECT_NEAR(boss.Position().x, distance + expected, near) << "the hero faces right";
  }
  ASSERT_EQ(raised.size(), 3u);
  EXPECT_NEAR(raised.back().args->GetEntry(TemplateArgsName::Position).x, 14, near);
}

TEST_F(KeepDistanceTest, ChoosesGoesAndTellsInTheirOwnTime) {
  Character& hero = Add({.position = {4, 0}, .group = "A", .role = "Hero"});
  mode->distanceRange = {1, 1};
  mode->teleportOffset = 3;
  mode->notiOffset = 6;
  mode->notiEventId = 7;
  const auto skill = Cast(boss, {7});
  Skills::TeleportKeepDistanceLogic teleport(EventOfMode(mode), *skill, *environment, boss);
  // Offsets of 3 and 6 fit a count of 30 to the second: 0.1 and 0.2 seconds are frames 6 and 12 of
  // the 60 a second that Run steps. The checks after 1, 7 and 13 frames fall around them.
  Run(teleport, 1);
  // Moving the hero now shows that the place was fixed in the first update: the boss still arrives
  // at 4 + 1 = 5.
  hero.SetPosition({-9, 0, 0});
  EXPECT_NEAR(boss.Position().x, 0, near);
  Run(teleport, 6);
  EXPECT_NEAR(boss.Position().x, 5, near) << "where the hero was";
  EXPECT_THAT(TakeRaised(), IsEmpty());
  Run(teleport, 6);
  EXPECT_THAT(TakeRaised(), ElementsAre(7));
}

TEST_F(KeepDistanceTest, StaysAndTellsWhereItIsWithoutAnEnemy) {
  boss.SetPosition({3, 0, 0});
  mode->notiEventId = 7;
  const auto skill = Cast(boss, {7});
  Skills::TeleportKeepDistanceLogic teleport(EventOfMode(mode), *skill, *environment, boss);
  teleport.Update(0);
  EXPECT_NEAR(boss.Position().x, 3, near);
  EXPECT_NEAR(raised.at(0).args->GetEntry(TemplateArgsName::Position).x, 3, near);
}

// ---- around the enemy ----

class AroundTargetTest : public TeleportTest {
 protected:
  AroundTargetTest() {
    mode->count = 3;
    mode->beginEventId = 1;
    mode->endEventId = 2;
    mode->cTemplate = "Lightning";
    mode->relativePos = {0, 5};
    // The stored name has to match cTemplate, and the object's own name is what Count looks for.
    mode->TemporarilyStoreTemplate("Lightning", Engine::Template::Read(R"({
      "name": "Lightning", "children": [{ "name": "LightningStart" }, { "name": "LightningEnd" }]
    })"));
  }
  static int Count(std::string_view name) {
    int count = 0;
    for (const auto& root : Engine::SceneManager::Current().ActiveScene().roots) count += root->name == name;
    return count;
  }

  std::shared_ptr<TeleportAction::AroundTargetMode> mode =
      std::make_shared<TeleportAction::AroundTargetMode>();
  std::shared_ptr<Skills::Skill> skill = Cast(boss, {1, 2});
};

TEST_F(AroundTargetTest, GoesFromPlaceToPlaceWithLightning) {
  Add({.position = {8, 0}, .group = "A", .role = "Hero"});
  const auto teleport =
      std::make_shared<Skills::TeleportAroundTargetLogic>(EventOfMode(mode), boss, *environment, *skill);
  teleport->Start();
  // From here the skill drives the teleport, and its OnPreFinish can take the lightning away.
  skill->AddLoopable(teleport);
  EXPECT_NEAR(boss.Position().x, 8, 1.6f);
  EXPECT_GT(boss.Position().y, 3);
  EXPECT_THAT(TakeRaised(), ElementsAre(1));

  const auto run = [&](int frames) {
    for (int i = 0; i < frames; ++i) {
      skill->Update(1.0f / 60);
      RunFrames(1);
    }
  };
  run(5);
  EXPECT_THAT(TakeRaised(), ElementsAre(2));
  EXPECT_EQ(Count("Lightning"), 1);
  run(20);
  EXPECT_EQ(Count("Lightning"), 0) << "it has had its time";
  // By frame 5 + 20 + 37 = 62 the second round is complete and the third has begun, hence 1, 2, 1
  // and a new lightning.
  run(37);
  EXPECT_THAT(TakeRaised(), ElementsAre(1, 2, 1));
  EXPECT_EQ(Count("Lightning"), 1);
  skill->OnPreFinish(boss);
  RunFrames(1);
  EXPECT_EQ(Count("Lightning"), 0) << "it goes with its skill";
}

TEST_F(AroundTargetTest, GoesOnceForACountOfNone) {
  Add({.group = "A", .role = "Hero"});
  // A count of 0 still gives one round. With a count of 3 the second round begins by frame 62, so
  // 200 frames are enough to notice an extra one.
  mode->count = 0;
  Skills::TeleportAroundTargetLogic teleport(EventOfMode(mode), boss, *environment, *skill);
  teleport.Start();
  Run(teleport, 200);
  EXPECT_THAT(TakeRaised(), ElementsAre(1, 2));
}

TEST_F(AroundTargetTest, WaitsWhileTheEnemyIsDead) {
  auto& health = Add({.group = "A", .role = "Hero"}).Entity().Require<HealthComponent>();
  Skills::TeleportAroundTargetLogic teleport(EventOfMode(mode), boss, *environment, *skill);
  teleport.Start();
  // He dies after the first round has begun, so that round still ends with event 2; the next one
  // waits.
  health.SetHealth(0);
  Run(teleport, 200);
  EXPECT_THAT(TakeRaised(), ElementsAre(1, 2));
  health.SetHealth(100);
  // Two rounds are outstanding after the long wait, yet they don't come in a burst: ten frames
  // bring one pair.
  Run(teleport, 10);
  EXPECT_THAT(TakeRaised(), ElementsAre(1, 2)) << "one at a time";
}

TEST_F(AroundTargetTest, StaysUntilThereIsAnEnemy) {
  Skills::TeleportAroundTargetLogic teleport(EventOfMode(mode), boss, *environment, *skill);
  teleport.Start();
  // Start raises nothing here, not even the begin event; both events follow within ten frames of
  // an enemy appearing.
  Run(teleport, 200);
  EXPECT_THAT(TakeRaised(), IsEmpty());
  Add({.group = "A", .role = "Hero"});
  Run(teleport, 10);
  EXPECT_THAT(TakeRaised(), ElementsAre(1, 2));
}

// ---- spawning ----

class SpawnCharacterTest : public TeleportTest, public Spawner {
 protected:
  // Writes the request down as one line of text and returns an empty promise, so no entity is
  // created. The unnamed float is left out of the text.
  Engine::Promise<Entity*> SpawnEntity(const CharacterId& id, int level, float x, float, SpawnSource source,
                                       Direction facing, const std::vector<int>& levels,
                                       const std::string& group) override {
    EXPECT_EQ(level, 1);
    EXPECT_EQ(source, SpawnSource::Skill);
    spawned.push_back(fmt::format("{} at {} of {} facing {} with {}", id.StringValue(), x, group,
                                  facing == Direction::Left ? "left" : "right", fmt::join(levels, "+")));
    return {};
  }
  std::vector<std::string> TakeSpawned() { return std::exchange(spawned, {}); }

  std::vector<std::string> spawned;
};

TEST_F(SpawnCharacterTest, CallsSoManyToTheCastersSide) {
  const auto action = std::make_shared<Skills::SpawnCharacterAction>();
  action->relativeSpawnPosition = {2, 0};
  action->spawnSkillLevels = "1,2,3";
  Skills::SpawnCharacter none(EventOf(action), *this, boss, nullptr);
  none.Start();
  EXPECT_TRUE(none.IsFinished());
  EXPECT_THAT(TakeSpawned(), IsEmpty());

  action->spawnCount = 3;
  action->spawnInterval = 1;
  boss.SetFacingDirectionToLeft();
  Skills::SpawnCharacter minions(EventOf(action), *this, boss, nullptr);
  minions.Start();
  // Facing left turns the offset of 2 into 0 - 2 = -2. The first call is made in Start itself,
  // without waiting for the interval.
  EXPECT_THAT(TakeSpawned(), ElementsAre("1100_1 at -2 of B facing left with 1+2+3"));
  // One second is 60 frames, so 59 pass without a call; 200 more cover the two calls left of
  // three.
  Run(minions, 59);
  EXPECT_THAT(TakeSpawned(), IsEmpty());
  Run(minions, 200);
  EXPECT_EQ(TakeSpawned().size(), 2u);

  const auto args = std::make_shared<TemplateArgs>();
  // A Position entry replaces caster plus offset: the result is 7, not 7 - 2 = 5. The facing still
  // comes from the boss.
  args->SetEntry(TemplateArgsName::Position, {7, 0, 0});
  Skills::SpawnCharacter elsewhere(EventOf(action), *this, boss, args);
  elsewhere.Start();
  EXPECT_THAT(TakeSpawned(), ElementsAre("1100_1 at 7 of B facing left with 1+2+3"));
  elsewhere.Interrupt();
  EXPECT_TRUE(elsewhere.IsFinished());

  action->spawnSkillLevels = "";
  EXPECT_THROW(Skills::SpawnCharacter(EventOf(action), *this, boss, nullptr).Start(), Engine::Exception);
}

}  // namespace
