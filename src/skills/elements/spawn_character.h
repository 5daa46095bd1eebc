#pragma once

#include <glm/glm.hpp>
#include <memory>

#include "engine/scene/ref.h"
#include "skills/framework/loopable.h"

class Spawner;
class TemplateArgs;

namespace Skills {

struct BaseEvent;
class Character;
struct SpawnCharacterAction;

// Calls characters to the caster's side, one after each interval.
class SpawnCharacter final : public Loopable {
 public:
  // Of the arguments the position counts: that is where they appear instead of beside the caster.
  SpawnCharacter(const BaseEvent& ef, Spawner& entitySpawner, Character& caster,
                 std::shared_ptr<TemplateArgs> args);

  void Start() override;
  void Update(float dt) override;
  void Interrupt() override { isInterrupted = true; }
  bool IsFinished() const override;

 private:
  void Spawn();
  glm::vec2 ShowSpawnPosition() const;

  std::shared_ptr<const SpawnCharacterAction> config;
  Spawner& entitySpawner;
  Engine::Ref<Character> caster;
  std::shared_ptr<TemplateArgs> args;
  float elapsed = 0;
  int spawnCountSoFar = 0;
  bool isInterrupted = false;
};

}  // namespace Skills
