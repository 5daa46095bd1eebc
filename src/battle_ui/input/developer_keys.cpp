/*
 * Lets a developer drive the fight by keyboard: cast the hero's skills, end a boss, lose, leave or
 * restart the run, and bring in runes. Handle does that for the hero; HandleOther takes a second
 * set of keys to cast for and steer the first other fighter with skills. Casting goes through
 * Cast, which asks for the skill on the fighter's own input. Keys that act once are tested with
 * WasPressed, those that modify or keep something going with IsHeld.
 */
#include "battle_ui/input/developer_keys.h"

#include <algorithm>
#include <optional>
#include <span>

#include "battle_ui/input/keys.h"
#include "battle_ui/screen/debug_panel.h"
#include "character_control/hero_state_machine_component.h"
#include "character_control/input/default_user_input.h"
#include "dungeon/contexts/dungeon_signals.h"
#include "dungeon/run/entity_spawner.h"
#include "dungeon/run/logic_interface.h"
#include "engine/context/context.h"
#include "entity_world/entities/entity_group.h"
#include "entity_world/movement/movement_component.h"
#include "entity_world/promise_world.h"
#include "foundation/gizmos/gizmos_drawer.h"
#include "interface/scenes/global_data.h"
#include "modifiers/damage/die_system.h"
#include "skills/binding/equipped_skills_component.h"
#include "skills/binding/skill_component.h"

namespace DeveloperKeys {
namespace {

using Engine::Key;

// ---- keys ----

Key After(Key first, int count) { return static_cast<Key>(static_cast<int>(first) + count); }

// Which of nine keys in a row went down, from 1.
std::optional<int> NumberOf(Key first) {
  // Goes through to the end, so that of several keys going down in the same frame the highest
  // number wins.
  std::optional<int> number;
  for (int i = 0; i < 9; ++i) {
    if (WasPressed(After(first, i))) number = i + 1;
  }
  return number;
}

// From 1 to 4: the second key adds 1 and the third 2, so both together give 4.
int LevelFrom(Key second, Key third) { return 1 + (IsHeld(second) ? 1 : 0) + (IsHeld(third) ? 2 : 0); }

// ---- fighters ----

HeroStateMachines::DefaultUserInput& ButtonsOf(const Entity& fighter) {
  return fighter.Require<HeroStateMachines::HeroStateMachineComponent>().UserInput();
}

const Skills::EquippedSkills& LoadoutOf(const Entity& fighter) {
  return fighter.Require<Skills::EquippedSkillsComponent>().EquippedSkills();
}

void Cast(const Entity& fighter, SkillCategory category, int minor, int level) {
  // The group is the fighter's own, so the same category, minor id and level name another skill
  // for a character of another group.
  const int group = fighter.Require<Skills::SkillComponent>().Character().CharacterId().GroupId();
  ButtonsOf(fighter).StartSkill(SkillId(group, category, minor, level));
}

// The order counts from 1 among the family's minor ids. Nothing for one too many.
void CastOfFamily(const Entity& fighter, SkillCategory category, std::vector<int> family, int order,
                  int level) {
  // Sorted in a copy, so that a key doesn't depend on the order in the loadout: of 30, 10 and 20,
  // order 2 is 20.
  std::sort(family.begin(), family.end());
  if (order <= static_cast<int>(family.size())) Cast(fighter, category, family.at(order - 1), level);
}

// ---- the hero ----

void CastAnything(const Entity& hero) {
  if (const std::optional<int> order = NumberOf(Key::Digit1)) {
    CastOfFamily(hero, SkillCategory::Skill, LoadoutOf(hero).ShowActiveFamily(), *order,
                 LevelFrom(Key::LeftShift, Key::LeftAlt));
  }
  constexpr int BOSS_GROUPS[] = {40010, 40011, 40012};
  constexpr Key FINISH_KEYS[] = {Key::Z, Key::X, Key::C};
  // The boss group goes in as the minor id, by the same index as its key: X takes 40011.
  for (std::size_t i = 0; i < std::size(FINISH_KEYS); ++i) {
    if (WasPressed(FINISH_KEYS[i])) Cast(hero, SkillCategory::FinishMove, BOSS_GROUPS[i], 1);
  }
}

void EndBoss() {
  DieSystem& dieSystem = DamageSystem::Instance().DieSystem();
  if (WasPressed(Key::Digit0)) dieSystem.CastFinishSkill();
  if (WasPressed(Key::Minus)) {
    dieSystem.TriggerVulnerableState();
    dieSystem.TriggerVulnerableStateAndStartDistanceTracking();
  }
}

void ShowShapes() {
  bool& isShown = *Utils::Gizmos::GizmosDrawer::isShown;
  if (WasPressed(Key::G)) isShown = !isShown;
}

void ShowPanel() {
  if (WasPressed(Key::F10)) DebugPanel::ShowOrHide();
}

void LeaveOrRestartRun() {
  if (!WasPressed(Key::Q)) return;
  if (IsHeld(Key::LeftShift)) {
    (*Logic::instance)->BackToDungeonSelector();
  } else {
    (*Logic::instance)->DoRestart();
  }
}

void LoseRun() {
  if (!WasPressed(Key::E)) return;
  // The signal is looked for in the latest context, and where that has none bound, the key does
  // nothing.
  Engine::Context& context = Engine::InjectionBinder::CrossContext().Get<GlobalData>()->GetLastestContext();
  if (const auto signal = context.injectionBinder.Find<PlayDungeonLoseEffectSignal>()) signal->Dispatch();
}

void BringRunes(const Entity& hero) {
  constexpr Key KEYS[] = {Key::Insert, Key::Home, Key::PageUp};
  const glm::vec2 place = glm::vec2(hero.Require<MovementComponent>().Position()) + glm::vec2(2, 0);
  // The kind is both the second part of the character id and, less 1, the index of its key: Home
  // brings kind 2.
  for (int kind = 1; kind <= 3; ++kind) {
    if (!WasPressed(KEYS[kind - 1])) continue;
    (*Logic::instance)
        ->EntitySpawner()
        .SpawnEntity(CharacterId(100, kind), 1, place.x, place.y, SpawnSource::Dungeon_System,
                     Direction::Right, {kind}, EntityGroup::GROUP_B);
  }
}

// ---- the first other fighter ----

// So that nobody is looked for, and no mind disturbed, without need.
bool IsOtherMeant() {
  // Both ends belong to a range, and it runs by the numeric order of Key, so a pair must have the
  // lower value first; otherwise it covers nothing.
  constexpr Key FIRST_AND_LAST[][2] = {{Key::Keypad0, Key::F9},
                                       {Key::Left, Key::Down},
                                       {Key::Comma, Key::Slash},
                                       {Key::M, Key::N},
                                       {Key::RightControl, Key::RightControl}};
  const Engine::Input& input = Engine::Input::Current();
  for (const auto& [first, last] : FIRST_AND_LAST) {
    for (Key key = first; key <= last; key = After(key, 1)) {
      // A release counts too: Steer has to run once more in that frame to stop the run or the
      // combo attack.
      if (input.IsHeld(key) || input.WasPressed(key) || input.WasReleased(key)) return true;
    }
  }
  return false;
}

void CastAnythingOf(const Entity& other) {
  const int level = LevelFrom(Key::RightControl, Key::RightAlt);
  // Two rows of nine keys for the same skills: the third key of either row casts the third.
  for (const Key row : {Key::Keypad1, Key::F1}) {
    if (const std::optional<int> order = NumberOf(row)) {
      CastOfFamily(other, SkillCategory::Skill, LoadoutOf(other).ShowActiveFamily(), *order, level);
    }
  }
  constexpr Key GUARD_BREAK_KEYS[] = {Key::N, Key::M, Key::Comma, Key::Period, Key::Slash};
  for (int i = 0; i < static_cast<int>(std::size(GUARD_BREAK_KEYS)); ++i) {
    if (!WasPressed(GUARD_BREAK_KEYS[i])) continue;
    CastOfFamily(other, SkillCategory::GuardBreak, LoadoutOf(other).ShowPassiveFamily(), i + 1, level);
  }
}

void Steer(const Entity& other) {
  constexpr std::pair<Key, Direction> ARROWS[] = {{Key::Left, Direction::Left},
                                                  {Key::Right, Direction::Right},
                                                  {Key::Up, Direction::Up},
                                                  {Key::Down, Direction::Down}};
  HeroStateMachines::DefaultUserInput& input = ButtonsOf(other);
  // Each pass starts from standing still, and an arrow that is held starts the run again; so
  // letting go of one needs no step of its own.
  input.StopRun();
  for (const auto& [key, direction] : ARROWS) {
    if (!IsHeld(key)) continue;
    input.StartRun();
    input.SetRunDirection(direction, false);
  }
  input.SetBackward(IsHeld(Key::RightControl));
  input.StopComboAttack();
  if (IsHeld(Key::Keypad0)) input.StartComboAttack();
  if (WasPressed(Key::KeypadEnter)) input.StartDash();
  if (WasPressed(Key::KeypadPeriod)) input.StartJump();
}

}  // namespace

Entity* FindOther(const Entity& hero) {
  static const Aspect FIGHTERS = Aspect::All<Skills::SkillComponent>();
  Entity* other = nullptr;
  (*Logic::instance)->World().VisitEntities(FIGHTERS, [&](Entity* fighter) {
    // Keeps the first match, as the visit goes on after it.
    if (other == nullptr && fighter != &hero) other = fighter;
  });
  return other;
}

void Handle(Entity& hero) {
  CastAnything(hero);
  EndBoss();
  LoseRun();
  LeaveOrRestartRun();
  ShowShapes();
  ShowPanel();
  BringRunes(hero);
}

// Gives the fighter only in a frame in which one of the keys meant for it is in use, and null
// otherwise or when there is no other one.
Entity* HandleOther(const Entity& hero) {
  Entity* const other = IsOtherMeant() ? FindOther(hero) : nullptr;
  if (other == nullptr) return nullptr;
  CastAnythingOf(*other);
  Steer(*other);
  return other;
}

}  // namespace DeveloperKeys
