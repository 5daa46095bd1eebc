#include <thread>

#include "engine/context/injection_binder.h"
#include "game_data/analytics/attribution_service.h"
#include "game_data/analytics/console_log_receiver.h"
#include "game_data/analytics/metrics_platform_dependent_service.h"
#include "support/application_test.h"

namespace {

using Lines = std::vector<std::string>;

const DungeonId NODE(4, 10, Difficulty::Normal);
const Metrics::Hero HERO{1, 7, 250, 30, 3600};
// Must list the same values as HERO, in the order in which they are written, because the log is
// compared as whole text.
const std::string HERO_LINES = "heroId : 1\nheroLevel : 7\nblood : 250\nsoul : 30\nplayTime : 3600\n";

class AnalyticsTest : public ApplicationTest {
 protected:
  const std::shared_ptr<Engine::InjectionBinder> entryBinder = std::make_shared<Engine::InjectionBinder>();
};

TEST_F(AnalyticsTest, EventsSayWhatWhoAndWhere) {
  Metrics metrics;
  // A null receiver has to be ignored, or the events below would fail on it.
  metrics.AddReceiver(nullptr);
  metrics.AddReceiver(std::make_shared<ConsoleLogReceiver>());

  metrics.Coreloop_.SendUpgradeEquipment(EquipmentType::Weapon, Rarity::Common, HERO);
  metrics.Coreloop_.SendSellEquipment(EquipmentType::Ring, Rarity::Legendary, HERO);
  EXPECT_EQ(
      TakeLog(),
      (Lines{"info: Event: Coreloop_UpgradeEquipment\n" + HERO_LINES + "type : Weapon\nrarity : Common\n",
             "info: Event: Coreloop_SellEquipment\n" + HERO_LINES + "type : Ring\nrarity : Legendary\n"}));

  metrics.PlayerProgress_.QueueLevelUp(NODE, HERO);
  metrics.PlayerProgress_.QueueFirstTimeReward(NODE, HERO);
  metrics.PlayerProgress_.QueueWinNodeFirstTime(NODE, 3, HERO);
  // 93 seconds are 1.55 minutes, which appear as 1.6 in the log.
  metrics.PlayerProgress_.QueueWinNode(NODE, 93, HERO);
  EXPECT_EQ(TakeLog(), Lines{});
  metrics.SendQueuedMetrics();
  const std::string where = HERO_LINES + "node : node_4_10_Normal\n";
  EXPECT_EQ(TakeLog(), (Lines{"info: Event: PlayerProgress_LevelUp\n" + where,
                              "info: Event: PlayerProgress_GetFirstTimeReward\n" + where,
                              "info: Event: PlayerProgress_WinNodeFirstTime\n" + where + "tryCount : 3\n",
                              "info: Event: PlayerProgress_WinNode\n" + where + "battleTime : 1.6\n"}));
  // The first call emptied the queue, so nothing is sent twice.
  metrics.SendQueuedMetrics();
  EXPECT_EQ(TakeLog(), Lines{});
}

TEST_F(AnalyticsTest, ABattleIsToldInMinutesWithHalvesToTheEvenDigit) {
  struct Minutes final : Receiver {
    void Obtain(const Metrics::Metric& metric) override {
      // Relies on the battle time being the last entry and stored as a double; std::get throws for
      // any other type.
      values.push_back(std::get<double>(metric.second.Entries().back().second));
    }
    std::vector<double> values;
  };
  const auto minutes = std::make_shared<Minutes>();
  Metrics metrics;
  metrics.AddReceiver(minutes);
  // In minutes these are 1.55, 1.5, 1.45 and 0. The two halves go to the even digit, up to 1.6 and
  // down to 1.4, so rounding them both upwards would fail on 87.
  for (const int seconds : {93, 90, 87, 0}) metrics.PlayerProgress_.QueueWinNode(NODE, seconds, HERO);
  metrics.SendQueuedMetrics();
  EXPECT_EQ(minutes->values, (std::vector{1.6, 1.5, 1.4, 0.0}));
}

TEST_F(AnalyticsTest, AFailedEventIsLoggedAndTheOthersFollow) {
  struct FailsOnce final : Receiver {
    void Obtain(const Metrics::Metric&) override {
      // Counts first, so the failed event is included in the three. It is not put back into the
      // queue either: the second SendQueuedMetrics would otherwise raise the count to four.
      if (++count == 2) throw Engine::Exception("no network");
    }
    int count = 0;
  };
  const auto receiver = std::make_shared<FailsOnce>();
  Metrics metrics;
  metrics.AddReceiver(receiver);
  for (int i = 0; i < 3; ++i) metrics.PlayerProgress_.QueueLevelUp(NODE, HERO);
  metrics.SendQueuedMetrics();
  metrics.SendQueuedMetrics();
  EXPECT_EQ(receiver->count, 3);
  EXPECT_EQ(TakeLog().size(), 1);
}

// Answers when the test says so, from another thread.
struct PhoneAnalytics final : AnalyticsSdk {
  explicit PhoneAnalytics(bool hasWhatItNeeds) : complete(hasWhatItNeeds) {}

  // Only stores the callback; the test decides when and on which thread it is called.
  void CheckDependencies(std::function<void()> onChecked) override { answer = std::move(onChecked); }
  bool HasDependencies() const override { return complete; }
  void LogEvent(const Metrics::Metric& metric) override { events.push_back(metric.first); }

  bool complete;
  std::function<void()> answer;
  Lines events;
};

TEST_F(AnalyticsTest, TheCheckIsHandedToTheMainThreadBeforeAnythingIsBound) {
  for (const bool available : {true, false}) {
    const auto phone = std::make_shared<PhoneAnalytics>(available);
    // The service is a temporary and is gone before the answer arrives, so the callback can't
    // depend on it.
    const auto ready = MetricsPlatformDependentService(entryBinder, phone).InitForAndroidOrIos();
    // After join the callback has finished, yet the promise is still pending: it only handed its
    // work over to the main thread, which gets to it in the next frame.
    std::thread(phone->answer).join();
    EXPECT_TRUE(ready.IsPending());

    RunFrames(1);
    EXPECT_TRUE(ready.IsResolved());
    EXPECT_EQ(entryBinder->Get<AnalyticsAvailability>()->IsAvailable(), available);
    // This binder is shared by both rounds, so the second round has to replace the Metrics of the
    // first. Without the dependencies the phone gets no events.
    Engine::InjectionBinder::CrossContext().Get<Metrics>()->Coreloop_.SendSellEquipment(EquipmentType::Ring,
                                                                                        Rarity::Common, HERO);
    EXPECT_EQ(phone->events.size(), available ? 1 : 0);
  }
}

TEST_F(AnalyticsTest, OnADesktopEventsGoToTheLog) {
  // No SDK is passed in, and the promise still resolves after a frame. The one log line then shows
  // that a receiver writing to the log was set up.
  const auto ready = MetricsPlatformDependentService(entryBinder).InitForAndroidOrIos();
  RunFrames(1);
  EXPECT_TRUE(ready.IsResolved());
  const auto metrics = Engine::InjectionBinder::CrossContext().Get<Metrics>();
  metrics->Coreloop_.SendSellEquipment(EquipmentType::Ring, Rarity::Common, HERO);
  EXPECT_EQ(TakeLog().size(), 1);
}

TEST_F(AnalyticsTest, TheApplicationCanEndBeforeTheCheck) {
  const auto phone = std::make_shared<PhoneAnalytics>(true);
  MetricsPlatformDependentService(entryBinder, phone).InitForAndroidOrIos();
  // The answer comes when there is no main loop left to hand it to. The test has no expectation of
  // its own and passes if the late call does no harm.
  End();
  std::thread(phone->answer).join();
}

TEST_F(AnalyticsTest, TheAttributionStartsWithThePublishersKeys) {
  struct Attribution final : AttributionSdk {
    void Init(const std::string& developerKey, const std::string& applicationId) override {
      calls.push_back("init " + developerKey + " " + applicationId);
    }
    void Start(const std::string& developerKey, const std::string& callbackObject) override {
      calls.push_back("start " + developerKey + " " + callbackObject);
    }
    Lines calls;
  };
  const auto sdk = std::make_shared<Attribution>();
  // The asset does not exist yet, but the service still resolves and calls the SDK, first Init and
  // then Start.
  EXPECT_TRUE(AttributionService(sdk).InitForAndroidOrIos().IsResolved());
  WriteAsset("Config/Attribution.json",
             R"({"developerKey": "key", "applicationId": "app", "callbackObject": "object"})");
  // A new service picks up the file written in between. The application id goes to Init only and
  // the callback object to Start only, while both get the developer key.
  AttributionService(sdk).InitForAndroidOrIos();
  EXPECT_EQ(sdk->calls, (Lines{"init  ", "start  ", "init key app", "start key object"}));
}

}  // namespace
