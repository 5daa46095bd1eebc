/*
 * Plays the title of a run once: OnStarted fills in the names and fades them in, the end of that
 * starts the fade-out, and the end of the fade-out switches the object off.
 */
#include "battle_ui/screen/dungeon_start_container.h"

#include "engine/scene/field_list.h"
#include "game_data/progress/world_map_utils.h"

void DungeonStartContainer::Fields(Engine::FieldList& fields) {
  fields.Part("container", container);
  fields.Part("lb_mainText", lb_mainText);
  fields.Part("lb_subText", lb_subText);
  fields.Part("tweenShow", tweenShow);
  fields.Part("tweenHide", tweenHide);
}

void DungeonStartContainer::OnStarted() {
  View::OnStarted();
  tweenShow->finished.Subscribe([this] { tweenHide->PlayForward(); });
  tweenHide->finished.Subscribe([this] { Object().SetActive(false); });
  Show();
}

void DungeonStartContainer::Show() {
  // Transparent from the start, so that the title doesn't flash up before the tween's first step.
  container->color.a = 0;
  lb_mainText->text = WorldMapUtils::GetMapName(dungeonId.MapId());
  lb_subText->text =
      fmt::format("{}-{}", WorldMapUtils::GetChapterName(dungeonId.MapId()), dungeonId.NodeId());
  tweenShow->PlayForward();
}
