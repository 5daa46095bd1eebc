#pragma once

#include <cstdint>
#include <filesystem>
#include <glm/glm.hpp>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/per_application.h"
#include "foundation/identifiers/character_id.h"

namespace Utils {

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

}  // namespace Utils
