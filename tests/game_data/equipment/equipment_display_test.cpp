/*
 * Checks the texts, colors and pictures that item data puts on a label or sprite. The first
 * fixture takes its configs from EquipmentTest and compares exact strings, while the second loads
 * the shipped assets and goes through the types, rarities and visuals found there to see that each
 * has its picture. Label and sprite are reused within a test, so a show function may also have to
 * replace what the call before it left behind. Names and rarity colors need more than the configs:
 * the language comes from Localization, the styles from TuningAssetData::InitHUD.
 */
#include "game_data/equipment/equipment_display.h"

#include "engine/localization/localization.h"
#include "game_data/config/equipment/equipment_visual_config.h"
#include "game_data/equipment/equipment_comparison.h"
#include "game_data/profile/main_character_data.h"
#include "interface/texts/hud_config.h"
#include "interface/tuning/tuning_asset_data.h"
#include "support/equipment_test.h"

using namespace EquipmentUtils;

namespace {

struct EquipmentDisplayTest : EquipmentTest {
  Engine::Label& label = Engine::NewObject("Label").Add<Engine::Label>();
  Engine::Sprite& sprite = Engine::NewObject("Sprite").Add<Engine::Sprite>();
  MainCharacterData hero;
};

TEST_F(EquipmentDisplayTest, StatValuesAreCutAndHaveTheirUnit) {
  // Digits are cut, not rounded: 0.12999 gives 12.99% and not 13%. ExpBonus is shown as a plain
  // number, and -0.5 becomes 0 without a minus sign.
  const std::tuple<float, StatType, std::string_view> cases[] = {
      {0.1234f, StatType::AtkScale, "12.34%"}, {0.12999f, StatType::AtkScale, "12.99%"},
      {157.8f, StatType::Atk, "157"},          {12345, StatType::Hp, "12345"},
      {0.5f, StatType::ExpBonus, "0"},         {-0.5f, StatType::ExpBonus, "0"}};
  for (const auto& [value, type, text] : cases) EXPECT_EQ(ShowLbStatValue(value, type), text) << value;
}

// A share such as 0.0977 has no exact float, so multiplying by 100 and cutting could give 9.76%
// instead of 9.77%. Each hundredth from 9.77% to 100% is tried, once as the item's own value and
// once as the difference to a worn 9.76%.
TEST_F(EquipmentDisplayTest, NoHundredthOfAPercentIsLost) {
  const auto text = [](int hundredths) { return fmt::format("{}%", hundredths / 100.0); };
  const auto owned = [](int hundredths) {
    const auto share = static_cast<float>(hundredths / 10000.0);
    return EquipmentCollectData(Item(EquipmentType::Weapon, 1, {{StatType::AtkScale, share}}), 1);
  };
  const EquipmentCollectData worn = owned(976);
  for (int hundredths = 977; hundredths <= 10000; ++hundredths) {
    const EquipmentCollectData item = owned(hundredths);
    ASSERT_EQ(ShowLbStatValue(item.EquipmentConfigId().bonusStats[0].Value(), StatType::AtkScale),
              text(hundredths));
    // at throws when the entry is missing, so even the smallest difference of 0.01%, 977 against
    // 976, must be there.
    const float delta = StatComparer(&item, &worn, configs).bonusStatDelta.at(StatType::AtkScale);
    // ShowStatDelta appends, so the text of the last round has to go first.
    label.text.clear();
    ShowStatDelta(label, sprite, delta, StatType::AtkScale, Engine::Color::GREEN, Engine::Color::RED);
    ASSERT_EQ(label.text, fmt::format("[00FF00FF](+{})[-]", text(hundredths - 976)));
  }
}

TEST_F(EquipmentDisplayTest, ADifferenceIsAppendedInItsColor) {
  struct Case {
    float delta;
    StatType type;
    std::string_view text;
    float arrowUp;  // 0: none
  };
  // What is cut to 0 shows neither text nor arrow: 0.5 Atk is 0 points, and 0.00009 is 0.009%,
  // less than a hundredth of a percent. A gain gets a plus sign, while a loss has just the minus
  // of its number. The last case also has to hide the arrow that the third one turned on.
  const Case cases[] = {{0.5f, StatType::Atk, "9", 0},
                        {0.5f, StatType::AtkScale, "9[00FF00FF](+50%)[-]", 1},
                        {-12, StatType::Def, "9[FF0000FF](-12)[-]", -1},
                        {0.00009f, StatType::AtkScale, "9", 0}};
  for (const Case& c : cases) {
    label.text = "9";
    ShowStatDelta(label, sprite, c.delta, c.type, Engine::Color::GREEN, Engine::Color::RED);
    EXPECT_EQ(label.text, c.text);
    EXPECT_EQ(sprite.Object().IsActive(), c.arrowUp != 0) << c.text;
    if (c.arrowUp == 0) continue;
    // The direction lies in the object's rotation: its right axis points up for a gain and down
    // for a loss, within float error.
    EXPECT_NEAR(sprite.Object().transform.Right().y, c.arrowUp, 1e-5f) << c.text;
    EXPECT_EQ(sprite.color, c.arrowUp > 0 ? Engine::Color::GREEN : Engine::Color::RED);
  }
}

TEST_F(EquipmentDisplayTest, AnArrowMarksWhatIsBetterByAWholePoint) {
  // Unlike IsEquipmentStronger, where 10.9 beats 10.1, the arrow needs a gain in the whole part.
  const auto hasArrow = [&](float mainStat) {
    ShowSpArrow(&sprite, EquipmentCollectData(Item(EquipmentType::Weapon, mainStat), 9), hero, configs);
    return sprite.Object().IsActive();
  };
  // With nothing worn the item is measured against 0: 1.5 gives one point, 0.5 gives none.
  EXPECT_TRUE(hasArrow(1.5f));
  EXPECT_FALSE(hasArrow(0.5f));
  const auto worn = hero.InventoryData().AddEquipment(Item(EquipmentType::Weapon, 149.2f));
  hero.PresetData(Preset::Pve).EquipEquipment(*worn);
  // 149.9 and the worn 149.2 both count as 149, while 150.5 counts as 150.
  EXPECT_FALSE(hasArrow(149.9f));
  EXPECT_TRUE(hasArrow(150.5f));
  // There is no expectation here: the call just has to return when it has no sprite to change.
  ShowSpArrow(nullptr, *worn, hero, configs);
}

TEST_F(EquipmentDisplayTest, NamesWhatShowsAnItemsKind) {
  const auto textAfter = [&](auto show, auto kind) {
    show(label, kind);
    return label.text;
  };
  EXPECT_EQ(textAfter(ShowLbEnhance, 0), "");
  EXPECT_EQ(textAfter(ShowLbEnhance, 7), "+7");
  EXPECT_EQ(textAfter(ShowLbGrade, Grade::Three), "III");
  // The label still holds III at this point, so an empty text shows that a grade without a numeral
  // clears it.
  EXPECT_EQ(textAfter(ShowLbGrade, IntegerExtension::ToGrade(4)), "");
  EXPECT_EQ(textAfter(ShowLbGrade, IntegerExtension::ToGrade(-1)), "");
  EXPECT_EQ(textAfter(ShowLbType, EquipmentType::ChestArmor), "CHESTARMOR");
  EXPECT_EQ(textAfter(ShowLbStatType, StatType::CriticalDmgScale), "STAT_CriticalDmgScale");

  const auto spriteAfter = [&](auto show, auto kind) {
    show(sprite, kind);
    return sprite.spriteName;
  };
  EXPECT_EQ(spriteAfter(ShowIconSlot, EquipmentType::ChestArmor), "icon_chestArmorSlot");
  // A slot value without a picture empties the name set by the check above instead of keeping the
  // old icon.
  EXPECT_EQ(spriteAfter(ShowIconSlot, static_cast<EquipmentType>(9)), "");
  EXPECT_EQ(spriteAfter(ShowSpRarity, Rarity::Legendary), "bg_rarity5");
}

TEST_F(EquipmentDisplayTest, AnItemWithoutALookHasNoNameAndNoIcon) {
  ShowLbName(label, Item(EquipmentType::Ring, 1), {1, 1}, configs);
  ShowIcon(sprite, Item(EquipmentType::Ring, 1), {1, 1}, configs);
  EXPECT_EQ(label.text + sprite.spriteName, "");
  // Neither call throws. Each logs its own error, in the order of the calls.
  EXPECT_EQ(TakeLog(), (std::vector<std::string>{"error: localizeName null", "error: icon null"}));
}

struct ShippedEquipmentDisplayTest : ApplicationTest {
  ShippedEquipmentDisplayTest() : ApplicationTest(ASSETS_FOLDER) {
    // Makes HUDConfig known as a data asset type before a test calls TuningAssetData::InitHUD.
    Engine::RecordTypes<Engine::DataAsset>::Add<HUDConfig>();
    configs.Init(Utils::Context::Dungeon, ResourceLoadMode::Instantly);
  }

  ConfigManager configs;
};

TEST_F(ShippedEquipmentDisplayTest, EveryItemHasItsNameColorAndPicture) {
  Engine::Label& label = Engine::NewObject("Label").Add<Engine::Label>();
  Engine::Sprite& sprite = Engine::NewObject("Sprite").Add<Engine::Sprite>();
  const Engine::Color before = label.color;
  const CharacterId characterId(1, 1);
  EquipmentConfigId item;
  item.rarity = Rarity::Ultimate;
  ShowLbName(label, item, characterId, configs);
  EXPECT_EQ(label.color, before) << "the styles aren't loaded yet";

  TuningAssetData::InitHUD();
  ASSERT_NE(TuningAssetData::HudConfig(), nullptr);
  const auto& visuals = configs.GetConfig<JsonConfig::Model::EquipmentVisualConfig>();
  for (const auto& [type, name] : ENUM_NAMES<EquipmentType>) {
    for (const auto& [key, visual] : visuals.GetAllEquipmentVisualAvailableInfos(type)) {
      item.equipmentType = type;
      item.visualId = visual.visualId;
      // Without this the atlas of the previous item would pass for this one's.
      sprite.atlas = nullptr;
      ShowLbName(label, item, characterId, configs);
      ShowIcon(sprite, item, characterId, configs);
      EXPECT_FALSE(label.text.empty()) << key;
      EXPECT_NE(sprite.atlas, nullptr) << key << " has no picture " << sprite.spriteName;
    }
  }
  const HUDConfig& styles = *TuningAssetData::HudConfig();
  // The item has been Ultimate since the start of the test, so this rarity takes the
  // EquipmentCommon style, while Rare has a style of its own.
  EXPECT_EQ(label.color, styles.GetHUDTextInfo(HUDTextType::EquipmentCommon)->color);
  EXPECT_EQ(GetHudConfigForRarity(Rarity::Rare), styles.GetHUDTextInfo(HUDTextType::EquipmentRare));
}

TEST_F(ShippedEquipmentDisplayTest, EverySlotAndRarityHasItsPictures) {
  const auto atlas = Engine::Resources::Current().Require<Engine::Atlas>("Atlases/AtlasElement");
  Engine::Sprite& sprite = Engine::NewObject("Sprite").Add<Engine::Sprite>();
  const auto expectPicture = [&](auto show, auto kind) {
    show(sprite, kind);
    EXPECT_NE(atlas->Find(sprite.spriteName), nullptr) << sprite.spriteName;
  };
  for (const auto& [slot, name] : ENUM_NAMES<EquipmentType>) expectPicture(ShowIconSlot, slot);
  for (const auto& [rarity, name] : ENUM_NAMES<Rarity>) {
    // The three functions share one signature, which the braced list needs to deduce its type.
    for (const auto show : {ShowSpRarity, ShowBgNameRarity, ShowBorderRarity}) expectPicture(show, rarity);
  }
}

TEST_F(ShippedEquipmentDisplayTest, AnItemIsNamedInThePlayersLanguage) {
  // Asks anew on each call, so the second check sees the language set in between. A default
  // EquipmentConfigId is already an item with a name.
  const auto name = [&] { return GetName(EquipmentConfigId(), {1, 1}, configs); };
  EXPECT_EQ(name(), "ITEM_DRIFTERS_BLADE") << "a name without a text is shown as it is";
  Engine::Localization::Current().SetLanguage("Japanese");
  EXPECT_EQ(name(), "流れ者の剣");
}

}  // namespace
