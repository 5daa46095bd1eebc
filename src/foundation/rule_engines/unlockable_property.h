/*
 * Describes a property as a number with a threshold, and the rules that judge it. A
 * SyncedValueProperty keeps no number itself: it reads and writes through its Value, and isActive
 * puts the current number and the threshold to the rule at each call. Setting and resetting don't
 * ask the rule, so code that wants the direction of changes enforced has to call IsNewValueAllowed
 * before setValue.
 */
#pragma once

#include <memory>
#include <string>
#include <utility>
#include <variant>
#include <vector>

// What tells properties of one metric apart, such as a map's number or a weapon's name.
using Cookie = std::variant<int, std::string>;

std::string ToString(const std::vector<Cookie>& cookies);

// When a value counts as active, and which way it may move.
class ActivationRule {
 public:
  virtual ~ActivationRule() = default;
  virtual bool IsActive(int propertyValue, int activationValue) const = 0;
  virtual bool IsNewValueAllowed(int currentValue, int newValue) const = 0;
  virtual std::string ToString() const = 0;
};

class ActiveIfGreaterThan final : public ActivationRule {
 public:
  bool IsActive(int propertyValue, int activationValue) const override {
    // With a threshold of 10, 10 is still inactive and 11 is active.
    return propertyValue > activationValue;
  }
  // An unchanged value is allowed, so adding 0 passes.
  bool IsNewValueAllowed(int currentValue, int newValue) const override { return newValue >= currentValue; }
  std::string ToString() const override { return "ActiveIfGreaterThan{}"; }
};

class ActiveIfGreaterThanOrEqual final : public ActivationRule {
 public:
  bool IsActive(int propertyValue, int activationValue) const override {
    // With a threshold of 10, 10 itself is already active.
    return propertyValue >= activationValue;
  }
  bool IsNewValueAllowed(int currentValue, int newValue) const override { return newValue >= currentValue; }
  std::string ToString() const override { return "ActiveIfGreaterThanOrEqual{}"; }
};

class ActiveIfLessThan final : public ActivationRule {
 public:
  bool IsActive(int propertyValue, int activationValue) const override {
    return propertyValue < activationValue;
  }
  // For values that only fall: from 5, 4 is allowed, while 5 and 6 are refused.
  bool IsNewValueAllowed(int currentValue, int newValue) const override { return newValue < currentValue; }
  std::string ToString() const override { return "ActiveIfLessThan{}"; }
};

class Property {
 public:
  virtual ~Property() = default;
  virtual int getId() const = 0;
  virtual bool isActive() const = 0;
  virtual int getValue() const = 0;
  virtual void setValue(int value) = 0;
  virtual const std::vector<std::string>& getTags() const = 0;
  virtual const std::vector<Cookie>& getCookies() const = 0;
  virtual void reset() = 0;
  virtual const ActivationRule& getActivationRule() const = 0;
};

// Its value lives wherever its owner keeps it.
class SyncedValueProperty final : public Property {
 public:
  // Implemented by the owner of the number. Nothing read from it is cached, so a change the owner
  // makes shows at the next read.
  class Value {
   public:
    virtual ~Value() = default;
    virtual int get() const = 0;
    virtual void set(int value) = 0;
  };

  SyncedValueProperty(int propertyId, std::shared_ptr<Value> value,
                      std::shared_ptr<const ActivationRule> rule, int threshold, int initial,
                      std::vector<std::string> propertyTags, std::vector<Cookie> propertyCookies);

  int getId() const override { return id; }
  bool isActive() const override { return activationRule->IsActive(getValue(), activationValue); }
  int getValue() const override { return syncedValue->get(); }
  void setValue(int value) override { syncedValue->set(value); }
  const std::vector<std::string>& getTags() const override { return tags; }
  const std::vector<Cookie>& getCookies() const override { return cookies; }
  // Bypasses the rule, which would refuse the way back, such as from 8 to 0 under
  // ActiveIfGreaterThan.
  void reset() override { setValue(initialValue); }
  // Never null, as the constructor refuses that; the reference is good for as long as the property
  // lives.
  const ActivationRule& getActivationRule() const override { return *activationRule; }

  std::string ToString() const;

 private:
  int id;
  std::shared_ptr<Value> syncedValue;
  // Const and shared, so one rule object can serve many properties.
  std::shared_ptr<const ActivationRule> activationRule;
  int activationValue;
  int initialValue;
  std::vector<std::string> tags;
  std::vector<Cookie> cookies;
};
