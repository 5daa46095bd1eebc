/*
 * Names the members of each kind of lifetime to a MemberList, the shared ones first and then the
 * limit that is particular to the kind, such as a duration or a hit count.
 */
#include "skills/config/projectiles/lifetime.h"

#include "engine/json/member_list.h"

namespace Skills {

// Not part of the Lifetime family: it is held by value in each lifetime, which names it as one
// nested member, destroyVfx.
void DestroyVfx::Members(Engine::MemberList& members) {
  members("templatePath", templatePath);
  members("timeToLive", timeToLive);
}

Lifetime::Lifetime(LifetimeType type) : lifetimeType(type) {}

void Lifetime::Members(Engine::MemberList& members) {
  members("lifetimeType", lifetimeType);
  members("eventIdAtEndOfLifetime", eventIdAtEndOfLifetime);
  members("destroyVfx", destroyVfx);
}

LifetimeType Lifetime::ShowLifetimeType() const { return ParseEnum<LifetimeType>(lifetimeType); }

void DurationLifetime::Members(Engine::MemberList& members) {
  Lifetime::Members(members);
  members("lifetimeInSeconds", lifetimeInSeconds);
}

void HitCountLifetime::Members(Engine::MemberList& members) {
  Lifetime::Members(members);
  members("hitCount", hitCount);
}

void ContactLifetime::Members(Engine::MemberList& members) {
  Lifetime::Members(members);
  members("delay", delay);
}

void ObstacleContactLifetime::Members(Engine::MemberList& members) {
  Lifetime::Members(members);
  members("filter", filter);
}

void AtkAndHpLifetime::Members(Engine::MemberList& members) {
  Lifetime::Members(members);
  members("atk", atk);
  members("hp", hp);
}

}  // namespace Skills
