/*
 * Offers the members of the collider components to the engine's lists and picks the sphere for
 * head, body or feet by its flags. The three tests exclude each other: a sphere with both flags
 * set counts as feet.
 */
#include "entity_world/movement/collider_config_data.h"

#include "engine/scene/field_list.h"

namespace {

template <class Test>
CollisionSphere* LastSphere(std::vector<CollisionSphere>& spheres, const Test& test) {
  const auto found = std::find_if(spheres.rbegin(), spheres.rend(), test);
  // Points into the component's own vector, so the sphere can be changed in place, but adding or
  // removing spheres may invalidate the pointer.
  return found == spheres.rend() ? nullptr : &*found;
}

}  // namespace

void CollisionSphere::Members(Engine::MemberList& members) {
  members("offset", offset);
  members("isFeet", isFeet);
  members("isHead", isHead);
}

void ColliderConfigData::Fields(Engine::FieldList& fields) {
  fields("spheres", spheres);
  fields("ownCollider", ownCollider);
  fields("radius", radius);
}

CollisionSphere* ColliderConfigData::GetHeadSphere() {
  return LastSphere(spheres, [](const CollisionSphere& sphere) { return sphere.isHead && !sphere.isFeet; });
}

CollisionSphere* ColliderConfigData::GetBodySphere() {
  return LastSphere(spheres, [](const CollisionSphere& sphere) { return !sphere.isHead && !sphere.isFeet; });
}

CollisionSphere* ColliderConfigData::GetFeetSphere() {
  return LastSphere(spheres, [](const CollisionSphere& sphere) { return sphere.isFeet; });
}

void WeightCollider::Members(Engine::MemberList& members) {
  members("weight", weight);
  members("collider", collider);
}

void WeightColliders::Fields(Engine::FieldList& fields) { fields("colliders", colliders); }

const std::vector<WeightCollider>& WeightColliders::Obtain() {
  // Numbers the list anew at each call: three colliders get 0, 1 and 2, whatever priorities they
  // had before.
  for (std::size_t i = 0; i < colliders.size(); ++i) colliders[i].priority = static_cast<int>(i);
  return colliders;
}
