/*
 * Answers what skills ask about their surroundings and carries out their effects on the cameras. A
 * search walks the creatures of the promise world, drops those out of range or without a fighter's
 * role, and puts the rest through the caller's filters. Questions about the map read either the
 * boundaries on the main camera or the configured colliders. Shakes and zooms use a component that
 * is added to the main camera on demand, while a fade runs as a task on a panel under the
 * interface camera.
 */
#include "skills/binding/default_environment.h"

#include <fmt/format.h>

#include "engine/camera/camera_boundaries.h"
#include "engine/camera/camera_cinematics.h"
#include "engine/camera/camera_shaker.h"
#include "engine/core/clock.h"
#include "engine/scene/template.h"
#include "engine/tasks/task_runner.h"
#include "engine/ui/widget.h"
#include "entity_world/movement/movement_component.h"
#include "entity_world/promise_world.h"
#include "foundation/loading/prefab_utils.h"
#include "foundation/not_null_reference.h"
#include "game_data/stats/stats_component.h"
#include "modifiers/damage/health_component.h"
#include "skills/binding/skill_component.h"

namespace Skills {
namespace {

constexpr const char* FADE_PANEL = "FadePanel";

// Allies are those with an equal group, so the subject counts as its own ally: ExcludeAllies drops
// it too, while ExcludeEnemies keeps it. ExcludeDead needs a HealthComponent, which the aspect of
// the search ensures.
bool Passes(FindingFilter filter, const Entity& candidate, const Entity& subject) {
  switch (filter) {
    case FindingFilter::ExcludeMe:
      return &candidate != &subject;
    case FindingFilter::ExcludeAllies:
      return candidate.Group() != subject.Group();
    case FindingFilter::ExcludeEnemies:
      return candidate.Group() == subject.Group();
    case FindingFilter::ExcludeDead:
      return candidate.Require<HealthComponent>().IsAlive();
  }
  return true;
}

// What the map is furnished with has health too.
bool IsFighter(const Entity& entity) {
  // Relies on the order of EntityRole: roles up to and including Environment are no fighters.
  return entity.Require<StatsComponent>().BasicStatsFromConfig().ShowRole() > EntityRole::Environment;
}

// Goes on after FadeCamera has returned, so colour and curve are taken by value and kept in the
// coroutine; references to the caller's arguments could dangle. The widget can vanish during a
// wait and is tested after it.
Engine::Task Fade(Engine::Ref<Engine::Widget> sprite, float duration, Engine::Color color,
                  Engine::Curve alphaCurve) {
  float elapsed = 0;
  do {
    co_await Engine::NextFrame();
    if (!sprite) co_return;
    elapsed += Engine::Clock::Current().DeltaTime();
    // With a duration of 0.5 and 0.25 seconds elapsed, the curve is read at 0.5. The loop ends
    // with the first frame at or past the duration, so the last reading can lie slightly above 1.
    color.a = alphaCurve.Evaluate(elapsed / duration);
    sprite->color = color;
  } while (elapsed < duration);
}

}  // namespace

DefaultEnvironment::DefaultEnvironment(Dependencies dependencies)
    : with(std::move(dependencies)), slowMotion(with.gameLoop) {
  NotNullReference::Check(with.camera, "Camera");
  NotNullReference::Check(with.uiRoot, "UI root");
}

// ---- characters ----

std::vector<Character*> DefaultEnvironment::FindNearbyCharacters(const Character& subject,
                                                                 const glm::vec3& relativePosition,
                                                                 float distance, Filters filter) const {
  return FindNearbyCharacters(subject, subject.Position(), relativePosition, distance, filter);
}

std::vector<Character*> DefaultEnvironment::FindNearbyCharacters(const Character& subject,
                                                                 const glm::vec3& pivotPosition,
                                                                 const glm::vec3& relativePosition,
                                                                 float distance, Filters filter) const {
  static const Aspect withHealth = Aspect::All<HealthComponent>();
  const glm::vec2 center = pivotPosition + relativePosition;
  const Entity& subjectEntity = subject.Entity();
  std::vector<Character*> found;
  with.promiseWorld.VisitEntitiesByAspect(withHealth, EntityType::Creature, [&](const Entity* entity) {
    const glm::vec2 way = entity->Require<MovementComponent>().Position() - center;
    // Comparing squares spares the root, and the rim counts as inside: an offset of (3, 4) at
    // distance 5 gives 25 > 25, which is false, so the fighter stays in.
    if (glm::dot(way, way) > distance * distance || !IsFighter(*entity)) return;
    // Without filters this is true, so the subject itself is found too if it lies in range.
    const bool passesAll = std::all_of(
        filter.begin(), filter.end(), [&](FindingFilter one) { return Passes(one, *entity, subjectEntity); });
    if (passesAll) found.push_back(&entity->Require<SkillComponent>().Character());
  });
  return found;
}

bool DefaultEnvironment::IsBoss(int entityId) const {
  const Entity* const entity = with.promiseWorld.GetEntityById(entityId);
  const auto* const skills = entity == nullptr ? nullptr : entity->GetComponent<SkillComponent>();
  // An empty bossCharId equals no id, so a run without a boss answers false. Kinds are compared,
  // not entities: two entities with the boss's character id would both count.
  return skills != nullptr && with.bossCharId == skills->Character().CharacterId();
}

// ---- the map ----

float DefaultEnvironment::MostLeftOfMap() const {
  return GetCamera().Object().Require<Engine::CameraBoundaries>().Left();
}

float DefaultEnvironment::MostRightOfMap() const {
  return GetCamera().Object().Require<Engine::CameraBoundaries>().Right();
}

glm::vec2 DefaultEnvironment::MostLeftAndMostRightOfCurrentStage() const {
  return {MostLeftOfMap(), MostRightOfMap()};
}

glm::vec2 DefaultEnvironment::GetPositionOnMap(const std::string& name) const {
  const MapColliderBoundariesConfig& map = MapColliders();
  // Empty places are skipped. If two share a name, the first in the order bottom, top, left, right
  // wins.
  for (const auto& boundary : {map.bottom, map.top, map.left, map.right}) {
    if (boundary && boundary->name == name) return boundary->transform.Position();
  }
  throw Engine::Exception(fmt::format("Map position with name '{}' is not defined", name));
}

// ---- cameras ----

// What the controller can do beyond following comes with the first who asks for it.
template <class Part>
Part& DefaultEnvironment::CameraPart() const {
  Engine::SceneObject& camera = GetCamera().Object();
  Part* const part = camera.Find<Part>();
  return part != nullptr ? *part : camera.Add<Part>();
}

void DefaultEnvironment::ShakeCamera(const CameraShake& shake) {
  // The shaker stays on the camera between shakes, so its settings are all written before Shake();
  // one left out would keep the value of the shake before.
  auto& shaker = CameraPart<Engine::CameraShaker>();
  shaker.strength = shake.strength;
  shaker.duration = shake.duration;
  shaker.vibrato = shake.vibrato;
  shaker.smoothness = shake.smoothness;
  shaker.randomness = shake.randomness;
  shaker.useRandomInitialAngle = shake.useRandomInitialAngel;
  shaker.rotation = shake.rotation;
  shaker.Shake();
}

void DefaultEnvironment::FadeCamera(float duration, const Engine::Color& color,
                                    const Engine::Curve& alphaCurve) {
  auto& sprite = FadePanel().Child(0).Require<Engine::Widget>();
  // Sets the start of the curve at once, because the task waits for a frame before its first
  // write.
  sprite.color = {color.r, color.g, color.b, alphaCurve.Evaluate(0)};
  Engine::TaskRunner::Shared().Start(Fade(sprite, duration, color, alphaCurve));
}

Engine::SceneObject& DefaultEnvironment::FadePanel() const {
  if (Engine::SceneObject* const shown = GetUICamera().FindChild(FADE_PANEL)) return *shown;
  Engine::SceneObject& panel =
      PrefabUtils::InstantiatePrefab(GetUICamera(), std::string("UIPrefabs/Battle/FadePanel"));
  // FindChild looks for this name at the next fade; without it the panel could be missed and a
  // second one added.
  panel.name = FADE_PANEL;
  return panel;
}

Engine::Ref<Engine::SceneObject> DefaultEnvironment::PerformCameraCinematicZoom(const glm::vec2& position,
                                                                                float easeDuration,
                                                                                float holdDuration,
                                                                                float zoomLevel) {
  const Engine::Ref<Engine::SceneObject> object = Engine::NewObject("cinematicZoomTarget");
  object->transform.SetPosition({position, 0});

  auto& cinematics = CameraPart<Engine::CameraCinematics>();
  cinematics.RemoveAll();
  const auto target = cinematics.Append(
      {.object = object, .easeInDuration = easeDuration, .holdDuration = holdDuration, .zoom = zoomLevel});
  // The object is kept until the target signals left. The caller holds a reference as well and may
  // have destroyed it earlier, hence the test.
  target->left.Subscribe([object] {
    if (object) Engine::Destroy(*object);
  });
  cinematics.Play();
  return object;
}

Engine::SceneObject& DefaultEnvironment::InstantiateSceneObject(const Engine::Template& original) {
  return Engine::Instantiate(original.Root());
}

}  // namespace Skills
