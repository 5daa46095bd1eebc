/*
 * Requests to open or close only set a moving state; the next Update ends the move and starts its
 * effects, and after sealing both requests throw.
 */
#include "dungeon/model/gate_controller.h"

namespace DungeonLogic {

void GateController::Open() {
  if (isSealed) throw Engine::Exception("Gate is sealed, cannot open");
  OnOpen();
}

void GateController::Close() {
  if (isSealed) throw Engine::Exception("Gate is sealed, cannot close");
  OnClose();
}

void DefaultGateController::Update(float) {
  if (state == State::Opening) {
    state = State::Opened;
    effects.PlayFxOpen(environment.GetGateById(gateId));
  } else if (state == State::Closing) {
    state = State::Closed;
    effects.PlayFxClose(environment.GetGateById(gateId));
  }
}

}  // namespace DungeonLogic
