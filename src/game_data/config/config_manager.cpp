/*
 * Loads the config files, turns each into an object and keeps it in a registry under its C++ type.
 * Init goes in stages: the general files first, then the skills of monsters and of heroes, which
 * are merged into configs from the first stage, and last the config that joins both. ReadFiles
 * serves the file stages and keeps one broken file from stopping the others. The copies of the
 * manager held by the callbacks share one registry, so what they register shows in the manager
 * that Init was called on.
 */
#include "game_data/config/config_manager.h"

#include "foundation/dlog.h"
#include "game_data/config/characters/character_init_config.h"
#include "game_data/config/characters/character_level_up_reward_config.h"
#include "game_data/config/characters/hero_and_monster_config.h"
#include "game_data/config/characters/random_display_name_config.h"
#include "game_data/config/dungeons/dungeon_config.h"
#include "game_data/config/dungeons/dungeon_first_time_reward_config.h"
#include "game_data/config/equipment/enhance_equipment_config.h"
#include "game_data/config/equipment/equipment_generation_config.h"
#include "game_data/config/equipment/equipment_visual_config.h"
#include "game_data/config/equipment/random_equipment_config.h"
#include "game_data/config/game_config_constant.h"
#include "game_data/config/read_config.h"

using namespace JsonConfig::Model;

namespace {

// What ReadFiles needs for one file: the name that completes its path, the text to log on failure,
// and what to do with the content. A read that can't use the content reports it by throwing.
struct ConfigFile {
  std::string name;
  std::string errorMessage;
  std::function<void(const std::string& text)> read;
};

void LogFailure(const ConfigFile& file, const std::exception_ptr& failure) {
  DLog::LogError(file.errorMessage);
  DLog::LogException(failure);
}

// Loads all at once, then reads in their order those that are there. One that can't be read is skipped; a
// missing one ends it in failure.
Engine::Promise<> ReadFiles(const std::vector<ConfigFile>& files, Utils::Context context,
                            ResourceLoadMode mode) {
  using Text = std::shared_ptr<Engine::TextAsset>;
  std::vector<Engine::Promise<Text>> loads;
  std::vector<Engine::Promise<>> ended;
  for (const ConfigFile& file : files) {
    const std::string path = fmt::format("{}{}", ConfigManager::FOLDER, file.name);
    loads.push_back(ResourceLoaderPromise::Load<Engine::TextAsset>(path, context, mode));
    // Swallows the failure only for the waiting, so that the step below runs once each load has
    // ended, well or badly. The promises in loads keep their failures.
    ended.push_back(loads.back().Catch([](const std::exception_ptr&) {}));
  }
  return Engine::All(ended).Then([files, loads] {
    for (std::size_t i = 0; i < files.size(); ++i) {
      const ConfigFile& file = files[i];
      // The Catch hangs on the promise made by Then, so it logs a failed load as well as a read
      // that throws, and the loop goes on.
      loads[i].Then([&file](const Text& text) { file.read(text->text); }).Catch([&file](const auto& failure) {
        LogFailure(file, failure);
      });
    }
    // Read errors were caught above and don't touch loads, so only a failed load makes this fail.
    return Engine::All(loads).Then([](const std::vector<Text>&) {});
  });
}

template <class T>
ConfigFile FileOf(ConfigManager manager) {
  // Cuts the namespace off: "JsonConfig.Model.DungeonConfig" gives "DungeonConfig", which is
  // loaded from "Config/General/DungeonConfig".
  const std::string name(T::TypeName.substr(ConfigManager::NAMESPACE.size()));
  return {name, fmt::format("Error processing config file of name '{0}'", name),
          [manager](const std::string& text) mutable { manager.Register(ReadConfig<T>(text)); }};
}

// Adds the skills of all its groups to the config. Each group has a file of its own.
Engine::Promise<> MergeSkillConfigIntoOne(const std::shared_ptr<CharacterConfig>& config,
                                          Utils::Context context, ResourceLoadMode mode) {
  std::vector<ConfigFile> files;
  for (const int groupId : config->ListAllGroupIds()) {
    // Group 12, for example, has the file "12_SkillConfig".
    const std::string name = fmt::format(ConfigManager::SKILL_CONFIG_FILE_NAME_FORMAT, groupId);
    files.push_back(
        {name, fmt::format("ConfigManager: error while processing config of name '{0}'", name),
         [config](const std::string& text) { config->Merge(Engine::ReadJson<SkillStatsConfig>(text)); }});
  }
  return ReadFiles(files, context, mode);
}

}  // namespace

Engine::Promise<> ConfigManager::Init(Utils::Context context, ResourceLoadMode mode) {
  const std::vector<ConfigFile> files{
      FileOf<DungeonConfig>(*this),
      FileOf<HeroConfig>(*this),
      FileOf<MonsterConfig>(*this),
      FileOf<EquipmentGenerationConfig>(*this),
      FileOf<RandomEquipmentConfig>(*this),
      FileOf<EnhanceEquipmentConfig>(*this),
      FileOf<CharacterInitConfig>(*this),
      FileOf<EquipmentVisualConfig>(*this),
      FileOf<DungeonFirstTimeRewardConfig>(*this),
      FileOf<CharacterLevelUpRewardConfig>(*this),
      FileOf<RandomDisplayNameConfig>(*this),
      FileOf<GameConfigConstant>(*this),
  };
  return ReadFiles(files, context, mode)
      .Then([manager = *this, context, mode] {
        // Share throws when the monsters could not be read, which skips the heroes' skills and the
        // joint config as well.
        return MergeSkillConfigIntoOne(manager.Share<MonsterConfig>(), context, mode);
      })
      .Then([manager = *this, context, mode] {
        return MergeSkillConfigIntoOne(manager.Share<HeroConfig>(), context, mode);
      })
      .Then([manager = *this]() mutable {
        // Has to come after the first stage, which registers both parts; by now their skills are
        // merged in too.
        manager.Register(std::make_shared<HeroAndMonsterConfig>(manager.Share<HeroConfig>(),
                                                                manager.Share<MonsterConfig>()));
      });
}

// Finds the exact type only: a config registered as one class is not found by its base. The result
// refers to the registry's own entry, so a later Register of that type changes what it points to.
const std::shared_ptr<Config>& ConfigManager::Get(std::type_index type, std::string_view name) const {
  const auto found = configDataByType->find(type);
  if (found != configDataByType->end()) return found->second;
  const std::string message = fmt::format("Config of type '{0}' is not existed", name);
  DLog::LogError(message);
  throw Engine::KeyNotFoundException(message);
}
