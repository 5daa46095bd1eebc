/*
 * Turns experience into a hero's level, at most up to the next whole level in each round of
 * AddExp, since each level has its own price. Execute compares the whole levels before and after.
 */
#include "game_data/progress/add_character_exp_cmd.h"

#include <cmath>

#include "foundation/text/integer_extension.h"
#include "game_data/config/characters/hero_config.h"
#include "game_data/config/config_manager.h"
#include "game_data/profile/main_character_data.h"

using IntegerExtension::ToInt;

void AddCharacterExpCmd::Inject(Engine::Injector& inject) {
  inject(exp);
  inject(mainCharacterData);
  inject(configManager);
  inject(characterLevelUpSignal);
}

void AddCharacterExpCmd::Execute() {
  const int levelBefore = ToInt(mainCharacterData->GetLevel());
  AddExp();
  const int levelAfter = ToInt(mainCharacterData->GetLevel());
  if (levelAfter > levelBefore) {
    // Sent once, however many levels were gained: from 3 to 6 is one signal with both numbers.
    characterLevelUpSignal->Dispatch({mainCharacterData, levelBefore, levelAfter});
  }
}

// The saved level follows from the order and the precision of these steps: all of them are floats.
void AddCharacterExpCmd::AddExp() const {
  const auto& heroes = configManager->GetConfig<JsonConfig::Model::HeroConfig>();
  const CharacterId id = MiscExtension::CharacterId(*mainCharacterData);
  const std::optional<int> maxLevel = heroes.FindMaxLevel(id);
  // A character without a highest level gains nothing.
  if (!maxLevel) return;

  int left = exp;
  while (left > 0) {
    const float progress = mainCharacterData->GetLevel();
    const int level = ToInt(progress);
    if (level >= *maxLevel) return;

    // A level below the highest that has no price makes value() throw; levels gained in earlier
    // rounds stay.
    const auto required = static_cast<float>(heroes.FindExpRequired(id, level).value());
    // With level 3.25, a price of 200 and 170 points, the step is 0.75 and costs 150, which leaves
    // 20 at level 4. If that level costs 80, 20 is less than the full step, so the step becomes
    // 0.25 and the hero ends at 4.25.
    float step = 1 - (progress - static_cast<float>(level));
    if (left < ToInt(std::ceil(step * required))) step = static_cast<float>(left) / required;
    mainCharacterData->AddLevel(step);
    left -= ToInt(std::ceil(step * required));
  }
}
