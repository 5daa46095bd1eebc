/*
 * Presents the stars of a won run in two steps. Show hides them all and fills in the rules at
 * once; then the task ShowStars lights the earned ones in turn and reports the end through
 * onFinish.
 */
#include "battle_ui/outcome/dungeon_win_star_container.h"

#include "battle_ui/statistics/dungeon_data_manager.h"
#include "engine/scene/field_list.h"

void DungeonWinStarContainer::Fields(Engine::FieldList& fields) {
  fields.Parts("stars", stars, 3);
  fields("DELAY", DELAY);
  fields.Parts("dungeonGetStarConditionViews", dungeonGetStarConditionViews, 3);
  fields.Part("runner", runner);
}

void DungeonWinStarContainer::Show(const DungeonWinParameter& parameter, std::function<void()> onFinish) {
  for (const auto& star : stars) star->Object().SetActive(false);
  for (std::size_t i = 0; i < dungeonGetStarConditionViews.size(); ++i) {
    dungeonGetStarConditionViews[i]->Show(parameter.starRules.at(i));
  }
  // The earlier sequence has to end first, or two of them would light the same stars.
  showing.Kill();
  showing = runner->Start(ShowStars(*this, parameter.star, std::move(onFinish)));
}

Engine::Task DungeonWinStarContainer::ShowStars(Engine::Ref<DungeonWinStarContainer> self, int count,
                                                std::function<void()> onFinish) {
  co_await Engine::NextFrame();
  // With 2 stars and a DELAY of 0.3, the second follows 0.3 seconds after the first and onFinish
  // 0.3 seconds after that. With none, onFinish comes right after the one frame. A count above the
  // number of stars makes at() throw.
  for (int i = 0; i < count; ++i) {
    Engine::TweenPlayer& star = *self->stars.at(static_cast<std::size_t>(i));
    star.Object().SetActive(true);
    star.PlayForward();
    co_await Engine::Seconds(self->DELAY);
  }
  onFinish();
}
