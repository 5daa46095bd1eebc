#include "battle_ui/interludes/disable_input_and_ai_logic_cmd.h"

#include "ai/ai_component.h"
#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "dungeon/run/dungeon_run.h"
#include "modifiers/damage/health_component.h"

using HeroStateMachines::HeroStateMachineComponent;

void DisableInputAndAILogicCmd::Inject(Engine::Injector& inject) {
  inject(disable);
  inject(run);
}

void DisableInputAndAILogicCmd::Execute() {
  run->World().VisitEntities(Aspect::All<HeroStateMachineComponent>(), [this](Entity* fighter) {
    if (fighter->DeletingState() || fighter->Group().empty()) return;
    auto& input = fighter->Require<HeroStateMachineComponent>().UserInput();
    const bool isHero = fighter->UniqueId() == run->UidOfCharacterToControl();
    // A mind that thought on meanwhile keeps what it has just pressed.
    if (disable || isHero) input.ReleaseAllInput();
    if (isHero) input.SetEnableInput(!disable);
    // Whoever lies dead has no thoughts left, but the hero may rise.
    if (!isHero && fighter->Require<HealthComponent>().IsDead()) return;
    if (auto* const mind = fighter->GetComponent<AISystem::AIComponent>()) mind->SetEnable(!disable);
  });
}
