/*
 * Checks modifier configs as data: their tables of names, their way through JSON, what a
 * ModifierInfo makes of them, and the shipped interaction rules. The table tests go through
 * enumerator values at compile time and need no game. The others use a fixture that opens the
 * assets folder and defines the game first. Two enums named ModifierType are involved, one for
 * running modifiers and one for data, and both are checked.
 */
#include <gmock/gmock.h>

#include "app_shell/start_game.h"
#include "engine/json/json.h"
#include "modifiers/base/interaction.h"
#include "modifiers/base/modifier_info.h"
#include "modifiers/base/wall_hit_config.h"
#include "modifiers/families/control/stagger.h"
#include "modifiers/families/time/advanced_frame.h"
#include "skills/config/actions/base_vfx.h"
#include "support/application_test.h"

namespace Modifiers {
namespace {

// The name of an enumerator, or a cast for a number that has none.
template <auto VALUE>
std::string Spelling() {
  // Cuts out what stands between the last "= " and the last bracket, here
  // Modifiers::ModifierType::Stun. A number without an enumerator is spelled as a cast, beginning
  // with a parenthesis. The text depends on the compiler, so another format would need other cuts.
  const std::string function = __PRETTY_FUNCTION__;  // "... [VALUE = Modifiers::ModifierType::Stun]"
  const std::size_t begin = function.rfind("= ") + 2;
  return function.substr(begin, function.rfind(']') - begin);
}

// Every enumerator that its table of names has forgotten.
template <class E, int... NUMBERS>
std::vector<std::string> Nameless(std::integer_sequence<int, NUMBERS...>) {
  std::vector<std::string> nameless;
  const auto look = [&](E value, const std::string& spelling) {
    // A spelling that begins with a parenthesis is a bare number and needs no name.
    if (!spelling.starts_with('(') && EnumName(value).empty()) nameless.push_back(spelling);
  };
  (look(E{NUMBERS - 128}, Spelling<E{NUMBERS - 128}>()), ...);
  return nameless;
}

// One without would do nothing.
TEST(ModifierKindsTest, HaveARowEach) {
  // Shifted by 128, these cover -128 to 127. Braces forbid narrowing, so an enum whose underlying
  // type can't hold that range won't compile, and enumerators beyond it would go unseen.
  constexpr std::make_integer_sequence<int, 256> numbers;
  EXPECT_THAT(Nameless<ModifierType>(numbers), testing::IsEmpty());
  EXPECT_THAT(Nameless<ModifierConfigs::ModifierType>(numbers), testing::IsEmpty()) << "for data";
  std::set<ModifierType> types;
  // Inserting a type a second time reports false, so a duplicate row fails and shows its name.
  for (const ModifierKind& kind : MODIFIER_KINDS) EXPECT_TRUE(types.insert(kind.type).second) << kind.name;
}

class ModifierRecordsTest : public ApplicationTest {
 protected:
  ModifierRecordsTest() : ApplicationTest(ASSETS_FOLDER) { DefineGame(); }
};

TEST_F(ModifierRecordsTest, KeepTheirKindInData) {
  WallHitConfig written;
  // Stored through a pointer to the base, so the text itself has to say which kind it is for
  // reading to create the right class again.
  written.modifiers.push_back(std::make_shared<StunModifierConfig>());
  const std::string text = Engine::WriteJson(written, Engine::JsonFormat::Data);
  const std::shared_ptr<BaseModifierConfig> read = Engine::ReadJson<WallHitConfig>(text).modifiers.at(0);
  EXPECT_EQ(read->ShowModifierType(), ModifierConfigs::ModifierType::Stun);
  EXPECT_NE(dynamic_cast<const StunModifierConfig*>(read.get()), nullptr);

  // The kind is plain text in the config and can be set to nonsense; it is the making of a
  // ModifierInfo that rejects it.
  read->modifierType = "Stunn";
  EXPECT_THROW(ModifierInfo{read}, Engine::Exception);
}

TEST_F(ModifierRecordsTest, DisabledEffectsAreLoadedButNotShown) {
  StaggerModifierConfig stagger;
  for (const char* const path : {"Stars", "Dust"}) {
    const auto vfx = std::make_shared<Skills::SpawnTemplateVfx>();
    vfx->vfxPath = path;
    stagger.vfx.emplace_back().vfx = vfx;
  }
  stagger.vfx[0].enable = false;
  // Switching an effect off takes it out of what is shown but not out of the paths to load, which
  // keep the order of the effects.
  EXPECT_THAT(stagger.ListAllTemplatePaths(), testing::ElementsAre("Stars", "Dust"));
  EXPECT_THAT(stagger.ListEnabledVfx(), testing::SizeIs(1));
}

TEST_F(ModifierRecordsTest, AnInfoSpeaksOfRunningModifiers) {
  const auto advance = std::make_shared<AdvancedFrameModifierConfig>();
  advance->delayToApplyInFrames = 45;
  advance->isDependentOnParentSkill = true;
  const ModifierInfo info(advance);
  EXPECT_EQ(info.ShowType(), ModifierType::AdvancedFrame);
  EXPECT_EQ(info.Target(), Target::Self);
  // 45 frames at 30 per second.
  EXPECT_EQ(info.DelayToApply(), 1.5f);
  EXPECT_FALSE(info.IsDependentOnSkill()) << "its kind can't be";
}

// Adds nothing but a suite name of its own for tests of the shipped files.
class ShippedModifierRulesTest : public ModifierRecordsTest {};

TEST_F(ShippedModifierRulesTest, StandInTheFileOfTheirMainKind) {
  for (const auto mainType : ModifiersInteractionConfig::modifierTypesToUse) {
    const std::string path = ModifiersInteractionConfig::ResourcePath(mainType);
    // Fails as well if one of the listed kinds has no file.
    const auto rules = Engine::Resources::Current().Require<ModifiersInteractionConfig>(path);
    for (const auto& rule : rules->interactions)
      EXPECT_EQ(std::string_view(rule->mainModifierType), EnumName(mainType)) << path;
  }
}

}  // namespace
}  // namespace Modifiers
