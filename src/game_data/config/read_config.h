#pragma once

#include <memory>
#include <string>

#include "engine/json/json.h"
#include "game_data/config/config.h"

// Makes a Config from the text of its file. One that lists no members reads the text itself.
template <std::derived_from<Config> T>
std::shared_ptr<T> ReadConfig(const std::string& content) {
  const auto config = std::make_shared<T>();
  if constexpr (Engine::Record<T>) *config = Engine::ReadJson<T>(content);
  config->OnMapValue(content);
  return config;
}
