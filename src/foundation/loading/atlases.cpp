/*
 * Finds the atlas that holds a sprite among numbered ones, and puts background pictures on
 * sprites.
 */
#include "foundation/loading/atlases.h"

#include "foundation/loading/asset_cache.h"

namespace Utils {

std::shared_ptr<Engine::Atlas> GetAtlas(std::string_view spriteName, std::string_view atlasName,
                                        const std::shared_ptr<Engine::Atlas>& atlas) {
  constexpr int MOST_ATLASES = 20;
  for (int i = 1; i <= MOST_ATLASES; ++i) {
    const auto numbered = LoadAssetWithCache<Engine::Atlas>(fmt::format("Atlases/{}{}", atlasName, i));
    // The first missing number ends the search, so the atlases must be numbered without gaps: with
    // 1, 2 and 4 present, 4 isn't reached.
    if (numbered == nullptr) break;
    if (AtlasContainsSprite(spriteName, atlasName, *numbered)) return numbered;
  }
  return atlas;
}

bool AtlasContainsSprite(std::string_view spriteName, std::string_view atlasName,
                         const Engine::Atlas& atlas) {
  // The atlas's own name must contain atlasName too; holding the sprite isn't enough.
  return atlas.name.find(atlasName) != std::string::npos && atlas.Find(spriteName) != nullptr;
}

bool ShowBackground(Engine::Sprite& sprite, const std::string& name) {
  const auto picture = Engine::Resources::Current().Load<Engine::Atlas>("Textures/BG/" + name);
  if (picture == nullptr) return false;
  sprite.atlas = picture;
  sprite.spriteName = name;
  return true;
}

}  // namespace Utils
