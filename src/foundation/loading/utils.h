#pragma once

#include <cstdint>
#include <filesystem>
#include <glm/glm.hpp>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/per_application.h"
#include "engine/resources/resources.h"
#include "engine/scene/template.h"
#include "foundation/identifiers/character_id.h"

namespace Utils {

// Resources, loaded inside the call; none where nothing lies at the path.

// Kept until the application ends. None also for a resource that is no T.
template <class T>
std::shared_ptr<T> LoadAssetWithCache(const std::string& path);
std::shared_ptr<Engine::Resource> LoadAnyAssetWithCache(const std::string& path);

std::shared_ptr<Engine::Template> Load(const std::string& path);

// For what has to survive the end of the game.
std::filesystem::path GetDataPath();

// The screen's, in pixels.
float GetAspect();  // width / height
glm::vec2 GetScreenSize();

// In the player's language.
std::string GetCharacterName(const CharacterId& characterId);

// Whether the game has the testers' tools: their row in the settings, and the keys of developers.
inline const Engine::PerApplication<bool> isTester;
inline bool IsTester() { return *isTester; }
constexpr bool EnableLogViewer() { return false; }

// What isn't ASCII becomes '?'.
std::vector<std::uint8_t> GetBytes(std::string_view text);
std::string GetString(const std::vector<std::uint8_t>& bytes);

template <class T>
std::shared_ptr<T> LoadAssetWithCache(const std::string& path) {
  return std::dynamic_pointer_cast<T>(LoadAnyAssetWithCache(path));
}

}  // namespace Utils
