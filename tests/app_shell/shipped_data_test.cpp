#include <gmock/gmock.h>

#include <set>

#include "ai/tree/ai_asset.h"
#include "app_shell/start_game.h"
#include "engine/json/json.h"
#include "engine/rendering/material.h"
#include "engine/scene/template.h"
#include "engine/storage/files.h"
#include "game_data/config/characters/character_init_config.h"
#include "game_data/config/characters/character_level_up_reward_config.h"
#include "game_data/config/characters/hero_config.h"
#include "game_data/config/characters/monster_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/config/dungeons/dungeon_config.h"
#include "game_data/config/dungeons/dungeon_first_time_reward_config.h"
#include "game_data/config/equipment/enhance_equipment_config.h"
#include "game_data/config/equipment/equipment_generation_config.h"
#include "game_data/config/equipment/equipment_visual_config.h"
#include "game_data/config/equipment/random_equipment_config.h"
#include "game_data/config/game_config_constant.h"
#include "modifiers/base/wall_hit_config.h"
#include "skills/config/skill_class_full_name.h"
#include "skills/config/skill_classes.h"
#include "skills/config/skill_frame_config.h"
#include "support/application_test.h"

namespace {

using namespace JsonConfig::Model;
using Engine::JsonValue;

// All that lies under assets/. Here a misspelt member is a failure; in a run it is passed over, and the
// default counts.
class ShippedDataTest : public ApplicationTest {
 protected:
  ShippedDataTest() : ApplicationTest(ASSETS_FOLDER) { DefineGame(); }

  template <class Read>
  void ForEachFile(const char* folderInAssets, std::string_view ending, const Read& read) const {
    int count = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(assets / folderInAssets)) {
      if (entry.path().extension() != ending) continue;
      ++count;
      SCOPED_TRACE(std::filesystem::relative(entry.path(), assets).generic_string());
      EXPECT_NO_THROW(read(entry.path()));
    }
    EXPECT_GT(count, 0) << folderInAssets << ending;
  }

  static JsonValue ParseStrictly(const std::filesystem::path& file) {
    return Engine::ParseJson(Engine::ReadFile(file), Engine::UnknownMembers::Reject);
  }
};

using ConfigReader = void (*)(const JsonValue& json);

template <class... Configs>
std::map<std::string_view, ConfigReader> ReadersOf() {
  return {{Configs::TypeName.substr(ConfigManager::NAMESPACE.size()),
           [](const JsonValue& json) { Engine::ReadJson<Configs>(json); }}...};
}

TEST_F(ShippedDataTest, HasNoMisspeltMembersInTheRules) {
  auto readers = ReadersOf<CharacterInitConfig, CharacterLevelUpRewardConfig, DungeonConfig,
                           DungeonFirstTimeRewardConfig, EnhanceEquipmentConfig, EquipmentGenerationConfig,
                           EquipmentVisualConfig, GameConfigConstant, HeroConfig, MonsterConfig,
                           RandomEquipmentConfig>();
  readers["RandomDisplayNameConfig"] = [](const JsonValue&) {};  // names what it lacks when it is read
  ForEachFile("Config/General", ".json", [&](const std::filesystem::path& file) {
    const std::string name = file.stem().string();
    const bool isOfSkills = name.ends_with("_SkillConfig");
    ASSERT_TRUE(isOfSkills || readers.contains(name)) << "nobody reads it";
    const JsonValue json = ParseStrictly(file);
    if (isOfSkills) {
      Engine::ReadJson<SkillStatsConfig>(json);
    } else {
      readers[name](json);
    }
  });
}

// What files hold for those who know its type.
void ReadEmbedded(const Skills::SkillFrameConfig& skill) {
  skill.ParseEventCollection();
  const auto* const skillClass =
      Skills::SkillClasses::Find(Skills::SkillClassFullName::ObtainFrom(skill.skillClassName));
  ASSERT_NE(skillClass, nullptr) << skill.skillClassName;
  if (skillClass->parseExtras != nullptr) {
    skillClass->parseExtras(skill.extras);
  } else {
    EXPECT_TRUE(skill.extras.IsEmpty()) << skill.skillClassName << " reads no extras";
  }
}

TEST_F(ShippedDataTest, HasNoMisspeltMembersInItsRecords) {
  ForEachFile("", ".asset", [&](const std::filesystem::path& file) {
    const auto asset = Engine::ReadJson<std::shared_ptr<Engine::DataAsset>>(ParseStrictly(file));
    if (const auto* const skill = dynamic_cast<const Skills::SkillFrameConfig*>(asset.get())) {
      ReadEmbedded(*skill);
    } else if (const auto* const behaviour = dynamic_cast<const AISystem::AIAsset*>(asset.get())) {
      behaviour->CreateRuntimeTree(1);
    } else if (const auto* const wall = dynamic_cast<const Modifiers::WallHitConfigContainer*>(asset.get())) {
      wall->Deserialize();
    }
    EXPECT_THAT(TakeLog(), testing::IsEmpty());
  });
}

TEST_F(ShippedDataTest, HasNoTemplatesScenesClipsOrMaterialsThatAreBroken) {
  for (const char* const ending : {".template", ".clip", ".material"}) {
    ForEachFile("", ending, [&](const std::filesystem::path& file) {
      const auto path = std::filesystem::relative(file, assets).replace_extension().generic_string();
      EXPECT_NE(Engine::Resources::Current().Load(path), nullptr);
    });
  }
  ForEachFile("Scenes", ".scene", [&](const std::filesystem::path& file) {
    const Engine::SceneFile scene(Engine::ReadFile(file));
    Engine::Scene sleeping("Scene");
    for (std::size_t i = 0; i < scene.RootCount(); ++i) scene.BuildRoot(i, sleeping);
  });
}

std::set<std::string> TextsCalled(std::string_view name, const JsonValue& json) {
  if (json.Kind() == Engine::JsonKind::Text && json.Name() == name) return {json.Text()};
  std::set<std::string> texts;
  const auto add = [&](const std::vector<JsonValue>& parts) {
    for (const JsonValue& part : parts) texts.merge(TextsCalled(name, part));
  };
  if (json.Kind() == Engine::JsonKind::Object) add(json.Members());
  if (json.Kind() == Engine::JsonKind::Array) add(json.Items());
  return texts;
}

// A node that runs a tree which its file doesn't list only fails, time and again.
TEST_F(ShippedDataTest, ListsTheTreesThatItsTreesRun) {
  ForEachFile("AI/Behaviour", ".asset", [](const std::filesystem::path& file) {
    const JsonValue json = ParseStrictly(file);
    EXPECT_EQ(TextsCalled("behaviourTreeID", json), TextsCalled("assetID", json));
  });
}

// A property that no drawing knows is kept, and changes nothing.
TEST_F(ShippedDataTest, ChangesTheLookWithEveryPropertyOfItsMaterials) {
  ForEachFile("", ".material", [&](const std::filesystem::path& file) {
    const JsonValue json = ParseStrictly(file);
    const auto material = Engine::Material::Read(Engine::ReadFile(file));
    const auto expectChanges = [&](const char* kind, const auto& change) {
      const JsonValue* const properties = json.Find(kind);
      if (properties == nullptr) return;
      for (const JsonValue& property : properties->Members()) {
        const Engine::Look before = material->Look();
        change(property.Name());
        EXPECT_FALSE(material->Look() == before) << property.Name() << " means nothing";
      }
    };
    expectChanges("numbers", [&](const std::string& name) {
      material->SetNumber(name, material->GetNumber(name) > 0.5f ? 0.25f : 0.75f);
    });
    expectChanges("colors", [&](const std::string& name) {
      material->SetColor(name, {0.3f, 0.2f, 0.1f, 0.6f});
    });
    expectChanges("textures", [&](const std::string& name) { material->FindTexture(name)->offset += 0.5f; });
  });
}

}  // namespace
