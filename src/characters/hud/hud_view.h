#pragma once

#include "characters/hud/hud_text.h"
#include "engine/ui/controls/slider.h"
#include "game_data/config/characters/basic_stats.h"

// What is shown of one change of a character's health.
struct ChangeHpParameter {
  float curHp = 0;
  float maxHp = 0;
  float healthChangeAmount = 0;
  bool isHeal = false;
  bool isCritical = false;
  bool isMainChar = false;
};

// The numbers, notices and health bar over one character. It shows itself when something happens, and hides
// again a while later.
class HUDView final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "HUDView";
  static constexpr float VISIBLE_TIME = 5;  // seconds, whatever else happens meanwhile

  void Initialization(float maxHealth, float curHealth, HUDType shownType);
  void ChangeHp(const ChangeHpParameter& change);
  void NotifyImmune();  // as a number and as a notice; a volley is one
  void NotifyEffect(const std::string& effect, const HUDTextInfo& hudInfo);
  void RemoveHealthBar();
  void RemoveAll();  // gives everything back, itself too

  void Update() override;

 private:
  void Wake();
  void SetVisible(bool isShown);
  void NotifyDamage(const ChangeHpParameter& change);

  HUDType hudType = HUDType::None;
  Engine::Ref<HUDText> damageText;
  Engine::Ref<HUDText> effectText;
  Engine::Ref<Engine::Slider> healthBarSlider;  // until the character is dead
  bool isVisible = false;
  float visibleTime = 0;  // left
  float nextImmuneTime = 0;
};
