/*
 * Has a skinned part follow the joints of the character it hangs on; a missing parent is treated
 * like a missing skeleton, and both end in the same check.
 */
#include "battle_ui/effects/replace_bones.h"

#include "engine/rendering/skinned_mesh_renderer.h"
#include "foundation/not_null_reference.h"

void ReplaceBones::OnStarted() {
  constexpr std::string_view SKELETON = "All_joint";
  const Engine::SceneObject* const character = Object().Parent();
  const Engine::SceneObject* const skeleton = character == nullptr ? nullptr : character->FindChild(SKELETON);
  NotNullReference::Check(skeleton, SKELETON);
  Object().Require<Engine::SkinnedMeshRenderer>().FollowJoints(*skeleton);
}
