/*
 * Builds a property, refusing one without a value or a rule, and writes properties and cookies as
 * text for messages.
 */
#include "foundation/rule_engines/unlockable_property.h"

#include "engine/core/exception.h"

std::string ToString(const std::vector<Cookie>& cookies) {
  std::vector<std::string> texts;
  for (const Cookie& cookie : cookies) {
    // One lambda serves both kinds of cookie: 3 and "sword" come out as [3, sword].
    texts.push_back(std::visit([](const auto& value) { return fmt::format("{}", value); }, cookie));
  }
  return fmt::format("[{}]", fmt::join(texts, ", "));
}

SyncedValueProperty::SyncedValueProperty(int propertyId, std::shared_ptr<Value> value,
                                         std::shared_ptr<const ActivationRule> rule, int threshold,
                                         int initial, std::vector<std::string> propertyTags,
                                         std::vector<Cookie> propertyCookies)
    : id(propertyId),
      syncedValue(std::move(value)),
      activationRule(std::move(rule)),
      activationValue(threshold),
      initialValue(initial),
      tags(std::move(propertyTags)),
      cookies(std::move(propertyCookies)) {
  // Checks the members, since the parameters have been moved from. The initial value isn't written
  // here; only reset does that.
  if (syncedValue == nullptr) throw Engine::NullReferenceException("Synced value cannot be null");
  if (activationRule == nullptr) throw Engine::NullReferenceException("Activation rule cannot be null");
}

// Reads the value at the time of the call. The free ToString needs its leading colons, because the
// member of the same name hides it.
std::string SyncedValueProperty::ToString() const {
  return fmt::format(
      "Property{{id={}, syncedValue={}, activationRule={}, activationValue={}, initialValue={}, tags=[{}], "
      "cookies={}}}",
      id, getValue(), activationRule->ToString(), activationValue, initialValue, fmt::join(tags, ", "),
      ::ToString(cookies));
}
