/*
 * Shows one map at a time. The node views are made once, in OnCreated, under the scene objects
 * listed as nodes, and each Show fills the same views again, so OnCreated has to run before Show.
 */
#include "meta_screens/world_map/worldmap_region_view.h"

#include "engine/scene/field_list.h"
#include "foundation/loading/atlases.h"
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
  Utils::ShowBackground(*bg, "bg_map" + std::to_string(mapId));
  int nodeId = 0;
  // The id is raised before it is used, so the first view shows node 1, the second node 2.
  for (const auto& view : worldmapNodeViews) view->Show({mapId, ++nodeId, difficulty});
}
