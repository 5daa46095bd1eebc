/*
 * Puts a damage system into a battle world, lets characters receive hits and checks what becomes
 * of their health, modifiers and events. A hit only waits on its target until a frame runs, so the
 * tests strike first, run frames next and look at the outcome last. The fixture writes hits and
 * immunities into a log, some tests add deaths and heals to it, and comparing the whole log also
 * proves that nothing else was told.
 */
#include "modifiers/damage/damage_system.h"

#include <gmock/gmock.h>

#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/read_config.h"
#include "modifiers/base/modifier.h"
#include "modifiers/base/modifier_info.h"
#include "modifiers/damage/aether_component.h"
#include "modifiers/damage/collector_system.h"
#include "support/battle_test.h"

namespace {

using namespace JsonConfig::Model;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// The attack alone carries a damage scale and aether. The id 1_NormalAttack9_1, used further down,
// has to stay absent from this list.
constexpr const char* HEROES = R"({"skills": {
  "1_NormalAttack1_1": {"groupId": 1, "level": 1, "name": "NormalAttack1", "aetherGenerated": 7, "damageScale": 2},
  "1_FinishMove1_1": {"groupId": 1, "level": 1, "name": "FinishMove1"}
}})";
const SkillId ATTACK("1_NormalAttack1_1");
const SkillId FINISH_MOVE("1_FinishMove1_1");

// Lies on its character and does nothing.
class Mark final : public Modifiers::Modifier {
 public:
  std::string Name() const override { return "Mark"; }
  Modifiers::ModifierType Type() const override { return Modifiers::ModifierType::Vibrate; }
  bool IsBuff() const override { return false; }
  Modifiers::ModifierAttachType ShowAttachType() const override {
    return Modifiers::ModifierAttachType::Main;
  }
  void Update(float) override {}
  void LateUpdate(float) override {}
  // Never runs out, so a mark that was attached can still be counted after the frame.
  bool IsFinish() const override { return false; }
  void OnBeReplaced(Skills::Character&) override {}
  void OnReplaceOtherModifiers(Skills::Character&, const Others&) override {}
  void OnAttachAsMain(Skills::Character&) override {}
  bool OnAttachAsSub(Skills::Character&) override { return true; }
  void OnDetach(Skills::Character&) override {}
};

// Makes marks for the tests: the target field decides who gets the mark, and a broken config
// throws at the moment the modifier is created, not when the hit is built.
struct MarkConfig final : Modifiers::BaseModifierConfig {
  Modifiers::Target target = Modifiers::Target::Target;
  bool isBroken = false;

  MarkConfig() : BaseModifierConfig(ModifierConfigs::ModifierType::Vibrate) {}
  void Members(Engine::MemberList&) override {}
  Modifiers::Target ShowTarget() const override { return target; }
  std::shared_ptr<Modifiers::Modifier> CreateModifier(const Modifiers::ModifierOrigin&) const override {
    if (isBroken) throw Engine::Exception("the modifier is broken");
    return std::make_shared<Mark>();
  }
};

class DamageSystemTest : public BattleTest {
 protected:
  DamageSystemTest() {
    SystemManager& systems = world->EntityWorld().SystemManager();
    systems.SetSystem(collectorSystem, GameLoopType::Update, 9);
    systems.SetSystem(damageSystem, GameLoopType::Update, 10);
    StatsOf(hero, StatsType::Atk).SetBaseFloatValue(10);
    damageSystem->entityBeHitEventHandler.Subscribe([this](const EntityBeHitEventArgs& hit) {
      log.push_back(fmt::format("hit for {} of {}", hit.healthDrop, hit.damage));
    });
    damageSystem->entityImmuneToHitEventHandler.Subscribe(
        [this](const EntityImmuneToHitEventArgs&) { log.push_back("immune"); });
  }

  // Takes a share of the target's health, and one point more.
  DamageFromAttack::Hit Blow(float share) const {
    // A share of 0.1 of 1000 health makes 100 + 1 = 101 damage. A share of 0 counts as a hit
    // without damage and doesn't get the extra point.
    const auto stats = hero.Entity().ShareComponent<StatsComponent>();
    return {.scale = share,
            .isHpPercent = true,
            .caster = hero.Entity(),
            .characterStats = {stats, &stats->CharacterStats()},
            .buffStats = {stats, &stats->BuffStats()}};
  }

  // The config is copied for each call, so a test may change its own one afterwards and use it for
  // the next hit.
  static std::shared_ptr<DamageFromAttack> WithMark(DamageFromAttack::Hit hit, Skills::OnHitPhase phase,
                                                    const MarkConfig& config = {}) {
    auto damage = std::make_shared<DamageFromAttack>(std::move(hit));
    damage->AddModifierInfo(phase,
                            std::make_shared<Modifiers::ModifierInfo>(std::make_shared<MarkConfig>(config)));
    return damage;
  }
  static void Strike(Skills::Character& target, const DamageFromAttack::Hit& hit) {
    // Wraps a fresh copy, so the same hit can be thrown again or altered between two strikes.
    target.ReceiveDamage(std::make_shared<DamageFromAttack>(hit));
  }

  // Empties the log as it hands it over, so a check sees only what happened since the one before.
  std::vector<std::string> Take() { return std::exchange(log, {}); }

  std::shared_ptr<HeroAndMonsterConfig> characters = std::make_shared<HeroAndMonsterConfig>(
      ReadConfig<HeroConfig>(HEROES), std::make_shared<MonsterConfig>());
  std::shared_ptr<CollectorSystem> collectorSystem = std::make_shared<CollectorSystem>();
  // Uses the collector and the characters while it is being initialized, so both must be declared
  // above it.
  std::shared_ptr<DamageSystem> damageSystem = std::make_shared<DamageSystem>(
      DamageSystem::Dependencies{*world, *environment, projectileSystem, collectorSystem, characters});
  std::vector<std::string> log;
};

TEST_F(DamageSystemTest, ResolvesAllHitsOfAFrameAsOne) {
  Skills::Character& monster = Add({.hp = 1000});
  Strike(monster, Blow(0.1f));
  Strike(monster, Blow(0.1f));
  EXPECT_EQ(HealthOf(monster).Health(), 1000) << "hits should wait for the damage system";
  RunFrames(1);
  // The second hit takes its share of what the first one left: 0.1 * 899 + 1 = 90.9, rounded to
  // 91. Together they make the single event of 192.
  EXPECT_EQ(HealthOf(monster).Health(), 1000 - 101 - 91);
  EXPECT_THAT(Take(), ElementsAre("hit for 192 of 192"));
  RunFrames(1);
  EXPECT_THAT(Take(), IsEmpty());
}

TEST_F(DamageSystemTest, WeighsEachHit) {
  DamageFromAttack::Hit effectOnly = Blow(0), fromTheDead = Blow(0.5f), lingering = Blow(0.25f);
  Skills::Character& ghost = Add({.position = {0, 0}, .group = EntityGroup::GROUP_A});
  HealthOf(ghost).SetHealth(0);
  fromTheDead.caster = lingering.caster = ghost.Entity();
  // A hit counts for nothing by default once its caster is dead, and this flag lifts that rule for
  // effects that outlive him.
  lingering.requireCasterToBeAlive = false;
  DamageFromAttack::Hit attack = Blow(1), finish = Blow(1);
  attack.skillId = ATTACK;
  finish.skillId = FINISH_MOVE;

  struct Case {
    const char* name;
    std::vector<DamageFromAttack::Hit> hits;
    float health;
    std::string role;
    int left;
    std::vector<std::string> events;
  };
  // At 6 health the hit is 1.5 + 1 = 2.5 and rounds to 2, at 10 health it is 3.5 and rounds to 4.
  // A boss struck by the attack ends at 10 health, so one that had 6 gains 4 and the drop is told
  // as -4. After a finishing move of 101 nothing is left, so the attack adds just 0 + 1 and the
  // total is 102.
  const std::vector<Case> cases = {
      {"halves go to the even neighbour, down", {Blow(0.25f)}, 6, "Mob", 4, {"hit for 2 of 2"}},
      {"and up", {Blow(0.25f)}, 10, "Mob", 6, {"hit for 4 of 4"}},
      {"a hit without damage silences the others", {Blow(0.25f), effectOnly}, 10, "Mob", 6, {}},
      {"a dead caster's hit is dropped", {fromTheDead}, 10, "Mob", 10, {"hit for 0 of 0"}},
      {"unless it may outlive him", {lingering}, 10, "Mob", 6, {"hit for 4 of 4"}},
      {"a boss survives attacks", {attack}, 100, "Boss", 10, {"hit for 90 of 90"}},
      {"even a weak one", {attack}, 6, "Boss", 10, {"hit for -4 of -4"}},
      {"but not a finishing move", {finish, attack}, 100, "Boss", 0, {"hit for 100 of 102"}},
      {"others die of anything", {attack}, 100, "Mob", 0, {"hit for 100 of 101"}},
  };
  for (const Case& one : cases) {
    Skills::Character& target = Add({.role = one.role, .hp = one.health});
    for (const auto& hit : one.hits) Strike(target, hit);
    RunFrames(1);
    EXPECT_EQ(HealthOf(target).Health(), one.left) << one.name;
    EXPECT_EQ(Take(), one.events) << one.name;
  }
}

TEST_F(DamageSystemTest, SkillsDamageByTheFormulaAndBringAether) {
  const auto aether = std::make_shared<AetherComponent>(100);
  hero.Entity().AddComponent(aether);
  Skills::Character& monster = AddMonster(10);
  DamageFromAttack::Hit hit = Blow(1.5f);
  // From here on the damage comes from the attack stat and the skill's scale instead of the
  // target's health.
  hit.isHpPercent = false;
  hit.skillId = ATTACK;
  Strike(monster, hit);
  hit.skillId = SkillId("1_NormalAttack9_1");
  Strike(monster, hit);
  RunFrames(1);
  // Of 30 damage the random spread moves 5 percent, or 1.5, and rounding to whole points up to 0.5
  // more, which makes the tolerance of 2.
  EXPECT_NEAR(HealthOf(monster).Health(), 100 - 10 * 2 * 1.5f, 2);
  // The hit with the unknown skill brings no aether, and it leaves one line in the log instead of
  // stopping the frame.
  EXPECT_EQ(aether->ShowValue(), 7);
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("1_NormalAttack9_1")))
      << "a skill without stats can't be weighed";
}

TEST_F(DamageSystemTest, PhasesOfAHitBringTheirModifiers) {
  using enum Skills::OnHitPhase;
  const auto marksOf = [](const Skills::Character& fighter) { return fighter.GetListModifiers().size(); };
  struct Case {
    const char* name;
    Skills::OnHitPhase phase;
    float share;
    bool isForced;
    int immunity;
    bool isMarked;
  };
  // Impact needs neither damage nor a target that can be hurt. Damaged needs real damage unless it
  // is forced, and immunity beats even that. Nullified is the phase of an immune target. The share
  // of -0.01 cancels the extra point: 100 * -0.01 + 1 = 0.
  for (const Case& one :
       {Case{"impact, without damage", Impact, 0, false, 1, true},
        Case{"damaged", Damaged, 0.5f, false, 0, true}, Case{"no damage", Damaged, -0.01f, false, 0, false},
        Case{"forced", Damaged, -0.01f, true, 0, true},
        Case{"damaged, but immune", Damaged, 0.5f, true, 1, false},
        Case{"nullified", Nullified, 0.5f, false, 1, true}}) {
    Skills::Character& target = AddMonster(10);
    StatsOf(target, StatsType::Immune).SetBaseIntValue(one.immunity);
    DamageFromAttack::Hit hit = Blow(one.share);
    hit.forceAddModifier = one.isForced;
    target.ReceiveDamage(WithMark(hit, one.phase));
    RunFrames(1);
    EXPECT_EQ(marksOf(target), one.isMarked ? 1u : 0u) << one.name;
  }
  Take();

  Skills::Character& target = AddMonster(10);
  MarkConfig config;
  config.target = Modifiers::Target::Self;
  target.ReceiveDamage(WithMark(Blow(0.5f), Damaged, config));
  // A negative rate can't succeed, so of the two blows only the first marks the hero. The mark
  // goes to the caster, not to the one who is struck.
  config.successRate = -1;
  target.ReceiveDamage(WithMark(Blow(0.5f), Damaged, config));
  RunFrames(1);
  EXPECT_EQ(marksOf(hero), 1u);
  EXPECT_EQ(marksOf(target), 0u);
}

TEST_F(DamageSystemTest, WhatFailsStopsNeitherTheHitNorTheDeath) {
  Skills::Character& monster = AddMonster(10);
  damageSystem->entityBeHitEventHandler.Subscribe(
      [](const EntityBeHitEventArgs&) { throw Engine::Exception("the screen is broken"); });
  damageSystem->entityDeathEventHandlerLate.Subscribe(
      [&](const EntityDeathEventArgs& death) { log.push_back(fmt::format("{} died", death.entity->Id())); });
  MarkConfig broken;
  broken.isBroken = true;
  const auto damage = WithMark(Blow(1), Skills::OnHitPhase::Impact, broken);
  // Added behind the broken one in the same phase, to show that the rest of the list is still
  // worked through.
  damage->AddModifierInfo(Skills::OnHitPhase::Impact,
                          std::make_shared<Modifiers::ModifierInfo>(std::make_shared<MarkConfig>()));
  monster.ReceiveDamage(damage);
  RunFrames(2);
  EXPECT_EQ(monster.GetListModifiers().size(), 1u);
  EXPECT_THAT(Take(), ElementsAre("hit for 100 of 101", fmt::format("{} died", monster.Id())));
  // The order matters too: modifiers of the impact are made before the hit is told.
  EXPECT_THAT(TakeLog(), ElementsAre(HasSubstr("modifier is broken"), HasSubstr("screen is broken")));
}

TEST_F(DamageSystemTest, ADeathIsToldInOrder) {
  Skills::Character& monster = AddMonster(10);
  HealthOf(monster).deathHandler.Subscribe([this] { log.push_back("dies"); });
  damageSystem->entityDeathEventHandlerLate.Subscribe(
      [this](const EntityDeathEventArgs&) { log.push_back("late"); });
  // Subscribed after the late handler, so the order in the log can't come from the order of
  // subscription.
  damageSystem->entityDeathEventHandlerEarly.Subscribe([&](const EntityDeathEventArgs& death) {
    EXPECT_EQ(death.byWhom, &hero.Entity());
    EXPECT_EQ(death.entity, &monster.Entity());
    EXPECT_THAT(death.impactPositions, ElementsAre(glm::vec2(1, 2)));
    EXPECT_EQ(death.deathBehavior, Skills::DeathBehavior::Explosive);
    log.push_back("early");
  });
  // The death event draws on both hits of the frame: the place comes from the first and the
  // behaviour from the last.
  DamageFromAttack::Hit first = Blow(1), last = Blow(1);
  first.impactPosition = {1, 2};
  last.deathBehavior = Skills::DeathBehavior::Explosive;
  Strike(monster, first);
  Strike(monster, last);
  RunFrames(1);
  EXPECT_THAT(Take(), ElementsAre("dies", "hit for 100 of 102", "dies", "early", "late"));
  // At 0 health the blow still amounts to 0 * 1 + 1 = 1, but there is no health left to drop and
  // no death is told.
  Strike(monster, last);
  RunFrames(1);
  EXPECT_THAT(Take(), ElementsAre("hit for 0 of 1")) << "nobody dies twice";
}

TEST_F(DamageSystemTest, TellsOfHealsOnce) {
  HealthOf(hero).SetHealth(10);
  damageSystem->entityHealthRecoveryHandler.Subscribe([&](const EntityHealthRecoveryArgs& heal) {
    EXPECT_EQ(heal.entity, &hero.Entity());
    EXPECT_THAT(heal.healthRecoveryHistory, ElementsAre(20, 5));
    log.push_back("healed");
  });
  HealthOf(hero).RecoverHealthBy(0.2f);
  HealthOf(hero).RecoverHealthBy(0.05f);
  // Both heals of the first frame arrive in one event, and the second frame shows that they aren't
  // told again.
  RunFrames(2);
  EXPECT_THAT(Take(), ElementsAre("healed"));
}

TEST_F(DamageSystemTest, ResolvesFiftyTargetsAFrame) {
  std::vector<Skills::Character*> crowd;
  for (int i = 0; i < 60; ++i) crowd.push_back(&AddMonster(10));
  for (Skills::Character* const monster : crowd) Strike(*monster, Blow(0.5f));
  RunFrames(1);
  // The limit counts targets, each with one event here. The ten left over keep their hits for the
  // next frame.
  EXPECT_EQ(Take().size(), 50u);
  RunFrames(1);
  EXPECT_EQ(Take().size(), 10u);
}

}  // namespace
