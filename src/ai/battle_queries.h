#pragma once

#include <glm/glm.hpp>
#include <string>
#include <string_view>

#include "ai/parameters/target_info.h"
#include "entity_world/entities/bag.h"
#include "entity_world/movement/direction.h"

class CharacterId;
class Entity;
class PromiseWorld;

// Where a target may stand to be in range: in the band above, in the one below, or in either.
enum class VerticalType { All, Up, Down };

// What a monster's mind asks about itself and others. All are characters.
namespace BattleUtils {

// Finding a target.
bool IsAlive(const Entity* entity);  // and to be seen
float Distance(const Entity& self, const Entity& target);
std::string ConvertTargetGroup(const Entity& self, AISystem::TargetGroup group);
Bag<Entity*> GetTargetsByGroup(const Entity& self, const PromiseWorld& world, AISystem::TargetGroup group);
// The nearest other one within sight, or none.
Entity* FindTarget(const Entity& self, const PromiseWorld& world, const AISystem::ViewRangeValue& viewRange,
                   const AISystem::TargetInfo& targetInfo);

// Whether the target stands in a box that begins at an offset before the character, or else in the mirrored
// one behind it. Who has vanished has nobody in range.
bool IsTargetInRange(const Entity& self, const Entity* target, const glm::vec2& posOffset,
                     const glm::vec2& hitBoxSize, bool checkTargetInFrontOf, VerticalType verticalType);

// The character's own way without a target.
Direction GetDirectionToTarget(const Entity& self, const Entity* target);
bool IsTargetBehind(const Entity& self, const Entity* target);  // also where the character itself stands
// Whether the target is in that state, and on its way to the character if that is asked for.
bool CheckTargetMove(const Entity* target, const Entity& self, bool checkIsApproach,
                     std::string_view stateName);
// Whether it would take up a run now.
bool IsAvailableInputMove(const Entity& entity);

// Those that don't count when a stage's monsters are counted.
bool IgnoreMonsterInObjective(const CharacterId& characterId);

}  // namespace BattleUtils
