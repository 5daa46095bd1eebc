/*
 * Turns a list of rewards into single gifts, so that whoever reads ItemInfos need not look at
 * quantities.
 */
#include "game_data/rewards/add_reward_signal.h"

AddRewardParameter::AddRewardParameter(const std::vector<ItemInfo>& rewards, std::function<void()> onFinish,
                                       bool withPopup, AddReason reason)
    : finish(std::move(onFinish)), showPopup(withPopup), rewardReason(reason) {
  for (const ItemInfo& reward : rewards) {
    // A reward of value 50 and quantity 3 becomes three entries of value 50 and quantity 1.
    ItemInfo once(reward.itemType, reward.value, 1);
    // The constructor above is given no equipment, so the id has to be copied on its own.
    if (reward.equipmentConfigId) once.SetEquipment(*reward.equipmentConfigId);
    // A negative quantity must be raised to 0 before the cast, which would turn it into a huge
    // count.
    ItemInfos.insert(ItemInfos.end(), static_cast<std::size_t>(std::max(0, reward.quantity)), once);
  }
}

AddRewardParameter& AddRewardParameter::ListenRewardAfterGenerate(Listener listener) {
  rewardGenerated.Subscribe(std::move(listener));
  return *this;
}
