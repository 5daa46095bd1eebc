/*
 * Reads the files under assets/ more strictly than the game does and checks that the names in them
 * lead somewhere. Most tests walk a folder with ForEachFile, parse each file so that unknown
 * members are refused, and then follow what it names: sprites, clips, layers, skills, states or
 * templates. Several also demand an empty log, since some faults are only logged and not thrown. A
 * few tests read the program's sources as well, to compare the names used there with the data.
 */
#include <gmock/gmock.h>

#include <regex>
#include <set>

#include "ai/tree/ai_asset.h"
#include "app_shell/start_game.h"
#include "battle_ui/effects/material_motion.h"
#include "engine/animation/clip_player.h"
#include "engine/camera/camera.h"
#include "engine/effects/particle_system.h"
#include "engine/json/json.h"
#include "engine/math/easing.h"
#include "engine/rendering/draw_scene.h"
#include "engine/rendering/material.h"
#include "engine/rendering/renderer.h"
#include "engine/scene/layers.h"
#include "engine/scene/template.h"
#include "engine/storage/files.h"
#include "engine/ui/pictures/sprite.h"
#include "entity_world/components/entity_layer_name.h"
#include "foundation/text/string_extension.h"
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
#include "projectiles/model/destroy_delay_config.h"
#include "skills/config/skill_class_full_name.h"
#include "skills/config/skill_classes.h"
#include "skills/config/skill_frame_config.h"
#include "support/application_test.h"
#include "support/layout.h"
#include "support/visit_values.h"

namespace {

using namespace JsonConfig::Model;
using Engine::JsonValue;

// All that lies under assets/. Here a misspelt member is a failure; in a run it is passed over, and the
// default counts.
class ShippedDataTest : public ApplicationTest {
 protected:
  // This is the real assets folder and not a copy, so the tests must only read from it.
  ShippedDataTest() : ApplicationTest(ASSETS_FOLDER) { DefineGame(); }

  template <class Read>
  void ForEachFile(const char* folderInAssets, std::string_view ending, const Read& read) const {
    // Guards against a wrong folder or ending, which would otherwise pass without a single file
    // read.
    int count = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(assets / folderInAssets)) {
      // extension() includes the dot, so the ending has to be given as ".json" and not "json".
      if (entry.path().extension() != ending) continue;
      ++count;
      SCOPED_TRACE(std::filesystem::relative(entry.path(), assets).generic_string());
      // An exception counts against this file only, and the walk goes on with the next. An ASSERT
      // in the reader likewise leaves just that reader.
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
  // The key is the type's name without its namespace and has to equal the file's name without its
  // ending: HeroConfig reads HeroConfig.json. The keys are views into TypeName and don't own their
  // text.
  return {{Configs::TypeName.substr(ConfigManager::NAMESPACE.size()), [](const JsonValue& json) {
             auto config = Engine::ReadJson<Configs>(json);
             config.OnMapValue("");
             // Only some configs have this check; for the others the line drops out when the
             // template is instantiated.
             if constexpr (requires { config.CheckError(); }) config.CheckError();
           }}...};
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
    // Has to stop here for an unknown name: readers[name] below would insert a null function
    // pointer and call it.
    ASSERT_TRUE(isOfSkills || readers.contains(name)) << "nobody reads it";
    const JsonValue json = ParseStrictly(file);
    if (isOfSkills) {
      auto group = Engine::ReadJson<SkillStatsConfig>(json);
      // Taken by reference, so that Prepare works on the skills of the group itself.
      for (auto& [id, skill] : group.skills) skill.Prepare();
    } else {
      readers[name](json);
    }
    // Catches what a reader reports without throwing. TakeLog also empties the log, so one file's
    // messages aren't held against the next.
    EXPECT_THAT(TakeLog(), testing::IsEmpty());
  });
}

// What files hold for those who know its type.
void ReadEmbedded(const Skills::SkillFrameConfig& skill) {
  // The events are parsed from the record only on request, so reading the file alone wouldn't
  // bring out mistakes in them.
  skill.ParseEventCollection();
  const auto* const skillClass =
      Skills::SkillClasses::Find(Skills::SkillClassFullName::ObtainFrom(skill.skillClassName));
  // Leaves the function, as skillClass is dereferenced below.
  ASSERT_NE(skillClass, nullptr) << skill.skillClassName;
  if (skillClass->parseExtras != nullptr) {
    skillClass->parseExtras(skill.extras);
  } else {
    // A class without parseExtras would silently ignore what is written there.
    EXPECT_TRUE(skill.extras.IsEmpty()) << skill.skillClassName << " reads no extras";
  }
}

TEST_F(ShippedDataTest, HasNoMisspeltMembersInItsRecords) {
  ForEachFile("", ".asset", [&](const std::filesystem::path& file) {
    // The file itself decides which type of asset comes out. The casts below pick those that hold
    // more to be parsed than the first reading covers; for the others that reading is the whole
    // check.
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

std::multiset<std::string> TextsCalled(std::string_view name, const JsonValue& json) {
  // A multiset, because callers compare how often a text occurs and not just whether it does.
  std::multiset<std::string> texts;
  VisitValues(json, [&](const JsonValue& value) {
    // Members of that name with a number or an object in them are passed over.
    if (value.Kind() == Engine::JsonKind::Text && value.Name() == name) texts.insert(value.Text());
  });
  return texts;
}

// What is misspelt here isn't seen, or lies beneath what it should cover.
void ExpectToBeSeen(const Engine::SceneObject& tree) {
  for (const auto* const sprite : tree.FindAllInChildren<Engine::Sprite>(Engine::Search::All))
    EXPECT_FALSE(IsMissing(*sprite)) << "sprite " << sprite->spriteName;
  for (const auto* const motion : tree.FindAllInChildren<MaterialMotion>(Engine::Search::All)) {
    for (const MotionLayer& layer : motion->mLayers) {
      const auto& materials = motion->Object().Require<Engine::Renderer>().SharedMaterials();
      // at() throws for a number without a material. A negative one becomes a huge index through
      // the cast and throws too, and ForEachFile reports either as a failure of the file.
      EXPECT_TRUE(materials.at(static_cast<std::size_t>(layer.mMaterialID))->Has(layer.mShaderProperty))
          << "mShaderProperty " << layer.mShaderProperty;
    }
  }
  for (const auto* const camera : tree.FindAllInChildren<Engine::Camera>(Engine::Search::All)) {
    for (const std::string& layer : camera->layers) EXPECT_NO_THROW(Engine::Layers::Current().Index(layer));
  }
}

TEST_F(ShippedDataTest, HasNoTemplatesScenesClipsOrMaterialsThatAreBroken) {
  for (const char* const ending : {".template", ".clip", ".material"}) {
    ForEachFile("", ending, [&](const std::filesystem::path& file) {
      // Resources are named relative to assets, with forward slashes and without ending:
      // assets/Effect/Spark.template would be "Effect/Spark".
      const auto path = std::filesystem::relative(file, assets).replace_extension().generic_string();
      const auto resource = Engine::Resources::Current().Load(path);
      ASSERT_NE(resource, nullptr);
      // Parsed a second time, since the loaded resource no longer tells which texts stood in the
      // file.
      const JsonValue json = ParseStrictly(file);
      if (const auto* const tree = dynamic_cast<const Engine::Template*>(resource.get())) {
        ExpectToBeSeen(tree->Root());
        // The clips are looked up in the first player found in the tree. A template that names
        // clips but has no player fails as well.
        auto* const player = tree->Root().FindInChildren<Engine::ClipPlayer>(Engine::Search::All);
        for (const std::string& clip : TextsCalled("animationClip", json))
          EXPECT_TRUE(player != nullptr && player->Find(clip) != nullptr) << "animationClip " << clip;
      }
      for (const std::string& layer : TextsCalled("sortingLayer", json))
        EXPECT_THAT(Engine::SORTING_LAYERS, testing::Contains(layer));
      EXPECT_THAT(TakeLog(), testing::IsEmpty());
    });
  }
  ForEachFile("Scenes", ".scene", [&](const std::filesystem::path& file) {
    const Engine::SceneFile scene(Engine::ReadFile(file));
    Engine::Scene sleeping("Scene");
    // The roots are built into a scene that no frame ever runs, which is enough to look at their
    // sprites, motions and cameras.
    for (std::size_t i = 0; i < scene.RootCount(); ++i) scene.BuildRoot(i, sleeping);
    for (const auto& root : sleeping.roots) ExpectToBeSeen(*root);
    EXPECT_THAT(TakeLog(), testing::IsEmpty());
  });
}

// Most are only looked for when somebody opens them.
TEST_F(ShippedDataTest, HasTheLayoutsThatCodeNames) {
  // Reads the header as text, so the source tree has to lie beside assets/.
  const std::string table = Engine::ReadFile(assets / "../src/interface/layout/asset_paths.h");
  // The group leaves out the quotes. Only a path written as one literal is found; one put together
  // from pieces would go unchecked.
  const std::regex path("\"(UIPrefabs/[^\"]+)\"");
  int count = 0;
  for (std::sregex_iterator found(table.begin(), table.end(), path), end; found != end; ++found, ++count)
    EXPECT_NE(Engine::Resources::Current().Load<Engine::Template>((*found)[1]), nullptr) << (*found)[1];
  EXPECT_GT(count, 0);
}

TEST_F(ShippedDataTest, HasMindsThatKnowWhatTheyName) {
  std::set<std::string> skills;
  // A skill is known by the name of its file, without folder and ending.
  ForEachFile("Characters", ".asset", [&](const std::filesystem::path& file) { skills.insert(file.stem()); });
  ForEachFile("AI/Behaviour", ".asset", [&](const std::filesystem::path& file) {
    const JsonValue json = ParseStrictly(file);
    for (const std::string& skill : TextsCalled("skillIdText", json))
      EXPECT_TRUE(skills.contains(skill)) << "skillIdText " << skill;
    // Compares numbers of occurrence too: a tree run by two nodes has to be listed twice, so {a,
    // a} against {a} fails.
    EXPECT_EQ(TextsCalled("behaviourTreeID", json), TextsCalled("assetID", json))
        << "a node that runs a tree which isn't listed only fails, time and again";
    const auto states = TextsCalled("stateName", json);
    // A name that occurs once has no counterpart, which is how a misspelt one shows up. Two
    // occurrences are enough, whatever members surround them.
    for (const std::string& state : states)
      EXPECT_GT(states.count(state), 1u) << "stateName " << state << " is begun or asked for, but not both";
  });
}

// Most of it is only looked up when a blow lands.
TEST_F(ShippedDataTest, HasSkillsThatNameWhatThereIs) {
  // std::less<> lets contains() take a string_view without building a string from it.
  std::set<std::string, std::less<>> objectsAndClips;
  for (const char* const folder : {"Characters", "Maps"}) {
    ForEachFile(folder, ".template", [&](const std::filesystem::path& file) {
      VisitValues(ParseStrictly(file), [&](const JsonValue& value) {
        if (value.Name() == "name") objectsAndClips.insert(value.Text());
        if (value.Name() != "clips") return;
        // Clips are stored under their names, so the names of the members count here and not their
        // values.
        for (const JsonValue& clip : value.Members()) objectsAndClips.insert(clip.Name());
      });
    });
  }
  std::string scripts;
  const auto addScript = [&](const std::filesystem::path& file) { scripts += Engine::ReadFile(file); };
  // The sources are joined into one text, in which a cookie has to occur between quotes.
  ForEachFile("../src/skills/classes", ".cpp", addScript);

  // The name of a member tells what its text names.
  const std::pair<std::regex, std::function<bool(const std::string&)>> kinds[] = {
      {std::regex("(Path|Template)$"),
       [](const std::string& text) { return Engine::Resources::Current().Exists(text); }},
      {std::regex(
           "([jJ]oint|[aA]nimation)(Name|Rotation)?$|^idleAnim|^(parent|shieldName|positionName|filter)$"),
       [&](const std::string& text) {
         // One text may name several things, separated by spaces: for "Hand Foot" both words have
         // to exist.
         const auto isThere = [&](std::string_view word) { return objectsAndClips.contains(word); };
         return std::ranges::all_of(StringExtension::SplitAt(text, ' '), isThere);
       }},
      {std::regex("^cookie$"),
       [&](const std::string& text) { return scripts.find('"' + text + '"') != std::string::npos; }},
      {std::regex("^interpolation$"),
       [](const std::string& text) { return Engine::EasingNamed(text) != nullptr; }},
  };
  ForEachFile("Characters", ".asset", [&](const std::filesystem::path& file) {
    VisitValues(ParseStrictly(file), [&](const JsonValue& value) {
      // A number or an object may have a matching name too, but has no text that could be looked
      // up.
      if (value.Kind() != Engine::JsonKind::Text) return;
      for (const auto& [members, exists] : kinds) {
        // regex_search finds a match anywhere, so only ^ and $ bind a pattern: "effectPath" ends
        // in Path and is looked up as a resource, while "pathLength" is not. A member that fits
        // several patterns has to satisfy each of them.
        if (std::regex_search(value.Name(), members))
          EXPECT_TRUE(exists(value.Text())) << value.Name() << " names " << value.Text();
      }
    });
  });
}

// A property that no drawing knows is kept, and changes nothing.
TEST_F(ShippedDataTest, ChangesTheLookWithEveryPropertyOfItsMaterials) {
  ForEachFile("", ".material", [&](const std::filesystem::path& file) {
    const JsonValue json = ParseStrictly(file);
    const auto material = Engine::Material::Read(Engine::ReadFile(file));
    const auto expectChanges = [&](const char* kind, const auto& change) {
      const JsonValue* const properties = json.Find(kind);
      // A material need not have all three kinds.
      if (properties == nullptr) return;
      for (const JsonValue& property : properties->Members()) {
        // Taken anew for each property, because the changes aren't undone and add up in the one
        // material.
        const Engine::Look before = material->Look();
        change(property.Name());
        EXPECT_FALSE(material->Look() == before) << property.Name() << " means nothing";
      }
    };
    expectChanges("numbers", [&](const std::string& name) {
      // Jumps to the other side of 0.5, so the new number differs from the old by at least 0.25:
      // 0.9 becomes 0.25, and 0.5 becomes 0.75.
      material->SetNumber(name, material->GetNumber(name) > 0.5f ? 0.25f : 0.75f);
    });
    expectChanges("colors", [&](const std::string& name) {
      // Has to differ from the colour in the file; a material that held exactly this one would
      // fail here.
      material->SetColor(name, {0.3f, 0.2f, 0.1f, 0.6f});
    });
    expectChanges("textures", [&](const std::string& name) { material->FindTexture(name)->offset += 0.5f; });
  });
}

// Of what they have let out, nothing vanishes with them.
TEST_F(ShippedDataTest, LetsTrailsOutliveTheirProjectiles) {
  ForEachFile("Effect", ".template", [&](const std::filesystem::path& file) {
    const auto path = std::filesystem::relative(file, assets).replace_extension().generic_string();
    // Has to be held for as long as model is used, which refers into it.
    const auto resource = Engine::Resources::Current().Require<Engine::Template>(path);
    const Engine::SceneObject& model = resource->Root();
    // Only models on the projectile layer are checked; returning skips just this file.
    if (model.Layer() != EntityLayerNameMethods::ToLayerIndex(EntityLayerName::ProjectileEntity)) return;
    for (std::size_t i = 0; i < model.ChildCount(); ++i) {
      const auto* const trail = model.Child(i).Find<Engine::ParticleSystem>();
      // Only direct children are looked at, and of those only particle systems that are to stay
      // behind.
      if (trail == nullptr || !trail->staysBehind) continue;
      // The longest lifetime counts, as a particle may be let out at the last moment: with
      // lifetimes from 0.2 to 0.8 the delay has to be 0.8 or more.
      EXPECT_GE(model.Child(i).Require<DestroyDelayConfig>().delay, trail->lifetime.max)
          << model.Child(i).name;
    }
  });
}

}  // namespace
