/*
 * Turns skills that a test writes down as data into live casts in a fight. Cast makes a frame
 * configuration from a File, equips it on the caster under an id of its own and casts it through
 * the character. The static helpers make what goes into the File's events: Raised starts from
 * Manual and swaps its trigger, and Ball supplies an action that they can carry. After the cast,
 * Projectiles reads from the world where the launched ones are.
 */
#include "skills/classes/scripted_skills_test.h"

#include "projectiles/flight/projectile_movement_component.h"
#include "skills/binding/equipped_skills_component.h"
#include "skills/config/skill_class_full_name.h"
#include "skills/config/skill_classes.h"
#include "skills/framework/skill_casting_requirement.h"

using namespace Skills;

std::shared_ptr<Skill> ScriptedSkillsTest::Cast(const Player& caster, const File& file) {
  const auto config = std::make_shared<SkillFrameConfig>();
  config->skillClassName = file.skillClassName;
  config->animationName = file.animationName;
  config->scaleTime = file.scaleTime;
  config->lifetimeInSeconds = file.lifetimeInSeconds;
  config->channelingExitFrame = 600;
  config->eventCollection = {{file.events}};
  const SkillClass* const skillClass =
      SkillClasses::Find(SkillClassFullName::ObtainFrom(file.skillClassName));
  // Classes without a parser of extras ignore the File's extras text, and the configuration keeps
  // its default extrasObject.
  if (skillClass->parseExtras != nullptr) {
    config->extrasObject = skillClass->parseExtras(Engine::EmbeddedJson({file.extras}));
  }

  // The counter rises before it is used, so a fixture's first cast gets 101 and the next 102. A
  // test can thus cast repeatedly without reusing the id of a skill that is still equipped.
  const SkillId id(1, SkillCategory::Skill, 100 + ++castCount, 1);
  caster.entity.Require<EquippedSkillsComponent>().EquippedSkills().AddActive(std::make_shared<EquippedSkill>(
      id, IgnoreWindow(0, 0), HeroStateMachines::AnimationFrame(), config, nullptr, nullptr));
  // The id must be equipped and have its requirement before CastSkill, which is given nothing but
  // the id and the source.
  caster.character.AddSkillCastingRequirement(id, SkillCastingRequirement::None());
  return caster.character.CastSkill(id, SkillCastingSource::FromAI());
}

ScriptedSkillsTest::Event ScriptedSkillsTest::Manual(const std::shared_ptr<BaseAction>& action,
                                                     const std::string& cookie) {
  const auto trigger = std::make_shared<ManualTrigger>();
  trigger->cookie = cookie;
  const auto event = std::make_shared<BaseEvent>();
  event->trigger = trigger;
  event->action = action;
  return event;
}

ScriptedSkillsTest::Event ScriptedSkillsTest::Raised(const std::shared_ptr<BaseAction>& action, int id) {
  const auto trigger = std::make_shared<EventBasedTrigger>();
  trigger->id = id;
  // Manual's own trigger is replaced at once; only its event with the action is kept.
  const Event event = Manual(action);
  event->trigger = trigger;
  return event;
}

ScriptedSkillsTest::Event ScriptedSkillsTest::AtFrame(const std::shared_ptr<BaseAction>& action,
                                                      float frame) {
  return std::make_shared<BaseEvent>(EventOf(action, frame));
}

std::shared_ptr<CastProjectileAction> ScriptedSkillsTest::Ball(float seconds, float speed) {
  const auto lifetime = std::make_shared<DurationLifetime>();
  lifetime->lifetimeInSeconds = seconds;
  const auto trajectory = std::make_shared<BulletTrajectoryConfig>();
  trajectory->initialSpeed = speed;
  trajectory->direction = std::make_shared<AngleDirectionRepresentation>();
  const auto hitBox = std::make_shared<CircleShape>();
  hitBox->relativePositionOfCenter = {0, 1};
  const auto ball = std::make_shared<RangerProjectile>();
  ball->hitBox = hitBox;
  ball->templatePath = "Effect/Effect Common/MeleeProjectile";
  ball->trajectoryConfig = trajectory;
  ball->lifetimes = {lifetime};
  ball->isHpPercent = true;
  ball->damageScale = 0.01f;
  const auto action = std::make_shared<CastProjectileAction>();
  action->projectile = ball;
  return action;
}

std::vector<glm::vec2> ScriptedSkillsTest::Projectiles() const {
  std::vector<glm::vec2> places;
  world->VisitEntities(Aspect::All<ProjectileMovementComponent>(), [&](const Entity* projectile) {
    places.push_back(projectile->Require<ProjectileMovementComponent>().Position());
  });
  return places;
}
