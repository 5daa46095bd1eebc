#pragma once

#include <memory>
#include <string_view>
#include <typeindex>
#include <unordered_map>

#include "engine/core/type_name.h"
#include "engine/tasks/promise.h"
#include "foundation/loading/resource_loader_promise.h"
#include "game_data/config/config.h"

// The rules of the game, each by its type. Copies share them.
class ConfigManager {
 public:
  static constexpr std::string_view FOLDER = "Config/General/";
  // The rest of a type's name is its file's.
  static constexpr std::string_view NAMESPACE = "JsonConfig.Model.";
  static constexpr std::string_view SKILL_CONFIG_FILE_NAME_FORMAT = "{0}_SkillConfig";

  // Reads all files. Only then can anything be asked for. A broken file is logged, and only its own config is
  // missing afterwards. A file that is missing ends it with that failure, and so do missing characters; what
  // the other files hold is there all the same.
  Engine::Promise<> Init(Utils::Context context, ResourceLoadMode mode);

  // Replaces the one that there was. For those that no file has, and for tests.
  template <class T>
  void Register(std::shared_ptr<T> config) {
    (*configDataByType)[typeid(T)] = std::move(config);
  }

  // Fails, naming the type, when there is none.
  template <class T>
  const T& GetConfig() const {
    return static_cast<const T&>(*Get(typeid(T), Engine::NameOf<T>()));
  }

 private:
  using Registry = std::unordered_map<std::type_index, std::shared_ptr<Config>>;

  const std::shared_ptr<Config>& Get(std::type_index type, std::string_view name) const;
  template <class T>
  std::shared_ptr<T> Share() const {
    return std::static_pointer_cast<T>(Get(typeid(T), Engine::NameOf<T>()));
  }

  std::shared_ptr<Registry> configDataByType = std::make_shared<Registry>();
};
