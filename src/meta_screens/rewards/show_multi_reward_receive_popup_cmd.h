#pragma once

#include <deque>

#include "engine/context/command.h"
#include "game_data/config/item_info.h"

class ConfigManager;
class HideBlackMaskPopupSignal;
class MainCharacterData;
class ShowBlackMaskPopupSignal;
class ShowRewardPopupSignal;

// Shows one reward after another over a darkened screen. It lives until the last one is closed.
class ShowMultiRewardReceivePopupCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  void Notify();  // of the next one

  std::vector<ItemInfo> itemInfos;
  std::function<void()> onFinish;
  std::shared_ptr<ShowRewardPopupSignal> showRewardPopupSignal;
  std::shared_ptr<ShowBlackMaskPopupSignal> showBlackMaskPopupSignal;
  std::shared_ptr<HideBlackMaskPopupSignal> hideBlackMaskPopupSignal;
  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<ConfigManager> configManager;

  std::deque<ItemInfo> queue;
};
