/*
 * Checks how metrics raise property values and how those unlock entities. A metric update reaches
 * the properties it lists whose cookies match; rules compare the values with thresholds, and an
 * entity unlocks once all its properties are active. Definitions come first, since updates and
 * checks look things up by id. Unlocking outlasts a reset of the values.
 */
#include "foundation/rule_engines/unlockable_system.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using testing::ThrowsMessage;

struct PlainValue : SyncedValueProperty::Value {
  int get() const override { return value; }
  void set(int newValue) override { value = newValue; }
  int value = 0;
};

struct UnlockableSystemTest : testing::Test {
  // All properties share the tag "daily", by which the reset test picks them.
  void Define(int id, std::shared_ptr<ActivationRule> rule, int threshold, std::vector<Cookie> cookies = {}) {
    system.defineSyncedValueProperty(id, std::make_shared<PlainValue>(), std::move(rule), threshold, 0,
                                     {"daily"}, std::move(cookies));
  }

  UnlockableSystem system;
};

TEST_F(UnlockableSystemTest, MetricsFeedTheMatchingPropertiesUntilTheirEntityUnlocks) {
  Define(1, std::make_shared<ActiveIfGreaterThanOrEqual>(), 5, {1, "a"});
  Define(2, std::make_shared<ActiveIfGreaterThan>(), 5, {1, "a"});
  // The text "1" is not the number 1, so updates with the cookies {1, "a"} pass this property by.
  Define(3, std::make_shared<ActiveIfGreaterThan>(), 0, {"1", "a"});
  // Property 99 is not defined; the update skips it without an error.
  system.defineMetric(7, {1, 2, 3, 99}, {});
  system.defineEntity(10, {1, 2}, false);
  system.defineEntity(11, {1}, false);

  system.updateMetric(7, 5, {1, "a"});
  EXPECT_EQ(system.getPropertyValue(3), 0);
  // Both values are now 5. That satisfies at least 5 but not more than 5, so entity 11 unlocks
  // while 10 still waits for property 2.
  EXPECT_THAT(system.checkEntities(), ElementsAre(system.getEntityById(11)));
  EXPECT_FALSE(system.checkEntityById(10)->IsUnlocked());

  // Preferring property 2 takes it from 5 to 6, past its threshold, while property 1 stays at 5.
  system.updateMetricWithPreferedProperties(7, 1, {1, "a"}, {2});
  EXPECT_EQ(system.getPropertyValue(1), 5);
  EXPECT_TRUE(system.checkEntityById(10)->IsUnlocked());

  EXPECT_EQ(system.resetProperties({"daily"}).size(), 3);
  EXPECT_EQ(system.getPropertyValue(1), 0);
  EXPECT_TRUE(system.checkEntityById(10)->IsUnlocked());
}

TEST_F(UnlockableSystemTest, RulesRefuseTheWrongDirection) {
  Define(1, std::make_shared<ActiveIfGreaterThan>(), 0);
  Define(2, std::make_shared<ActiveIfLessThan>(), 0);
  system.addPropertyValue(1, 0);
  // Adding zero is accepted by the greater-than rule but refused by the less-than rule.
  EXPECT_THROW(system.addPropertyValue(2, 0), NotAllowedNewValueException);
  system.setPropertyValue(1, INT_MAX);
  // The sum would not fit in an int, and it is refused rather than wrapped around.
  EXPECT_THROW(system.addPropertyValue(1, 1), NotAllowedNewValueException);

  EXPECT_THROW(system.addPropertiesValue({2, 99}, -1), PropertyNotFoundException);
  // The unknown id 99 fails the whole call before property 2 is touched, though -1 alone is a step
  // it could take.
  EXPECT_EQ(system.getPropertyValue(2), 0);
}

TEST_F(UnlockableSystemTest, SaysWhatIsWrong) {
  struct Notes : Logger {
    void info(const std::vector<std::string>& objects) override { text += objects.at(0); }
    std::string text;
  };
  const auto notes = std::make_shared<Notes>();
  system.setLogger(notes);
  // The metric lists just an undefined property, so its update reaches nothing and is noted in the
  // log instead of throwing.
  system.defineMetric(7, {99}, {});
  system.updateMetric(7, 1, {1, "a"});
  EXPECT_EQ(notes->text, "No property found for metric id '7' cookies '[1, a]'");

  Define(2, std::make_shared<ActiveIfLessThan>(), 0);
  EXPECT_THAT([&] { system.addPropertyValue(2, 3); },
              ThrowsMessage<NotAllowedNewValueException>("Property id '2' value '3'"));
  EXPECT_THAT([&] { system.getEntityById(5); }, ThrowsMessage<EntityNotFoundException>("Entity id 5"));
  EXPECT_THAT([&] { system.updateMetric(5, 1, {}); }, ThrowsMessage<MetricNotFoundException>("Metric id 5"));
  EXPECT_THAT([&] { Define(3, nullptr, 0); },
              ThrowsMessage<Engine::NullReferenceException>("Activation rule cannot be null"));
}

}  // namespace
