/*
 * Ties the parts and timings that a layout can set to the little state that the animation needs.
 * Show and Update work on that state, and ShowMask and ShowText turn it into colours and
 * positions.
 */
#pragma once

#include "battle_ui/screen/button_high_light.h"
#include "dungeon/contexts/dungeon_signals.h"
#include "engine/math/curve.h"
#include "engine/ui/controls/button.h"
#include "engine/ui/layout/table.h"
#include "engine/ui/pictures/label.h"
#include "engine/ui/pictures/texture.h"
#include "game_data/config/dungeons/dungeon_id.h"
#include "interface/popups/abs_popup.h"

class LeaveDungeonLogic;
class MainCharacterData;

// The result of a run that was lost. The fight behind it darkens, and the defeat slides in.
class DungeonLosePopup final : public AbsPopup {
 public:
  static constexpr std::string_view TypeName = "DungeonLosePopup";

  // With true the player is offered the resurrection in place of the retry; leaving is possible in
  // both cases.
  void Show(bool resurrectable);

  bool EnableBack() const override { return true; }
  // Going back counts as leaving, so the play time is written down as with btn_exit.
  void ExecuteBack() override { Exit(); }

  void Inject(Engine::Injector& inject) override;
  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;
  void Update() override;

 private:
  // Both are const because they change only the parts that the Refs point to, working from the
  // time alone.
  void ShowMask() const;
  void ShowText() const;

  void Resurrect();
  void Retry();
  void Exit();
  void AddPlayTime() const;

  Engine::Ref<Engine::Texture> mask;
  float tweenMaskDuration = 0.4f;  // all durations are in seconds
  float tweenMaskMaxAlpha = 0.6f;
  Engine::Curve maskAnimation = Engine::Curve::Linear(0, 0, 1, 1);

  Engine::Ref<Engine::Label> lb_text;
  // It only helps to decide when the animation is over; the text and its shadow move by the two
  // durations below.
  float tweenTextDuration = 0.5f;
  float textStartPositionX = 15;  // it comes from there, and its shadow from textShadowX
  float textShadowX = 25;
  float positionTweenDuration = 0.3f;
  float shadowTweenDuration = 0.3f;
  Engine::Curve textAnimation = Engine::Curve::Linear(0, 0, 1, 1);

  Engine::Ref<Engine::Label> lb_time;
  // Hidden until the animation is finished.
  Engine::Ref<Engine::Label> lb_touch;
  Engine::Ref<Engine::Table> table_button;
  Engine::Ref<Engine::Button> resurrect;
  Engine::Ref<ButtonHighLight> btn_retry;
  Engine::Ref<ButtonHighLight> btn_exit;

  DungeonId dungeonId;
  std::shared_ptr<LeaveDungeonLogic> leaveDungeonLogic;
  std::shared_ptr<ResurrectSignal> resurrectSignal;
  std::shared_ptr<MainCharacterData> mainCharacterData;

  float time = 0;  // since it was shown
  // Stops the work in Update; the next Show clears it.
  bool IsFinish = false;
};
