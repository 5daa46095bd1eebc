#pragma once

#include <functional>
#include <vector>

#include "engine/context/signal.h"
#include "engine/core/event.h"
#include "game_data/config/item_info.h"
#include "game_data/profile/resource_data.h"

// What the hero is to be given.
class AddRewardParameter {
 public:
  using Listener = std::function<void(const std::vector<ItemInfo>& granted)>;

  // With the popup, finish is called when the player has closed it.
  AddRewardParameter(const std::vector<ItemInfo>& rewards, std::function<void()> onFinish, bool withPopup,
                     AddReason reason);
  AddRewardParameter(const ItemInfo& reward, std::function<void()> onFinish, bool withPopup, AddReason reason)
      : AddRewardParameter(std::vector{reward}, std::move(onFinish), withPopup, reason) {}

  // Hears what the hero has got, random equipment with the drawn item.
  AddRewardParameter& ListenRewardAfterGenerate(Listener listener);

  std::vector<ItemInfo> ItemInfos;  // one for each time that something is given
  std::function<void()> finish;
  bool showPopup;
  AddReason rewardReason;
  Engine::Event<const std::vector<ItemInfo>&> rewardGenerated;
};

// The listener and finish come after the profile has been saved. Blood and Soul are told of while they are
// given.
class AddRewardFromItemInfoSignal : public Engine::Signal<AddRewardParameter> {};
