/*
 * Registers one template for each kind of character and packs the arguments that those templates
 * read. The surroundings are shared by a whole run, while id, level, position and group belong to
 * the one character.
 */
#include "characters/character_templates.h"

#include "characters/monster_template.h"
#include "entity_world/promise_world.h"

void RegisterCharacterTemplates(PromiseWorld& world) {
  world.SetTemplate(TemplateName::Hero, std::make_unique<HeroTemplate>());
  world.SetTemplate(TemplateName::Monster, std::make_unique<MonsterTemplate>());
  world.SetTemplate(TemplateName::Boss, std::make_unique<BossTemplate>());
}

std::shared_ptr<TemplateArgs> CreateTemplateArgs(const CharacterSurroundings& run,
                                                 const CharacterId& character, int level,
                                                 const glm::vec2& position, const std::string& group) {
  // Stats and MainCharacterData are not set here. The hero template tests for both, so a caller
  // can add them to the result before building.
  const auto args = std::make_shared<TemplateArgs>();
  args->SetEntry(TemplateArgsName::Position, {position, 0});
  args->SetEntry(TemplateArgsName::CharacterId, character);
  args->SetEntry(TemplateArgsName::Level, level);
  args->SetEntry(TemplateArgsName::SpawnSkillLevelPool, {1});
  args->SetEntry(TemplateArgsName::MapColliderBoundaries, run.map);
  // World, environment, spawner and models go in as plain addresses. They must outlive the
  // arguments, which the built character keeps in its CacheTemplateArgsComponent.
  args->SetEntry(TemplateArgsName::PromiseWorld, &run.world);
  args->SetEntry(TemplateArgsName::SkillComponent_Environment, &run.environment);
  args->SetEntry(TemplateArgsName::ConfigManager, run.configs);
  args->SetEntry(TemplateArgsName::Difficulty, run.difficulty);
  args->SetEntry(TemplateArgsName::Group, group);
  args->SetEntry(TemplateArgsName::EntityType, EntityType::Creature);
  args->SetEntry(TemplateArgsName::EntitySpawner, &run.spawner);
  args->SetEntry(TemplateArgsName::CharacterGameObjectPool, &run.models);
  return args;
}
