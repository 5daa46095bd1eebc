/*
 * Looks after the visible model of a projectile, from loading to removal. Prepare loads the
 * template, Instantiate makes the model and leaves it hidden, OnCreationComplete shows it and
 * Destroy takes it away. Loading takes time and may fail, so the methods that use the model later
 * first check that it exists.
 */
#include "projectiles/model/projectile_game_object_component.h"

#include "engine/effects/particle_system.h"
#include "engine/scene/template.h"
#include "entity_world/components/entity_layer_name.h"
#include "entity_world/components/entity_reference.h"
#include "entity_world/entities/entity.h"
#include "foundation/dlog.h"
#include "foundation/loading/resource_loader_promise.h"
#include "foundation/scene/util_method.h"
#include "projectiles/model/destroy_delay_config.h"
#include "projectiles/projectile_component.h"
#include "skills/framework/character.h"
#include "skills/vfx/particle_rotation.h"

ProjectileGameObjectComponent::ProjectileGameObjectComponent(std::shared_ptr<const ProjectileComponent> own)
    : projectile(std::move(own)) {}

void ProjectileGameObjectComponent::Prepare(const std::string& prefabPath) {
  ResourceLoaderPromise::Load<Engine::Template>(prefabPath, Utils::Context::Dungeon, ResourceLoadMode::Async)
      .Then(Engine::WhileAlive(
          this, [this](const std::shared_ptr<Engine::Template>& model) { Instantiate(*model); }))
      .Catch([](const std::exception_ptr& reason) { DLog::LogException(reason); })
      .PassTo(creationPromise);
}

void ProjectileGameObjectComponent::Instantiate(const Engine::Template& model) {
  // The projectile can end while its model is still loading; then none is made and gameObject
  // stays empty.
  if (projectile->IsDestroyed()) return;
  gameObject = Engine::Instantiate(model.Root());
  // OverlapResult looks for this reference above a touched collider to learn which entity it
  // belongs to.
  gameObject->Add<EntityReference>().entity = projectile->Entity();
  if (const auto caster = projectile->ParentCharacter())
    ParticleRotation::Face(*gameObject, caster->FacingDirection());
  gameObject->SetActive(false);
  gameObject->SetLayer(EntityLayerNameMethods::ToLayerIndex(EntityLayerName::ProjectileEntity));
}

void ProjectileGameObjectComponent::OnCreationComplete() {
  if (gameObject) gameObject->SetActive(true);
}

void ProjectileGameObjectComponent::Destroy() {
  if (!gameObject) return;
  // Counts down because SetParent takes the child out of the list: of three, removing number 2
  // leaves 0 and 1 in place.
  for (std::size_t i = gameObject->ChildCount(); i-- > 0;) {
    Engine::SceneObject& child = gameObject->Child(i);
    const auto* const staying = child.Find<DestroyDelayConfig>();
    if (staying == nullptr) continue;
    // Has to be done before the model is destroyed below, which would take its children with it.
    child.SetParent(nullptr);
    for (auto* const particles : child.FindAllInChildren<Engine::ParticleSystem>()) particles->Stop();
    UtilMethod::DestroyAfter(child, staying->delay);
  }
  Engine::Destroy(*gameObject);
}

void ProjectileGameObjectComponent::SetPosition(const glm::vec2& position) {
  if (projectile->IsDestroyed()) {
    DLog::LogError("Entity is destroyed, cannot set position");
  } else if (gameObject) {
    gameObject->transform.SetPosition({position, 0});
  }
}

void ProjectileGameObjectComponent::SetTransformRight(const glm::vec2& direction) {
  if (gameObject) gameObject->transform.SetRight({direction, 0});
}

glm::quat ProjectileGameObjectComponent::GetRotation() const {
  // Without a model this is the identity, no turn at all; glm's constructor takes w first.
  return gameObject ? gameObject->transform.Rotation() : glm::quat(1, 0, 0, 0);
}
