/*
 * Draws one node of the map and answers clicks on it. Show stores the id and derives the name,
 * boss icon, stars and lock from the node's status in the hero's progress. A click leads to the
 * info popup, or to a tooltip if the node is locked.
 */
#include "meta_screens/world_map/worldmap_node_view.h"

#include <fmt/format.h>

#include "engine/scene/field_list.h"
#include "foundation/scene/misc_extension.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/progress/world_map_data.h"
#include "game_data/progress/world_map_utils.h"
#include "interface/layout/sprite_names.h"
#include "interface/texts/localization_text.h"

void WorldmapNodeView::Inject(Engine::Injector& inject) {
  inject(mainCharacterData);
  inject(showTooltipPopupSignal);
  inject(showNodeInfoPopupSignal);
}

void WorldmapNodeView::Fields(Engine::FieldList& fields) {
  fields.Part("lb_name", lb_name);
  fields.Part("sp_lock", sp_lock);
  fields.Part("sp_boss", sp_boss);
  fields.Parts("stars", stars, 3);
  fields.Part("objectClick", objectClick);
}

void WorldmapNodeView::OnCreated() {
  View::OnCreated();
  objectClick->click.Subscribe([this] { ClickObject(); });
}

void WorldmapNodeView::Show(const DungeonId& node) {
  // The body needs the injected mainCharacterData, so it is handed over to run after registration.
  // It captures the node by value, because the caller's reference may be gone by then.
  MiscExtension::WaitUntilFinshRegister(*this, [this, node] {
    dungeonId = node;
    const NodeStatus status = GetNodeStatus();
    const bool isLocked = status == NodeStatus::Lock;
    UpdateName(isLocked);
    UpdateStar(status);
    sp_lock->Object().SetActive(isLocked);
  });
}

void WorldmapNodeView::UpdateName(bool isLocked) {
  // A locked node gets no boss icon, so the map doesn't give the boss away. Its name label is then
  // active but blank.
  const std::string_view boss = isLocked ? std::string_view() : WorldMapUtils::MapBossIcon(dungeonId);
  sp_boss->spriteName = boss;
  sp_boss->Object().SetActive(!boss.empty());
  lb_name->Object().SetActive(boss.empty());
  lb_name->text =
      isLocked ? "" : fmt::format("[b][FFFFFFFF]{}-{}[-][/b]", dungeonId.MapId(), dungeonId.NodeId());
}

void WorldmapNodeView::UpdateStar(NodeStatus status) {
  int star = 0;
  for (const auto& sprite : stars) {
    // The status doubles as the number of stars won: with a value of 2, indexes 0 and 1 are lit
    // and index 2 is dark.
    const bool isWon = star++ < static_cast<int>(status);
    sprite->spriteName = status == NodeStatus::Lock ? "empty"
                         : isWon                    ? SpriteNames::ICON_STAR
                                                    : SpriteNames::ICON_STAR_DARK;
  }
}

void WorldmapNodeView::ClickObject() const {
  // The status is read again instead of being kept from Show, so a click follows the progress as
  // it is now.
  if (GetNodeStatus() == NodeStatus::Lock) {
    showTooltipPopupSignal->Dispatch({LocalizationText::CLICK_NODE_LOCK(), false});
  } else {
    showNodeInfoPopupSignal->Dispatch(ShowNodeInfoParameter(dungeonId));
  }
}

NodeStatus WorldmapNodeView::GetNodeStatus() const {
  return mainCharacterData->WorldMapData().GetNodeProgress(dungeonId).GetNodeStatus();
}
