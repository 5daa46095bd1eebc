/*
 * Settles what becomes of two requests of one character when a later one meets an earlier one. The
 * type of the earlier request picks a row, and an entry in that row pairs the type of the later
 * one with the action to take. GetRule only hands out the row; acting on it is left to the caller.
 * No row names Fall or Vibration as the later type, so adding one of these aborts nothing by these
 * rules.
 */
#include "entity_world/movement/request.h"

#include "entity_world/movement/movement_component.h"

// What a row doesn't list leaves both requests alone.
std::span<const MixingRule> Request::GetRule() const {
  using enum RequestType;
  using enum MixingAction;

  // The rows are static because the returned span only points at them; an ordinary local array
  // would be gone before the caller reads it.
  static constexpr MixingRule run[] = {
      {Run, AbortCurrent},        {Dash, AbortCurrent},  {StationaryJump, AllowNew},
      {MovingJump, AbortCurrent}, {Blast, AbortCurrent}, {Move, AbortCurrent},
  };
  // A dash to the left outlives a run to the left, which is aborted, but ends when the run goes to
  // the right.
  static constexpr MixingRule dash[] = {
      {Run, AbortCurrentIfDifferentDirectionOtherwiseAbortNew},
      {Dash, AbortCurrent},
      {StationaryJump, AbortCurrent},
      {MovingJump, AbortCurrent},
      {ChangeMovingDirection, AllowNew},
      {Blast, AbortCurrent},
      {Move, AbortNew},
      {Teleport, AbortNew},
  };
  static constexpr MixingRule stationaryJump[] = {
      {Run, AllowNew},       {Dash, AbortCurrent}, {StationaryJump, AbortCurrent}, {MovingJump, AbortCurrent},
      {Blast, AbortCurrent}, {Move, AllowNew},     {Teleport, AbortCurrent},
  };
  static constexpr MixingRule movingJump[] = {
      {Run, AbortNew},       {Dash, AbortCurrent}, {StationaryJump, AbortCurrent}, {MovingJump, AbortCurrent},
      {Blast, AbortCurrent}, {Move, AbortNew},     {Teleport, AbortCurrent},
  };
  static constexpr MixingRule fall[] = {
      {Run, AllowNew},
      {Dash, AbortCurrent},
      {StationaryJump, AbortCurrent},
      {MovingJump, AbortCurrent},
      {Blast, AbortCurrent},
      {Teleport, AbortCurrent},
  };
  static constexpr MixingRule blastOnly[] = {{Blast, AbortCurrent}};
  static constexpr MixingRule move[] = {
      {Run, AbortCurrent},        {Dash, AbortCurrent},  {StationaryJump, AllowNew},
      {MovingJump, AbortCurrent}, {Blast, AbortCurrent},
  };
  static constexpr MixingRule teleport[] = {
      {Run, AbortNew},
      {Dash, AbortNew},
      {StationaryJump, AbortNew},
      {MovingJump, AbortNew},
      {ChangeMovingDirection, AbortNew},
      {Blast, AbortNew},
      {Move, AbortNew},
      {Teleport, AbortCurrent},
  };

  switch (ShowRequestType()) {
    case Run:
      return run;
    case Dash:
      return dash;
    case StationaryJump:
      return stationaryJump;
    case MovingJump:
      return movingJump;
    case Fall:
      return fall;
    // By this row only a later blast ends either of them; a dash that comes during a blast leaves
    // both in place.
    case ChangeMovingDirection:
    case Blast:
      return blastOnly;
    case Move:
      return move;
    case Teleport:
      return teleport;
    case Vibration:
      return {};
  }
  return {};
}

// An override that doesn't call this leaves movementComponent unset, so such a request must not
// use it in its updates.
void Request::OnAddToMovementComponent(MovementComponent& movement) { movementComponent = movement; }
