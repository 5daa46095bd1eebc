/*
 * Spawns characters one at a time until the configured count is reached or the skill is
 * interrupted. Start spawns the first without waiting, and Update adds another whenever the
 * interval has passed. With a count of 3 and an interval of 2 seconds they come at about 0, 2 and
 * 4 seconds.
 */
#include "skills/elements/spawn_character.h"

#include "entity_world/templates/template_args.h"
#include "foundation/text/string_extension.h"
#include "skills/config/actions/spawn_character_action.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/framework/character.h"
#include "skills/spawner.h"

namespace Skills {

SpawnCharacter::SpawnCharacter(const BaseEvent& ef, Spawner& spawner, Character& castingCharacter,
                               std::shared_ptr<TemplateArgs> arguments)
    : config(RecordAs<SpawnCharacterAction>(ef.action)),
      entitySpawner(spawner),
      caster(castingCharacter),
      args(std::move(arguments)) {}

void SpawnCharacter::Start() {
  // With a count of 0 nothing is spawned, not even the first.
  if (!IsFinished()) Spawn();
}

void SpawnCharacter::Update(float dt) {
  elapsed += dt;
  if (elapsed < config->spawnInterval) return;
  // The count starts anew from 0, so one update spawns one character at most, even after a long
  // frame.
  elapsed = 0;
  Spawn();
}

void SpawnCharacter::Spawn() {
  ++spawnCountSoFar;
  const glm::vec2 position = ShowSpawnPosition();
  // The newcomer takes over the caster's facing direction and its group.
  entitySpawner.SpawnEntity(CharacterId(config->groupId, config->subId), 1, position.x, position.y,
                            SpawnSource::Skill, caster->FacingDirection(),
                            StringExtension::SplitToIntArray(config->spawnSkillLevels, ','), caster->Group());
}

glm::vec2 SpawnCharacter::ShowSpawnPosition() const {
  // A position in the arguments is used as it is, a place in the world. The configured one is an
  // offset from the caster and depends on where it faces, with Right as the direction of
  // reference.
  if (args != nullptr && args->Contains(TemplateArgsName::Position)) {
    return args->GetEntry(TemplateArgsName::Position);
  }
  return glm::vec2(caster->Position()) + VectorExtension::FlipFollowDirection(config->relativeSpawnPosition,
                                                                              caster->FacingDirection(),
                                                                              Direction::Right);
}

bool SpawnCharacter::IsFinished() const { return isInterrupted || spawnCountSoFar >= config->spawnCount; }

}  // namespace Skills
