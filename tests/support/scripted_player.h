#pragma once

#include <glm/glm.hpp>
#include <string>

#include "engine/scene/ref.h"

class Entity;

namespace HeroStateMachines {
class DefaultUserInput;
}
namespace Skills {
class Character;
}

// Somebody who knows the game: it plays the running dungeon with the hero's own buttons until the run is
// over. It comes near and strikes, spends its aether on skills, evades most of what it sees coming, heals in
// good time, finishes bosses, and walks on to the right when nobody is left.
class ScriptedPlayer final : public Engine::Tracked {
 public:
  // Takes the buttons of the run that has just begun.
  void Play();

  // Where everybody is and what he does there, for who wonders why a run goes on.
  static std::string DescribeScene();

 private:
  struct Target {
    glm::vec2 way{0, 0};  // from the hero
    bool isThere = false;
  };

  // What he does. The ones that tell have pressed something or not.
  void PressButtons(float dt);
  void FinishBoss(float dt);
  bool Evade(float dt);
  bool Heal() const;
  void Fight(const Target& target);
  bool CastSkill();
  void Run(float way) const;

  // What he sees.
  Target FindNearestMonster() const;
  // Where to go, or 0 when nothing comes.
  float WayOutOfBlow(float dt) const;
  float WayThroughProjectile() const;

  // Who he is.
  Entity& Hero() const;
  Skills::Character& Character() const;
  HeroStateMachines::DefaultUserInput& Buttons() const;
  glm::vec2 Place() const;

  bool isFinishOffered = false;
  float sinceFinish = 0;
  float sinceEvasion = 0;
  int skillToCast = 1;  // he saves his aether for it
};
