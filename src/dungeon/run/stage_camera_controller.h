#pragma once

#include <memory>
#include <string_view>

#include "dungeon/model/dungeon_logic.h"
#include "engine/scene/component.h"

// On a gate, if the camera shall wait a little before it shows what lies behind.
class StageCameraConfig final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "StageCameraConfig";

  float waitTimeToAdjustCameraRight = 0;  // seconds

  void Fields(Engine::FieldList& fields) override;
};

// Lies beside the camera of the map and keeps it to the stage that is played: it doesn't show what lies
// behind a closed gate, nor, once the hero has passed one, the stage that he has left.
class StageCameraController final : public Engine::Component {
 public:
  explicit StageCameraController(DungeonLogic::DungeonLogic& logic) : dungeonLogic(logic) {}

  void OnCreated() override;

 private:
  void WaitThenAdjustBoundaries(int gateOrder);
  float PlaceOfGate(int gateId) const;  // the end of the map behind the last one

  DungeonLogic::DungeonLogic& dungeonLogic;  // read only while the camera is made and when a gate opens
  float mostRightOfMap = 0;
};
