/*
 * Decides whom an attack hits now by remembering its earlier hits. The three filters differ in
 * that memory: a list of those already hit, one count and time for the whole attack, or a count
 * and time per character. Results keep the order of the input. The memory is never reset, so each
 * attack needs its own filter.
 */
#include "skills/overlap/hit_filters.h"

#include <algorithm>

namespace Skills {

std::vector<Character*> MeleeDamageFilter::FilterForThisHit(const std::vector<Character*>& characters) {
  std::vector<Character*> hitNow;
  for (Character* const character : characters) {
    if (std::find(hitSoFar.begin(), hitSoFar.end(), character) == hitSoFar.end()) hitNow.push_back(character);
  }
  hitSoFar.insert(hitSoFar.end(), hitNow.begin(), hitNow.end());
  return hitNow;
}

std::vector<Character*> MaxEnemyHitCountFilter::FilterForThisHit(float elapsed,
                                                                 const std::vector<Character*>& characters) {
  // The first blow needs no wait. With an interval of 0.5, calls at 0.25, 0.5 and 0.75 give a
  // blow, nothing, and a blow.
  const bool isDue = hits == 0 || elapsed - timeOfLastHit >= interval;
  if (!isDue || IsMaxNumberOfHitExceeded()) return {};
  ++hits;
  timeOfLastHit = elapsed;
  // Takes from the front, so the caller's order decides who is left out.
  const std::ptrdiff_t count = std::min<std::ptrdiff_t>(maxEnemies, std::ssize(characters));
  return {characters.begin(), characters.begin() + count};
}

std::vector<Character*> HitIntervalAndHitCountFilter::TakeAction(float elapsed,
                                                                 const std::vector<Character*>& characters) {
  std::vector<Character*> hitNow;
  for (Character* const character : characters) {
    auto sighting = std::find_if(sightings.begin(), sightings.end(),
                                 [&](const Sighting& seen) { return seen.character == character; });
    const bool isNew = sighting == sightings.end();
    // A newcomer starts with no hits, and isNew spares it the interval that its fresh time would
    // demand.
    if (isNew) sighting = sightings.insert(sightings.end(), {character, elapsed});
    if (sighting->hits >= maxHits || !(isNew || elapsed - sighting->timeOfLastHit >= interval)) continue;
    ++sighting->hits;
    sighting->timeOfLastHit = elapsed;
    hitNow.push_back(character);
  }
  return hitNow;
}

}  // namespace Skills
