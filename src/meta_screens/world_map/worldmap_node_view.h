#pragma once

#include "engine/context/view.h"
#include "engine/ui/controls/button.h"
#include "engine/ui/pictures/label.h"
#include "game_data/progress/node_progress.h"
#include "interface/popups/show_tooltip_popup_signal.h"
#include "meta_screens/world_map/node_info_popup.h"

// One node of a map, as far as the hero has come with it when it is shown.
class WorldmapNodeView final : public Engine::View {
 public:
  static constexpr std::string_view TypeName = "WorldMap.WorldmapNodeView";

  void Show(const DungeonId& node);

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void UpdateName(bool isLocked);
  void UpdateStar(NodeStatus status);
  void ClickObject() const;
  NodeStatus GetNodeStatus() const;

  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<ShowTooltipPopupSignal> showTooltipPopupSignal;
  std::shared_ptr<ShowNodeInfoPopupSignal> showNodeInfoPopupSignal;

  Engine::Ref<Engine::Label> lb_name;
  Engine::Ref<Engine::Sprite> sp_lock;
  Engine::Ref<Engine::Sprite> sp_boss;  // in place of the name
  std::vector<Engine::Ref<Engine::Sprite>> stars;
  Engine::Ref<Engine::Button> objectClick;

  DungeonId dungeonId;
};
