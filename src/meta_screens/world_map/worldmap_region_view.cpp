#include "meta_screens/world_map/worldmap_region_view.h"

#include "engine/scene/field_list.h"
#include "foundation/loading/prefab_utils.h"
#include "game_data/progress/world_map_utils.h"
#include "interface/layout/asset_paths.h"

void WorldmapRegionView::Fields(Engine::FieldList& fields) {
  fields.Part("lb_name", lb_name);
  fields.Part("lb_chapter", lb_chapter);
  fields.Part("bg", bg);
  fields.Parts("nodes", nodes, WorldMapUtils::NUM_OF_NODE_IN_MAP);
}

void WorldmapRegionView::OnCreated() {
  View::OnCreated();
  for (const auto& node : nodes) {
    Engine::SceneObject& made = PrefabUtils::InstantiatePrefab(*node, AssetPaths::WORLDMAP_NODE_VIEW);
    worldmapNodeViews.emplace_back(made.Require<WorldmapNodeView>());
  }
}

void WorldmapRegionView::Show(int mapId, Difficulty difficulty) {
  lb_name->text = WorldMapUtils::GetMapName(mapId);
  lb_chapter->text = WorldMapUtils::GetChapterName(mapId);
  ShowPicture(mapId);
  int nodeId = 0;
  for (const auto& view : worldmapNodeViews) view->Show({mapId, ++nodeId, difficulty});
}

// A map without a picture leaves the one before.
void WorldmapRegionView::ShowPicture(int mapId) {
  const std::string name = "bg_map" + std::to_string(mapId);
  const auto picture = Engine::Resources::Current().Load<Engine::Atlas>("Textures/BG/" + name);
  if (picture == nullptr) return;
  bg->atlas = picture;
  bg->spriteName = name;
}
