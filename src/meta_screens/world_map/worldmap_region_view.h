#pragma once

#include "engine/context/view.h"
#include "engine/ui/pictures/label.h"
#include "meta_screens/world_map/worldmap_node_view.h"

// One map: its picture, its names and its nodes.
class WorldmapRegionView final : public Engine::View {
 public:
  static constexpr std::string_view TypeName = "WorldMap.WorldmapRegionView";

  void Show(int mapId, Difficulty difficulty);

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  Engine::Ref<Engine::Label> lb_name;
  Engine::Ref<Engine::Label> lb_chapter;
  Engine::Ref<Engine::Sprite> bg;
  std::vector<Engine::Ref<Engine::SceneObject>> nodes;  // where they lie, in their order
  std::vector<Engine::Ref<WorldmapNodeView>> worldmapNodeViews;
};
