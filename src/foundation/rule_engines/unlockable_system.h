/*
 * Declares a rule engine whose entities, properties and metrics refer to each other by integer id
 * and not by pointer, so a link is followed by looking the id up. A metric names the properties
 * that it feeds, and cookies given with an update are compared with those of a property through a
 * replaceable matcher. An entity names the properties that it needs, and the check methods turn
 * their state into an unlocked flag. Definitions, matcher and logger are all state of one
 * UnlockableSystem object, so two systems share nothing unless a caller hands both the same
 * pointer.
 */
#pragma once

#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/exception.h"
#include "foundation/rule_engines/unlockable_property.h"

// A type for each kind of id lets a handler tell which lookup failed, while one that doesn't care
// can catch Engine::Exception for all three.
class EntityNotFoundException : public Engine::Exception {
  using Exception::Exception;
};
class PropertyNotFoundException : public Engine::Exception {
  using Exception::Exception;
};
class MetricNotFoundException : public Engine::Exception {
  using Exception::Exception;
};

// Carries the refused change as numbers, so that a handler can react without reading the message
// text. The added amount has no getter of its own.
class NotAllowedNewValueException : public Engine::Exception {
 public:
  // Four ints in a row: the compiler won't notice two that are swapped, so keep to the order
  // property, added, current, refused.
  NotAllowedNewValueException(int property, int added, int current, int refused);

  int getPropertyId() const { return propertyId; }
  int getCurrentValue() const { return currentValue; }
  int getNewValue() const { return newValue; }

 private:
  int propertyId;
  int currentValue;
  int newValue;
};

// Has no setters, so the id, the fed properties and the tags are fixed once it is built. The
// getters lend references that last only as long as the metric does.
class Metric {
 public:
  Metric(int metricId, std::vector<int> fedProperties, std::vector<std::string> metricTags)
      : id(metricId), properties(std::move(fedProperties)), tags(std::move(metricTags)) {}

  int getId() const { return id; }
  const std::vector<int>& getProperties() const { return properties; }
  const std::vector<std::string>& getTags() const { return tags; }

  std::string ToString() const;

 private:
  int id;
  std::vector<int> properties;
  std::vector<std::string> tags;
};

// The property's cookies come first and the metric's second. The order matters to a matcher that
// treats the two sides differently, for example one that accepts a subset.
class CookiesMatcher {
 public:
  virtual ~CookiesMatcher() = default;
  virtual bool Match(const std::vector<Cookie>& propertyCookies,
                     const std::vector<Cookie>& metricCookies) const = 0;
};

class DefaultCookiesMatcher final : public CookiesMatcher {
 public:
  bool Match(const std::vector<Cookie>& propertyCookies,
             const std::vector<Cookie>& metricCookies) const override {
    // Vector equality needs the same length and the same order: {a, b} doesn't match {b, a}. Two
    // empty lists do match, but a property without cookies doesn't match an update that brings
    // some.
    return propertyCookies == metricCookies;
  }
};

class Logger {
 public:
  virtual ~Logger() = default;
  virtual void info(const std::vector<std::string>& objects) = 0;
};

// A small rule engine: metrics add to properties, and an entity unlocks once all its properties are active.
class UnlockableSystem {
 public:
  class Entity {
   public:
    Entity(int entityId, std::vector<int> neededProperties, bool isUnlocked)
        : id(entityId), properties(std::move(neededProperties)), unlocked(isUnlocked) {}

    int Id() const { return id; }
    const std::vector<int>& Properties() const { return properties; }
    bool IsUnlocked() const { return unlocked; }
    // Accepts false as well, so the rule that an entity never locks again is up to the callers and
    // isn't kept here.
    void SetUnlocked(bool value) { unlocked = value; }

    std::string ToString() const;

   private:
    int id;
    std::vector<int> properties;
    bool unlocked;
  };

  // Each takes the place of an earlier one with the same id.
  std::shared_ptr<Entity> defineEntity(int id, std::vector<int> properties, bool unlocked);
  std::shared_ptr<Property> defineSyncedValueProperty(int id,
                                                      std::shared_ptr<SyncedValueProperty::Value> value,
                                                      std::shared_ptr<const ActivationRule> activationRule,
                                                      int activationValue, int initialValue,
                                                      std::vector<std::string> tags,
                                                      std::vector<Cookie> cookies);
  std::shared_ptr<Metric> defineMetric(int id, std::vector<int> properties, std::vector<std::string> tags);

  // Applies to the whole system, not to a single metric, and takes the place of the exact
  // comparison it starts with.
  void setCookiesMatcher(std::shared_ptr<const CookiesMatcher> matcher) {
    cookiesMatcher = std::move(matcher);
  }
  void setLogger(std::shared_ptr<Logger> newLogger) { logger = std::move(newLogger); }

  // An unknown id is a failure of its kind, here and below.
  std::shared_ptr<Entity> getEntityById(int id) const;
  std::shared_ptr<Property> getPropertyById(int id) const;
  std::shared_ptr<Metric> getMetricById(int id) const;
  // The vector is returned by value, so a caller may sort or clear it without disturbing the
  // system's own list.
  std::vector<std::shared_ptr<Entity>> getEntities() const;
  std::vector<std::shared_ptr<Property>> getProperties() const;

  int getPropertyValue(int propertyId) const;
  void setPropertyValue(int propertyId, int value);  // past the property's rule

  // NotAllowedNewValueException where the rule refuses; properties before the refusing one keep the new
  // value.
  void addPropertyValue(int propertyId, int value);
  // There is no rollback. If 2 refuses in {1, 2, 3}, then 1 has already been changed, and
  // repeating the whole call after catching the exception would add to it twice.
  void addPropertiesValue(const std::vector<int>& propertiesIds, int value);
  void updateMetric(int id, int value, const std::vector<Cookie>& cookies);
  void updateMetricWithPreferedProperties(int metricId, int value, const std::vector<Cookie>& cookies,
                                          const std::vector<int>& preferredProperties);

  // Those with one of the tags; gives the properties that it reset.
  std::vector<std::shared_ptr<Property>> resetProperties(const std::vector<std::string>& tags);
  // Static, so it can judge by its two arguments only and needs no system to be called.
  static bool hasTag(const Property& property, const std::vector<std::string>& tags);

  // Unlock what has all its properties active. An entity never locks again.
  std::shared_ptr<Entity> checkEntityById(int entityId);
  std::vector<std::shared_ptr<Entity>> checkEntities();  // gives those it unlocked

 private:
  // In the order in which the ids were first defined.
  template <class T>
  using ById = std::vector<std::pair<int, std::shared_ptr<T>>>;

  // Yields ids rather than properties, so its result has the form that addPropertiesValue takes.
  std::vector<int> findPropertiesByMetricId(int metricId, const std::vector<Cookie>& cookies) const;
  bool areAllPropertiesActive(const Entity& entity) const;

  // Pairs in a vector, not a map: the type itself doesn't keep ids unique. Redefining an id has to
  // replace the pointer in its existing pair, since a second pair would leave two answers for one
  // id and moving it would lose the order.
  ById<Entity> entities;
  ById<Property> properties;
  ById<Metric> metrics;
  // Starts with a matcher in place, so cookies can be compared before setCookiesMatcher is ever
  // called.
  std::shared_ptr<const CookiesMatcher> cookiesMatcher = std::make_shared<DefaultCookiesMatcher>();
  // Null until setLogger is called, unlike the matcher, so whatever logs has to test it first.
  std::shared_ptr<Logger> logger;
};
