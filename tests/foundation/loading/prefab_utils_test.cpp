/*
 * Checks that templates on disk become scene objects, either at once or over several frames. The
 * fixture turns callbacks into text lines: progress values first, then the root's name, or "none"
 * for a null prefab, so the order of calls can be compared as a list. Assets are written before
 * the load that needs them, and frames must run before an asynchronous load can end.
 */
#include "foundation/loading/prefab_utils.h"

#include "support/application_test.h"

namespace {

struct PrefabUtilsTest : ApplicationTest {
  // "1" for the last progress, then the name of what came.
  void LoadAsync(const std::string& path) {
    const auto progress = [this](float part) { lines.push_back(fmt::format("{}", part)); };
    const auto finish = [this](const PrefabUtils::Prefab& prefab) {
      lines.push_back(prefab == nullptr ? "none" : prefab->Root().name);
    };
    PrefabUtils::LoadPrefabAsync(path, progress, finish);
  }

  std::vector<std::string> lines;
  const std::vector<std::string> cellAtOnce{"1", "Cell"};
};

TEST_F(PrefabUtilsTest, PutsTemplatesUnderTheirParentOnItsLayer) {
  WriteAsset("Cell.template", R"({"name": "Cell", "position": {"x": 5}, "children": [{"name": "icon"}]})");
  Engine::SceneObject& parent = Engine::NewObject("Grid");
  parent.SetLayer(3);
  parent.transform.SetLocalPosition({100, 0, 0});

  const Engine::SceneObject& cell = PrefabUtils::InstantiatePrefab(parent, "Cell");
  EXPECT_EQ(cell.Parent(), &parent);
  // The template's own x of 5 is dropped: the cell lands at 100, not 105, so the root sits on its
  // parent's origin.
  EXPECT_EQ(cell.transform.Position(), glm::vec3(100, 0, 0));
  EXPECT_EQ(cell.FindChild("icon")->Layer(), 3);
}

TEST_F(PrefabUtilsTest, TriesAMissingTemplateAgain) {
  Engine::SceneObject& parent = Engine::NewObject("Grid");
  EXPECT_THROW(PrefabUtils::InstantiatePrefab(parent, "Cell"), Engine::NullReferenceException);
  EXPECT_EQ(TakeLog(), std::vector<std::string>{"error: Not found prefab: Cell"});
  // The failed load above is not remembered, so a file written later is found.
  WriteAsset("Cell.template", "{}");
  EXPECT_NE(PrefabUtils::LoadPrefab("Cell"), nullptr);
}

TEST_F(PrefabUtilsTest, LoadsOverFramesOnlyOnce) {
  WriteAsset("Cell.template", R"({"name": "Cell"})");
  LoadAsync("Cell");
  EXPECT_EQ(lines, std::vector<std::string>{"0"});
  RunFrames(10);
  EXPECT_EQ(std::vector<std::string>(lines.end() - 2, lines.end()), cellAtOnce);

  lines.clear();
  LoadAsync("Cell");
  // No frame runs here: a loaded prefab reports 1 and finishes inside the call.
  EXPECT_EQ(lines, cellAtOnce);

  LoadAsync("Missing");
  RunFrames(10);
  EXPECT_EQ(lines.back(), "none");
}

TEST_F(PrefabUtilsTest, DoesNotFinishWithAnotherKindOfResource) {
  WriteAsset("Cell.json", "{}");
  LoadAsync("Cell");
  RunFrames(10);
  // The file exists but is no template, so finish is not called and the list stops at the first
  // progress.
  EXPECT_EQ(lines.back(), "0");
  EXPECT_EQ(TakeLog().size(), 1);
}

}  // namespace
