/*
 * Loads configs, then the templates and materials that their actions name, and puts these into the
 * actions. The public loaders share one pattern: give back what the cache holds, or else load,
 * prepare, and store in the cache as the last step. Load runs them side by side with the
 * character's model and reports progress. Configs are held by shared pointers and changed in
 * place, so what is stored in an action shows wherever its config is used.
 */
#include "skills/preload/resource_preload.h"

#include "engine/core/per_application.h"
#include "engine/rendering/material.h"
#include "engine/scene/template.h"
#include "entity_world/components/character_model_loader.h"
#include "foundation/dlog.h"
#include "foundation/loading/resource_loader_promise.h"
#include "modifiers/base/interaction.h"
#include "modifiers/base/wall_hit_config.h"
#include "skills/config/actions/base_vfx.h"
#include "skills/config/flashing_color_config.h"
#include "skills/config/skill_class_full_name.h"
#include "skills/config/skill_classes.h"
#include "skills/config/skill_frame_config.h"

namespace Skills::ResourcePreload {
namespace {

// A null pointer or a missing key means not loaded yet. Nothing here removes an entry.
struct Caches {
  std::unordered_map<SkillId, std::vector<EventCollection>> eventCollectionBySkillId;
  std::unordered_map<CharacterId, SkillConfigs> skillConfigByCharId;
  std::shared_ptr<const Modifiers::CollectionOfInteractions> interactions;
  std::shared_ptr<const FlashingColorConfig> flashingColor;
  std::shared_ptr<const Modifiers::WallHitConfig> wallHit;
};
// The handle is const, but what it leads to is written by the loaders below.
const Engine::PerApplication<Caches> caches;

// Sets the context and the asynchronous mode in one place for everything loaded here except the
// character's model, which has its own loader.
template <class T>
Engine::Promise<std::shared_ptr<T>> LoadResource(const std::string& path) {
  return ResourceLoaderPromise::Load<T>(path, Utils::Context::Dungeon, ResourceLoadMode::Async);
}

// Resolves when every resource has been handed to its users, in the order of the paths.
template <class T, class Store>
Engine::Promise<> LoadAndStore(const std::vector<std::string>& paths, Store store) {
  // The callback runs after this function has returned, so it holds its own copies of paths and
  // store. Result i belongs to path i, which is why the order of loads must match that of paths.
  std::vector<Engine::Promise<std::shared_ptr<T>>> loads;
  for (const std::string& path : paths) loads.push_back(LoadResource<T>(path));
  return Engine::All(loads).Then([paths, store](const std::vector<std::shared_ptr<T>>& loaded) {
    for (std::size_t i = 0; i < paths.size(); ++i) store(paths[i], loaded[i]);
  });
}

// Many actions name the same resource, and this makes each path load once. It drops empty paths
// and keeps the order of first appearance: a, b with b, c, c added becomes a, b, c.
void AddNew(std::vector<std::string>& paths, const std::vector<std::string>& more) {
  for (const std::string& path : more) {
    if (!path.empty() && std::find(paths.begin(), paths.end(), path) == paths.end()) paths.push_back(path);
  }
}

// ---- skills ----

std::string PathOf(const CharacterId& characterId, const SkillId& skillId) {
  // The folder is named after the parent category, so skills whose categories share a parent lie
  // together.
  const ParentSkillCategory parent = SkillCategoryMethods::ShowParentSkillCategory(skillId.Category());
  return fmt::format("Characters/Group_{0}/SkillConfig/{1}/{2}", characterId.GroupId(), EnumName(parent),
                     skillId.StringValue());
}

// Events are parsed once per skill id, and a config that comes later under the same id gets the
// stored result. The entry is made only after parsing has succeeded. It has to happen before any
// ForEachAction, which walks eventCollection.
void ParseEvents(const SkillId& skillId, SkillFrameConfig& config) {
  auto& parsed = caches->eventCollectionBySkillId;
  auto known = parsed.find(skillId);
  if (known == parsed.end()) known = parsed.emplace(skillId, config.ParseEventCollection()).first;
  config.eventCollection = known->second;
}

void ParseExtras(SkillFrameConfig& config) {
  const SkillClass* skillClass = SkillClasses::Find(SkillClassFullName::ObtainFrom(config.skillClassName));
  // A class that isn't listed, or that has no parser for extras, is no error; extrasObject is then
  // left as it was.
  if (skillClass == nullptr || skillClass->parseExtras == nullptr) return;
  config.extrasObject = skillClass->parseExtras(config.extras);
}

// Both lists must have the same length and order, as entry i of one is paired with entry i of the
// other. The loaded configs themselves are changed, not copies.
SkillConfigs Parse(const std::vector<SkillId>& skillIds,
                   const std::vector<std::shared_ptr<SkillFrameConfig>>& loaded) {
  SkillConfigs configs;
  for (std::size_t i = 0; i < skillIds.size(); ++i) {
    ParseEvents(skillIds[i], *loaded[i]);
    ParseExtras(*loaded[i]);
    configs.emplace_back(skillIds[i], loaded[i]);
  }
  return configs;
}

// The action is reached through a pointer, so work may change it although the config is const.
// LoadTemplates and LoadMaterials need that to store into actions.
template <class Work>
void ForEachAction(const SkillFrameConfig& config, const Work& work) {
  for (const EventCollection& phase : config.eventCollection) {
    for (const auto& event : phase.events) work(*event->action);
  }
}

std::vector<std::string> TemplatePaths(const SkillConfigs& configs) {
  std::vector<std::string> paths;
  for (const auto& [skillId, config] : configs) {
    try {
      ForEachAction(*config, [&](const BaseAction& action) { AddNew(paths, action.ListAllTemplatePaths()); });
    } catch (...) {
      // The log adds which skill it was. The exception goes on unchanged, so that the load fails
      // instead of continuing with an incomplete list.
      DLog::LogError(fmt::format("Listing the template paths of skill {} failed", skillId.StringValue()));
      throw;
    }
  }
  return paths;
}

std::vector<std::string> MaterialPaths(const SkillConfigs& configs) {
  std::vector<std::string> paths;
  for (const auto& [skillId, config] : configs) {
    ForEachAction(*config, [&](const BaseAction& action) { AddNew(paths, action.ListAllMaterialPaths()); });
  }
  return paths;
}

// Offers each template to every action of every skill, also to those that didn't list its path: 3
// paths and 10 actions make 30 calls. The path goes along to tell them apart. The captured configs
// keep their objects alive until the loading is over.
Engine::Promise<> LoadTemplates(const SkillConfigs& configs) {
  return LoadAndStore<Engine::Template>(
      TemplatePaths(configs), [configs](const std::string& path, const StoredTemplate& loaded) {
        for (const auto& [skillId, config] : configs) {
          ForEachAction(*config, [&](BaseAction& action) { action.TemporarilyStoreTemplate(path, loaded); });
        }
      });
}

Engine::Promise<> LoadMaterials(const SkillConfigs& configs) {
  return LoadAndStore<Engine::Material>(
      MaterialPaths(configs), [configs](const std::string& path, const StoredMaterial& loaded) {
        for (const auto& [skillId, config] : configs) {
          ForEachAction(*config, [&](BaseAction& action) { action.TemporarilyStoreMaterial(path, loaded); });
        }
      });
}

// ---- what all fights share ----

std::shared_ptr<const Modifiers::CollectionOfInteractions> Merge(
    const std::vector<std::shared_ptr<Modifiers::ModifiersInteractionConfig>>& configs) {
  // Filled completely before the caller puts it into the cache, where it is const.
  auto merged = std::make_shared<Modifiers::CollectionOfInteractions>();
  for (const auto& config : configs) {
    for (const auto& interaction : config->interactions) merged->Add(interaction);
  }
  return merged;
}

// Listing and storing both go through here, so they agree on the effects: a disabled one neither
// has its templates loaded nor is given any.
template <class Work>
void ForEachEnabledVfx(const Modifiers::WallHitConfig& config, const Work& work) {
  for (const auto& modifier : config.modifiers) {
    for (const Modifiers::VfxConfig& vfx : modifier->ListEnabledVfx()) work(*vfx.vfx);
  }
}

Engine::Promise<> LoadTemplates(const std::shared_ptr<Modifiers::WallHitConfig>& config) {
  std::vector<std::string> paths;
  ForEachEnabledVfx(*config, [&](const BaseVfx& vfx) { AddNew(paths, vfx.ListAllTemplatePaths()); });
  return LoadAndStore<Engine::Template>(
      paths, [config](const std::string& path, const StoredTemplate& loaded) {
        ForEachEnabledVfx(*config, [&](BaseVfx& vfx) { vfx.TemporarilyStoreTemplate(path, loaded); });
      });
}

}  // namespace

// All five loads are started before the first is waited for. The waiting then goes in a fixed
// order, so progress only rises, whichever load is ready first. If the wall hit config is ready
// before the model, nothing is told until the model arrives, and then 0.2.
Engine::Promise<> Load(const Request& request, std::function<void(float)> onProgress) {
  const auto tell = [onProgress = std::move(onProgress)](float progress) {
    if (onProgress) onProgress(progress);
  };
  const auto model = CharacterModelLoader::Load(request.characterId);
  const auto skills = LoadSkillConfigs(request.characterId, request.skillIds);
  const auto interactions = LoadModifierInteractionConfig();
  const auto flashingColor = LoadFlashingColorConfig();
  const auto wallHit = LoadWallHitConfig();

  // The callbacks copy the promises and tell, because the locals are gone by the time they run.
  return model
      .Then([=](const auto&) {
        tell(0.2f);
        return skills;
      })
      .Then([=](const auto&) {
        tell(0.4f);
        return interactions;
      })
      .Then([=](const auto&) {
        tell(0.6f);
        return flashingColor;
      })
      .Then([=](const auto&) {
        tell(0.8f);
        return wallHit;
      })
      .Then([=](const auto&) { tell(1); });
}

Engine::Promise<SkillConfigs> LoadSkillConfigs(const CharacterId& characterId,
                                               const std::vector<SkillId>& skillsToLoad) {
  const auto& known = caches->skillConfigByCharId;
  // The key is the character alone; skillsToLoad plays no part in the lookup.
  if (const auto cached = known.find(characterId); cached != known.end()) {
    return Engine::Promise<SkillConfigs>::Resolved(cached->second);
  }

  std::vector<Engine::Promise<std::shared_ptr<SkillFrameConfig>>> loads;
  for (const SkillId& skillId : skillsToLoad) {
    loads.push_back(LoadResource<SkillFrameConfig>(PathOf(characterId, skillId)));
  }
  return Engine::All(loads).Then([characterId, skillsToLoad](const auto& loaded) {
    const SkillConfigs configs = Parse(skillsToLoad, loaded);
    // Parse has to come first, since the paths are gathered from parsed events. Materials are
    // begun only when the templates are in place.
    return LoadTemplates(configs).Then([configs] { return LoadMaterials(configs); }).Then([=] {
      // Stored last, so a character in the cache has its templates and materials, and a failure
      // before this leaves no entry and lets a later call try again.
      caches->skillConfigByCharId.insert_or_assign(characterId, configs);
      return configs;
    });
  });
}

Engine::Promise<std::shared_ptr<const Modifiers::CollectionOfInteractions>> LoadModifierInteractionConfig() {
  using Config = Modifiers::ModifiersInteractionConfig;
  using Interactions = std::shared_ptr<const Modifiers::CollectionOfInteractions>;
  if (caches->interactions != nullptr) return Engine::Promise<Interactions>::Resolved(caches->interactions);

  std::vector<Engine::Promise<std::shared_ptr<Config>>> loads;
  for (const auto type : Config::modifierTypesToUse)
    loads.push_back(LoadResource<Config>(Config::ResourcePath(type)));
  // The assignment both fills the cache and gives the promise its result. It waits for the configs
  // of all the types, so a partial collection is never stored.
  return Engine::All(loads).Then([](const auto& configs) { return caches->interactions = Merge(configs); });
}

Engine::Promise<std::shared_ptr<const FlashingColorConfig>> LoadFlashingColorConfig() {
  using Config = std::shared_ptr<const FlashingColorConfig>;
  if (caches->flashingColor != nullptr) return Engine::Promise<Config>::Resolved(caches->flashingColor);
  // Nothing has to be prepared here, so the loaded object goes into the cache as it is.
  return LoadResource<FlashingColorConfig>(FlashingColorConfig::ResourcePath).Then([](const Config& config) {
    return caches->flashingColor = config;
  });
}

Engine::Promise<std::shared_ptr<const Modifiers::WallHitConfig>> LoadWallHitConfig() {
  using Config = std::shared_ptr<const Modifiers::WallHitConfig>;
  using Container = Modifiers::WallHitConfigContainer;
  if (caches->wallHit != nullptr) return Engine::Promise<Config>::Resolved(caches->wallHit);
  return LoadResource<Container>(Container::ResourcePath)
      .Then([](const std::shared_ptr<Container>& container) {
        // Not const yet, because LoadTemplates still writes into its effects. It becomes const
        // when it enters the cache.
        const std::shared_ptr<Modifiers::WallHitConfig> config = container->Deserialize();
        // Caching waits for the templates, so a config found in the cache already has them.
        return LoadTemplates(config).Then([config] { return caches->wallHit = config; });
      });
}

}  // namespace Skills::ResourcePreload
