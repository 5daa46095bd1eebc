#pragma once

#include "app_shell/ui/abs_popup.h"
#include "engine/context/signal.h"

// Shows the map as it was left.
class ReShowWorldMapPopupSignal : public Engine::Signal<> {};

namespace WorldMap {

// The screen from which the player enters a dungeon.
class WorldmapPopup : public AbsPopup {
 public:
  static constexpr std::string_view TypeName = "WorldMap.WorldmapPopup";
};

}  // namespace WorldMap
