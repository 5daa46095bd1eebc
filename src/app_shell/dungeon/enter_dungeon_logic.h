#pragma once

#include <memory>

#include "game_data/config/dungeons/dungeon_id.h"
#include "interface/scenes/global_data.h"

class MainCharacterData;

// The ways into a run.
namespace EnterDungeonLogic {

// Counts as a try, whatever comes of it.
void Enter(const DungeonId& dungeonId, const std::shared_ptr<MainCharacterData>& hero, EnterDungeonFrom from);

// The node after that one, from where the last one was entered.
void EnterNext(const DungeonId& last, const std::shared_ptr<MainCharacterData>& hero);

}  // namespace EnterDungeonLogic
