/*
 * Checks what renderers put into a Drawing, without painting pixels. Most tests build a mesh from
 * a template or by hand, collect its pieces with Drawn and ask Covers whether a point lies inside,
 * or read a piece's paint. Others follow which materials a renderer shares or owns. The scene
 * tests add a camera and look at the order in which DrawScene emits its pieces, where a later
 * piece covers an earlier one.
 */
#include <gmock/gmock.h>

#include "engine/camera/camera.h"
#include "engine/rendering/draw_scene.h"
#include "engine/rendering/mesh_renderer.h"
#include "engine/rendering/skinned_mesh_renderer.h"
#include "engine/scene/layers.h"
#include "engine/scene/template.h"
#include "engine/ui/screen.h"
#include "support/application_test.h"

namespace Engine {
namespace {

using testing::ElementsAre;

// How often an outline winds around a point.
int Winding(std::span<const glm::vec3> outline, const glm::vec2& point) {
  int winding = 0;
  for (std::size_t i = 0; i < outline.size(); ++i) {
    const glm::vec2 a = glm::vec2(outline[i]) - point;
    const glm::vec2 b = glm::vec2(outline[(i + 1) % outline.size()]) - point;
    const float side = a.x * b.y - a.y * b.x;
    // Counts edges that pass to the right of the point, upwards as +1 and downwards as -1. Zero
    // counts as below in both tests, so a corner at the point's own height is not counted twice.
    if (a.y <= 0 && b.y > 0 && side > 0) ++winding;
    if (a.y > 0 && b.y <= 0 && side < 0) --winding;
  }
  return winding;
}

bool Covers(const Drawing& drawing, const glm::vec2& point) {
  return std::any_of(drawing.Pieces().begin(), drawing.Pieces().end(), [&](const Drawing::Piece& piece) {
    // Any winding but 0 counts, so outlines that run the other way round, as mirrored ones do,
    // still cover.
    return Winding(drawing.Outline(piece), point) != 0;
  });
}

class RenderingTest : public ApplicationTest {
 protected:
  RenderingTest() {
    Screen::Current().width = 200;
    Screen::Current().height = 100;
    WriteAsset("Figure.material", R"({
      'colors': {'_MainColor': [1, 1, 1, 1], '_flashColor': [1, 1, 1, 1]},
      'numbers': {'_flashValue': 0, '_Alpha': 1, '_Scale': 0, '_Cutoff': 0},
      'textures': {'_MainTex': {'offset': [0.5, 0]}}
    })");
  }

  SceneObject& Build(const std::string& content) {
    WriteAsset("Model.template", content);
    // Held by the fixture so that a test can make further copies from the same template.
    original = Resources::Current().Require<Template>("Model");
    return Instantiate(original->Root());
  }

  static Drawing Drawn(const Renderer& renderer) {
    Drawing drawing;
    renderer.Draw(drawing);
    return drawing;
  }

  std::shared_ptr<Template> original;
};

TEST_F(RenderingTest, ShapesCoverWhatTheirPointsSay) {
  struct Case {
    const char* what;
    Shape shape;
    std::vector<glm::vec2> inside;
    std::vector<glm::vec2> outside;
  };
  // Widths are full widths: the ellipse has half axes of 2 and 1, so it ends at x = 7. Lines have
  // round ends, which is why (-1.9, 0) lies inside a limb that is 4 wide at its start. The smooth
  // case covers (0.6, 0.6), beyond the straight edge where x + y = 1.
  const Case cases[] = {
      {"ellipse", {.points = {{5, 5}}, .widths = {4, 2}}, {{6.9f, 5}, {5, 5.9f}}, {{7.1f, 5}, {5, 6.1f}}},
      {"corners", {.points = {{0, 0}, {4, 0}, {0, 4}}}, {{0.1f, 0.1f}, {1.9f, 1.9f}}, {{2.1f, 2.1f}}},
      {"smooth",
       {.points = {{1, 0}, {0, 1}, {-1, 0}, {0, -1}}, .smooth = true},
       {{0.6f, 0.6f}, {-0.6f, 0.6f}},
       {{0.9f, 0.9f}}},
      {"limb that is thinner at its end, bent to the left",
       {.points = {{0, 0}, {10, 0}, {10, 10}}, .widths = {4, 4, 2}},
       {{-1.9f, 0}, {5, 1.9f}, {11.3f, -1.3f}, {10, 10.9f}, {10.9f, 10}},
       {{-2.1f, 0}, {11.7f, -1.7f}, {10, 11.1f}, {11.5f, 10}, {5, 5}}},
      {"bent to the right",
       {.points = {{0, 0}, {10, 0}, {10, -10}}, .widths = {2}},
       {{5, 0.9f}, {10.6f, 0.6f}, {9.5f, -0.5f}, {10, -10.9f}},
       {{10.8f, 0.8f}, {5, -5}}},
      {"a line of one place is a dot", {.points = {{3, 3}, {3, 3}}, .widths = {2}}, {{3.9f, 3}}, {{4.1f, 3}}},
  };
  MeshRenderer& mesh = NewObject("Mesh").Add<MeshRenderer>();
  for (const bool isMirrored : {false, true}) {
    // A negative scale reverses the direction of outlines, yet the same scaled points must be
    // covered.
    mesh.Object().transform.SetLocalScale({isMirrored ? -2 : 2, 2, 2});
    for (const Case& given : cases) {
      SCOPED_TRACE(given.what);
      mesh.shapes = {given.shape};
      const Drawing drawing = Drawn(mesh);
      const glm::vec2 scale(mesh.Object().transform.LocalScale());
      for (const glm::vec2& point : given.inside) EXPECT_TRUE(Covers(drawing, point * scale)) << point.x;
      for (const glm::vec2& point : given.outside) EXPECT_FALSE(Covers(drawing, point * scale)) << point.x;
    }
  }
}

TEST_F(RenderingTest, MaterialsTintFlashFadeShrinkAndCutOff) {
  const auto& mesh = Build(R"({'components': {'Engine.MeshRenderer': {
    'materials': ['Figure'],
    'shapes': [{'points': [[0, 0], [8, 0]], 'widths': [2], 'color': [1, 0.5, 0, 0.5]}]
  }}})")
                         .Require<MeshRenderer>();
  // Draw uses the renderer's own copies once they exist, so each setting below shows in the next
  // drawing.
  Material& material = *const_cast<MeshRenderer&>(mesh).OwnMaterials()[0];
  const auto color = [&] { return Drawn(mesh).Pieces().at(0).paint.top; };
  EXPECT_EQ(color(), (Color{1, 0.5f, 0, 0.5f}));
  material.SetColor("_MainColor", {0.5f, 1, 1, 0.5f});
  EXPECT_EQ(color(), (Color{0.5f, 0.5f, 0, 0.25f}));
  material.SetNumber("_flashValue", 1.5f);
  // The flash is limited to 1: the colour becomes the flash colour entirely, while the alpha keeps
  // its 0.5 * 0.5.
  EXPECT_EQ(color(), (Color{1, 1, 1, 0.25f}));

  material.SetNumber("_Cutoff", 0.5f);
  // Half of the line from 0 to 8 ends at 4, and its round end of radius 1 reaches 5.
  EXPECT_TRUE(Covers(Drawn(mesh), {4.9f, 0}));
  EXPECT_FALSE(Covers(Drawn(mesh), {5.1f, 0}));
  material.SetNumber("_Scale", -0.5f);
  // Shrunk to half its size, the shape that reached 5 ends at 2.5.
  EXPECT_FALSE(Covers(Drawn(mesh), {2.6f, 0}));
  material.SetNumber("_Alpha", 0);
  // What is fully clear yields no pieces at all, rather than invisible ones.
  EXPECT_TRUE(Drawn(mesh).Pieces().empty());

  material.SetNumber("_Unknown", 1);
  // Setting a number that the material file does not list adds nothing, and reading it gives 0.
  EXPECT_FALSE(material.Has("_Unknown"));
  EXPECT_EQ(material.GetNumber("_Unknown"), 0);
  EXPECT_EQ(material.FindTexture("_MainTex")->offset, glm::vec2(0.5f, 0));
}

TEST_F(RenderingTest, ARendererKeepsItsOwnMaterialsThroughASwap) {
  const std::string content =
      "{'components': {'Engine.MeshRenderer': {'materials': ['Figure', 'Figure', null]}}}";
  MeshRenderer& first = Build(content).Require<MeshRenderer>();
  MeshRenderer& second = Instantiate(original->Root()).Require<MeshRenderer>();
  const auto shared = second.SharedMaterials()[0];
  // Copies of one template start out with the same material objects.
  EXPECT_EQ(first.SharedMaterials()[0], shared);

  const Renderer::Materials own = first.OwnMaterials();
  EXPECT_NE(own[0], shared);
  // Both slots name one material, yet each gets a copy of its own; the empty slot stays empty.
  EXPECT_NE(own[0], own[1]);
  EXPECT_EQ(own[2], nullptr);
  own[0]->SetNumber("_flashValue", 1);
  EXPECT_EQ(shared->GetNumber("_flashValue"), 0);

  // Even a copy of its own material is another one, of which each slot gets its copy.
  const auto ghost = std::make_shared<Material>(*own[0]);
  first.SetMaterials({ghost, ghost, ghost});
  const Renderer::Materials ghosts = first.OwnMaterials();
  EXPECT_EQ(std::set(ghosts.begin(), ghosts.end()).size(), 3u);
  EXPECT_FALSE(std::set(ghosts.begin(), ghosts.end()).contains(ghost));
  EXPECT_EQ(ghosts[2]->GetNumber("_flashValue"), 1);

  first.SetMaterials(own);
  // Materials that it already owns are recognised and not copied again, so they can be put back
  // after a swap with their settings and identity intact.
  EXPECT_EQ(first.OwnMaterials(), own);
}

TEST_F(RenderingTest, SkinnedShapesFollowTheJoints) {
  SceneObject& model = Build(R"({
    'name': 'model',
    'components': {'Engine.SkinnedMeshRenderer': {
      'bones': ['hip', 'knee', null], 'rootBone': 'hip',
      'shapes': [
        {'points': [[0, 0], [0, 0], [0, -5]], 'widths': [2], 'bones': [0, 1]},
        {'points': [[1, 0]], 'widths': [1], 'bones': [2]}
      ]
    }},
    'children': [{'name': 'hip', 'position': [0, 10], 'children': [{'name': 'knee', 'position': [0, -5]}]}]
  })");
  const auto& leg = model.Require<SkinnedMeshRenderer>();
  // The leg runs from the hip at height 10 over the knee at 5 down to 0. Points are relative to
  // their bones, and the third one, for which no bone is listed, follows the knee like the second.
  EXPECT_TRUE(Covers(Drawn(leg), {0, 1}));
  model.FindDescendant("knee")->transform.SetLocalRotation(
      glm::angleAxis(glm::half_pi<float>(), glm::vec3(0, 0, 1)));
  EXPECT_FALSE(Covers(Drawn(leg), {0, 1}));
  EXPECT_TRUE(Covers(Drawn(leg), {0, 7}));
  // A quarter turn takes the lower end from (0, -5) to (5, 0) seen from the knee, which is (5, 5)
  // in the model.
  EXPECT_TRUE(Covers(Drawn(leg), {4, 5}));
  // The dot of radius 0.5 lies at (1, 10) by the hip. The leg, of radius 1 around (0, 10), does
  // not reach this point, so only the dot can cover it.
  EXPECT_TRUE(Covers(Drawn(leg), {1, 10.4f})) << "without its bone, it follows the root";
}

class SceneDrawingTest : public RenderingTest {
 protected:
  SceneDrawingTest() {
    Layers::Current().Define({"Interface"});
    SceneObject& eye = NewObject("Camera");
    eye.transform.SetLocalPosition({0, 0, -10});
    camera = &eye.Add<Camera>();
    // With a screen twice as wide as high, the view is 20 wide and reaches 10 to each side.
    camera->height = 10;
  }

  // Its alpha tells it from others.
  static MeshRenderer& AddSquare(SceneObject& object, float alpha) {
    MeshRenderer& square = object.Add<MeshRenderer>();
    square.shapes = {{.points = {{-1, -1}, {1, -1}, {1, 1}, {-1, 1}}, .color = {1, 1, 1, alpha}}};
    return square;
  }

  // Gives the alphas in drawing order, from what lies at the back to what covers it.
  std::vector<float> DrawnAlphas() const {
    Drawing drawing;
    DrawScene(*camera, drawing);
    std::vector<float> alphas;
    for (const Drawing::Piece& piece : drawing.Pieces()) alphas.push_back(piece.paint.top.a);
    return alphas;
  }

  Camera* camera = nullptr;
};

TEST_F(SceneDrawingTest, LayerOrderDistanceAndHierarchyDecideWhatCovers) {
  SceneObject& hero = NewObject("Hero");
  SceneObject& monster = NewObject("Monster");
  AddSquare(monster, 0.3f);
  MeshRenderer& weapon = AddSquare(NewObject("Weapon", &hero), 0.2f);
  AddSquare(hero, 0.1f);
  // At equal distance the hierarchy decides: the hero, its child, then the monster, although the
  // monster's square was added first.
  EXPECT_THAT(DrawnAlphas(), ElementsAre(0.1f, 0.2f, 0.3f));

  // Half a turn in floats is not exact and can shift the weapon's depth by a tiny amount, which
  // must not change the order.
  hero.transform.SetLocalRotation(glm::angleAxis(glm::pi<float>(), glm::vec3(0, 1, 0)));
  hero.transform.SetLocalPosition({3, 0, 0});
  weapon.Object().transform.SetLocalPosition({2, 0, 0});
  EXPECT_THAT(DrawnAlphas(), ElementsAre(0.1f, 0.2f, 0.3f)) << "turned around, it is as far away";

  monster.transform.SetLocalPosition({0, 0, 1});
  // The camera looks along z from -10, so the monster at 1 is farther away and comes first.
  EXPECT_THAT(DrawnAlphas(), ElementsAre(0.3f, 0.1f, 0.2f));
  weapon.orderInLayer = -1;
  // The order in the layer outweighs distance, and the sorting layer set next outweighs that
  // order.
  EXPECT_THAT(DrawnAlphas(), ElementsAre(0.2f, 0.3f, 0.1f));
  weapon.sortingLayer = "Effects";
  EXPECT_THAT(DrawnAlphas(), ElementsAre(0.3f, 0.1f, 0.2f));

  weapon.SwitchOn(false);
  monster.SetLayer(Layers::Current().Index("Interface"));
  // A renderer that is switched off is left out, and so is an object on the interface layer.
  EXPECT_THAT(DrawnAlphas(), ElementsAre(0.1f));
}

TEST_F(SceneDrawingTest, KnowsWhetherItIsInView) {
  SceneObject& object = NewObject("Monster");
  MeshRenderer& body = AddSquare(object, 1);
  // The square reaches 1 to each side of its middle, so its edge leaves the view when x passes 11.
  for (const auto& [x, isSeen] : {std::pair(0.0f, true), {10.9f, true}, {11.1f, false}, {-11.1f, false}}) {
    object.transform.SetLocalPosition({x, 0, 0});
    EXPECT_EQ(body.IsSeen(), isSeen) << x;
    // The second part of the bounds is the full size, not half of it.
    EXPECT_EQ(body.WorldBounds(), (Bounds{{x, 0, 0}, {2, 2, 0}}));
  }
  object.transform.SetLocalPosition({0, 0, 0});
  body.SwitchOn(false);
  EXPECT_FALSE(body.IsSeen());
  body.SwitchOn(true);
  object.SetLayer(Layers::Current().Index("Interface"));
  EXPECT_FALSE(body.IsSeen());
}

}  // namespace
}  // namespace Engine
