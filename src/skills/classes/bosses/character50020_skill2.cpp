/*
 * Runs a beam out of a joint of the caster and, while the beam touches something, raises an event
 * and a contact effect at its tip in a steady rhythm. AddEventFrame picks the manual events out of
 * those that the skill is given, OnUpdate starts the beam at its frame and then passes the time to
 * DealDamage, and Strike asks the beam where it ends and what it has met. Without the
 * lightningScan event no beam starts.
 */
#include "skills/classes/bosses/character50020_skill2.h"

#include "engine/json/member_list.h"
#include "skills/classes/bosses/lightning_beam.h"
#include "skills/classes/parts/manual_events.h"
#include "skills/config/actions/vfx_action.h"
#include "skills/config/record_as.h"
#include "skills/config/skill_frame_config.h"
#include "skills/framework/character.h"

namespace Skills {

void Character50020Skill2::Info::Members(Engine::MemberList& members) {
  members("activeFrame", activeFrame);
  members("expandSpeed", expandSpeed);
  members("colapseSpeed", colapseSpeed);
  members("duration", duration);
  members("joint", joint);
  members("jointRotation", jointRotation);
  members("jointRotationAxis", jointRotationAxis);
  members("axis", axis);
  members("wall", wall);
  members("eventId", eventId);
  members("count", count);
  members("interval", interval);
}

Character50020Skill2::Character50020Skill2(const SkillDependencies& given)
    : DefaultSkill(given),
      info(given.skillConfig->Extras<Info>()),
      beamStart(info.activeFrame, given.skillConfig->scaleTime) {}

void Character50020Skill2::AddEventFrame(int phaseIndex, Event eventFrame) {
  DefaultSkill::AddEventFrame(phaseIndex, eventFrame);
  const BaseEvent& event = *eventFrame;
  // The four names tell the events apart. A later event with the same type and name takes the
  // place of an earlier one.
  if (IsManual(event, ActionType::CastProjectile, "lightningScan")) scanningDamageFrameEvent = eventFrame;
  if (IsManual(event, ActionType::Vfx, "lightningVfx")) lightningVfxEvent = eventFrame;
  if (IsManual(event, ActionType::Vfx, "groundContact")) lightningGroundContactVfxEvent = eventFrame;
  if (IsManual(event, ActionType::Vfx, "wallContact")) lightningWallContactVfxEvent = eventFrame;
}

void Character50020Skill2::OnCast(Character& character) {
  DefaultSkill::OnCast(character);
  if (scanningDamageFrameEvent != nullptr) Trigger(scanningDamageFrameEvent);
}

void Character50020Skill2::OnUpdate(float dt) {
  if (scanningDamageFrameEvent == nullptr || !beamStart.IsReached(Elapsed())) return;
  if (beamStart.Comes(Elapsed())) StartBeam();
  // Without a lightningVfx event the beam still grows and moves the walls, but it isn't seen and
  // strikes nothing.
  if (lightning != nullptr && lightningVfxEvent != nullptr) DealDamage(dt);
}

void Character50020Skill2::StartBeam() {
  StoredTemplate model;
  if (lightningVfxEvent != nullptr) {
    model = RecordAs<SpawnTemplateVfx>(RecordAs<VfxAction>(lightningVfxEvent->action)->baseVfx)
                ->ShowVfxTemplate();
  }
  lightning = std::make_shared<LightningBeam>(info, Caster(), dependencies.environment);
  AddLoopable(lightning);
  lightning->Show(model);
}

void Character50020Skill2::DealDamage(float dt) {
  if (!lightning->IsGroundOrWallReached() || strikeCount >= info.count) return;
  // The first strike falls at once. After that, time gathers only while the beam touches
  // something, and what is over is kept: with an interval of 0.5 and a dt of 0.2, the third step
  // reaches 0.6, strikes and leaves 0.1.
  if (strikeCount > 0) {
    sinceStrike += dt;
    if (sinceStrike < info.interval) return;
    sinceStrike -= info.interval;
  }
  ++strikeCount;
  Strike();
}

void Character50020Skill2::Strike() {
  const auto args = ArgsAt(lightning->ShowHitPosition());
  TriggerEventWithLaunchArgs(info.eventId, args);
  switch (lightning->ShowHitObstacle()) {
    case LightningBeam::Obstacle::Ground:
      return Trigger(lightningGroundContactVfxEvent, args);
    case LightningBeam::Obstacle::Wall:
      return Trigger(lightningWallContactVfxEvent, args);
    // Something solid that is neither ground nor a listed wall still raises the event above, but
    // gets no contact effect.
    case LightningBeam::Obstacle::Undefined:
      return;
  }
}

}  // namespace Skills
