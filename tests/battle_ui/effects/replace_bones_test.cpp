/*
 * Puts a ReplaceBones on an armour worn beside the joints and checks that the renderer's bones
 * become the wearer's joints of the same name, or empty where the wearer has no such joint.
 */
#include "battle_ui/effects/replace_bones.h"

#include <gtest/gtest.h>

#include "engine/rendering/skinned_mesh_renderer.h"
#include "support/application_test.h"

namespace {

using ReplaceBonesTest = ApplicationTest;

TEST_F(ReplaceBonesTest, APartMovesWithTheJointsOfWhoWearsIt) {
  Engine::SceneObject& wearer = Engine::NewObject("Wearer");
  Engine::SceneObject& chest = Engine::NewObject("Chest", &Engine::NewObject("All_joint", &wearer));
  Engine::SceneObject& head = Engine::NewObject("Head", &chest);
  Engine::SceneObject& armour = Engine::NewObject("Armour", &wearer);
  auto& renderer = armour.Add<Engine::SkinnedMeshRenderer>();
  for (const char* const own : {"Head", "Tail", "Chest"}) {
    renderer.bones.emplace_back(Engine::NewObject(own, &armour));
  }
  armour.Add<ReplaceBones>();
  RunFrames(1);
  // The armour's own bones bear the same names, so the address is compared to tell whose joint it
  // is.
  EXPECT_EQ(renderer.bones[0].Get(), &head);
  EXPECT_FALSE(renderer.bones[1]) << "he has none";
  EXPECT_EQ(renderer.bones[2].Get(), &chest);
}

}  // namespace
