/*
 * Checks the conversion between project paths, which begin with Assets, and paths relative to the
 * Resources folder.
 */
#include "foundation/loading/asset_file.h"

#include "support/application_test.h"

namespace {

struct AssetFileTest : ApplicationTest {};

TEST_F(AssetFileTest, TurnsProjectPathsIntoResourcePaths) {
  const AssetFile file("Assets/Resources/MyAssets/B/c.v2.ext");
  // Just the last extension goes, so c.v2.ext leaves c.v2.
  EXPECT_EQ(file.ShowResourcePath(), "MyAssets/B/c.v2");
  EXPECT_EQ(file.ShowResourceName(), "c.v2");
  EXPECT_EQ(file.ShowExtension(), ".ext");
  // The data folder takes the place of Assets in absolute paths.
  EXPECT_EQ(file.ShowAbsolutePathOfParentFolder(), data / "Resources/MyAssets/B");
  EXPECT_THROW(AssetFile("Resources/c.ext"), Engine::ArgumentException);
}

TEST_F(AssetFileTest, MakesTheFolderOfAResource) {
  ResourcesFile file("A/B/c.txt");
  EXPECT_EQ(file.ShowAssetsPath(), "Assets/Resources/A/B/c.txt");
  EXPECT_FALSE(file.IsFileExisted());
  // Makes the nested folders A and B but not the file itself.
  file.CreateContainerFolder();
  EXPECT_FALSE(file.IsFileExisted());
  EXPECT_TRUE(std::filesystem::is_directory(data / "Resources/A/B"));
}

}  // namespace
