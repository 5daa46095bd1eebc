#pragma once

#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "engine/tasks/promise.h"
#include "foundation/identifiers/character_id.h"
#include "foundation/identifiers/skill_id.h"

namespace Modifiers {
class CollectionOfInteractions;
struct WallHitConfig;
}  // namespace Modifiers

namespace Skills {

class FlashingColorConfig;
class SkillFrameConfig;

// Loads what fights need before they begin, with all effects and materials, so that no blow waits for a file.
// What has been loaded is kept until the application ends. Every load is rejected when something is missing
// or broken.
namespace ResourcePreload {

struct Request {
  CharacterId characterId;
  std::vector<SkillId> skillIds;
};

// A character's model and skills, and what all fights share. Progress is told after each of the five.
Engine::Promise<> Load(const Request& request, std::function<void(float)> onProgress = nullptr);

// In the order asked for. A character has the skills that were asked for first, whatever is asked for later.
using SkillConfigs = std::vector<std::pair<SkillId, std::shared_ptr<SkillFrameConfig>>>;
Engine::Promise<SkillConfigs> LoadSkillConfigs(const CharacterId& characterId,
                                               const std::vector<SkillId>& skillsToLoad);

Engine::Promise<std::shared_ptr<const Modifiers::CollectionOfInteractions>> LoadModifierInteractionConfig();
Engine::Promise<std::shared_ptr<const FlashingColorConfig>> LoadFlashingColorConfig();
Engine::Promise<std::shared_ptr<const Modifiers::WallHitConfig>> LoadWallHitConfig();

}  // namespace ResourcePreload

}  // namespace Skills
