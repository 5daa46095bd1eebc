#pragma once

#include <cstdint>
#include <glm/glm.hpp>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/resources/embedded_json.h"
#include "engine/scene/component.h"
#include "entity_world/movement/direction.h"
#include "foundation/collections/ordered_map.h"
#include "foundation/text/choice.h"

// What happens on a map: where the hero starts, who comes when and where, and what lies between the stages.
// It lies on the root of a spawner's template.
class DungeonSpawnConfig final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "DungeonSpawnConfig";

  enum class TriggerName { WaitForSeconds, WaitForDistance };

  // What a challenge waits for.
  struct Trigger {
    explicit Trigger(TriggerName name) : triggerName(name) {}
    virtual ~Trigger() = default;
    virtual void Members(Engine::MemberList& members) = 0;

    Choice<TriggerName> triggerName;
  };
  struct TimeTrigger final : Trigger {
    static constexpr std::string_view TypeName = "Assets.Scripts.Config.DungeonSpawnConfig+TimeTrigger";

    TimeTrigger() : Trigger(TriggerName::WaitForSeconds) {}
    void Members(Engine::MemberList& members) override;

    float waitTime = 0;  // seconds
  };
  struct DistanceTrigger final : Trigger {
    static constexpr std::string_view TypeName = "Assets.Scripts.Config.DungeonSpawnConfig+DistanceTrigger";

    DistanceTrigger() : Trigger(TriggerName::WaitForDistance) {}
    void Members(Engine::MemberList& members) override;

    float distance = 0;  // that the hero may keep from the spawn point's x
  };

  // So many monsters of one kind, one after another.
  struct Spawn {
    std::string monsterId;
    int monsterLevel = 1;
    glm::vec2 relativePosition{0, 0};  // to the wave
    glm::vec2 spawnLocation{0, 0};     // not used
    float xAxisAmplitude = 0;          // they come anywhere in a band that begins at the position,
    int xAxisDensity = 1;              // at one of so many places
    float spawnInterval = 0;           // seconds
    std::uint16_t spawnCount = 0;
    Choice<Direction> facingDirection = "Left";
    std::string skillPool = "1";  // levels of skills: "1,2"

    void Members(Engine::MemberList& members);
    glm::vec2 ShowWorldPosition() const { return wavePosition + relativePosition; }

    glm::vec2 wavePosition{0, 0};  // follows from the wave
  };

  struct Challenge {
    std::shared_ptr<Trigger> trigger = std::make_shared<DistanceTrigger>();
    Spawn spawn;

    void Members(Engine::MemberList& members);
  };

  struct Wave {
    glm::vec2 relativePosition{0, 0};  // to the stage
    std::vector<Challenge> challenges;

    void Members(Engine::MemberList& members);
    void SetStagePosition(const glm::vec2& position);
  };

  struct Stage {
    glm::vec2 position{0, 0};
    std::vector<Wave> waves;

    void Members(Engine::MemberList& members);
    void UpdateWorldPositionOfChildren();
  };

  struct Gate {
    glm::vec2 location{0, 0};
    std::string prefabPath;

    void Members(Engine::MemberList& members);
  };

  struct StageActivator {
    glm::vec2 location{0, 0};  // of which only x counts

    void Members(Engine::MemberList& members);
  };

  struct Config {
    glm::vec2 heroPosition{0, 0};
    std::vector<Stage> stages;
    std::vector<Gate> gates;                      // each behind the stage of the same index
    std::vector<StageActivator> stageActivators;  // each where the next stage begins

    void Members(Engine::MemberList& members);

    int CountMonster() const;
    std::vector<std::string> ListAllMonsterId() const;  // of every challenge, in order
    // How many challenges of one stage bring a kind, in the stage that has the most of them.
    OrderedMap<std::string, int> ShowHighestSpawnCountForEachMonster() const;
  };

  void Fields(Engine::FieldList& fields) override;

  // Reads the text. Only then is there a config.
  void Deserialize();
  const Config& ConfigObject() const { return configObject; }

 private:
  Engine::EmbeddedJson config;
  Config configObject;
};

template <>
inline constexpr std::pair<DungeonSpawnConfig::TriggerName, std::string_view>
    ENUM_NAMES<DungeonSpawnConfig::TriggerName>[] = {
        {DungeonSpawnConfig::TriggerName::WaitForSeconds, "WaitForSeconds"},
        {DungeonSpawnConfig::TriggerName::WaitForDistance, "WaitForDistance"},
};
