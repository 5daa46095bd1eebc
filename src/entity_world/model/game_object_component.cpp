/*
 * Gets a character's model from the pool or, failing that, from the loader; both ways lead through
 * Adopt, which places it, ties it to its entity and looks up its parts. The model stays inactive
 * until OnCreationComplete. Whether goPoolItem is set decides how Destroy gives the model up. The
 * display and scale methods check the creation promise first, since the parts they use are set by
 * Adopt.
 */
#include "entity_world/model/game_object_component.h"

#include "engine/rendering/renderer.h"
#include "engine/scene/template.h"
#include "entity_world/components/character_model_loader.h"
#include "entity_world/components/entity_layer_name.h"
#include "entity_world/components/entity_reference.h"
#include "foundation/dlog.h"

GameObjectComponent::GameObjectComponent(const CharacterId& character, ::Entity& owner,
                                         const glm::vec3& startPosition, SimplePool& pool)
    : characterId(character), entity(owner), position(startPosition), characterGameObjectPool(pool) {}

// Also for an entity that went before it was complete.
GameObjectComponent::~GameObjectComponent() {
  // An exception that left a destructor would end the program.
  DLog::Guarded([&] { Destroy(); });
}

void GameObjectComponent::Prepare() {
  if (TakeFromPool()) {
    Adopt(goPoolItem->Object());
    return creationPromise.Resolve();
  }
  const auto copy = [this](const std::shared_ptr<Engine::Template>& model) {
    Adopt(Engine::Instantiate(model->Root()));
  };
  CharacterModelLoader::Load(characterId).Then(Engine::WhileAlive(this, copy)).PassTo(creationPromise);
}

bool GameObjectComponent::TakeFromPool() {
  try {
    goPoolItem = characterGameObjectPool.Obtain(characterId.StringValue());
    return true;
  } catch (...) {
    // A failed Obtain leaves goPoolItem empty, so Prepare goes on to load the model and Destroy
    // won't hand it to the pool.
    DLog::LogException(std::current_exception());
    return false;
  }
}

void GameObjectComponent::Adopt(Engine::SceneObject& model) {
  gameObject = model;
  model.transform.SetPosition(position);
  model.SetActive(false);
  model.SetLayer(EntityLayerNameMethods::ToLayerIndex(EntityLayerName::CreatureEntity));

  // A model from the pool may still carry the component from an earlier use, so one is added only
  // where none is found.
  auto* reference = model.Find<EntityReference>();
  if (reference == nullptr) reference = &model.Add<EntityReference>();
  reference->entity = entity;
  if (goPoolItem) goPoolItem->AddCleanupProcedure([reference] { reference->entity = nullptr; });

  // Hiding this child leaves the root, and with it the collider, active.
  renderer = model.Child(0);
  collider = model.Find<Engine::BoxCollider>();
}

void GameObjectComponent::OnCreationComplete() { gameObject->SetActive(true); }

// The model can still be asked where it is until the end of the frame.
void GameObjectComponent::Destroy() {
  // A call before there is a model doesn't set the flag, so a model that arrives later can still
  // be given up.
  if (!gameObject || std::exchange(isGivenBack, true)) return;
  if (goPoolItem) {
    characterGameObjectPool.Return(*goPoolItem);
  } else {
    Engine::Destroy(*gameObject);
  }
}

void GameObjectComponent::ShowRendererObject(bool isShown) {
  if (creationPromise.IsResolved()) renderer->SetActive(isShown);
}

// Looks for them anew, since a model may have been given another weapon.
void GameObjectComponent::SwitchRenderers(bool on, const std::string* name) {
  if (!creationPromise.IsResolved()) return;
  for (Engine::Renderer* const part : renderer->FindAllInChildren<Engine::Renderer>(Engine::Search::All)) {
    if (name == nullptr || part->Object().name == *name) part->SwitchOn(on);
  }
}

glm::vec3 GameObjectComponent::GetScale() const {
  return creationPromise.IsResolved() ? gameObject->transform.LocalScale() : glm::vec3(0);
}

void GameObjectComponent::SetScale(const glm::vec3& scale) {
  if (creationPromise.IsResolved()) gameObject->transform.SetLocalScale(scale);
}
