#pragma once

#include <glm/glm.hpp>
#include <glm/gtc/quaternion.hpp>
#include <vector>

struct CollisionSphere;

namespace Engine {
class Transform;
}

// What all of a fight shares.
namespace BattleUtils {

// The fight's own chance. Its draws follow from the second of the week at which the game was started and from
// how many there were before.
void InitSeed();
float RandomRange(float min, float max);  // both included
int RandomRange(int min, int max);        // without max
int RandomRangeInt(int min, int max);     // the same
bool RandomHit(float rate);               // in this share of all cases, from 0 to 1
// One of so many values that lie evenly over the amplitude, with the pivot in their middle.
float DiscreteRandom(float pivot, float amplitude, int density);
// Takes any one out of a pool, which mustn't be empty.
template <class T>
T TakeRandom(std::vector<T>& pool) {
  const auto drawn = pool.begin() + RandomRangeInt(0, static_cast<int>(pool.size()));
  const T taken = *drawn;
  pool.erase(drawn);
  return taken;
}

// Where one of a character's spheres is. Those of a model that is turned to the other side are mirrored.
glm::vec3 SpherePosition(const glm::vec3& centerPoint, const CollisionSphere& sphere,
                         const glm::quat& rotation);
glm::vec3 SpherePosition(const Engine::Transform& transform, const CollisionSphere& sphere);

}  // namespace BattleUtils
