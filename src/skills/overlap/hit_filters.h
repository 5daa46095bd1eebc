#pragma once

#include <vector>

#include "skills/framework/character.h"

namespace Skills {

// Which of the characters that an attack covers it hits now. Times are in seconds of the attack's age.

// Everybody once.
class MeleeDamageFilter {
 public:
  std::vector<Character*> FilterForThisHit(const std::vector<Character*>& characters);

 private:
  std::vector<Engine::Ref<Character>> hitSoFar;
};

// So many blows, each against so many characters.
class MaxEnemyHitCountFilter {
 public:
  MaxEnemyHitCountFilter(int maxEnemyHitCountPerHit, int numberOfHit, float intervalBetweenHit)
      : maxEnemies(maxEnemyHitCountPerHit), maxHits(numberOfHit), interval(intervalBetweenHit) {}

  std::vector<Character*> FilterForThisHit(float elapsed, const std::vector<Character*>& characters);
  bool IsMaxNumberOfHitExceeded() const { return hits >= maxHits; }
  int NumberOfHit() const { return hits; }

 private:
  int maxEnemies;
  int maxHits;
  float interval;
  int hits = 0;
  float timeOfLastHit = 0;
};

// Everybody so many times.
class HitIntervalAndHitCountFilter {
 public:
  HitIntervalAndHitCountFilter(int numberOfHit, float intervalBetweenHit)
      : maxHits(numberOfHit), interval(intervalBetweenHit) {}

  std::vector<Character*> TakeAction(float elapsed, const std::vector<Character*>& characters);

 private:
  struct Sighting {
    Engine::Ref<Character> character;
    float timeOfLastHit;
    int hits = 0;
  };

  int maxHits;
  float interval;
  std::vector<Sighting> sightings;
};

}  // namespace Skills
