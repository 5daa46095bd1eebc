/*
 * Declares a command that gives the hero what an injected AddRewardParameter lists. Grant deals
 * with one reward and returns what was got, or nothing, while Notify takes a whole list of granted
 * items. Both are const, so they leave the command's own members unchanged and act through the
 * injected objects.
 */
#pragma once

#include "engine/context/command.h"
#include "game_data/rewards/add_reward_signal.h"

class AddBloodSignal;
class AddSoulSignal;
class ConfigManager;
class MainCharacterData;
class SaveAndLoadController;
class ShowMultiRewardReceiveSignal;

class AddRewardFromItemInfoCmd final : public Engine::Command {
 public:
  void Inject(Engine::Injector& inject) override;
  void Execute() override;

 private:
  // What the hero has got for it; none for what can't be given.
  std::optional<ItemInfo> Grant(const ItemInfo& reward) const;
  void Notify(const std::vector<ItemInfo>& granted) const;

  std::shared_ptr<AddRewardParameter> parameter;
  std::shared_ptr<SaveAndLoadController> saveAndLoadController;
  std::shared_ptr<ShowMultiRewardReceiveSignal> showMultiRewardReceiveSignal;
  std::shared_ptr<MainCharacterData> mainCharacterData;
  std::shared_ptr<AddBloodSignal> addBloodSignal;
  std::shared_ptr<AddSoulSignal> addSoulSignal;
  std::shared_ptr<ConfigManager> configManager;
};
