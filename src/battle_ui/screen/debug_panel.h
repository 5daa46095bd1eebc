#pragma once

#include <string_view>

#include "engine/ui/controls/toggle.h"
#include "engine/ui/pictures/label.h"

class Entity;

// How often anybody has been hit, without a pause between the hits. Two digits: beyond 99 it stays there.
class HitCount final {
 public:
  void Add();
  void Update(float dt);
  std::string Text() const;

 private:
  static constexpr float retainDuration = 1.5f;  // seconds

  int count = 0;
  float elapsed = 0;  // since the last one
};

// For developers: what a fighter of the running dungeon is doing. Its toggle shows and hides all of it.
class DebugPanel final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "DebugPanel";

  static void ShowOrHide();  // puts it on the screen first if it isn't there

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;
  void Update() override;

 private:
  void Show(const Entity& fighter);

  Engine::Ref<Engine::Toggle> DebugUiToggle;
  Engine::Ref<Engine::SceneObject> Debug;
  Engine::Ref<Engine::Label> VelocityValueX;
  Engine::Ref<Engine::Label> VelocityValueY;
  Engine::Ref<Engine::Label> HeroStateMachine;
  Engine::Ref<Engine::Label> AnimationValue;
  Engine::Ref<Engine::Label> Time;
  Engine::Ref<Engine::Label> Count;  // of hits
  Engine::Ref<Engine::Label> Modifier;
  Engine::Ref<Engine::Button> Restart;

  HitCount hits;
  std::string currentState;
};
