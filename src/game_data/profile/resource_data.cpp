/*
 * Adds up a currency's gains and spendings by reason, and derives the balance from these totals on
 * each request.
 */
#include "game_data/profile/resource_data.h"

#include <limits>

#include "engine/json/member_list.h"
#include "foundation/text/integer_extension.h"

namespace {

// Wide enough for any number of totals.
std::int64_t Sum(const OrderedMap<std::string, int>& log) {
  std::int64_t sum = 0;
  for (const auto& [reason, total] : log) sum += total;
  return sum;
}

template <class Reason>
void Log(OrderedMap<std::string, int>& log, int value, Reason reason) {
  int& total = log[EnumText(reason)];
  total = IntegerExtension::Add(total, value);
}

}  // namespace

int ResourceData::Value() const {
  const std::int64_t added = Sum(logAddSoul);
  // With 100 added and 130 consumed, this is -30 and the result 0; 50 more make it 20. The minimum
  // keeps a negative consumed total from raising the balance above what was added.
  const std::int64_t balance = std::min(added - Sum(logConsumeSoul), added);
  return static_cast<int>(std::clamp<std::int64_t>(balance, 0, std::numeric_limits<int>::max()));
}

void ResourceData::Add(int value, AddReason reason) { Log(logAddSoul, value, reason); }
void ResourceData::Consume(int value, ConsumeReason reason) { Log(logConsumeSoul, value, reason); }

void ResourceData::CheckDelta(int delta, ConsumeReason reason) {
  // A negative change means that something was really paid.
  if (delta < 0) return;
  std::string name = EnumText(reason);
  auto& names = buyItemButNotConsume;
  if (std::find(names.begin(), names.end(), name) == names.end()) names.push_back(std::move(name));
}

void ResourceData::Members(Engine::MemberList& members) {
  // This is a computed value, so there is no member to read it back into.
  members.Derived("Value", Value());
  members("logAddSoul", logAddSoul);
  members("logConsumeSoul", logConsumeSoul);
  members("buyItemButNotConsume", buyItemButNotConsume);
}
