/*
 * Counts down the waits between casts by the time handed to Update, and keeps cooldowns by skill
 * id. A RecoverableCharge runs one TimeCooldown at a time: Start takes a charge and queues a
 * cooldown, Update runs the one at the front, and its completion gives the charge back.
 */
#include "skills/framework/cooldown.h"

#include <algorithm>
#include <utility>

#include "engine/core/exception.h"

namespace Skills {

void TimeCooldown::Update(float dt) {
  // The last step may go below 0: 0.25 off a remaining 0.125 leaves -0.125, which counts as
  // complete.
  if (remaining > 0) remaining -= dt;
}

// The ratio is the part that stays: 0.25 turns 8 seconds into 2. One above 1 is cut to 1, so the
// wait never grows.
void TimeCooldown::AdjustRemainingWithRatio(float ratio) { remaining *= std::clamp(ratio, 0.0f, 1.0f); }
void TimeCooldown::AdjustDurationWithRatio(float ratio) { duration *= std::max(0.0f, ratio); }

RecoverableCharge::RecoverableCharge(float secondsForEach, int charges)
    : maxCharge(charges), duration(secondsForEach), currentCharge(charges) {}

void RecoverableCharge::Start() {
  --currentCharge;
  // Started before it waits, because Update only copies it out of the queue. Without a start its
  // remaining time would be 0 and the charge would come back at once.
  timeCooldowns.emplace_back(duration).Start();
}

void RecoverableCharge::Update(float dt) {
  if (!timeCooldown.has_value()) {
    if (timeCooldowns.empty()) return;
    timeCooldown = timeCooldowns.front();
    timeCooldowns.pop_front();
  }
  // The exchange empties the ratio, so it applies to one update and not to each that follows.
  if (ratio.has_value()) timeCooldown->AdjustRemainingWithRatio(*std::exchange(ratio, std::nullopt));
  timeCooldown->Update(dt);
  // Time left over isn't carried on: with 2 seconds remaining and a step of 3, the next in the
  // queue begins at the following update.
  if (timeCooldown->IsComplete()) {
    timeCooldown.reset();
    ++currentCharge;
  }
}

void RecoverableCharge::Reset() {
  currentCharge = maxCharge;
  // The running and the waiting cooldowns go too; each would otherwise add a charge on top of the
  // full count.
  timeCooldown.reset();
  timeCooldowns.clear();
}

void RecoverableCharge::ConsumeAllCharges() {
  while (currentCharge > 0) Start();
}

float RecoverableCharge::RemainingPercentage() const {
  return timeCooldown.has_value() ? timeCooldown->RemainingPercentage() : 0;
}

float RecoverableCharge::Remaining() const {
  return timeCooldown.has_value() ? timeCooldown->Remaining() : 0;
}

void RecoverableCharge::AdjustDurationWithRatio(float value) {
  for (TimeCooldown& waiting : timeCooldowns) waiting.AdjustDurationWithRatio(value);
}

void CooldownsCollection::AddCooldown(const SkillId& skillId, std::shared_ptr<Cooldown> cooldown) {
  if (cooldown == nullptr) throw Engine::NullReferenceException("Cooldown is null");
  // A second cooldown for the same skill replaces the first.
  cooldownBySkillId.insert_or_assign(skillId, std::move(cooldown));
}

Cooldown* CooldownsCollection::TryGetCooldown(const SkillId& skillId) const {
  const auto found = cooldownBySkillId.find(skillId);
  return found == cooldownBySkillId.end() ? nullptr : found->second.get();
}

}  // namespace Skills
