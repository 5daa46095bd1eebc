#pragma once

#include <memory>
#include <string>

#include "entity_world/templates/template_args.h"

// Lets the world build heroes, monsters and bosses.
void RegisterCharacterTemplates(PromiseWorld& world);

// What all characters of a run are made with.
struct CharacterSurroundings {
  PromiseWorld& world;
  Skills::Environment& environment;
  Spawner& spawner;
  SimplePool& models;
  Engine::Ref<MapColliderBoundariesConfig> map;
  std::shared_ptr<ConfigManager> configs;
  Difficulty difficulty;
};

// All that a template needs. Of the skills to appear with, those of level 1 count.
std::shared_ptr<TemplateArgs> CreateTemplateArgs(const CharacterSurroundings& run,
                                                 const CharacterId& character, int level,
                                                 const glm::vec2& position, const std::string& group);
