/*
 * Drives pipelines whose stages run one after another, each starting when the promise of the one
 * before resolves. AddStage lets a test decide when a stage ends, so the state between stages can
 * be examined; PlainStage ends at once. With a product, every stage receives the previous result;
 * without one, the pipeline resolves with itself. A rejected stage stops the run.
 */
#include "foundation/rule_engines/pipeline.h"

#include <gmock/gmock.h>

#include "support/application_test.h"

namespace {

using testing::ElementsAre;

struct AddStage : Stage<int> {
  explicit AddStage(int number) : added(number) {}
  std::string Name() const override { return fmt::format("Add {}", added); }
  Engine::Promise<int> Start(const int& product) override {
    received = product;
    return done;
  }
  // Adds to what Start received, so the stage must have been started first: 10 received and 1
  // added resolves with 11.
  void Finish() const { done.Resolve(received + added); }

  int added;
  // Marks a stage that has not started; the products used here are zero or more.
  int received = -1;
  Engine::Promise<int> done;
};

// Resolves with a shared pointer to itself, so it has to be owned by a shared_ptr before Start is
// called.
struct PlainStage : Stage<>, std::enable_shared_from_this<PlainStage> {
  std::string Name() const override { return "Plain"; }
  Engine::Promise<std::shared_ptr<Stage<>>> Start() override {
    return Engine::Promise<std::shared_ptr<Stage<>>>::Resolved(shared_from_this());
  }
};

struct PipelineTest : ApplicationTest {
  template <class T>
  static std::string FailureOf(const Engine::Promise<T>& promise) {
    // Stays empty unless the promise has already been rejected, because the handler writes to a
    // local that ends with this call.
    std::string message;
    promise.Catch([&](const std::exception_ptr& reason) { message = Engine::Describe(reason).message; });
    return message;
  }
};

TEST_F(PipelineTest, HandsTheProductFromStageToStage) {
  const auto pipeline = std::make_shared<Pipeline<int>>("Sum", true);
  const auto one = std::make_shared<AddStage>(1), two = std::make_shared<AddStage>(2);
  // This refusal leaves the pipeline usable: stages can still be added and a later start succeeds.
  EXPECT_EQ(FailureOf(pipeline->Start(0)), "Pipeline starts with no stages");
  pipeline->AddStage(one);
  // A null stage is skipped; the run below goes from one straight to two.
  pipeline->AddStage(nullptr);
  pipeline->AddStage(two);

  int sum = 0;
  pipeline->Start(10).Then([&](int product) { sum = product; });
  EXPECT_EQ(two->received, -1);
  one->Finish();
  EXPECT_EQ(two->received, 11);
  EXPECT_EQ(FailureOf(pipeline->Start(0)),
            "Cannot start pipepine 'Sum' because current state is 'Processing'");
  pipeline->AddStage(std::make_shared<AddStage>(3));  // too late for this run
  two->Finish();
  // 10 + 1 + 2 = 13, without the 3 that was added during the run.
  EXPECT_EQ(sum, 13);
  EXPECT_EQ(pipeline->State(), PipelineState::Finish);
  EXPECT_THAT(TakeLog(), ElementsAre("info: Pipeline 'Sum' stage 'Add 1' completed",
                                     "info: Pipeline 'Sum' stage 'Add 2' completed"));
}

TEST_F(PipelineTest, AFailedStageEndsItForGood) {
  const auto pipeline = std::make_shared<Pipeline<int>>("Sum", false);
  std::vector<std::shared_ptr<AddStage>> stages;
  for (const int number : {1, 2, 3}) {
    stages.push_back(std::make_shared<AddStage>(number));
    pipeline->AddStage(stages.back());
  }
  const auto result = pipeline->Start(0);
  stages[0]->Finish();
  stages[1]->done.Reject(Engine::Exception("no"));
  EXPECT_EQ(FailureOf(result), "no");
  EXPECT_EQ(stages[2]->received, -1);
  EXPECT_THAT(pipeline->CompletedStages(), ElementsAre(stages[0]));
  // A failure does not move the state on, and a pipeline in Processing refuses to start again.
  EXPECT_EQ(pipeline->State(), PipelineState::Processing);
}

TEST_F(PipelineTest, WithoutAProductItResolvesWithItself) {
  const auto pipeline = std::make_shared<Pipeline<>>("Steps", false);
  pipeline->AddStage(std::make_shared<PlainStage>());
  pipeline->AddStage(std::make_shared<PlainStage>());
  std::shared_ptr<Pipeline<>> finished;
  pipeline->Start().Then([&](const std::shared_ptr<Pipeline<>>& self) { finished = self; });
  // Both stages resolve immediately, so the whole run is over before Start returns and no frame is
  // needed.
  EXPECT_EQ(finished, pipeline);
  EXPECT_EQ(pipeline->CompletedStages().size(), 2);
}

}  // namespace
