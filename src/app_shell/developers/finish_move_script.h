#pragma once

#include "app_shell/developers/developer_script.h"

// Stages the finishing move on a boss: the fight races until he is there, then he opens his guard and the
// hero ends him. All times are in seconds of the game, which races too.
class FinishMoveScript final : public DeveloperScript {
 public:
  static constexpr std::string_view TypeName = "FinishMoveScript";

  FinishMoveScript() : DeveloperScript("Finish", Corner::Left) {}

  void Fields(Engine::FieldList& fields) override;
  void Update() override;

 private:
  void OnButton() override;
  void BreakGuard() const;
  void Finish() const;

  float fastTimeScale = 6;
  float forceFastTimeScaleDuration = 3;  // against whatever else changes the time scale meanwhile
  float normalTimeScale = 1;
  float spawnDuration = 7;
  float guardBreakDuration = 2;

  enum class Step { Waiting, Spawning, GuardBreak, Done } step = Step::Waiting;
  float elapsed = 0;
};
