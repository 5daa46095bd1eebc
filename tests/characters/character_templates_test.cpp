/*
 * Creates heroes and monsters through the entity templates and checks both what they are made of
 * and how they behave. The tests take their characters from the helpers of CharactersTest or call
 * CreateEntity with arguments of their own, advance the game with RunFrames, and then read the
 * components. Failed creations are compared by their message, so the exact wording is part of what
 * is checked.
 */
#include "characters/character_templates.h"

#include <gmock/gmock.h>

#include "ai/ai_component.h"
#include "character_control/input/default_user_input.h"
#include "characters/cache_template_args_component.h"
#include "characters/hud/hud_logic.h"
#include "characters/hud/hud_pool.h"
#include "characters/monster_navigator_component.h"
#include "engine/ui/pictures/label.h"
#include "entity_world/components/entity_tag_component.h"
#include "game_data/config/characters/hero_config.h"
#include "game_data/config/characters/monster_config.h"
#include "game_data/profile/character_stats.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"
#include "support/characters_test.h"
#include "support/message_of.h"

namespace {

class CharacterTemplatesTest : public CharactersTest {
 protected:
  // The creation runs inside MessageOf, which yields the text compared by the tests. What the
  // attempt logged is taken out before returning, so a later TakeLog doesn't find it. It asks for
  // the Monster template whatever the arguments hold.
  std::string FailureOf(const std::shared_ptr<TemplateArgs>& args) {
    const std::string message = MessageOf([&] { world->CreateEntity(TemplateName::Monster, args); });
    TakeLog();
    return message;
  }
};

TEST_F(CharacterTemplatesTest, MakesEveryCharacterOfTheGame) {
  // Generic because the hero and monster configs are different types; it needs only that the rows
  // of constantStat have a groupId, a subId and ShowTemplateName.
  const auto makesAll = [&](const auto& config) {
    for (const auto& [key, row] : config.constantStat) {
      SCOPED_TRACE(key);
      const TemplateName name = row.ShowTemplateName();
      // Whatever isn't a Hero counts as a monster, so a Boss too must have the navigator, the
      // manually enabled AI and the monster's state machine.
      const bool isMonster = name != TemplateName::Hero;
      const Entity& character = Add(CharacterId(row.groupId, row.subId), {0, 0});
      EXPECT_EQ(character.Require<EntityTagComponent>().IsBoss(), name == TemplateName::Boss);
      EXPECT_EQ(character.HasComponent<MonsterNavigatorComponent>(), isMonster);
      EXPECT_EQ(character.Require<AISystem::AIComponent>().manualEnable, isMonster);
      // The component is looked up by its base type, and the cast then tells which machine was
      // really built. The comparison works both ways: a hero with a monster's machine fails as
      // well.
      const auto& control = character.Require<HeroStateMachines::HeroStateMachineComponent>();
      EXPECT_EQ(dynamic_cast<const HeroStateMachines::MonsterStateMachineComponent*>(&control) != nullptr,
                isMonster);
    }
  };
  makesAll(configs->GetConfig<JsonConfig::Model::HeroConfig>());
  makesAll(configs->GetConfig<JsonConfig::Model::MonsterConfig>());
}

TEST_F(CharacterTemplatesTest, TheHeroDoesWhatItsButtonsSay) {
  const Entity& hero = AddHero();
  const auto& movement = hero.Require<MovementComponent>();
  auto& buttons = ButtonsOf(hero);
  // Ends at the first idle frame, or after 300 so that a hero who never becomes idle can't hang
  // the test.
  for (int i = 0; i < 300 && StateOf(hero) != "Idle"; ++i) RunFrames(1);

  buttons.StartRun();
  buttons.SetRunDirection(Direction::Left, false);
  RunFrames(30);
  EXPECT_EQ(StateOf(hero), "Run");
  EXPECT_LT(movement.Position().x, -1);
  EXPECT_EQ(movement.FacingDirection(), Direction::Left);
  buttons.StopRun();
  RunFrames(5);
  EXPECT_EQ(StateOf(hero), "Idle");

  // He has already run to the left and still faces that way, so the dash is measured from where he
  // stands now and has to lower x by more than 1.
  const float before = movement.Position().x;
  buttons.StartDash();
  RunFrames(60);
  EXPECT_LT(movement.Position().x, before - 1);

  buttons.StartJump();
  RunFrames(12);
  const float first = movement.Position().y;
  EXPECT_GT(first, 0.5);
  // Pressed while he is still more than 0.5 above the ground, so this is a jump in the air, and 12
  // frames later he has to be above the first height.
  buttons.StartJump();
  RunFrames(12);
  EXPECT_GT(movement.Position().y, first);
  RunFrames(120);
  EXPECT_NEAR(movement.Position().y, 0, 1e-3);
  EXPECT_EQ(StateOf(hero), "Idle");
}

TEST_F(CharacterTemplatesTest, ShowsOverACharacterWhatHappensToIt) {
  Entity& hero = AddHero();
  Entity& monster = AddMindless(5003, {5, 0});
  Kill(monster);
  RunFrames(1);
  // Listening begins after the monster has been killed, so the texts counted below come from the
  // two blows and the healing.
  HUDLogic::Listen(*damageSystem, static_cast<std::uint32_t>(hero.UniqueId()));
  const auto texts = [] {
    std::vector<std::string> found;
    for (const auto* const label : HUDPool::GetRoot().FindAllInChildren<Engine::Label>())
      found.push_back(label->text);
    return found;
  };
  auto& health = hero.Require<HealthComponent>();
  const int full = health.Health();
  const auto stats = hero.ShareComponent<StatsComponent>();
  // Both blows use the hero's own stats and the same scale, so the caster is the only difference
  // between them. Each stats pointer shares ownership of the whole component while pointing at one
  // part of it.
  const auto hitBy = [&](Entity& caster) {
    health.ReceiveDamage(std::make_shared<DamageFromAttack>(
        DamageFromAttack::Hit{.scale = 0.1f,
                              .isHpPercent = true,
                              .caster = caster,
                              .characterStats = {stats, &stats->CharacterStats()},
                              .buffStats = {stats, &stats->BuffStats()}}));
    RunFrames(2);
  };
  hitBy(monster);
  EXPECT_THAT(texts(), testing::IsEmpty()) << "a blow that its caster doesn't live to see";
  hitBy(hero);
  // The full health was read before both blows, so the one label can match the loss only if the
  // blow of the dead caster cost nothing.
  const int lost = full - health.Health();
  EXPECT_GT(lost, 0);
  EXPECT_EQ(texts(), std::vector{std::to_string(lost)});
  // The label of the blow is still up two frames later, so the healing adds a second one to it.
  health.RecoverHealthBy(0.01f);
  RunFrames(2);
  EXPECT_EQ(texts().size(), 2u);
}

TEST_F(CharacterTemplatesTest, TakesAGivenSheetInPlaceOfTheLevels) {
  const auto args = ArgsFor(CharacterId(5003, 1));
  const auto sheet = std::make_shared<CharacterStats>();
  sheet->Hp.baseFlat = 77;
  args->SetEntry(TemplateArgsName::Stats, sheet);
  const Entity* const monster = world->CreateEntity(TemplateName::Monster, args);
  EXPECT_EQ(monster->Require<HealthComponent>().MaxHealth(), 77);
  // The sheet decides the health, yet the level stays among the cached arguments.
  EXPECT_EQ(monster->Require<CacheTemplateArgsComponent>().TemplateArgs().GetEntry(TemplateArgsName::Level),
            1);
  TakeLog();  // the pool doesn't know the model
}

TEST_F(CharacterTemplatesTest, SaysWhatIsMissing) {
  // Three failures, each at another stage: an id without basic stats, a known id at a level that
  // has no stats, and arguments that name no entity type at all.
  EXPECT_EQ(FailureOf(ArgsFor(CharacterId(77, 1))),
            "HeroTemplate: Cannot find basic stats for character id '77_1' from HeroAndMonsterConfig");
  EXPECT_EQ(
      FailureOf(ArgsFor(CharacterId(5003, 1), {0, 0}, "B", 9999)),
      "HeroTemplate: Cannot find Level Based stats for character id '5003_1' level '9999' in difficulty "
      "'Normal' from HeroAndMonsterConfig");
  EXPECT_EQ(FailureOf(std::make_shared<TemplateArgs>()), "Null or Undefined entity type");
}

}  // namespace
