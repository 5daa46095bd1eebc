/*
 * Plays a list of rewards one at a time under a single black mask. Execute copies the list into a
 * queue, and Notify takes one item per call, passing itself on as the popup's close callback.
 * Three items thus mean four calls, the last of which lifts the mask and runs onFinish.
 */
#include "meta_screens/rewards/show_multi_reward_receive_popup_cmd.h"

#include "game_data/config/config_manager.h"
#include "game_data/profile/main_character_data.h"
#include "interface/popups/black_mask_popup.h"
#include "meta_screens/rewards/reward_popup.h"

void ShowMultiRewardReceivePopupCmd::Inject(Engine::Injector& inject) {
  inject(itemInfos);
  inject(onFinish);
  inject(showRewardPopupSignal);
  inject(showBlackMaskPopupSignal);
  inject(hideBlackMaskPopupSignal);
  inject(mainCharacterData);
  inject(configManager);
}

void ShowMultiRewardReceivePopupCmd::Execute() {
  queue.assign(itemInfos.begin(), itemInfos.end());
  if (!queue.empty()) showBlackMaskPopupSignal->Dispatch();
  Notify();
}

void ShowMultiRewardReceivePopupCmd::Notify() {
  if (queue.empty()) {
    hideBlackMaskPopupSignal->Dispatch();
    return onFinish();
  }
  const ItemInfo next = queue.front();
  queue.pop_front();
  // Holding self in the callback keeps this command alive while the popup is open.
  ShowRewardPopupParameter parameter(next, MiscExtension::CharacterId(*mainCharacterData), *configManager,
                                     [this, self = shared_from_this()] { Notify(); });
  showRewardPopupSignal->Dispatch(parameter.DisableMask());
}
