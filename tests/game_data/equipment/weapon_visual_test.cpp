/*
 * Checks that the weapon part of a hero's model follows what the hero wears.
 * Utils::ReplaceEquipment gets the model, the hero and the configs, and afterwards the part named
 * weapon must match the worn item or, with none worn, the default one. The part must also hang on
 * the model's own bones and not on those of the weapon's template. Models and weapons are the
 * shipped assets.
 */
#include "game_data/equipment/weapon_visual.h"

#include <gmock/gmock.h>

#include "app_shell/start_game.h"
#include "engine/rendering/skinned_mesh_renderer.h"
#include "engine/scene/template.h"
#include "foundation/loading/asset_cache.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/main_character_data.h"
#include "support/application_test.h"

namespace {

// The shipped hero and its weapons.
class WeaponVisualTest : public ApplicationTest {
 protected:
  WeaponVisualTest() : ApplicationTest(ASSETS_FOLDER) {
    DefineGame();
    configs.Init(Utils::Context::Dungeon, ResourceLoadMode::Instantly);
    model = Engine::Instantiate(
        Engine::Resources::Current().Require<Engine::Template>("Characters/Group_1/1/1_1")->Root());
  }

  // Goes by the exact object name, so a model whose part is called anything but weapon gives an
  // empty list.
  static std::vector<Engine::SkinnedMeshRenderer*> Weapons(const Engine::SceneObject& model) {
    std::vector<Engine::SkinnedMeshRenderer*> weapons;
    for (auto* const part : model.FindAllInChildren<Engine::SkinnedMeshRenderer>(Engine::Search::All)) {
      if (part->Object().name == "weapon") weapons.push_back(part);
    }
    return weapons;
  }
  static std::size_t ShapesOf(const std::string& weapon) {
    const auto file = Engine::Resources::Current().Require<Engine::Template>(
        "Characters/Group_1/Equipment/Weapon/" + weapon);
    // at throws when the template has no weapon part, instead of reading past the end.
    return Weapons(file->Root()).at(0)->shapes.size();
  }

  ConfigManager configs;
  MainCharacterData hero;
  Engine::Ref<Engine::SceneObject> model;
};

TEST_F(WeaponVisualTest, TheModelHoldsWhatTheHeroWears) {
  const auto expectWeapon = [&](const std::string& name) {
    Utils::ReplaceEquipment(*model, hero, configs);
    const auto weapons = Weapons(*model);
    // Two would mean that the old weapon stayed beside the new one. A failed ASSERT leaves just
    // this lambda, so the test itself goes on.
    ASSERT_EQ(weapons.size(), 1u);
    EXPECT_EQ(weapons[0]->shapes.size(), ShapesOf(name));
    ASSERT_TRUE(weapons[0]->rootBone);
    // A bone outside this model would not move with the hero's skeleton.
    EXPECT_TRUE(weapons[0]->rootBone->IsWithin(*model->FindDescendant("root")));
    EXPECT_EQ(weapons[0]->bones.at(0), weapons[0]->rootBone);
  };
  ASSERT_NE(ShapesOf("WoodenSword"), ShapesOf("OrchardSickle")) << "the test tells weapons by their shapes";

  // Nothing is worn yet, so this is the default weapon, the one that returns after unequipping.
  expectWeapon("WoodenSword");
  const auto hook = hero.InventoryData().AddEquipment({.equipmentType = EquipmentType::Weapon,
                                                       .rarity = Rarity::Common,
                                                       .grade = Grade::One,
                                                       .mainStat = {},
                                                       .bonusStats = {},
                                                       .visualId = 2});
  hero.PresetData(Preset::Pve).EquipEquipment(*hook);
  expectWeapon("OrchardSickle");
  hero.PresetData(Preset::Pve).UnequipEquipment(*hook);
  expectWeapon("WoodenSword");
}

TEST_F(WeaponVisualTest, AWeaponCanHangOnTheSkeletonsRoot) {
  const auto sword =
      Utils::LoadAssetWithCache<Engine::Template>("Characters/Group_1/Equipment/Weapon/WoodenSword");
  // Changes the cached template itself, so it must come before ReplaceEquipment, which picks up
  // the new name from there. Bones are matched by name, and here the match is the skeleton's top
  // and not a bone below it.
  Weapons(sword->Root()).at(0)->rootBone->name = "root";
  Utils::ReplaceEquipment(*model, hero, configs);
  const Engine::SkinnedMeshRenderer& weapon = *Weapons(*model).at(0);
  EXPECT_EQ(weapon.rootBone.Get(), model->FindDescendant("root"));
  EXPECT_EQ(weapon.bones.at(0).Get(), model->FindDescendant("root"));
}

TEST_F(WeaponVisualTest, AModelWithoutAWeaponStaysAsItIs) {
  Engine::SceneObject& bare = Engine::NewObject("Bare");
  // With no weapon part to replace, nothing is added to the object and the case is reported in the
  // log.
  Utils::ReplaceEquipment(bare, hero, configs);
  EXPECT_EQ(bare.ChildCount(), 0u);
  EXPECT_THAT(TakeLog(),
              testing::ElementsAre("error: Old Surface: True newSurface: False weapon Bare WoodenSword"));
}

}  // namespace
