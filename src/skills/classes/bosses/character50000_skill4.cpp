/*
 * Starts one WaveLogic for each wave on the cast, and these call back through Announce and Raise.
 * Both trigger events that AddEventFrame has picked out, so the event frames must be added before
 * a wave calls. When the projectile of Raise is launched, the effects with activeVfxId are
 * triggered where it is.
 */
#include "skills/classes/bosses/character50000_skill4.h"

#include "engine/json/member_list.h"
#include "skills/classes/bosses/wave_logic.h"
#include "skills/classes/parts/manual_events.h"
#include "skills/config/skill_frame_config.h"

namespace Skills {

// ---- the file ----

void Character50000Skill4::Pack::Members(Engine::MemberList& members) {
  members("count", count);
  members("gap", gap);
}

void Character50000Skill4::Row::Members(Engine::MemberList& members) {
  members("count", count);
  members("gap", gap);
  members("pickingMode", pickingMode);
  members("pool", pool);
  members("risingMode", risingMode);
  members("risingInterval", risingInterval);
}

void Character50000Skill4::Wave::Members(Engine::MemberList& members) {
  members("activeFrame", activeFrame);
  members("pos", pos);
  members("amplitude", amplitude);
  members("density", density);
  members("count", count);
  members("interval", interval);
  members("pickingMode", pickingMode);
  members("pool", pool);
}

void Character50000Skill4::Info::Members(Engine::MemberList& members) {
  members("packs", packs);
  members("rows", rows);
  members("waves", waves);
  members("startupVfxPlayTimeOffset", startupVfxPlayTimeOffset);
  members("startupVfxId", startupVfxId);
  members("activeVfxId", activeVfxId);
}

const Character50000Skill4::Info& Character50000Skill4::ShowInfo() const {
  return dependencies.skillConfig->Extras<Info>();
}

// ---- the cast ----

void Character50000Skill4::AddEventFrame(int phaseIndex, Event eventFrame) {
  DefaultSkill::AddEventFrame(phaseIndex, eventFrame);
  // A later match replaces an earlier one, so the last event that fits is used.
  if (IsRaisedBy(ShowInfo().startupVfxId, *eventFrame)) startupVfxEvent = eventFrame;
  if (IsManual(*eventFrame, ActionType::CastProjectile)) projectileEvent = eventFrame;
}

void Character50000Skill4::OnCast(Character& character) {
  DefaultSkill::OnCast(character);
  for (const Wave& wave : ShowInfo().waves) {
    const auto logic = std::make_shared<WaveLogic>(ShowInfo(), wave, *this);
    logic->Start();
    AddLoopable(logic);
  }
}

void Character50000Skill4::Announce(const glm::vec2& position) { Trigger(startupVfxEvent, ArgsAt(position)); }

void Character50000Skill4::Raise(const glm::vec2& position) {
  // Must be stored before the trigger, which passes no arguments itself. Each call overwrites the
  // place of the one before.
  argsByBaseEvent[projectileEvent] = ArgsAt(position);
  Trigger(projectileEvent);
}

Skill::Projectiles Character50000Skill4::LaunchProjectiles(const Event& event) {
  Projectiles launched = DefaultSkill::LaunchProjectiles(event);
  // Launches of other events pass through without an effect. For this one the place is read from
  // the first projectile, so there must be at least one.
  if (event == projectileEvent) {
    TriggerEventWithId(ShowInfo().activeVfxId, ArgsAt(PositionOf(*launched.front())));
  }
  return launched;
}

}  // namespace Skills
