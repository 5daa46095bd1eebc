/*
 * Runs one cast along its timeline. OnCast takes the events of the first phase and fires those
 * that are due; Update then adds time, fires what has become due, and steps or drops the elements
 * that came of it. Trigger hands an event either to LaunchProjectiles or to the element factory. A
 * projectile's hit moves the cast to its next phase, and Interrupt and OnPreFinish wind down the
 * elements and projectiles. The phases have to be filled by AddEventFrame before OnCast takes the
 * first.
 */
#include "skills/framework/skill.h"

#include <fmt/format.h>

#include <algorithm>

#include "entity_world/components/entity_game_object_component.h"
#include "entity_world/entities/entity.h"
#include "foundation/collections/live_list.h"
#include "foundation/dlog.h"
#include "foundation/not_null_reference.h"
#include "projectiles/projectile_component.h"
#include "skills/config/base_event.h"
#include "skills/framework/character.h"

namespace Skills {

// The times are read from the config member, which is declared ahead of them and so already
// filled; skillConfig has been moved from. They are copied because config is const, while a
// running cast can change its times.
Skill::Skill(Character& castingCharacter, std::shared_ptr<LoopableElementFactory> elementFactory,
             Config skillConfig)
    : loopableElementFactory(std::move(elementFactory)),
      config(std::move(skillConfig)),
      caster(castingCharacter),
      duration(config.duration),
      channelingDuration(config.channelingDuration),
      originalChannelingDuration(channelingDuration) {}

Character& Skill::Caster() const { return *caster; }

// ---- the timeline ----

void Skill::AddEventFrame(int phaseIndex, Event eventFrame) {
  if (eventFrame == nullptr) throw Engine::ArgumentException("Event frame is null");
  const auto phase = static_cast<std::size_t>(phaseIndex);
  // Phases may be filled in any order: index 2 in an empty list makes three, of which 0 and 1 hold
  // no events. The index counts from the next phase to come, as EnterNextPhase removes the front.
  if (pendingEventFramesByPhases.size() <= phase) pendingEventFramesByPhases.resize(phase + 1);
  pendingEventFramesByPhases[phase].push_back(std::move(eventFrame));
}

void Skill::OnCast(Character& character) {
  caster = character;
  EnterNextPhase();
  TriggerEventFrame();
}

void Skill::EnterNextPhase() {
  if (pendingEventFramesByPhases.empty()) return;
  const std::vector<Event>& next = pendingEventFramesByPhases.front();
  // Appended, so events that AddPendingEventFrame put there earlier stay. The copy has to come
  // before the pop, which destroys the vector that next refers to.
  pendingEventFrames.insert(pendingEventFrames.end(), next.begin(), next.end());
  pendingEventFramesByPhases.pop_front();
}

void Skill::AdvancePhase() {
  // Tested before the clear, so a hit in the last phase leaves its pending events in place.
  if (pendingEventFramesByPhases.empty()) return;
  pendingEventFrames.clear();
  EnterNextPhase();
}

void Skill::Update(float dt) {
  if (isInterrupted) return;
  // Time moves first, so an event that falls due within this step fires in it, and the element it
  // makes is already in the list for the pass below.
  elapsed += dt;
  TriggerEventFrame();
  LiveList::Backwards(loopableElements, [&](const auto& element) {
    // A finished element gets no further Update. One that did all its work in its start is dropped
    // on the first pass that meets it.
    if (element->IsFinished()) {
      RemoveLoopable(*element);
    } else {
      element->Update(dt);
    }
  });
  OnUpdate(dt);
}

void Skill::TriggerEventFrame() {
  // What fires may interrupt the skill, add events or drop others.
  for (std::size_t i = pendingEventFrames.size(); i-- > 0 && !isInterrupted;) {
    // The size is tested again as the list may have shrunk. If the event at 4 leaves only two
    // others, the indexes 3 and 2 are passed over and the loop goes on at 1.
    if (i >= pendingEventFrames.size() || !IsDue(*pendingEventFrames[i])) continue;
    // Copied and erased before it fires: the copy keeps the event alive whatever happens to the
    // list, and an erased one can't fire twice.
    const Event due = pendingEventFrames[i];
    pendingEventFrames.erase(pendingEventFrames.begin() + static_cast<std::ptrdiff_t>(i));
    processedEventFrames.push_back(due);
    Trigger(due);
  }
}

bool Skill::IsDue(const BaseEvent& event) const {
  // The type is tested first because the cast to a reference throws for another kind of trigger.
  // With <= a long step skips nothing: an event at 0.4 seconds still fires when elapsed jumps from
  // 0.3 to 0.5.
  return event.trigger->ShowTriggerType() == TriggerType::Frame &&
         dynamic_cast<const TimelineTrigger&>(*event.trigger).ShowScaledFrameInSeconds() <= elapsed;
}

void Skill::LateUpdate(float dt) {
  LiveList::Backwards(loopableElements, [dt](const auto& element) { element->LateUpdate(dt); });
  OnLateUpdate(dt);
}

// ---- events ----

void Skill::AddPendingEventFrame(Event event) { pendingEventFrames.push_back(std::move(event)); }

void Skill::Trigger(const Event& event, const std::shared_ptr<TemplateArgs>& args) {
  try {
    NotNullReference::Check(event, "Event");
    const ActionType action = event->action->ShowActionType();
    if (action == ActionType::CastProjectile || action == ActionType::Impact) {
      // Kept in a local, as begin and end must come from the same vector. If the launch throws,
      // the list stays as it was.
      const Projectiles launched = LaunchProjectiles(event);
      projectiles.insert(projectiles.end(), launched.begin(), launched.end());
    } else if (const auto element = loopableElementFactory->Produce(*this, event, args)) {
      // Goes to the front, so the backward passes come to it after the older elements; AddLoopable
      // uses the back. A null from the factory adds nothing.
      loopableElements.insert(loopableElements.begin(), element);
      OnLoopableElementProduction(event, *element);
    }
  } catch (...) {
    DLog::LogException(
        Engine::Exception(fmt::format("Error trigger event of skill id {}", ShowSkillId().StringValue()),
                          std::current_exception()));
  }
}

void Skill::TriggerEventWithId(int id, const std::shared_ptr<TemplateArgs>& args) {
  // The event stays pending, unlike one with a frame, so raising the same id again fires it again
  // until the phase advances.
  LiveList::Backwards(pendingEventFrames, [&](const Event& event) {
    if (IsRaisedBy(id, *event)) Trigger(event, args);
  });
}

bool Skill::IsRaisedBy(int id, const BaseEvent& event) {
  return event.trigger->ShowTriggerType() == TriggerType::Event &&
         dynamic_cast<const EventBasedTrigger&>(*event.trigger).id == id;
}

// ---- the end ----

void Skill::Interrupt() {
  // Set before the elements hear of it, so whatever they call in turn already finds the skill
  // interrupted, and TriggerEventFrame fires nothing more.
  isInterrupted = true;
  LiveList::Forwards(loopableElements, [](const auto& element) { element->Interrupt(); });
  DestroyProjectiles();
}

void Skill::OnPreFinish(Character&) {
  LiveList::Forwards(loopableElements, [](const auto& element) { element->OnSkillEnd(); });
  DestroyProjectiles();
}

void Skill::DestroyProjectiles() {
  for (const auto& projectile : projectiles) {
    // Interrupt and OnPreFinish both come here, so a projectile may be gone already.
    if (projectile->IsDestroyed()) continue;
    DLog::Guarded([&] {
      if (const auto entity = projectile->Entity()) entity->Require<EntityGameObjectComponent>().Destroy();
      projectile->Destroy();
    });
  }
}

// ---- elements and projectiles ----

void Skill::AddLoopable(std::shared_ptr<Loopable> loopable) {
  if (loopable != nullptr) loopableElements.push_back(std::move(loopable));
}

bool Skill::RemoveLoopable(const Loopable& loopable) {
  // Found by address, so an equal but separate element doesn't match.
  const auto found = std::find_if(loopableElements.begin(), loopableElements.end(),
                                  [&](const auto& element) { return element.get() == &loopable; });
  if (found == loopableElements.end()) return false;
  // This may release the last owner, so a caller without its own shared_ptr mustn't use the
  // reference afterwards.
  loopableElements.erase(found);
  return true;
}

void Skill::OnProjectileHitTargets(ProjectileComponent&, const std::vector<Character*>&,
                                   const std::vector<float>&, const std::vector<glm::vec2>&) {
  // One call advances one phase, however many targets it lists.
  AdvancePhase();
}

void Skill::OnProjectileDestroy(ProjectileComponent& projectile) {
  std::erase_if(projectiles, [&](const auto& launched) { return launched.get() == &projectile; });
}

// ---- time ----

void Skill::ReduceDurationBy(float value) { duration = std::max(0.0f, duration - std::max(0.0f, value)); }

void Skill::IncreaseDurationBy(float value) {
  const float increase = std::max(0.0f, value);
  // The hook has the last word: with 2 seconds and an increase of 0.5 it gets 0.5 and 2.5, and
  // what it returns becomes the duration.
  duration = OnDurationIncreasedBy(increase, duration + increase);
}

void Skill::EndChannelingSoonerBy(float reduction) {
  originalChannelingDuration = channelingDuration;
  channelingDuration -= reduction;
}

}  // namespace Skills
