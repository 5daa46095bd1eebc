#pragma once

#include <memory>
#include <optional>

#include "engine/context/signal.h"
#include "game_data/config/dungeons/dungeon_id.h"
#include "interface/popups/abs_show_popup_parameter.h"

namespace Engine {
class InjectionBinder;
}

// The node at which the map opens.
enum class ShowWorldMapType {
  CurrentNode,  // of the last run, or else the highest
  HighestNode,  // that can be played
  SpecificNode
};

class ShowWorldmapShowPopupParameter final : public AbsShowPopupParameter {
 public:
  // The node is found at once, by what the binder holds.
  ShowWorldmapShowPopupParameter(ShowWorldMapType type, bool withInfo,
                                 const std::shared_ptr<Engine::InjectionBinder>& injectionBinder,
                                 std::optional<DungeonId> specificNodeId = {});

  DungeonId GetNodeTarget() const;  // the first of the first map where none was found
  bool ShowInfo() const { return showInfo; }
  ::Difficulty Difficulty() const { return ::Difficulty::Normal; }

 private:
  bool showInfo;
  std::optional<DungeonId> nodeTarget;
};

class ShowWorldMapPopupSignal : public Engine::Signal<ShowWorldmapShowPopupParameter> {};
