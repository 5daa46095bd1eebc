/*
 * Fills the three binders it is handed with what a scene's context has in common with the others.
 * Signals that are just listened to become singletons of the injection binder; signals that ask
 * for something are tied to the command that does it; two popups are tied to their mediators. A
 * request thus travels from a dispatcher that knows only the signal to a command that the binder
 * runs. Nothing is dispatched or created for use here, so the bindings have to be in place before
 * a context's objects look their signals up.
 */
#include "app_shell/entry/cross_context_binding_config.h"

#include "app_shell/loading/load_main_scene_cmd.h"
#include "app_shell/settings/dev_tool_popup.h"
#include "app_shell/settings/gift_code_popup.h"
#include "app_shell/settings/setting_popup.h"
#include "dungeon/rewards/character_level_up_cmd.h"
#include "engine/context/command_binder.h"
#include "engine/context/mediation_binder.h"
#include "game_data/equipment/equipment_commands.h"
#include "game_data/progress/add_character_exp_cmd.h"
#include "game_data/rewards/add_reward_from_item_info_cmd.h"
#include "game_data/rewards/currency_commands.h"
#include "game_data/rewards/show_multi_reward_receive_signal.h"
#include "interface/popups/black_mask_popup.h"
#include "interface/popups/confirm_popup.h"
#include "interface/popups/show_setting_popup_signal.h"
#include "interface/popups/tooltip_popup.h"
#include "meta_screens/item_cards/equipment_info_popup.h"
#include "meta_screens/notices/ask_for_feedback_popup.h"
#include "meta_screens/notices/level_up_popup.h"
#include "meta_screens/rewards/reward_popup.h"
#include "meta_screens/rewards/show_multi_reward_receive_popup_cmd.h"

// Works on the binders passed in, not on Engine::InjectionBinder::CrossContext(), so a signal
// taken from one context reaches the listeners and commands of that context. Code outside a scene
// must therefore choose a context first, as ShowNotice does with the latest one before it
// dispatches ShowTooltipPopupSignal.
void CrossContextBindingConfig::MapBindings(Engine::InjectionBinder& injectionBinder,
                                            Engine::CommandBinder& commandBinder,
                                            Engine::MediationBinder& mediationBinder) {
  // These have no command. They must be singletons, because the dispatcher and the listeners have
  // to hold the same object to meet; MainBackgroundMediator, for example, listens to three of the
  // equipment ones.
  injectionBinder.BindSingleton<HideBlackMaskPopupSignal>();
  injectionBinder.BindSingleton<OnEquipEquipmentSignal>();
  injectionBinder.BindSingleton<OnUnequipEquipmentSignal>();
  injectionBinder.BindSingleton<OnSellEquipmentSignal>();
  injectionBinder.BindSingleton<OnAutoEquipEquipmentSignal>();
  injectionBinder.BindSingleton<OnSellAllEquipmentSuccessSignal>();
  injectionBinder.BindSingleton<OnEnhanceEquipmentSignal>();
  injectionBinder.BindSingleton<OnUseGiftCodeSuccessSignal>();

  // Binding a signal to a command also makes it available from the injection binder, so it needs
  // no BindSingleton of its own. Unlike the startup binding in EntryContext, none of these is
  // marked Once, so they go on working after the first dispatch.
  commandBinder.Bind<AddSoulSignal>().To<AddSoulCmd>();
  commandBinder.Bind<AddBloodSignal>().To<AddBloodCmd>();
  commandBinder.Bind<ConsumeSoulSignal>().To<ConsumeSoulCmd>();
  commandBinder.Bind<ConsumeBloodSignal>().To<ConsumeBloodCmd>();
  commandBinder.Bind<AddRewardFromItemInfoSignal>().To<AddRewardFromItemInfoCmd>();
  commandBinder.Bind<ShowLevelUpPopupSignal>().To<ShowLevelUpPopupCmd>();
  commandBinder.Bind<CharacterLevelUpSignal>().To<CharacterLevelUpCmd>();
  commandBinder.Bind<AddCharacterExpSignal>().To<AddCharacterExpCmd>();
  commandBinder.Bind<ShowTooltipPopupSignal>().To<ShowTooltipPopupCmd>();
  commandBinder.Bind<CheckAndConsumeResourcesSignal>().To<CheckAndConsumeResourcesCmd>();
  commandBinder.Bind<ShowConfirmPopupSignal>().To<ShowConfirmPopupCmd>();
  commandBinder.Bind<ShowBlackMaskPopupSignal>().To<ShowBlackMaskPopupCmd>();
  commandBinder.Bind<ShowMultiRewardReceiveSignal>().To<ShowMultiRewardReceivePopupCmd>();
  commandBinder.Bind<ShowRewardPopupSignal>().To<ShowRewardPopupCmd>();
  // The command injects the SceneLoader, which InitDataManagerCmd binds at startup, so this signal
  // is of use only after that.
  commandBinder.Bind<LoadMainSceneSignal>().To<LoadMainSceneCmd>();
  commandBinder.Bind<ShowAskForFeedbackPopupSignal>().To<ShowAskForFeedbackPopupCmd>();
  commandBinder.Bind<ShowSettingPopupSignal>().To<ShowSettingPopupCmd>();
  commandBinder.Bind<ShowGiftCodePopupSignal>().To<ShowGiftCodePopupCmd>();
  commandBinder.Bind<UseGiftCodeSignal>().To<UseGiftCodeCmd>();
  commandBinder.Bind<ShowDevToolPopupSignal>().To<ShowDevToolPopupCmd>();
  // The request, not the news of it: the signal with the same name and a leading On, bound above,
  // is the one that views listen to.
  commandBinder.Bind<EquipEquipmentSignal>().To<EquipEquipmentCmd>();
  commandBinder.Bind<UnequipEquipmentSignal>().To<UnequipEquipmentCmd>();
  commandBinder.Bind<EnhanceEquipmentSignal>().To<EnhanceEquipmentCmd>();
  commandBinder.Bind<SellEquipmentSignal>().To<SellEquipmentCmd>();
  commandBinder.Bind<AutoEquipEquipmentSignal>().To<AutoEquipEquipmentCmd>();
  commandBinder.Bind<RemoveEquipmentSignal>().To<RemoveEquipmentCmd>();
  commandBinder.Bind<ShowEquipmentInfoPopupSignal>().To<ShowEquipmentInfoPopupCmd>();

  mediationBinder.Bind<LevelUpPopup>().To<LevelUpPopupMediator>();
  mediationBinder.Bind<BlackMaskPopup>().To<BlackMaskPopupMediator>();
}
