/*
 * Loads the configuration from the assets folder and checks that its tables fit together and keep
 * the game playable. The fixture loads everything anew in SetUp, and each test then walks one
 * area: the world map, characters, hero skills, levels, items, bonus stats and the start of a new
 * hero. What one table names by id is looked up in the table that should hold it. Some calls are
 * made just to see them succeed, because an exception or a logged error fails the test without any
 * further check.
 */
#include "ai/tree/ai_asset.h"
#include "engine/localization/localization.h"
#include "game_data/config/characters/character_init_config.h"
#include "game_data/config/characters/character_level_up_reward_config.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/characters/random_display_name_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/dungeons/dungeon_config.h"
#include "game_data/config/dungeons/dungeon_first_time_reward_config.h"
#include "game_data/config/equipment/enhance_equipment_config.h"
#include "game_data/config/equipment/equipment_generation_config.h"
#include "game_data/config/equipment/equipment_visual_config.h"
#include "game_data/config/equipment/random_equipment_config.h"
#include "game_data/config/game_config_constant.h"
#include "game_data/config/item_info.h"
#include "game_data/equipment/equipment_values.h"
#include "game_data/equipment/generation/generate_equipment_logic.h"
#include "game_data/equipment/generation/random_equipment_with_enhance.h"
#include "game_data/stats/weight_level.h"
#include "support/application_test.h"

namespace {

using namespace AISystem::AIUtils;
using namespace JsonConfig::Model;

// The rules that the game is shipped with. Whatever they log as an error fails the test.
struct ShippedConfigTest : ApplicationTest {
  // The terms are looked up in English, so ExpectText says nothing about other languages.
  ShippedConfigTest() : ApplicationTest(ASSETS_FOLDER) {
    Engine::Localization::Current().SetLanguage("English");
  }

  void SetUp() override {
    // It stays empty if neither handler has run when the chain ends, so a load that is still
    // pending fails just like a rejected one. After a rejection it holds the reason, which the
    // failure then prints.
    std::string outcome;
    configs.Init(Utils::Context::Dungeon, ResourceLoadMode::Instantly)
        .Then([&] { outcome = "ready"; })
        .Catch([&](const std::exception_ptr& reason) { outcome = Engine::Describe(reason).message; });
    // A fatal failure in SetUp keeps the test body from running on configs that did not load.
    ASSERT_EQ(outcome, "ready");
  }

  // Fails when nothing can be drawn.
  EquipmentConfigId Draw(int randomEquipmentId) const {
    return generator.GenerateEquipment(randomEquipmentId, configs);
  }

  // The level is part of the id. The checks below ask for level 0 for dying and level 1 for the
  // rest.
  bool HasSkill(int groupId, SkillCategory category, int minorId, int level = 1) const {
    const SkillId id(groupId, category, minorId, level);
    return configs.GetConfig<HeroAndMonsterConfig>().TryFindSkillStats(id) != nullptr;
  }

  // A missing term and an empty text both end up as "", so both fail, and the term is printed.
  static void ExpectText(const std::string& term) {
    EXPECT_FALSE(Engine::Localization::Current().Find(term).value_or("").empty()) << term;
  }

  ConfigManager configs;
  DefaultGenerateEquipmentLogic generator;
};

// The key of a row and the id that the row reports about itself must be the same text, or a skill
// looked up under one id would answer to another.
template <class Row>
void ExpectSkillsUnderTheirIds(const ConfigTable<Row>& skills) {
  for (const auto& [key, skill] : skills) EXPECT_EQ(key, skill.SkillId().StringValue());
}

TEST_F(ShippedConfigTest, TheWorldMapLeadsFromTheFirstNodeToTheLast) {
  const auto& ends = configs.GetConfig<GameConfigConstant>().constant;
  std::optional<DungeonId> id = ends.MapUnlockWhenInit();
  EXPECT_EQ(id->ToString(), "4_1_Normal");
  EXPECT_EQ(ends.HighestMapPlayable().ToString(), "5_10_Normal");

  int count = 0;
  // GetNextDungeonId gives no id after the last node, which ends the walk. By then count holds the
  // number of nodes visited, including the first.
  for (; id; id = MiscExtension::GetNextDungeonId(*id, configs), ++count) {
    SCOPED_TRACE(id->ToString());
    const auto& node = configs.GetConfig<DungeonConfig>().FindNode(id->MapId(), id->NodeId());
    // The node is found by map and node id alone, so it has to agree by itself with the difficulty
    // in the dungeon id.
    EXPECT_EQ(node.ShowDifficulty(), id->Difficulty());
    for (const auto* resource : {&node.camera, &node.spawner, &node.terrain, &node.terrainCollider}) {
      EXPECT_NE(*resource, "");
    }
    EXPECT_GT(node.exp, 0);
    EXPECT_GT(node.blood, 0);
    // The drawn item is not needed. What matters is that the id of this node's equipment leads to
    // something that can be drawn.
    Draw(node.equipmentId);

    const auto* const reward = configs.GetConfig<DungeonFirstTimeRewardConfig>().GetFirstTimeReward(*id);
    // This has to be fatal, since the next line reads through the pointer.
    ASSERT_NE(reward, nullptr);
    // The value of a reward is an equipment id to draw from only if the reward is random
    // equipment, so other rewards are not drawn.
    if (reward->ItemInfo().itemType == ItemType::RandomEquipment) Draw(reward->value);
    ExpectText(fmt::format("MAP_{}_NAME", id->MapId()));
  }
  // The way from 4_1 to 5_10 covers two maps, each in full. The count catches a chain that breaks
  // off early or goes on too far.
  EXPECT_EQ(count, 2 * WorldMapUtils::NUM_OF_NODE_IN_MAP);
}

TEST_F(ShippedConfigTest, EveryCharacterIsComplete) {
  const auto& all = configs.GetConfig<HeroAndMonsterConfig>();
  const CharacterId hero(1, 1);
  // Monsters are measured by the highest level of this hero, because they need a row for each
  // level that the hero can reach.
  const int highestLevel = *configs.GetConfig<HeroConfig>().FindMaxLevel(hero);
  // Heroes and monsters live in separate tables with the same kind of row, so one check serves
  // both and tells them apart by their role.
  const auto check = [&](const ConfigTable<BasicStats>& characters) {
    for (const auto& [key, stats] : characters) {
      SCOPED_TRACE(key);
      const CharacterId id(stats.groupId, stats.subId);
      // The key must be the one that the row's own group and sub id produce, since lookups start
      // from a CharacterId.
      EXPECT_EQ(key, id.StringValue());
      ExpectText("CHARACTER_" + key + "_NAME");
      // The results of these calls are dropped. A field that cannot be converted fails the test by
      // throwing or by logging an error.
      stats.ShowTemplateName();
      stats.ShowHUDType();
      stats.ShowRotationMode();
      stats.ShowKnockbackWeight();
      stats.ShowKnockdownWeight();
      stats.ShowRagdollWeight();

      // What belongs to the scenery has no levels.
      const EntityRole role = stats.ShowRole();
      const int levels = role == EntityRole::Environment ? 1 : highestLevel;
      for (int level = 1; level <= levels; ++level) {
        const LevelBasedStats& row = all.FindLevelBasedStats(Difficulty::Normal, id, level);
        // Getting some row is not enough. Its own ids and level show that it is the one asked for.
        EXPECT_EQ(std::tuple(row.groupId, row.subId, row.level), std::tuple(id.GroupId(), id.SubId(), level));
        EXPECT_GT(row.hp, 0);
        // A hero must have no ai, and any other role must name one, even if it is just
        // NULL_AI_TAG.
        EXPECT_EQ(row.ai.empty(), role == EntityRole::Hero);
        // An empty ai passes here because the line above has already judged it. NULL_AI_TAG stands
        // for no asset, and any other name must be a resource under AI_PATH.
        EXPECT_TRUE(row.ai.empty() || row.ai == NULL_AI_TAG ||
                    Engine::Resources::Current().Exists(fmt::format("{}/{}", AI_PATH, row.ai)))
            << "there is no ai " << row.ai;
        // Five hits of the plain attack value must leave a hero of the same level standing: an
        // attack of 20 needs a hero with more than 100 hp.
        EXPECT_LT(5 * row.atk, all.FindLevelBasedStats(Difficulty::Normal, hero, level).hp)
            << "a hero of that level would fall within a few hits";
      }

      EXPECT_TRUE(HasSkill(id.GroupId(), SkillCategory::Spawn, 1));
      EXPECT_TRUE(HasSkill(id.GroupId(), SkillCategory::Move, 1));
      EXPECT_TRUE(HasSkill(id.GroupId(), SkillCategory::Die, 1, 0));
      if (role == EntityRole::Boss) {  // dies only by the hero's own move against it
        EXPECT_TRUE(HasSkill(id.GroupId(), SkillCategory::GuardBreak, 1));
        // The finishing move belongs to group 1, the hero, and its minor id is the group id of the
        // boss. A boss of group 7, for example, needs a FinishMove with minor id 7 among the
        // skills of the hero, so adding a boss means adding a hero skill too.
        EXPECT_TRUE(HasSkill(1, SkillCategory::FinishMove, id.GroupId()));
      }
    }
  };
  check(configs.GetConfig<HeroConfig>().constantStat);
  check(configs.GetConfig<MonsterConfig>().constantStat);
  ExpectSkillsUnderTheirIds(configs.GetConfig<HeroConfig>().skills);
  ExpectSkillsUnderTheirIds(configs.GetConfig<MonsterConfig>().skills);
}

TEST_F(ShippedConfigTest, TheHeroHasASkillForEveryStateAndButton) {
  using enum SkillCategory;
  // The number is how many minor ids the category needs, counted from 1: {NormalAttack, 5} asks
  // for the minor ids 1 to 5.
  const std::pair<SkillCategory, int> needed[] = {
      {MoveBackward, 1}, {Dash, 1},       {DashBackward, 1},       {AirDash, 1},   {Jump, 2},  {SuperJump, 1},
      {NormalAttack, 5}, {DashAttack, 1}, {DashBackwardAttack, 1}, {AirAttack, 3}, {Skill, 3}, {Healing, 1},
      {Resurrect, 1}};
  for (const auto& [category, count] : needed) {
    for (int minorId = 1; minorId <= count; ++minorId) {
      EXPECT_TRUE(HasSkill(1, category, minorId)) << EnumText(category) << minorId;
      // Skill and Healing need an entry for their resources as well as their stats. The other
      // categories are done at this point.
      if (category != Skill && category != Healing) continue;
      const SkillId id(1, category, minorId, 1);
      EXPECT_NE(configs.GetConfig<HeroAndMonsterConfig>().TryFindSkillResources(id), nullptr)
          << id.StringValue();
    }
  }
}

TEST_F(ShippedConfigTest, EveryLevelIsWorthReaching) {
  const auto& heroes = configs.GetConfig<HeroConfig>();
  const CharacterId hero(1, 1);
  // The loop stops one short of the highest level, since each round also looks at the level above.
  // With a maximum of 3 it asks for the experience of levels 1 and 2 and for the rewards of levels
  // 2 and 3.
  for (int level = 1; level < *heroes.FindMaxLevel(hero); ++level) {
    SCOPED_TRACE(level);
    EXPECT_GT(*heroes.FindExpRequired(hero, level), 0);
    // The attack has to grow with each level, so an equal value fails too.
    EXPECT_GT(heroes.FindLevelBasedStats(hero, level + 1)->atk, heroes.FindLevelBasedStats(hero, level)->atk);
    EXPECT_NE(configs.GetConfig<CharacterLevelUpRewardConfig>().GetLevelUpRewardInfo(level + 1), nullptr);
  }
}

TEST_F(ShippedConfigTest, EveryKindOfItemHasItsLookItsValueAndItsPrice) {
  // These tables check themselves and return nothing that is used here. An error that they log
  // fails the test.
  configs.GetConfig<EquipmentGenerationConfig>().CheckError();
  configs.GetConfig<EnhanceEquipmentConfig>().ValidateError();
  configs.GetConfig<RandomEquipmentConfig>().CheckError();

  const auto& visuals = configs.GetConfig<EquipmentVisualConfig>();
  const CharacterId hero(1, 1);
  for (const auto& [slot, slotName] : ENUM_NAMES<EquipmentType>) {
    for (const auto& [rarity, rarityName] : ENUM_NAMES<Rarity>) {
      // Each pair of slot and rarity needs at least one look. Without this check an empty list
      // would simply skip the loop below.
      EXPECT_FALSE(visuals.GetListEquipmentVisualVailables(slot, rarity).empty()) << slotName << rarityName;
      for (const int visualId : visuals.GetListEquipmentVisualVailables(slot, rarity)) {
        const auto& look = visuals.GetEquipmentVisualInfo(slot, visualId);
        ExpectText(look.GetLocalizeName(hero));
        EXPECT_NE(look.GetIcon(hero), "");
        // Only a weapon has a visual path, and it must have one. For any other slot the path has
        // to be empty.
        EXPECT_EQ(look.GetVisualPath(hero, rarity).empty(), slot != EquipmentType::Weapon);
      }
      for (const auto& [grade, gradeName] : ENUM_NAMES<Grade>) {
        SCOPED_TRACE(fmt::format("{} {} {}", slotName, rarityName, gradeName));
        // Each list has a single entry, so slot, rarity and grade are certain. The look and the
        // bonus stats remain the choice of the generator.
        const EquipmentConfigId item =
            generator.GenerateEquipment({{slot, 1}}, {{rarity, 1}}, {{grade, 1}}, configs);
        // The look that was drawn must exist for this very slot.
        EXPECT_NE(visuals.TryGetEquipmentVisualInfo(slot, item.visualId), nullptr);
        for (const Stat& stat : item.bonusStats) {
          EXPECT_GT(EquipmentUtils::GetBonusStatValue(stat, rarity, configs), 0);
        }
        const int highest = EquipmentUtils::GetMaxEnhanceLevel(EquipmentCollectData(item, 1), configs);
        // Each level is compared with the one below, starting with 1 against 0, the item before
        // any enhancement.
        for (int level = 1; level <= highest; ++level) {
          // This is what one step adds to the selling price. If the price rises from 100 to 130,
          // the step has to cost more than 30.
          const int gain = EquipmentUtils::GetSellPrice(item, level, configs) -
                           EquipmentUtils::GetSellPrice(item, level - 1, configs);
          EXPECT_GT(EquipmentUtils::GetMainStatFinal(item, level, configs),
                    EquipmentUtils::GetMainStatFinal(item, level - 1, configs));
          EXPECT_LT(gain, EquipmentUtils::GetEnhanceEquipmentPrice(item, level, configs))
              << "enhancing and selling would make Blood out of nothing";
        }
      }
    }
  }
}

TEST_F(ShippedConfigTest, WhatAnItemRaisesCanBeReadAndFelt) {
  const auto& generation = configs.GetConfig<EquipmentGenerationConfig>();
  // This goes from the values to the stats that items can have. The loop below goes the other way
  // and needs a value for each available stat.
  for (const auto& [key, values] : generation.bonusStatValues)
    EXPECT_TRUE(generation.bonusStatTypeAvailables.Contains(key)) << key << " is on no item";
  for (const StatType type : generation.ListStatTypeAvailables()) {
    SCOPED_TRACE(EnumText(type));
    ExpectText("STAT_" + EnumText(type));
    const float least = EquipmentUtils::GetBonusStatValue({type, 0}, Rarity::Common, configs);
    // The value is checked as it is rounded for the player. A fraction such as 0.05 on a stat that
    // is shown in whole numbers would be rounded away.
    EXPECT_GT(EquipmentUtils::RoundStatValue(least, type), 0) << "it reads 0: is it a percentage?";

    CharacterStats before;
    // The base must not be 0, because a percentage of nothing is nothing. With a base of 1, a
    // percentage raised by 1 doubles the total to 2, so the change can be seen.
    before.Attack.baseFlat = before.Def.baseFlat = before.Hp.baseFlat = 1;
    CharacterStats after = before;
    EquipmentStat::Of(type).place.raise(after, 1);
    // The parameter is a pointer to the member that a row must have set. It is not the row's own
    // member place, which computes the total from a sheet. One such row with a grown total is
    // enough.
    const auto changes = [&](auto place) {
      return std::ranges::any_of(EQUIPMENT_STATS, [&](const EquipmentStat& stat) {
        return stat.*place && stat.place.total(after) > stat.place.total(before);
      });
    };
    EXPECT_TRUE(changes(&EquipmentStat::group)) << "no row on the stats screen shows it";
    EXPECT_TRUE(changes(&EquipmentStat::inFight)) << "no fight knows it";
  }
}

TEST_F(ShippedConfigTest, ANewHeroIsEquippedAndCanTakeAnyProposedName) {
  const CharacterInitInfo* const start = configs.GetConfig<CharacterInitConfig>().GetCharacterInitInfo(1);
  ASSERT_NE(start, nullptr);
  for (const EquipmentType slot : EquipmentUtils::EquipmentTypes()) {
    // The equipment id given for a slot must lead to an item for that same slot, or the new hero
    // would start with the slot unfilled.
    EXPECT_EQ(Draw(start->GetRandomEquipmentId(slot)).equipmentType, slot);
  }
  for (const RandomEquipmentWithEnhance& item : start->GetRandomEquipmentWithEnhances()) {
    // These items are drawn without comparing their slot, so any item will do.
    Draw(item.randomEquipmentId);
  }

  // The proposals end in a number of up to two digits; a name has from 3 to 12 letters.
  const std::vector<std::string>& names = configs.GetConfig<RandomDisplayNameConfig>().GetFirstNames();
  EXPECT_FALSE(names.empty());
  for (const std::string& name : names) {
    // Two letters and one digit make the shortest name of 3, and ten letters and two digits make
    // the longest of 12.
    EXPECT_GE(name.size(), 2u) << name;
    EXPECT_LE(name.size(), 10u) << name;
  }
}

}  // namespace
