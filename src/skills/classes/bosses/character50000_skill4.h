#pragma once

#include "foundation/text/choice.h"
#include "skills/casting/default_skill.h"

namespace Engine {
class MemberList;
}

namespace Skills {

enum class PickingMode { Random, Cycle };
enum class RisingMode { Random, LeftToRight, RightToLeft };

// Rows of projectiles rise out of the ground, pack by pack. Each is announced where it will come.
class Character50000Skill4 final : public DefaultSkill {
 public:
  struct Pack {
    int count = 0;
    float gap = 0;  // from one to the next

    void Members(Engine::MemberList& members);
  };
  // Pools list what may be picked, counted from 1: "1, 3". Intervals are frames.
  struct Row {
    int count = 0;  // of packs
    float gap = 0;  // behind each, on top of its own
    Choice<PickingMode> pickingMode = "Random";
    std::string pool;
    Choice<RisingMode> risingMode = "Random";
    int risingInterval = 0;

    void Members(Engine::MemberList& members);
  };
  struct Wave {
    int activeFrame = 0;  // when its first row rises
    // The middle of its rows is one of so many places that lie evenly around a point of the map.
    glm::vec2 pos{0, 0};
    glm::vec2 amplitude{1, 1};
    glm::vec2 density{1, 1};
    int count = 1;  // of rows
    int interval = 0;
    Choice<PickingMode> pickingMode = "Random";
    std::string pool;

    void Members(Engine::MemberList& members);
  };
  struct Info {
    std::vector<Pack> packs;
    std::vector<Row> rows;
    std::vector<Wave> waves;             // all from the cast on
    float startupVfxPlayTimeOffset = 0;  // seconds from an announcement to what it announces
    int startupVfxId = 0;                // of the event that announces one
    int activeVfxId = 0;                 // of those that show that it has come

    void Members(Engine::MemberList& members);
  };

  using DefaultSkill::DefaultSkill;

  void AddEventFrame(int phaseIndex, Event eventFrame) override;
  void OnCast(Character& character) override;

  // For its waves.
  void Announce(const glm::vec2& position);
  void Raise(const glm::vec2& position);

 protected:
  Projectiles LaunchProjectiles(const Event& event) override;

 private:
  const Info& ShowInfo() const;

  Event projectileEvent;
  Event startupVfxEvent;
};

}  // namespace Skills

template <>
inline constexpr std::pair<Skills::PickingMode, std::string_view> ENUM_NAMES<Skills::PickingMode>[] = {
    {Skills::PickingMode::Random, "Random"},
    {Skills::PickingMode::Cycle, "Cycle"},
};

template <>
inline constexpr std::pair<Skills::RisingMode, std::string_view> ENUM_NAMES<Skills::RisingMode>[] = {
    {Skills::RisingMode::Random, "Random"},
    {Skills::RisingMode::LeftToRight, "LeftToRight"},
    {Skills::RisingMode::RightToLeft, "RightToLeft"},
};
