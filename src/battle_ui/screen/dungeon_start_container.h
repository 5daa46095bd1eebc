/*
 * Declares a title that runs by itself: once the dungeon's id is injected and the template's parts
 * are bound, OnStarted does the rest, and no caller has to show or hide it.
 */
#pragma once

#include "engine/context/view.h"
#include "engine/ui/motion/tween.h"
#include "engine/ui/pictures/label.h"
#include "game_data/config/dungeons/dungeon_id.h"

// Names the place at the beginning of a run, for a moment.
class DungeonStartContainer final : public Engine::View {
 public:
  static constexpr std::string_view TypeName = "DungeonStartContainer";

  void Inject(Engine::Injector& inject) override { inject(dungeonId); }
  void Fields(Engine::FieldList& fields) override;
  void OnStarted() override;

 private:
  void Show();

  DungeonId dungeonId;
  Engine::Ref<Engine::Widget> container;
  Engine::Ref<Engine::Label> lb_mainText;
  Engine::Ref<Engine::Label> lb_subText;
  // Its end starts tweenHide, so the two don't overlap.
  Engine::Ref<Engine::AlphaTween> tweenShow;
  Engine::Ref<Engine::AlphaTween> tweenHide;
};
