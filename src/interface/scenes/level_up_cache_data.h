#pragma once

// The level-up that the player hasn't been shown yet. Several before that become one.
class LevelUpCacheData {
 public:
  void SetLevelUp(int levelBefore, int levelAfter);
  bool IsLevelUp() const { return isLevelUp; }
  void Clear() { isLevelUp = false; }

  int lvBefore = 0;
  int lvAfter = 0;

 private:
  bool isLevelUp = false;
};
