/*
 * Keeps entities, properties and metrics in lists by id, and unlocks an entity once its properties
 * are all active. An update goes from a metric to the properties it feeds, is narrowed by cookies,
 * and reaches addPropertyValue, which asks the property's rule before writing. That doesn't unlock
 * anything by itself: checkEntityById or checkEntities has to be called afterwards. Entities and
 * metrics hold only the ids of properties, looked up when used, so they can be defined before
 * them.
 */
#include "foundation/rule_engines/unlockable_system.h"

#include "foundation/collections/collection_extension.h"

namespace {

// A linear search that gives end() for an unknown id. List is deduced, so const lists work too.
template <class List>
auto FindById(List& list, int id) {
  return std::find_if(list.begin(), list.end(), [&](const auto& entry) { return entry.first == id; });
}

// An id defined again keeps its place in the list but gets the new object; pointers handed out
// earlier still lead to the old one.
template <class T>
std::shared_ptr<T> Store(std::vector<std::pair<int, std::shared_ptr<T>>>& list, int id,
                         std::shared_ptr<T> object) {
  const auto found = FindById(list, id);
  if (found == list.end()) {
    list.emplace_back(id, object);
  } else {
    found->second = object;
  }
  return object;
}

// The caller names the exception and T is deduced. An unknown property 7 gives the text "Property
// id 7".
template <class NotFound, class T>
std::shared_ptr<T> Get(const std::vector<std::pair<int, std::shared_ptr<T>>>& list, int id,
                       std::string_view kind) {
  const auto found = FindById(list, id);
  if (found == list.end()) throw NotFound(fmt::format("{} id {}", kind, id));
  return found->second;
}

// In the order of definition. The vector is a copy, but the objects in it are the stored ones.
template <class T>
std::vector<std::shared_ptr<T>> All(const std::vector<std::pair<int, std::shared_ptr<T>>>& list) {
  std::vector<std::shared_ptr<T>> objects;
  for (const auto& [id, object] : list) objects.push_back(object);
  return objects;
}

}  // namespace

// The text names the amount added, the fields the value before and the sum refused: adding -2 to 5
// gives '-2' in the text, 5 and 3 in the fields.
NotAllowedNewValueException::NotAllowedNewValueException(int property, int added, int current, int refused)
    : Exception(fmt::format("Property id '{0}' value '{1}'", property, added)),
      propertyId(property),
      currentValue(current),
      newValue(refused) {}

std::string Metric::ToString() const {
  return fmt::format("Metric{{id='{}', properties=[{}], tags=[{}]}}", id, fmt::join(properties, ", "),
                     fmt::join(tags, ", "));
}

std::string UnlockableSystem::Entity::ToString() const {
  return fmt::format("Entity{{id={}, properties=[{}], unlocked={}}}", id, fmt::join(properties, ", "),
                     unlocked ? "True" : "False");
}

std::shared_ptr<UnlockableSystem::Entity> UnlockableSystem::defineEntity(int id, std::vector<int> needed,
                                                                         bool unlocked) {
  return Store(entities, id, std::make_shared<Entity>(id, std::move(needed), unlocked));
}

std::shared_ptr<Property> UnlockableSystem::defineSyncedValueProperty(
    int id, std::shared_ptr<SyncedValueProperty::Value> value,
    std::shared_ptr<const ActivationRule> activationRule, int activationValue, int initialValue,
    std::vector<std::string> tags, std::vector<Cookie> cookies) {
  // Property is spelled out because the list and the new object have different pointer types, from
  // which T couldn't be deduced. A null value or rule throws before the list is touched.
  return Store<Property>(
      properties, id,
      std::make_shared<SyncedValueProperty>(id, std::move(value), std::move(activationRule), activationValue,
                                            initialValue, std::move(tags), std::move(cookies)));
}

std::shared_ptr<Metric> UnlockableSystem::defineMetric(int id, std::vector<int> fed,
                                                       std::vector<std::string> tags) {
  return Store(metrics, id, std::make_shared<Metric>(id, std::move(fed), std::move(tags)));
}

std::shared_ptr<UnlockableSystem::Entity> UnlockableSystem::getEntityById(int id) const {
  return Get<EntityNotFoundException>(entities, id, "Entity");
}

std::shared_ptr<Property> UnlockableSystem::getPropertyById(int id) const {
  return Get<PropertyNotFoundException>(properties, id, "Property");
}

std::shared_ptr<Metric> UnlockableSystem::getMetricById(int id) const {
  return Get<MetricNotFoundException>(metrics, id, "Metric");
}

std::vector<std::shared_ptr<UnlockableSystem::Entity>> UnlockableSystem::getEntities() const {
  return All(entities);
}
std::vector<std::shared_ptr<Property>> UnlockableSystem::getProperties() const { return All(properties); }

int UnlockableSystem::getPropertyValue(int propertyId) const {
  return getPropertyById(propertyId)->getValue();
}

// Writes whatever it is given; only adding asks the rule.
void UnlockableSystem::setPropertyValue(int propertyId, int value) {
  getPropertyById(propertyId)->setValue(value);
}

void UnlockableSystem::addPropertyValue(int propertyId, int value) {
  const auto property = getPropertyById(propertyId);
  const int current = property->getValue();
  // A sum that doesn't fit wraps and so goes the wrong way, which the rule refuses.
  const int sum = static_cast<int>(static_cast<unsigned>(current) + static_cast<unsigned>(value));
  // Asked before the write, so a refused sum leaves the property as it was. Under
  // ActiveIfGreaterThan, 5 plus 3 is stored as 8, while 5 plus -3 throws.
  if (!property->getActivationRule().IsNewValueAllowed(current, sum)) {
    throw NotAllowedNewValueException(propertyId, value, current, sum);
  }
  property->setValue(sum);
}

void UnlockableSystem::addPropertiesValue(const std::vector<int>& propertiesIds, int value) {
  for (const int id : propertiesIds) getPropertyById(id);  // a missing one before anything changes
  // An id listed twice is added to twice. A sum that a rule refuses throws here, after the ids
  // before it have been written.
  for (const int id : propertiesIds) addPropertyValue(id, value);
}

// The matching ids are collected before the first value changes. If a metric feeds 10 and 11 and
// the cookies fit only 10, just 10 grows.
void UnlockableSystem::updateMetric(int id, int value, const std::vector<Cookie>& cookies) {
  for (const int property : findPropertiesByMetricId(id, cookies)) addPropertyValue(property, value);
}

void UnlockableSystem::updateMetricWithPreferedProperties(int metricId, int value,
                                                          const std::vector<Cookie>& cookies,
                                                          const std::vector<int>& preferredProperties) {
  for (const int property : findPropertiesByMetricId(metricId, cookies)) {
    // The preferred ids only narrow the choice: one that the metric doesn't feed is ignored, and
    // an empty list changes nothing.
    if (ArrayExtension::Contains(preferredProperties, property)) addPropertyValue(property, value);
  }
}

// An unknown metric throws, but an unknown property in its list is skipped, with a log entry if
// there is a logger. The result keeps the order of the metric's list.
std::vector<int> UnlockableSystem::findPropertiesByMetricId(int metricId,
                                                            const std::vector<Cookie>& cookies) const {
  std::vector<int> matching;
  for (const int id : getMetricById(metricId)->getProperties()) {
    const auto found = FindById(properties, id);
    if (found == properties.end()) {
      if (logger != nullptr) {
        logger->info({fmt::format("No property found for metric id '{0}' cookies '{1}'", metricId,
                                  ToString(cookies))});
      }
    } else if (cookiesMatcher->Match(found->second->getCookies(), cookies)) {
      matching.push_back(id);
    }
  }
  return matching;
}

// Returns each property that carries one of the tags, whether or not its value changed. Entities
// that are already unlocked stay so.
std::vector<std::shared_ptr<Property>> UnlockableSystem::resetProperties(
    const std::vector<std::string>& tags) {
  const auto tagged =
      ArrayExtension::Filter(getProperties(), [&](const auto& one) { return hasTag(*one, tags); });
  for (const auto& property : tagged) property->reset();
  return tagged;
}

// One tag in common is enough. An empty list of tags matches nothing, so resetting by it resets
// nothing.
bool UnlockableSystem::hasTag(const Property& property, const std::vector<std::string>& tags) {
  return std::any_of(tags.begin(), tags.end(),
                     [&](const auto& tag) { return ArrayExtension::Contains(property.getTags(), tag); });
}

// True for an entity that needs no properties, which therefore unlocks at its first check. Stops
// at the first inactive property, so an unknown id throws only if it is reached.
bool UnlockableSystem::areAllPropertiesActive(const Entity& entity) const {
  return std::all_of(entity.Properties().begin(), entity.Properties().end(),
                     [this](int id) { return getPropertyById(id)->isActive(); });
}

std::shared_ptr<UnlockableSystem::Entity> UnlockableSystem::checkEntityById(int entityId) {
  const auto entity = getEntityById(entityId);
  // Only locked entities are judged, so one that is unlocked stays so even when its properties
  // become inactive again.
  if (!entity->IsUnlocked()) entity->SetUnlocked(areAllPropertiesActive(*entity));
  return entity;
}

std::vector<std::shared_ptr<UnlockableSystem::Entity>> UnlockableSystem::checkEntities() {
  // Chooses first and unlocks after, so an unknown property id throws before any entity has
  // changed. Only the newly unlocked are returned: a second call with nothing changed in between
  // gives an empty list.
  const auto unlocked = ArrayExtension::Filter(
      getEntities(), [this](const auto& one) { return !one->IsUnlocked() && areAllPropertiesActive(*one); });
  for (const auto& entity : unlocked) entity->SetUnlocked(true);
  return unlocked;
}
