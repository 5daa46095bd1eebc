#pragma once

#include <vector>

#include "interface/scenes/level_up_cache_data.h"

namespace Engine {
class Context;
}

// The screen that the main scene opens with.
enum class PopupKey { MainScene, WorldMap };

enum class EnterDungeonFrom { WorldMap, DungeonSelector };

// What the scenes know of one another, and what one leaves for the next.
class GlobalData {
 public:
  // The running contexts, oldest first. Each adds itself while it maps its bindings, and removes itself when
  // it ends.
  void AddLastestContext(Engine::Context& context) { listContext.push_back(&context); }
  void RemoveLastestContext(const Engine::Context& context);
  Engine::Context& GetLastestContext() const;

  void SetPopupShowAfterLoadMainScene(PopupKey key) { popupAfterLoadMainScene = key; }
  PopupKey GetPopupShowAfterLoadMainScene() const { return popupAfterLoadMainScene; }
  void ResetPopupShowAfterLoadMainScene() { popupAfterLoadMainScene = PopupKey::MainScene; }

  void SetEnterDungeonFrom(EnterDungeonFrom from) { enterDungeonFrom = from; }
  EnterDungeonFrom GetEnterDungeonFrom() const { return enterDungeonFrom; }
  void ResetEnterDungeonFrom() { enterDungeonFrom = EnterDungeonFrom::WorldMap; }

  ::LevelUpCacheData& LevelUpCacheData() { return levelUpCacheData; }

 private:
  std::vector<Engine::Context*> listContext;
  PopupKey popupAfterLoadMainScene = PopupKey::MainScene;
  EnterDungeonFrom enterDungeonFrom = EnterDungeonFrom::WorldMap;
  ::LevelUpCacheData levelUpCacheData;
};
