/*
 * Declares three concrete reasons for a popup that opens by itself. PopupNotifyManager::Setup
 * creates one object of each and files it under each screen its SceneActive names. The manager
 * then asks IsNotify, and for those that are due calls Process and right after it OnShow. The
 * methods are const, so any lasting change has to go through the context.
 */
#pragma once

#include "meta_screens/notices/popup_notify_manager.h"

// The hero still has no name.
class ChangeDisplayNamePopupNotify final : public AbsPopupNotify {
 public:
  void Process(Engine::Context& context, std::function<void()> onContinue,
               std::function<void()> onBreak) const override;
  bool IsNotify(Engine::Context& context) const override;
  std::vector<UIContext> SceneActive() const override { return {UIContext::Main}; }
  // Nothing is recorded when this popup is asked for, so whether it comes again rests with
  // IsNotify alone.
  void OnShow(Engine::Context&) const override {}
};

// The hero has risen in level.
class LevelUpPopupNotify final : public AbsPopupNotify {
 public:
  void Process(Engine::Context& context, std::function<void()> onContinue,
               std::function<void()> onBreak) const override;
  bool IsNotify(Engine::Context& context) const override;
  // The same object is filed under both screens.
  std::vector<UIContext> SceneActive() const override { return {UIContext::DungeonWin, UIContext::Main}; }
  void OnShow(Engine::Context& context) const override;
};

// It is time to ask the player what he thinks of the game.
class AskForFeedbackPopupNotify final : public AbsPopupNotify {
 public:
  void Process(Engine::Context& context, std::function<void()> onContinue,
               std::function<void()> onBreak) const override;
  bool IsNotify(Engine::Context& context) const override;
  std::vector<UIContext> SceneActive() const override { return {UIContext::Main, UIContext::WorldMap}; }
  void OnShow(Engine::Context& context) const override;
};
