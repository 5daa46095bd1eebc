#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/ui/pictures/atlas.h"
#include "engine/ui/pictures/sprite.h"

namespace Utils {

// Sprites of one kind may be spread over several atlases: "Atlases/<atlasName>1", "...2" and so on. Gives the
// first that holds the sprite, or else the given atlas.
std::shared_ptr<Engine::Atlas> GetAtlas(std::string_view spriteName, std::string_view atlasName,
                                        const std::shared_ptr<Engine::Atlas>& atlas);
bool AtlasContainsSprite(std::string_view spriteName, std::string_view atlasName, const Engine::Atlas& atlas);

// Has the sprite show the picture that fills a screen. False where there is none: it keeps the one before.
bool ShowBackground(Engine::Sprite& sprite, const std::string& name);

}  // namespace Utils
