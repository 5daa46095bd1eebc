/*
 * Checks when values kept per application are made and destroyed. Each is made at its first use
 * and goes with a restart or the end. Cache's destructor uses Service, so the lines in heard show
 * which went first and whether a new Service had to be made.
 */
#include "engine/core/per_application.h"

#include <gmock/gmock.h>

#include "support/application_test.h"

namespace Engine {
namespace {

using testing::ElementsAre;

std::vector<std::string> heard;

struct Service {
  Service() { heard.push_back("service"); }
  ~Service() { heard.push_back(fmt::format("service gone after {} calls", calls)); }

  int calls = 0;
};
const PerApplication<Service> service;

struct Cache {
  ~Cache() { ++service->calls; }
};
const PerApplication<Cache> cache;

using PerApplicationTest = ApplicationTest;

TEST_F(PerApplicationTest, AValueMayUseOthersAsItGoesWhicheverWasMadeFirst) {
  heard.clear();
  ++service->calls;
  *cache;
  Restart();
  // One call comes from the test, the second from the cache's destructor.
  EXPECT_THAT(heard, ElementsAre("service", "service gone after 2 calls"));

  // Here the service has gone already, so the cache finds a new one.
  heard.clear();
  *cache;
  ++service->calls;
  End();
  EXPECT_THAT(heard,
              ElementsAre("service", "service gone after 1 calls", "service", "service gone after 1 calls"));
  EXPECT_THROW(*service, NullReferenceException);
}

}  // namespace
}  // namespace Engine
