#pragma once

#include <string_view>

#include "battle_ui/statistics/dungeon_get_star_rule.h"
#include "engine/ui/pictures/label.h"
#include "engine/ui/pictures/sprite.h"

// A line that says how a star is earned, and whether it was.
class DungeonGetStarConditionView final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "DungeonGetStarConditionView";

  void Show(const DungeonGetStarRule& rule);

  void Fields(Engine::FieldList& fields) override;

 private:
  Engine::Ref<Engine::Sprite> sp_star;
  Engine::Ref<Engine::Label> lb_desc;
  Engine::Color colorUnComplete = Engine::Color::GRAY;
  Engine::Color colorComplete = Engine::Color::WHITE;
};
