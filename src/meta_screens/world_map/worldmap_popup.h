#pragma once

#include "engine/context/signal.h"
#include "interface/popups/abs_popup.h"

// Shows the map as it was left.
class ReShowWorldMapPopupSignal : public Engine::Signal<> {};

// The screen from which the player enters a dungeon.
class WorldmapPopup : public AbsPopup {
 public:
  static constexpr std::string_view TypeName = "WorldMap.WorldmapPopup";
};
