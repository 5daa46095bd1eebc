/*
 * Creates a character's mind in two waits, first for its tree, then for its skills and its model,
 * and lets it think once per tick of the system. Until the second wait is over there is no agent,
 * and updates do nothing.
 */
#include "ai/ai_component.h"

#include "ai/tree/ai_asset.h"
#include "entity_world/components/entity_game_object_component.h"
#include "foundation/dlog.h"
#include "skills/binding/equipped_skills_component.h"

namespace AISystem {

AIComponent::AIComponent(const Dependencies& dependencies)
    : self(dependencies.self),
      aiTag(dependencies.aiTag),
      aggressiveValue(dependencies.aggressiveValue),
      world(dependencies.world),
      equippedSkills(dependencies.equippedSkills),
      model(dependencies.model) {}

void AIComponent::Prepare() {
  // Returns nothing, so the chain below doesn't wait for skills and model: the component can be
  // ready while Agent() is still null. Capturing the shared pointer keeps the asset alive until
  // the agent has been built from it.
  const auto awaitBody = [this](const std::shared_ptr<AIAsset>& asset) {
    Engine::All(std::vector{equippedSkills->GetCreationPromise(), model->GetCreationPromise()})
        .Then(Engine::WhileAlive(this, [this, asset] { CreateAgent(asset.get()); }));
  };
  AIUtils::LoadAI(aiTag)
      .Then(Engine::WhileAlive(this, awaitBody))
      .Catch([](const std::exception_ptr& reason) { DLog::LogException(reason); })
      .PassTo(creationPromise);
}

void AIComponent::CreateAgent(const AIAsset* asset) {
  agent = std::make_unique<AIAgent>(*self, asset, world, aggressiveValue);
  agent->Start();
}

void AIComponent::Update(float deltaTime) {
  // While switched off, the agent's clock stands still as well, so its cooldowns and states don't
  // run out in the meantime.
  if (agent != nullptr && Enable()) agent->Update(deltaTime);
}

AISystem::AISystem(bool subscribesSimTime)
    : EntityProcessingSystemWithTime(Aspect::All<AIComponent>(), subscribesSimTime) {}

// The aspect admits only entities with an AIComponent, so Require finds one here.
void AISystem::Process(Entity* entity, float deltaTime) { entity->Require<AIComponent>().Update(deltaTime); }

}  // namespace AISystem
