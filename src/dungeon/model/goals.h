#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "dungeon/model/cookies.h"
#include "dungeon/model/environment.h"

namespace DungeonLogic {

class DefaultStage;

// Something that has to be reached before a stage is won. Its stage asks every few frames.
class Goal {
 public:
  virtual ~Goal() = default;
  virtual void OnAddedToStage(const DefaultStage&) {}
  virtual void Update(float dt) = 0;  // seconds since the last time
  virtual bool IsAchieved() const = 0;
  virtual std::string Reason() const = 0;  // why it isn't achieved yet, for developers
};

// Everybody whom the stage sends has come and is dead. Looks only twice a second, so that a fight doesn't end
// in the very moment of the last hit. Once achieved, it stays so.
class KillAllEnemyGoal2 final : public Goal {
 public:
  static constexpr std::string_view TypeName = "Core.DungeonLogic.Stages.Goals.KillAllEnemyGoal2";

  explicit KillAllEnemyGoal2(const Environment& runEnvironment) : environment(runEnvironment) {}

  void OnAddedToStage(const DefaultStage& ownStage) override { stage = &ownStage; }
  void Update(float dt) override;
  bool IsAchieved() const override { return achieved; }
  std::string Reason() const override;

 private:
  static constexpr float interval = 0.5f;  // seconds

  const Environment& environment;
  const DefaultStage* stage = nullptr;
  float elapsed = 0;
  bool achieved = false;
};

// So many deaths of some sort, counted from its first update on.
class KillCountGoal : public Goal {
 public:
  void Update(float dt) override;
  bool IsAchieved() const override { return killCount >= requiredCount; }

 protected:
  KillCountGoal(const Environment& runEnvironment, int count)
      : environment(runEnvironment), requiredCount(count) {}

  virtual bool Counts(const Monster& dead) const = 0;
  std::string Progress() const { return fmt::format("{}/{}", killCount, requiredCount); }
  void CountFromBeginningOfRun() { seenDeaths = 0; }

 private:
  const Environment& environment;
  int requiredCount;
  int killCount = 0;
  std::optional<std::size_t> seenDeaths;  // of the environment's
};

// Cookies: how many.
class KillAllEnemyGoal final : public KillCountGoal {
 public:
  static constexpr std::string_view TypeName = "Core.DungeonLogic.Stages.Goals.KillAllEnemyGoal";

  KillAllEnemyGoal(const Environment& runEnvironment, const Cookies& cookies);
  std::string Reason() const override { return "Dead monster count is " + Progress(); }

 protected:
  bool Counts(const Monster&) const override { return true; }
};

// Cookies: of which kind, how many.
class KillEnemyOfSpecificIdGoal final : public KillCountGoal {
 public:
  static constexpr std::string_view TypeName = "Core.DungeonLogic.Stages.Goals.KillEnemyOfSpecificIdGoal";

  KillEnemyOfSpecificIdGoal(const Environment& runEnvironment, const Cookies& cookies);
  std::string Reason() const override;

 protected:
  bool Counts(const Monster& dead) const override { return dead.characterId == monsterId; }

 private:
  CharacterId monsterId;
};

// Cookies: of which MonsterType, how many. Deaths of earlier stages count too.
class KillSpecificTypeOfEnemyGoal final : public KillCountGoal {
 public:
  static constexpr std::string_view TypeName = "Core.DungeonLogic.Stages.Goals.KillSpecificTypeOfEnemyGoal";

  KillSpecificTypeOfEnemyGoal(const Environment& runEnvironment, const Cookies& cookies);
  std::string Reason() const override;

 protected:
  bool Counts(const Monster& dead) const override { return dead.type == monsterType; }

 private:
  MonsterType monsterType;
};

}  // namespace DungeonLogic
