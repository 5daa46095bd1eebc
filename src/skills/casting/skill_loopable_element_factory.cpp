/*
 * Turns a skill's event into a running element, chosen by the type of the event's action. Produce
 * lets Make choose and build the element, starts it and returns it. Lasting actions become objects
 * that live on after the call, while modifiers and enemy casts take effect inside Make and give
 * back an element that is already finished. Camera and teleport actions branch once more on a type
 * of their own. A null result means that no element was made, and callers have to allow for it.
 */
#include "skills/casting/skill_loopable_element_factory.h"

#include "entity_world/templates/template_args.h"
#include "foundation/dlog.h"
#include "skills/config/actions/camera_action.h"
#include "skills/config/actions/cast_enemy_skill_action.h"
#include "skills/config/actions/teleport_action.h"
#include "skills/config/base_event.h"
#include "skills/config/record_as.h"
#include "skills/elements/add_modifier.h"
#include "skills/elements/animation_playback.h"
#include "skills/elements/camera/camera_add_target.h"
#include "skills/elements/camera/camera_cinematic_zoom_to_self.h"
#include "skills/elements/camera/camera_fx.h"
#include "skills/elements/facing_direction.h"
#include "skills/elements/movement/dash.h"
#include "skills/elements/movement/dash_toward_target.h"
#include "skills/elements/movement/jump.h"
#include "skills/elements/movement/jump_toward_target.h"
#include "skills/elements/rotation.h"
#include "skills/elements/spawn_character.h"
#include "skills/elements/teleport/teleport.h"
#include "skills/elements/teleport/teleport_around_target_logic.h"
#include "skills/elements/teleport/teleport_keep_distance_logic.h"
#include "skills/elements/vfx.h"
#include "skills/environment.h"
#include "skills/framework/character.h"

namespace Skills {

namespace {

// For actions whose whole effect happens during the call. The result is not null, so the caller
// can tell a handled action from one that nobody carried out.
std::shared_ptr<Loopable> DoneAtOnce() { return std::make_shared<ImmediatelyFinishedLoopable>(); }

}  // namespace

std::shared_ptr<Loopable> SkillLoopableElementFactory::Produce(Skill& skill, const Skill::Event& event,
                                                               const std::shared_ptr<TemplateArgs>& args) {
  // The event is dereferenced unchecked, so it must not be null.
  std::shared_ptr<Loopable> element = Make(skill, *event, args);
  // The element is started here, so whoever receives it must not start it again. A null from Make
  // passes through.
  if (element != nullptr) element->Start();
  return element;
}

std::shared_ptr<Loopable> SkillLoopableElementFactory::Make(Skill& skill, const BaseEvent& event,
                                                            const std::shared_ptr<TemplateArgs>& args) const {
  Character& caster = skill.Caster();
  switch (event.action->ShowActionType()) {
    case ActionType::Jump:
      return std::make_shared<Jump>(event, caster);
    case ActionType::Dash:
      return std::make_shared<Dash>(event, caster);
    case ActionType::Camera:
      return MakeCameraFx(caster, event);
    case ActionType::Vfx:
      return std::make_shared<Vfx>(event, environment, caster, skill.ShowSkillCastingSource(), args);
    case ActionType::Modifier:
      // The modifier is added while the element is being made, before Produce calls Start, so
      // nothing is left for later updates.
      AddModifier(skill, event, caster);
      return DoneAtOnce();
    case ActionType::Animation:
      return std::make_shared<AnimationPlayback>(event, caster);
    case ActionType::CastEnemySkill:
      CastEnemySkill(caster, event);
      return DoneAtOnce();
    case ActionType::Teleport:
      return MakeTeleport(skill, event);
    case ActionType::FacingDirection:
      return std::make_shared<FacingDirection>(event, caster, environment);
    case ActionType::DashTowardTarget:
      return std::make_shared<DashTowardTarget>(event, caster, environment);
    case ActionType::JumpTowardTarget:
      return std::make_shared<JumpTowardTarget>(event, caster, environment);
    case ActionType::AddModifierToTarget:
      // A raw pointer is enough because the arguments are only read during this call. It is null
      // when the event came without any.
      AddModifierToTargets(skill, event, args.get());
      return DoneAtOnce();
    case ActionType::SpawnCharacter:
      return std::make_shared<SpawnCharacter>(event, entitySpawner, caster, args);
    case ActionType::Rotation:
      return std::make_shared<Rotation>(event, caster, environment);
    case ActionType::CastProjectile:
    case ActionType::Impact:
      break;  // the skill launches them itself
  }
  // Reached by the two cases above and by a type that has no case. It is logged, not thrown, so
  // the rest of the skill can go on without this element.
  DLog::Log("Missing logic to handle action of type " + event.action->actionType);
  return nullptr;
}

std::shared_ptr<Loopable> SkillLoopableElementFactory::MakeCameraFx(Character& caster,
                                                                    const BaseEvent& event) const {
  // An fx type without a class of its own falls to CameraFx, which isn't given the caster. A new
  // type is therefore accepted without a log line, unlike a new action type.
  switch (RecordAs<CameraAction>(event.action)->fx->ShowFxType()) {
    case FxType::CinematicZoomToSelf:
      return std::make_shared<CameraCinematicZoomToSelf>(event, environment, caster);
    case FxType::AddTarget:
      return std::make_shared<CameraAddTarget>(event, environment, caster);
    default:
      return std::make_shared<CameraFx>(event, environment);
  }
}

std::shared_ptr<Loopable> SkillLoopableElementFactory::MakeTeleport(Skill& skill,
                                                                    const BaseEvent& event) const {
  using Mode = TeleportAction::ModeName;
  // A mode that matches no case yields null, and Produce hands that on without logging it.
  switch (RecordAs<TeleportAction>(event.action)->mode->ShowModeName()) {
    case Mode::PredefinedPositionOnMap:
      return std::make_shared<Teleport>(event, skill.Caster(), environment);
    case Mode::KeepDistance:
      return std::make_shared<TeleportKeepDistanceLogic>(event, skill, environment, skill.Caster());
    case Mode::AroundTarget:
      return std::make_shared<TeleportAroundTargetLogic>(event, skill.Caster(), environment, skill);
  }
  return nullptr;
}

void SkillLoopableElementFactory::AddModifierToTargets(Skill& skill, const BaseEvent& event,
                                                       const TemplateArgs* args) const {
  // An Enemies entry settles the matter even when it is empty: three enemies get one modifier
  // each, an empty list gets none, and no other enemy is searched for. The pointers in the list
  // must not be null.
  if (args != nullptr && args->Contains(TemplateArgsName::Enemies)) {
    for (const auto& enemy : args->GetEntry(TemplateArgsName::Enemies)) AddModifier(skill, event, *enemy);
    return;
  }
  // Without the entry a single enemy is looked up. If there is none, the modifier is dropped
  // silently.
  Character* const enemy = environment.FindEnemyDeadOrAlive(skill.Caster());
  if (enemy != nullptr) AddModifier(skill, event, *enemy);
}

void SkillLoopableElementFactory::CastEnemySkill(const Character& caster, const BaseEvent& event) const {
  Character* const enemy = environment.FindEnemy(caster);
  if (enemy == nullptr) return;
  const auto action = RecordAs<CastEnemySkillAction>(event.action);
  // The action gives only the category and the sub id, while the group comes from the enemy
  // itself. One action can thus cast different skills on enemies of different groups. The last
  // part of the id is fixed at 1.
  enemy->CastSkill(
      SkillId(enemy->CharacterId().GroupId(), action->ShowSkillCategory(), action->skillSubId, 1),
      SkillCastingSource::FromEnemyDeath());
}

}  // namespace Skills
