/*
 * Shows developers the state of one fighter and a count of recent hits. HitCount is fed by the
 * damage system's event and ages in Update, which also refreshes the labels while the panel is
 * open. Show reads the fighter's movement, state machine and skills afresh each time. Clicking
 * Restart goes straight to the dungeon's logic.
 */
#include "battle_ui/screen/debug_panel.h"

#include "character_control/hero_state_machine.h"
#include "character_control/hero_state_machine_component.h"
#include "dungeon/run/logic_interface.h"
#include "engine/core/clock.h"
#include "engine/scene/field_list.h"
#include "engine/scene/scene_manager.h"
#include "entity_world/components/entity_type_component.h"
#include "entity_world/movement/movement_component.h"
#include "foundation/dlog.h"
#include "foundation/loading/prefab_utils.h"
#include "foundation/scene/camera_utils.h"
#include "foundation/text/number_format.h"
#include "interface/layout/asset_paths.h"
#include "modifiers/base/modifier.h"
#include "modifiers/damage/damage_system.h"
#include "skills/binding/skill_component.h"

// ---- hits ----

void HitCount::Add() {
  ++count;
  elapsed = 0;
}

// Hits at 0, 1 and 2 seconds count as 3, since no gap reaches 1.5; at 3.5 seconds the count falls
// to 0. Add sets elapsed back, which is what keeps a series going.
void HitCount::Update(float dt) {
  elapsed += dt;
  if (elapsed >= retainDuration) count = 0;
}

// 7 becomes "07" and 120 becomes "99"; the count itself goes on beyond that.
std::string HitCount::Text() const { return fmt::format("{:02}", std::min(count, 99)); }

// ---- the panel ----

void DebugPanel::ShowOrHide() {
  auto* panel = Engine::SceneManager::Current().FindComponent<DebugPanel>();
  if (panel == nullptr) {
    panel = &PrefabUtils::InstantiatePrefab(CameraUtils::GetCamera(CameraGroup::UI_1),
                                            std::string(AssetPaths::DEBUG_PANEL))
                 .Require<DebugPanel>();
  }
  // Goes through the toggle and not straight to Debug, so that the switch and the contents agree.
  // A panel built just now is flipped as well.
  panel->DebugUiToggle->SetOn(!panel->DebugUiToggle->IsOn());
}

void DebugPanel::Fields(Engine::FieldList& fields) {
  fields.Part("DebugUiToggle", DebugUiToggle);
  fields.Part("Debug", Debug);
  fields.Part("VelocityValueX", VelocityValueX);
  fields.Part("VelocityValueY", VelocityValueY);
  fields.Part("HeroStateMachine", HeroStateMachine);
  fields.Part("AnimationValue", AnimationValue);
  fields.Part("Time", Time);
  fields.Part("Count", Count);
  fields.Part("Modifier", Modifier);
  fields.Part("Restart", Restart);
}

void DebugPanel::OnCreated() {
  // The contents start hidden, and from then on the toggle's changes decide.
  Debug->SetActive(false);
  DebugUiToggle->changed.Subscribe([this](bool isOn) { Debug->SetActive(isOn); });
  Restart->press.Subscribe(
      [](bool isDown) { DLog::Log(isDown ? "pointerDown Restart" : "pointerUp Restart"); });
  Restart->click.Subscribe([] { (*Logic::instance)->DoRestart(); });
  // Counts a hit whoever struck it, unlike ComboCounterLogic, which looks at the caster's group.
  // The handler may outlast the panel, hence the Ref.
  DamageSystem::Instance().entityBeHitEventHandler.Subscribe(
      [self = Engine::Ref(*this)](const EntityBeHitEventArgs&) {
        if (self) self->hits.Add();
      });
}

void DebugPanel::Update() {
  // Comes before the early return, so that a series also runs out while the contents are hidden.
  hits.Update(Engine::Clock::Current().DeltaTime());
  if (!Debug->IsActive() || *Logic::instance == nullptr) return;
  Count->text = hits.Text();
  Time->text = NumberFormat::RoundedShort(Engine::SceneManager::Current().SecondsSinceLoad(), 2);

  const Entity* const fighter = (*Logic::instance)->EntityToDebug();
  // Without an active fighter the labels keep what they said last.
  if (fighter == nullptr || !fighter->IsActive()) return;
  // Show requires components such as the hero state machine, so other types of entity are kept
  // from it.
  if (fighter->Require<EntityTypeComponent>().Type() == EntityType::Creature) Show(*fighter);
}

void DebugPanel::Show(const Entity& fighter) {
  const glm::vec2 velocity = fighter.Require<MovementComponent>().Velocity();
  VelocityValueX->text = NumberFormat::RoundedShort(velocity.x, 3);
  VelocityValueY->text = NumberFormat::RoundedShort(velocity.y, 3);

  const auto& machine = fighter.Require<HeroStateMachines::HeroStateMachineComponent>().HeroStateMachine();
  // The stack is dumped when the state's name changes and not in each frame; the text therefore
  // shows the stack as it was at that moment.
  if (machine.GetCurrentStateName() != currentState) {
    currentState = machine.GetCurrentStateName();
    HeroStateMachine->text = fmt::format("{}\n{}", currentState, machine.DumpStack());
  }

  const Skills::Character& character = fighter.Require<Skills::SkillComponent>().Character();
  AnimationValue->text = fmt::format("{}", fmt::join(character.CurrentAnimationNames(), ", "));
  std::vector<std::string> modifiers;
  for (const auto& modifier : character.GetListModifiers()) modifiers.push_back(modifier->Name());
  Modifier->text = fmt::format("{}", fmt::join(modifiers, "\n"));
}
