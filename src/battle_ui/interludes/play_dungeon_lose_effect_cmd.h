#pragma once

#include <string_view>

#include "battle_ui/outcome/adventure_result_commands.h"
#include "engine/scene/component.h"

class DungeonRun;

// How long a defeat is looked at, in seconds of the game. Its layout can say otherwise.
class DungeonLoseByTimeEffectEditor final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "DungeonLoseByTimeEffectEditor";

  float SCALE_TIME = 0.3f;
  float SCALE_TIME_DURATION = 0.4f;
  float DELAY_AFTER_RESUME_SCALE = 1;

  void Fields(Engine::FieldList& fields) override;
};

// The run is lost: time slows down once more before the result comes. The monsters go on.
class PlayDungeonLoseEffectCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  std::shared_ptr<DungeonRun> run;
  std::shared_ptr<OnAdventureLoseSignal> onAdventureLoseSignal;
};
