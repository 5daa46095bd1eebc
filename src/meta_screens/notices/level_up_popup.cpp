/*
 * Fills the popup that tells of one or more gained levels. Both levels come with the parameter;
 * the rewards are read from the config and the stats are worked out from the hero's data. Nothing
 * is granted here, the popup only shows. On closing, it runs the action that came with the
 * parameter.
 */
#include "meta_screens/notices/level_up_popup.h"

#include "engine/scene/field_list.h"
#include "foundation/text/integer_extension.h"
#include "foundation/text/string_extension.h"
#include "game_data/config/characters/character_level_up_reward_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/main_character_data.h"
#include "game_data/profile/stat_utils.h"
#include "interface/layout/asset_paths.h"
#include "interface/texts/localization_text.h"

void LevelUpPopup::Inject(Engine::Injector& inject) {
  AbsPopup::Inject(inject);
  inject(mainCharacterData);
  inject(configManager);
}

void LevelUpPopup::Fields(Engine::FieldList& fields) {
  fields.Part("lb_level", lb_level);
  fields.Part("lb_soul", lb_soul);
  fields.Part("lb_blood", lb_blood);
  fields.Part("lb_attackBefore", lb_attackBefore);
  fields.Part("lb_attackAfter", lb_attackAfter);
  fields.Part("lb_defBefore", lb_defBefore);
  fields.Part("lb_defAfter", lb_defAfter);
  fields.Part("lb_hpBefore", lb_hpBefore);
  fields.Part("lb_hpAfter", lb_hpAfter);
  fields.Part("btn_click", btn_click);
}

void LevelUpPopup::OnCreated() {
  AbsPopup::OnCreated();
  btn_click->click.Subscribe([this] { Hide(); });
}

void LevelUpPopup::OnShowPopup(const std::shared_ptr<LevelUpPopupParameter>& parameter) {
  // Copied into the popup because the parameter itself isn't kept after this call.
  onClose = parameter->onClose;
  const std::string caption = StringExtension::ToUpper(LocalizationText::LEVEL());
  // Only the new level is named. With the caption "Level" and LevelAfter 12 the text is "[b]LEVEL
  // 12".
  lb_level->text = fmt::format("[b]{} {}", caption, parameter->LevelAfter);
  ShowRewards(parameter->LevelBefore, parameter->LevelAfter);
  ShowStats(parameter->LevelBefore, parameter->LevelAfter);
}

void LevelUpPopup::ShowRewards(int fromLevel, int toLevel) {
  // Asks for the whole span at once, so a rise from 4 to 7 shows one total and not a popup for
  // each level.
  const auto rewards =
      configManager->GetConfig<JsonConfig::Model::CharacterLevelUpRewardConfig>().GetLevelUpRewards(fromLevel,
                                                                                                    toLevel);
  lb_soul->text = IntegerExtension::ToNumberQuantityFormat(MiscExtension::GetTotalSoul(rewards));
  lb_blood->text = IntegerExtension::ToNumberQuantityFormat(MiscExtension::GetTotalBlood(rewards));
}

void LevelUpPopup::ShowStats(int fromLevel, int toLevel) {
  // Both sides use the hero's present data and differ only in the level passed in, so the gap
  // between them comes from the levels and not from other changes since.
  const CharacterStats before =
      StatUtils::GetTotalStatSpecificLevel(*mainCharacterData, *configManager, fromLevel);
  const CharacterStats after =
      StatUtils::GetTotalStatSpecificLevel(*mainCharacterData, *configManager, toLevel);
  lb_attackBefore->text = StatUtils::GetStatText(before.Attack);
  lb_attackAfter->text = StatUtils::GetStatText(after.Attack);
  lb_defBefore->text = StatUtils::GetStatText(before.Def);
  lb_defAfter->text = StatUtils::GetStatText(after.Def);
  lb_hpBefore->text = StatUtils::GetStatText(before.Hp);
  lb_hpAfter->text = StatUtils::GetStatText(after.Hp);
}

void LevelUpPopup::Hide() {
  // Closes first, so that whatever onClose starts finds this popup already told to hide.
  AbsPopup::Hide();
  // Taken out before it is called, so hiding again doesn't repeat it. An empty action is skipped.
  if (const auto close = std::exchange(onClose, nullptr)) close();
}

ShowLevelUpPopupCmd::ShowLevelUpPopupCmd() : ShowPopupCmd(AssetPaths::LEVEL_UP_POPUP, CameraGroup::UI_2) {}
