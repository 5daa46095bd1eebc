#pragma once

#include <string_view>

#include "dungeon/model/environment.h"
#include "dungeon/model/gate_effects.h"

namespace DungeonLogic {

// Opens and closes what stands between two stages.
class GateController {
 public:
  virtual ~GateController() = default;

  // Both fail once it is sealed, which is for good.
  void Open();
  void Close();
  void Seal() { isSealed = true; }
  bool IsSealed() const { return isSealed; }

  // Neither while it moves.
  virtual bool IsOpened() const = 0;
  virtual bool IsClosed() const = 0;
  virtual void Update(float dt) = 0;

 protected:
  virtual void OnOpen() = 0;
  virtual void OnClose() = 0;

 private:
  bool isSealed = false;
};

// A gate that is open or closed from the next frame on; what is seen of it takes longer.
class DefaultGateController final : public GateController {
 public:
  static constexpr std::string_view TypeName = "Core.DungeonLogic.Gates.DefaultGateController";

  DefaultGateController(int id, const Environment& runEnvironment)
      : gateId(id), environment(runEnvironment) {}

  bool IsOpened() const override { return state == State::Opened; }
  bool IsClosed() const override { return state == State::Closed; }
  void Update(float dt) override;

 protected:
  void OnOpen() override { state = State::Opening; }
  void OnClose() override { state = State::Closing; }

 private:
  enum class State { Closed, Opening, Opened, Closing };

  int gateId;
  const Environment& environment;
  State state = State::Closed;
  GateEffects effects;
};

}  // namespace DungeonLogic
