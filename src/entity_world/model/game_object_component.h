#pragma once

#include <string>

#include "engine/collision/collider.h"
#include "entity_world/components/entity_game_object_component.h"
#include "entity_world/entities/entity.h"
#include "entity_world/templates/simple_pool.h"
#include "foundation/identifiers/character_id.h"

// A character's model, filed under EntityGameObjectComponent. It comes out of the fight's pool, or is loaded
// where the pool has none, and goes back with the character. What draws it lies under the root's first child.
class GameObjectComponent final : public EntityGameObjectComponent {
 public:
  GameObjectComponent(const CharacterId& character, ::Entity& owner, const glm::vec3& startPosition,
                      SimplePool& pool);
  ~GameObjectComponent() override;
  void Prepare();  // a model from the pool is ready at once

  void OnCreationComplete() override;
  void Destroy() override;  // nothing the second time

  const Engine::Ref<::Entity>& Entity() const { return entity; }
  const Engine::Ref<Engine::BoxCollider>& Collider() const { return collider; }

  // Nothing before the model is ready, and a scale of 0.
  void EnableRendererObject() { ShowRendererObject(true); }
  void DisableRendererObject() { ShowRendererObject(false); }
  void EnableRendererComponent() { SwitchRenderers(true); }
  void DisableRendererComponent() { SwitchRenderers(false); }
  void EnableRendererComponent(const std::string& name) { SwitchRenderers(true, &name); }
  void DisableRendererComponent(const std::string& name) { SwitchRenderers(false, &name); }
  glm::vec3 GetScale() const;
  void SetScale(const glm::vec3& scale);
  void IncreaseScaleBy(const glm::vec3& increment) { SetScale(GetScale() + increment); }

 private:
  bool TakeFromPool();
  void Adopt(Engine::SceneObject& model);
  void ShowRendererObject(bool isShown);
  void SwitchRenderers(bool on, const std::string* name = nullptr);  // all without a name

  CharacterId characterId;
  Engine::Ref<::Entity> entity;
  glm::vec3 position;
  SimplePool& characterGameObjectPool;

  bool isGivenBack = false;
  Engine::Ref<SimplePoolItem> goPoolItem;  // none for a model that was loaded
  Engine::Ref<Engine::SceneObject> renderer;
  Engine::Ref<Engine::BoxCollider> collider;
};
