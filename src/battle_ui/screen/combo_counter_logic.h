#pragma once

#include <memory>

#include "battle_ui/screen/combo_counter_view.h"

class DamageSystem;

// Counts the hits of the player's side for as long as they keep coming. Made with make_shared.
class ComboCounterLogic final : public std::enable_shared_from_this<ComboCounterLogic> {
 public:
  void Prepare(DamageSystem& damageSystem);  // builds the display and hears of hits from now on

  int HighestCombo() const { return highestCombo; }  // of the run

 private:
  void CountHit();

  Engine::Ref<ComboCounterView> comboCounterView;
  int comboCounter = 0;
  int highestCombo = 0;
};
