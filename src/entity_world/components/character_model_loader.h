#pragma once

#include <memory>
#include <string>

#include "engine/tasks/promise.h"
#include "foundation/identifiers/character_id.h"

namespace Engine {
class Template;
}

// Where the models of heroes and monsters are.
namespace CharacterModelLoader {

std::string ShowPath(const CharacterId& characterId);
Engine::Promise<std::shared_ptr<Engine::Template>> Load(const CharacterId& characterId);

}  // namespace CharacterModelLoader
