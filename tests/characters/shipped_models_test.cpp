/*
 * Checks that the shipped models, clips and weapons fit each other. The fixture starts the
 * application on the assets folder, and AddModels() reads the hero and monster configs, loads the
 * template of each entry and puts an instance of it into the scene. The tests then compare names
 * and parts: what a fight looks up on a model, which joints a clip moves, and which bone a
 * weapon's mesh hangs on. The hero config has to be read first, because the tests take
 * models.front() for the hero.
 */
#include <gmock/gmock.h>

#include <set>

#include "app_shell/start_game.h"
#include "engine/animation/clip_player.h"
#include "engine/collision/collider.h"
#include "engine/json/json.h"
#include "engine/rendering/skinned_mesh_renderer.h"
#include "engine/scene/template.h"
#include "entity_world/components/character_model_loader.h"
#include "entity_world/movement/collider_config_data.h"
#include "game_data/config/characters/hero_config.h"
#include "game_data/config/characters/monster_config.h"
#include "game_data/config/equipment/equipment_visual_config.h"
#include "support/application_test.h"

namespace {

using Engine::SceneObject;
using Engine::Template;

// What somebody does to a fighter, or every state machine asks for.
const std::vector<std::string> EVERYBODYS_CLIPS = [] {
  std::vector<std::string> names{"Spawn",     "Idle",           "Move",         "Die",
                                 "JumpUpper", "JumpUpper2Fall", "JumpFallLoop", "JumpFall2Idle",
                                 "Stun",      "Shackle",        "Stagger_Soft", "Stagger_Hard"};
  // Joins each fall with each phase, as in "Knockdown_Upper" or "Trip_Lie2Idle": 20 names on top
  // of the 12 above.
  for (const auto* fall : {"Knockdown", "Launcher", "Blast", "Trip"}) {
    for (const auto* phase : {"Upper", "FallLoop", "Fall2Lie", "LieLoop", "Lie2Idle"})
      names.push_back(fmt::format("{}_{}", fall, phase));
  }
  return names;
}();

const std::vector<std::string> HERO_CLIPS{"Idle_Relax",  "Victory", "Dash",    "Jump2",  "DashAttack",
                                          "JumpAttack1", "Attack1", "Attack2", "Attack3"};

class ShippedModelsTest : public ApplicationTest {
 protected:
  ShippedModelsTest() : ApplicationTest(ASSETS_FOLDER) { DefineGame(); }

  template <class Config>
  static Config Read(const std::string& name) {
    return Engine::ReadJson<Config>(
        Engine::Resources::Current().Require<Engine::TextAsset>("Config/General/" + name)->text);
  }

  template <class Config>
  void AddModels(const std::string& name) {
    const auto config = Read<Config>(name);
    for (const auto& [key, character] : config.constantStat) {
      // The path comes from the group and sub id within the entry, not from its key in the config.
      const std::string path = CharacterModelLoader::ShowPath({character.groupId, character.subId});
      templates.push_back(Engine::Resources::Current().Require<Template>(path));
      models.push_back(&Engine::Instantiate(templates.back()->Root()));
    }
  }

  void AddModels() {
    AddModels<JsonConfig::Model::HeroConfig>("HeroConfig");
    AddModels<JsonConfig::Model::MonsterConfig>("MonsterConfig");
  }

  // Keeps the loaded templates alive as long as the fixture, while models holds plain pointers to
  // instances that it doesn't own.
  std::vector<std::shared_ptr<Template>> templates;
  std::vector<SceneObject*> models;  // the hero first
};

void ExpectClips(SceneObject& model, const std::vector<std::string>& names) {
  // ASSERT_NE leaves only this function, so a model without a player is reported and the calling
  // test goes on with the next one.
  auto* const player = model.FindInChildren<Engine::ClipPlayer>();
  ASSERT_NE(player, nullptr);
  for (const std::string& name : names) EXPECT_NE(player->Find(name), nullptr) << name;
}

TEST_F(ShippedModelsTest, EveryFighterHasWhatTheFightLooksUp) {
  AddModels();
  ASSERT_GT(models.size(), 1u);
  for (SceneObject* const model : models) {
    SCOPED_TRACE(model->name);
    auto& config = model->Require<ColliderConfigData>();
    // Compares addresses: the config must point to the box of this very instance, not to that of
    // the template or of another model.
    EXPECT_EQ(config.ownCollider.Get(), &model->Require<Engine::BoxCollider>());
    ASSERT_TRUE(config.GetFeetSphere() && config.GetBodySphere() && config.GetHeadSphere());
    // The sphere's lowest point is its offset minus its radius: with a radius of 0.3 the center
    // must lie at 0.3 for the sphere to touch height 0.
    EXPECT_FLOAT_EQ(config.GetFeetSphere()->offset.y, config.radius) << "stands on the ground";

    // The joints and renderers below are looked up under this first child, so its place among the
    // children matters as well as its name.
    ASSERT_EQ(model->Child(0).name, "Renderer");
    for (const auto* joint : {"root", "Hips", "Chest", "Head"}) {
      EXPECT_NE(model->Child(0).FindDescendant(joint), nullptr) << joint;
    }
    const auto parts = model->Child(0).FindAllInChildren<Engine::Renderer>();
    ASSERT_FALSE(parts.empty());
    for (const Engine::Renderer* const part : parts) {
      const Engine::Material& body = *part->SharedMaterials().at(0);
      EXPECT_TRUE(body.Has("_flashColor") && body.Has("_flashValue")) << part->Object().name;
    }
    ExpectClips(*model, EVERYBODYS_CLIPS);
  }
  ExpectClips(*models.front(), HERO_CLIPS);
}

TEST_F(ShippedModelsTest, EveryClipFitsAFigure) {
  AddModels();
  // The gate is in neither of the two configs but is moved by clips too, so it joins the figures
  // here.
  const auto gate = Engine::Resources::Current().Require<Template>("Maps/Map4/Gate/Gate");
  models.push_back(&Engine::Instantiate(gate->Root()));
  for (const auto& file : std::filesystem::recursive_directory_iterator(assets / "Clips")) {
    if (file.path().extension() != ".clip") continue;
    // Turns the file's path into a resource name: relative to the assets, without extension and
    // with forward slashes, as in "Clips/Some/Name".
    const auto path = std::filesystem::relative(file.path(), assets).replace_extension().generic_string();
    const auto clip = Engine::Resources::Current().Require<Engine::Clip>(path);
    std::optional<std::vector<std::string>> unknown;  // to the figure that knows most of its joints
    for (const SceneObject* const model : models) {
      std::vector<std::string> joints;
      for (const Engine::ClipTrack& track : clip->Tracks()) {
        if (model->FindDescendant(track.joint) == nullptr) joints.push_back(track.joint);
      }
      // Keeps the shortest list, so that a failure names only what is really missing. If one
      // figure lacks two joints of a clip and another lacks one, that one is reported. An empty
      // list means that some figure has them all.
      if (!unknown || joints.size() < unknown->size()) unknown = joints;
    }
    EXPECT_THAT(*unknown, testing::IsEmpty()) << path << " moves joints that nobody has";
  }
}

TEST_F(ShippedModelsTest, TheHeroCanHoldEveryWeapon) {
  AddModels();
  const auto config = Read<JsonConfig::Model::EquipmentVisualConfig>("EquipmentVisualConfig");
  const CharacterId hero(1, 1);
  // The default weapon is dereferenced right below, so the test must stop here if there is none.
  ASSERT_TRUE(config.defaults.Contains("Weapon"));
  std::set<std::string> paths{config.defaults.Find("Weapon")->GetVisualPath(hero)};
  for (const auto& [name, visual] : config.weaponAvailables) {
    // Walks the rarities as numbers, both ends included: from 1 to 3 there are three paths. The
    // set drops those that several rarities or weapons share.
    for (int rarity = static_cast<int>(visual.MinRarity()); rarity <= static_cast<int>(visual.MaxRarity());
         ++rarity)
      paths.insert(visual.GetVisualPath(hero, static_cast<Rarity>(rarity)));
  }
  for (const std::string& path : paths) {
    const auto weapon = Engine::Resources::Current().Require<Template>(path);
    const auto* const mesh = weapon->Root().FindInChildren<Engine::SkinnedMeshRenderer>(Engine::Search::All);
    ASSERT_NE(mesh, nullptr) << path;
    // The weapon's root bone is sought on the hero by name, so renaming a joint on either side
    // breaks the match.
    EXPECT_NE(models.front()->FindDescendant(mesh->rootBone->name), nullptr) << path;
  }
}

}  // namespace
