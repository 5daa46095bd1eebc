#pragma once

#include "engine/camera/camera.h"
#include "engine/ui/pictures/sprite.h"
#include "entity_world/entities/component.h"

// An arrow at the edge of the screen.
class MonsterNavigatorView final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "MonsterNavigatorView";

  Engine::Ref<Engine::Sprite> sprite;

  void UpdatePosition(float outOfViewX);  // points to the left for a negative one

  void Fields(Engine::FieldList& fields) override;
};

// Shows where a monster is that can't be seen.
class MonsterNavigatorComponent final : public IComponent {
 public:
  explicit MonsterNavigatorComponent(bool disableWhenClearStage);
  ~MonsterNavigatorComponent() override { Remove(); }

  // Of the screen's height. The further away the monster is, up to a screen's width, the higher is its arrow.
  static constexpr float LOWEST = 0.53f;
  static constexpr float HIGHEST = 0.78f;
  static float HeightFor(float outOfViewX);

  // How far it is out of view, in widths of the screen: negative to the left.
  void Show(float outOfViewX, float height);
  void Hide();
  void Remove();

  const bool disableWhenClearStage;

 private:
  Engine::Ref<MonsterNavigatorView> view;
  Engine::Ref<Engine::Camera> camera;
};
