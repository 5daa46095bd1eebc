#pragma once

#include "engine/camera/camera.h"
#include "skills/binding/default_environment.h"
#include "skills/config/base_event.h"
#include "skills/framework/character.h"
#include "skills/framework/skill.h"
#include "support/fight_test.h"

// Fighters who stand on the map of a fight under its cameras, for what skills do to them and around them.
// Each has a model with a "Head", 2 above its feet, and a "Body" with a material. Files come from the shipped
// game.
class SkirmishTest : public FightTest {
 protected:
  static constexpr float near = 0.01f;  // for places that movement leads to

  explicit SkirmishTest(Systems systems = Systems::Movement);

  struct Fighter {
    glm::vec2 position{0, 0};
    std::string group = "B";
    std::string role = "Mob";
    CharacterId kind{2, 1};
    float hp = 100;
    EntityType type = EntityType::Creature;
  };
  Skills::Character& Add(const Fighter& fighter);

  // Lets an element go on for some frames as a part of the caster's skill.
  void Run(Skills::Loopable& element, int frames);

  // A cast that does nothing of its own, and what its events with an id have raised.
  std::shared_ptr<Skills::Skill> Cast(Skills::Character& caster, const std::vector<int>& eventIds = {});
  struct Raised {
    int id;
    std::shared_ptr<TemplateArgs> args;
  };
  std::vector<Raised> raised;

  template <class Action>
  static Skills::BaseEvent EventOf(const std::shared_ptr<Action>& action, float frame = 0);

  Engine::SceneObject& camera = Engine::NewObject("Camera");
  Engine::SceneObject& ui = Engine::NewObject("UI");
  std::optional<Skills::DefaultEnvironment> environment;
};

template <class Action>
Skills::BaseEvent SkirmishTest::EventOf(const std::shared_ptr<Action>& action, float frame) {
  const auto trigger = std::make_shared<Skills::TimelineTrigger>();
  trigger->frame = frame;
  Skills::BaseEvent event;
  event.trigger = trigger;
  event.action = action;
  return event;
}
