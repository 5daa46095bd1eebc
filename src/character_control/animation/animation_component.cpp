/*
 * Gives an entity its animation as soon as its model has been created, and updates it each time
 * the system processes the entity. Prepare chains the making of the animation onto the model's
 * promise and passes the outcome to the component's own, so whoever waits on that one finds the
 * animation already set.
 */
#include "character_control/animation/animation_component.h"

#include <fmt/format.h>

#include "character_control/animation/clip_animation.h"
#include "engine/core/while_alive.h"
#include "entity_world/components/entity_game_object_component.h"

namespace HeroStateMachines {

AnimationComponent::AnimationComponent(std::shared_ptr<EntityGameObjectComponent> owner)
    : model(std::move(owner)) {}

void AnimationComponent::Prepare() {
  const auto create = [this] { animation = CreateAnimation(*model->GameObject()); };
  model->GetCreationPromise().Then(Engine::WhileAlive(this, create)).PassTo(creationPromise);
}

std::shared_ptr<Animation> AnimationComponent::CreateAnimation(const Engine::SceneObject& model) {
  // A model may still be hidden.
  auto* const clipPlayer = model.FindInChildren<Engine::ClipPlayer>(Engine::Search::All);
  // Without a clip player a ClipAnimation would have nothing to play on, so this names the model
  // at once.
  if (clipPlayer == nullptr) {
    throw Engine::NullReferenceException(fmt::format("The model '{}' has no clip player", model.name));
  }
  return std::make_shared<ClipAnimation>(clipPlayer);
}

AnimationSystem::AnimationSystem()
    : EntityProcessingSystemWithLocalTimeScale(Aspect::All<AnimationComponent>(), true) {}

void AnimationSystem::OnProcess(Entity* entity, float deltaTime) {
  entity->Require<AnimationComponent>().Animation()->Update(deltaTime);
}

}  // namespace HeroStateMachines
