/*
 * Ties each switch and value of HackTool to the name it has in the asset. The whole mapping is one
 * list, and the defaults in the header stand for whatever is not filled in through it.
 */
#include "interface/tuning/hack_tool.h"

#include "engine/json/member_list.h"

// The strings are the stored names: a field can be renamed freely, but changing its string cuts it
// off from existing assets. A new field needs a line here too.
void HackTool::Members(Engine::MemberList& members) {
  members("enableComboUI", enableComboUI);
  members("disableTextFlier", disableTextFlier);
  members("instantSpawnBoss", instantSpawnBoss);
  members("enableBossAppearFx", enableBossAppearFx);
  members("enableSlowmotionWhenWin", enableSlowmotionWhenWin);
  members("enableWinPopup", enableWinPopup);
  members("enableDamageOverriding", enableDamageOverriding);
  members("damageOverridingValue", damageOverridingValue);
  members("enableHPOverriding", enableHPOverriding);
  members("hpOverridingValue", hpOverridingValue);
  members("globalSkill", globalSkill);
  members("globalSkillPlayer2", globalSkillPlayer2);
  members("activeSkillFreeCast", activeSkillFreeCast);
  members("enableExpOverriding", enableExpOverriding);
  members("expOverridingValue", expOverridingValue);
  members("enableBloodOverriding", enableBloodOverriding);
  members("bloodOverridingValue", bloodOverridingValue);
  members("enableEquipmentDropRateOverriding", enableEquipmentDropRateOverriding);
  members("equipmentDropRateOverridingValue", equipmentDropRateOverridingValue);
  members("overrideBossAi", overrideBossAi);
  members("bossAIName", bossAIName);
  members("enableCharacterAI", enableCharacterAI);
  members("timeScaleStep", timeScaleStep);
}
