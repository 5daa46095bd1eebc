/*
 * Tests components that move a mesh's materials, pictures, points or size. All of them are added
 * to one object, whose mesh has two shapes and two material slots, the first of them empty. Each
 * test sets the component's fields, runs frames or calls OnCreated, and reads the result from the
 * mesh, the material or the transform.
 */
#include <gmock/gmock.h>

#include "battle_ui/effects/material_motion.h"
#include "battle_ui/effects/shift_uv.h"
#include "battle_ui/effects/shockwave_script.h"
#include "battle_ui/effects/waves.h"
#include "engine/scene/component_names.h"
#include "support/application_test.h"

namespace {

class MeshMotionTest : public ApplicationTest {
 protected:
  MeshMotionTest() {
    const auto material = Engine::Material::Read(R"({
      'numbers': {'_Glow': 0}, 'colors': {'_MainColor': [1, 1, 1, 1]}, 'textures': {'_MainTex': {}}
    })");
    mesh.SetMaterials({nullptr, material});
    mesh.shapes = {{.points = {{0, 0}, {1, 0}, {1, 1}}}, {.points = {{7, 2}}}};
  }

  // Stays at one value.
  static MotionLayer Steady(MotionPropertyType type, std::string property, float x, float y = 0) {
    // The curves hold x and y, and the gradient has them as red and green, so one helper serves
    // all property types. Slot 5 lies beyond the mesh's two, and the layer has to fall back to the
    // last.
    MotionLayer layer;
    layer.mMaterialID = 5;
    layer.mMotionProperty = type;
    layer.mShaderProperty = std::move(property);
    layer.mAnimCurveX = Engine::Curve::Linear(0, x, 1, x);
    layer.mAnimCurveY = Engine::Curve::Linear(0, y, 1, y);
    layer.mGradient.keys = {{0, {x, y, 0, 1}}};
    return layer;
  }

  Engine::SceneObject& object = Engine::NewObject("Water");
  Engine::MeshRenderer& mesh = object.Add<Engine::MeshRenderer>();
};

TEST_F(MeshMotionTest, LayersOfOnePropertyActTogetherOnTheLastMaterialAtMost) {
  using enum MotionPropertyType;
  MaterialMotion& motion = object.Add<MaterialMotion>();
  // Numbers add up: 0.5 and 0.25 give 0.75. Colours are averaged, so pure green and pure red give
  // half of each. Offsets add up and lose their whole part: 2 + 0.3 becomes 0.3, while -0.1 - 0.3
  // stays -0.4.
  motion.mLayers = {Steady(Float, "_Glow", 0.5f),
                    Steady(TexEnv, "_MainTex", 2, -0.1f),
                    Steady(Color, "_MainColor", 0, 1),
                    Steady(Float, "_Glow", 0.25f),
                    Steady(TexEnv, "_MainTex", 0.3f, -0.3f),
                    Steady(Color, "_MainColor", 1, 0)};
  RunFrames(1);
  Engine::Material& material = *mesh.SharedMaterials()[1];
  EXPECT_FLOAT_EQ(material.GetNumber("_Glow"), 0.75f);
  EXPECT_EQ(material.GetColor("_MainColor"), (Engine::Color{0.5f, 0.5f, 0, 1}));
  EXPECT_NEAR(material.FindTexture("_MainTex")->offset.x, 0.3f, 1e-5f);
  EXPECT_NEAR(material.FindTexture("_MainTex")->offset.y, -0.4f, 1e-5f);

  motion.mLayers = {Steady(TexEnv, "_MainTex", 3, 2)};
  // A scale is taken as it is, without dropping the whole part.
  motion.mLayers[0].mTextureMotionType = TextureMotionType::scale;
  RunFrames(1);
  EXPECT_EQ(material.FindTexture("_MainTex")->scale, glm::vec2(3, 2));

  // By itself a layer runs from 0 to 1 in a second.
  MotionLayer rising;
  rising.mMotionProperty = Float;
  rising.mShaderProperty = "_Glow";
  rising.mMaterialID = 1;
  rising.mSpeed = 2;
  motion.mLayers = {rising};
  RunFrames(1);
  const float start = material.GetNumber("_Glow");
  RunFrames(6);
  // Six frames are 0.1 seconds, which at speed 2 makes 0.2. Adding 1 before fmod covers a wrap in
  // between: from 0.9 to 0.1 also gives 0.2.
  EXPECT_NEAR(std::fmod(material.GetNumber("_Glow") - start + 1, 1.0f), 0.2f, 1e-3f);
}

TEST_F(MeshMotionTest, ASecondMotionOnAnObjectGivesWay) {
  MaterialMotion& first = object.Add<MaterialMotion>();
  object.Add<MaterialMotion>();
  RunFrames(2);
  EXPECT_EQ(object.FindAllInChildren<MaterialMotion>(), std::vector{&first});
  EXPECT_THAT(TakeLog(), testing::ElementsAre(testing::HasSubstr("Water")));
}

TEST_F(MeshMotionTest, ShiftsThePicturesOfAllShapes) {
  ShiftUV& shift = object.Add<ShiftUV>();
  EXPECT_EQ(mesh.shapes[1].pictureStart, glm::vec2(0)) << "an offset of nothing";
  shift.U_Offset = 0.25f;
  shift.random_V = true;
  // Called by hand, because the fields were set only after the component had been added.
  shift.OnCreated();
  const glm::vec2 start = mesh.shapes[0].pictureStart;
  EXPECT_EQ(start.x, 0.25f);
  EXPECT_GE(start.y, 0);
  EXPECT_LT(start.y, 1);
  EXPECT_EQ(mesh.shapes[1].pictureStart, start);
}

TEST_F(MeshMotionTest, WavesLiftEveryPointFromWhereItRested) {
  Waves& waves = object.Add<Waves>();
  waves.waveHeight = 0.5f;
  RunFrames(1);
  const auto heights = [&] {
    return std::vector{mesh.shapes[0].points[0].y, mesh.shapes[0].points[2].y, mesh.shapes[1].points[0].y};
  };
  // The heights given to these three points in the constructor. Measuring against them shows that
  // the waves add to the resting place and don't pile up from frame to frame.
  const std::vector<float> rest{0, 1, 2};
  std::vector<float> greatest(3), before = heights();
  for (int i = 0; i < 400; ++i) {
    RunFrames(1);
    for (std::size_t point = 0; point < 3; ++point) {
      greatest[point] = std::max(greatest[point], heights()[point] - rest[point]);
    }
  }
  for (const float height : greatest) EXPECT_NEAR(height, 0.5f, 0.02f);
  EXPECT_EQ(mesh.shapes[1].points[0].x, 7);
  EXPECT_NE(before, heights());
}

TEST_F(MeshMotionTest, WaterGoesThroughItsPictures) {
  const auto picture = [] { return std::make_shared<Engine::Picture>(1, 1, std::vector<std::uint32_t>{0}); };
  Waves& waves = object.Add<Waves>();
  waves.UseSprites = true;
  waves.Sprites = {picture(), picture()};
  waves.SpriteMaterial = mesh.SharedMaterials()[1];
  waves.SpriteFPS = 0.5f;
  const auto shown = [&] { return mesh.SharedMaterials()[1]->FindTexture("_MainTex")->picture; };
  RunFrames(20);
  EXPECT_EQ(shown(), waves.Sprites[1]);
  // After the last picture the first comes again.
  RunFrames(20);
  EXPECT_EQ(shown(), waves.Sprites[0]);
}

TEST_F(MeshMotionTest, AShockwaveGrowsAgainAndAgainOrOnce) {
  ShockwaveScript& shockwave = object.Add<ShockwaveScript>();
  shockwave.startScale = 1;
  shockwave.endScale = 3;
  shockwave.scaleSpeed = 4;
  shockwave.OnCreated();
  EXPECT_EQ(object.transform.LocalScale(), glm::vec3(1)) << "before it is first drawn";
  // Each frame adds 4/60, so 29 frames reach about 2.93, just short of the end at 3. Two more pass
  // the end, and the size is back at the start.
  RunFrames(29);
  EXPECT_NEAR(object.transform.LocalScale().y, 1 + 29 * 4 / 60.0f, 1e-3f);
  RunFrames(2);
  EXPECT_EQ(object.transform.LocalScale(), glm::vec3(1));

  const Engine::Ref<Engine::SceneObject> alive(object);
  shockwave.autoDestroy = true;
  // From 1, 25 frames lead to about 2.67, so the object must still be there. The next 10 pass 3,
  // and now it is destroyed instead of starting again.
  RunFrames(25);
  EXPECT_TRUE(alive);
  RunFrames(10);
  EXPECT_FALSE(alive);
}

}  // namespace
