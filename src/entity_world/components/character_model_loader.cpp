/*
 * Turns a character's id into the path of its model and starts an asynchronous load of it.
 */
#include "entity_world/components/character_model_loader.h"

#include "engine/scene/template.h"
#include "foundation/loading/resource_loader_promise.h"

// Both ids occur twice: group 3 with sub id 7 gives "Characters/Group_3/7/3_7".
std::string CharacterModelLoader::ShowPath(const CharacterId& characterId) {
  return fmt::format("Characters/Group_{0}/{1}/{0}_{1}", characterId.GroupId(), characterId.SubId());
}

Engine::Promise<std::shared_ptr<Engine::Template>> CharacterModelLoader::Load(
    const CharacterId& characterId) {
  return ResourceLoaderPromise::Load<Engine::Template>(ShowPath(characterId), Utils::Context::Dungeon,
                                                       ResourceLoadMode::Async);
}
