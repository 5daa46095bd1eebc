/*
 * Starts the manual SpawnCharacter events of a skill at its caster's death. Each one gets a task
 * of its own that keeps updating it, so the spawning doesn't depend on the skill's own updates.
 */
#include "skills/classes/monsters/character5003_passive_skill1.h"

#include "engine/tasks/task_runner.h"
#include "foundation/collections/live_list.h"
#include "skills/classes/parts/manual_events.h"
#include "skills/framework/character.h"

namespace Skills {

namespace {

constexpr float SPAWNING_STEP = 0.03f;  // seconds

// The skill ends with the death, but not what it has begun.
Engine::Task KeepSpawning(std::shared_ptr<Loopable> spawning, Engine::Ref<Character> caster) {
  while (!spawning->IsFinished()) {
    co_await Engine::Seconds(SPAWNING_STEP);
    // The caster may go away during the wait, so it is tested after each one; the spawning then
    // stops where it is.
    if (!caster) co_return;
    spawning->Update(SPAWNING_STEP);
  }
}

}  // namespace

void Character5003PassiveSkill1::OnCharacterDeath(Character& character) {
  DefaultSkill::OnCharacterDeath(character);
  // The base is told of each call, but the spawning starts only at the first.
  if (std::exchange(triggered, true)) return;
  LiveList::Forwards(pendingEventFrames, [this](const Event& event) {
    if (!IsManual(*event, ActionType::SpawnCharacter)) return;
    const std::shared_ptr<Loopable> spawning = loopableElementFactory->Produce(*this, event, nullptr);
    Engine::TaskRunner::Shared().Start(KeepSpawning(spawning, Caster()));
  });
}

}  // namespace Skills
