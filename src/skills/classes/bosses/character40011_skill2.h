#pragma once

#include "skills/casting/default_skill.h"

namespace Engine {
class MemberList;
}

namespace Skills {

// A barrage in mirrored pairs, one of each on either side of its caster. An effect shows where each will set
// out. All of it is settled when it is cast.
class Character40011Skill2 final : public DefaultSkill {
 public:
  // One of so many places that lie evenly around another, on each axis.
  struct SpawnPosition {
    glm::vec2 relativePos{1, 2};  // from the caster
    glm::vec2 amplitude{1, 0};
    glm::vec2 density{3, 1};

    void Members(Engine::MemberList& members);
    glm::vec2 Draw(float side) const;  // -1 for the left
  };
  // Times in seconds.
  struct Emitter {
    float waitTime = 0;
    int count = 0;  // of projectiles; an odd one is left out
    float interval = 0;
    SpawnPosition spawnPos;
    bool waitForLastProjectile = false;  // all fly off with the last pair
    float spawnVfxDelay = 0;             // of the effect, after its projectile

    void Members(Engine::MemberList& members);
  };
  struct Info {
    Emitter emitter;

    void Members(Engine::MemberList& members);
  };

  // Fails when the file has no such projectile or no such effect.
  explicit Character40011Skill2(const SkillDependencies& dependencies);

 private:
  void AddPair(int index, const BaseEvent& projectile, const BaseEvent& effect);
  void AddProjectile(int index, float angle, const BaseEvent& projectile, const BaseEvent& effect);

  const Emitter& emitter;
};

}  // namespace Skills
