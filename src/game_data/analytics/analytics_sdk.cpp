#include "game_data/analytics/analytics_sdk.h"

// On a thread of its own, as on a phone.
void DesktopAnalytics::CheckDependencies(std::function<void()> onChecked) {
  check = std::jthread(std::move(onChecked));
}
