#include "battle_ui/interludes/disable_input_and_ai_logic_cmd.h"

#include "ai/ai_component.h"
#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "dungeon/run/dungeon_run.h"

using HeroStateMachines::HeroStateMachineComponent;

void DisableInputAndAILogicCmd::Inject(Engine::Injector& inject) {
  inject(disable);
  inject(run);
}

void DisableInputAndAILogicCmd::Execute() {
  run->World().VisitEntities(Aspect::All<HeroStateMachineComponent>(), [this](Entity* fighter) {
    if (fighter->DeletingState() || fighter->Group().empty()) return;
    if (fighter->UniqueId() == run->UidOfCharacterToControl()) {
      auto& input = fighter->Require<HeroStateMachineComponent>().UserInput();
      input.ReleaseAllInput();
      input.SetEnableInput(!disable);
    }
    if (auto* const mind = fighter->GetComponent<AISystem::AIComponent>()) mind->SetEnable(!disable);
  });
}
