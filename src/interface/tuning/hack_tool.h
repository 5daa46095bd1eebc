/*
 * Declares a data asset of developer settings, in which many values are paired with a switch of
 * their own. The initializers are the state of an asset that sets nothing.
 */
#pragma once

#include <string>
#include <string_view>

#include "engine/resources/resources.h"

// Switches and values for developers. They are loaded, but nothing reads them.
class HackTool final : public Engine::DataAsset {
 public:
  static constexpr std::string_view TypeName = "HackTool";

  // The only switch here that starts as true.
  bool enableComboUI = true;
  bool disableTextFlier = false;
  bool instantSpawnBoss = false;
  bool enableBossAppearFx = false;
  bool enableSlowmotionWhenWin = false;
  bool enableWinPopup = false;

  bool enableDamageOverriding = false;
  int damageOverridingValue = 1;
  // Switch and value are stored apart, so the value can stay filled in while the switch is off, as
  // 99999 is by default.
  bool enableHPOverriding = false;
  int hpOverridingValue = 99999;

  std::string globalSkill;
  std::string globalSkillPlayer2;
  bool activeSkillFreeCast = false;

  bool enableExpOverriding = false;
  int expOverridingValue = 1000;
  bool enableBloodOverriding = false;
  int bloodOverridingValue = 9999;
  bool enableEquipmentDropRateOverriding = false;
  float equipmentDropRateOverridingValue = 1;

  bool overrideBossAi = false;
  std::string bossAIName;
  bool enableCharacterAI = false;

  float timeScaleStep = 1;

  void Members(Engine::MemberList& members) override;
};
