/*
 * Asks the collision world what a hit box touches and sorts the colliders into obstacles,
 * projectiles and characters of other groups. Find empties the last result, FindTouched fills
 * touched with the raw colliders, and Add puts each of them into a list or drops it. A character
 * can be touched at several colliders but is listed once, with the part whose priority number is
 * lowest. Entry i of colliderWeights belongs to entry i of characters, so the two must grow and be
 * emptied together.
 */
#include "projectiles/hits/overlap_result.h"

#include <algorithm>
#include <array>
#include <limits>

#include "engine/collision/collision_world.h"
#include "engine/core/exception.h"
#include "engine/math/rotation.h"
#include "entity_world/components/entity_layer_name.h"
#include "entity_world/components/entity_reference.h"
#include "entity_world/components/entity_type_component.h"
#include "entity_world/entities/entity.h"
#include "foundation/math/cone_shape_simulator.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"
#include "projectiles/projectile_component.h"
#include "skills/binding/skill_component.h"
#include "skills/config/projectiles/hit_box_shape.h"

namespace {

// A stat that the creature doesn't have counts as not set, so either of the two hides it only when
// present and true.
bool CanBeHit(const Entity& creature) {
  if (!creature.Require<HealthComponent>().IsAlive()) return false;
  const BakedStatsContainer& stats = creature.Require<StatsComponent>().CharacterStats();
  return std::ranges::none_of(std::array{StatsType::Vanish, StatsType::Invisible}, [&](StatsType type) {
    const Stats* const hidden = stats.FindStats(type);
    return hidden != nullptr && hidden->BoolValue();
  });
}

// As the model lists it; what it doesn't list counts as an ordinary part, and only when nothing else is hit.
WeightCollider PartOf(const Engine::SceneObject& model, Engine::Collider& collider) {
  if (auto* const parts = model.Find<WeightColliders>()) {
    const std::vector<WeightCollider>& listed = parts->Obtain();
    const auto found = std::ranges::find_if(
        listed, [&](const WeightCollider& part) { return part.collider.Get() == &collider; });
    if (found != listed.end()) return *found;
  }
  // AddCharacter replaces a part only for a smaller number, so a listed part with a lower one wins
  // over this, in whichever order they are touched.
  return {.weight = 1, .priority = std::numeric_limits<int>::max(), .collider = collider};
}

}  // namespace

OverlapResult::OverlapResult()
    : obstacleLayers(EntityLayerNameMethods::ToLayerMask(EntityLayerName::HardBlock) |
                     EntityLayerNameMethods::ToLayerMask(EntityLayerName::Gate)) {}

void OverlapResult::Find(const Skills::HitBoxShape& hitBox, const glm::vec2& position,
                         const glm::quat& rotation, Engine::LayerMask layers, const std::string& ownGroup) {
  characters.clear();
  colliderWeights.clear();
  obstacles.clear();
  projectiles.clear();
  FindTouched(hitBox, {position, 0}, rotation, layers);
  for (Engine::Collider* const collider : touched) Add(*collider, ownGroup);
}

void OverlapResult::FindTouched(const Skills::HitBoxShape& hitBox, const glm::vec3& position,
                                const glm::quat& rotation, Engine::LayerMask layers) {
  const auto& world = Engine::CollisionWorld::Current();
  switch (hitBox.ShowShapeType()) {
    case Skills::ShapeType::Circle:
      world.OverlapSphere(position, dynamic_cast<const Skills::CircleShape&>(hitBox).radius, touched, layers);
      return;
    case Skills::ShapeType::Capsule: {
      const auto& capsule = dynamic_cast<const Skills::CapsuleShape&>(hitBox);
      // The capsule is given by the centres of its round ends: height 4 and radius 1 put them 1
      // above and 1 below the position.
      const glm::vec3 toEnd = Engine::UP * (capsule.height / 2 - capsule.radius);
      world.OverlapCapsule(position + toEnd, position - toEnd, capsule.radius, touched, layers);
      return;
    }
    case Skills::ShapeType::Box: {
      const auto& box = dynamic_cast<const Skills::BoxShape&>(hitBox);
      // OverlapBox takes half the size, measured from the centre: a box of 4 by 2 goes in as 2 by
      // 1.
      world.OverlapBox(position, {box.size / 2.0f, 0}, rotation, touched, layers);
      return;
    }
    case Skills::ShapeType::Cone: {
      const auto& cone = dynamic_cast<const Skills::ConeShape&>(hitBox);
      const ConeShapeSimulator slices(cone.widthTop, cone.widthBottom, cone.height, cone.n,
                                      rotation * Engine::RIGHT, position);
      // The result of each slice is appended, so the colliders of the last search have to go
      // first.
      touched.clear();
      for (int i = 0; i < slices.Count(); ++i) {
        const ConeShapeSimulator::Rect slice = slices.RectAt(i);
        world.OverlapBox({slice.worldPosOfCenter, 0}, {slice.size / 2.0f, 0}, rotation, touchedBySlice,
                         layers);
        // A collider that reaches across two slices is found twice but kept once. Add relies on
        // this, since it lists obstacles and projectiles without looking for duplicates.
        std::ranges::copy_if(touchedBySlice, std::back_inserter(touched), [this](Engine::Collider* collider) {
          return std::ranges::find(touched, collider) == touched.end();
        });
      }
      return;
    }
  }
  throw Engine::NotSupportedException("Cannot process collider of shape " + hitBox.shape);
}

void OverlapResult::Add(Engine::Collider& collider, const std::string& ownGroup) {
  // Obstacles are sorted out before the entity and its group are looked at, so one that belongs to
  // ownGroup is listed as well.
  if ((Engine::MaskOfLayer(collider.Object().Layer()) & obstacleLayers) != 0) {
    obstacles.emplace_back(collider.Object());
    return;
  }
  // A collider on a part of the model leads to the entity through a reference further up.
  const auto* const reference = collider.Object().FindInParents<EntityReference>();
  if (reference == nullptr || !reference->entity || reference->entity->DeletingState()) return;

  const Entity& entity = *reference->entity;
  if (entity.Group() == ownGroup) return;
  switch (entity.Require<EntityTypeComponent>().Type()) {
    case EntityType::Projectile: {
      auto& projectile = entity.Require<ProjectileComponent>();
      if (!projectile.IsDestroyed()) projectiles.push_back(&projectile);
      return;
    }
    case EntityType::Creature:
      if (CanBeHit(entity)) {
        AddCharacter(entity.Require<Skills::SkillComponent>().Character(),
                     PartOf(reference->Object(), collider));
      }
      return;
    default:
      return;
  }
}

void OverlapResult::AddCharacter(Skills::Character& character, const WeightCollider& part) {
  const auto known = std::ranges::find(characters, &character);
  if (known == characters.end()) {
    characters.push_back(&character);
    colliderWeights.push_back(part);
    return;
  }
  // After a part of priority 5, one of priority 2 takes its place; another 2 doesn't, so the first
  // one touched wins a tie.
  WeightCollider& best = colliderWeights[static_cast<std::size_t>(known - characters.begin())];
  if (part.priority < best.priority) best = part;
}

// Looks the character up by address. The reference points into colliderWeights, so it is good only
// until the next Find.
const WeightCollider& OverlapResult::GetColliderWeight(const Skills::Character& character) const {
  const auto known = std::ranges::find(characters, &character);
  if (known == characters.end()) throw Engine::ArgumentException("The character wasn't touched");
  return colliderWeights[static_cast<std::size_t>(known - characters.begin())];
}
