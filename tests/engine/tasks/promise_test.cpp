/*
 * Checks how promises settle, chain and combine. Handlers run within Resolve or Reject, or at once
 * if the promise has already settled, so the tests compare `heard` right after each call and run
 * no frames. Exceptions in handlers become rejections that travel down the chain to the next
 * Catch, or to the log if there is none.
 */
#include "engine/tasks/promise.h"

#include <gmock/gmock.h>

#include "support/application_test.h"

namespace Engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class PromiseTest : public ApplicationTest {
 protected:
  // Hears how a promise ends, so that nothing is left unhandled.
  template <class T>
  void Follow(const Promise<T>& promise, const std::string& name) {
    promise.Catch([this, name](const std::exception_ptr& reason) {
      heard.push_back(name + " failed: " + Describe(reason).message);
    });
  }
  // Copies the text into the handler, which is called long after the argument has gone.
  auto Note(const std::string& what) {
    return [this, what] { heard.push_back(what); };
  }

  std::vector<std::string> heard;
};

TEST_F(PromiseTest, SettlesOnceAndCallsItsHandlersInOrder) {
  const Promise<int> promise;
  promise.Then([&](int value) { heard.push_back(fmt::format("first {}", value)); });
  promise.Then([&](int value) { heard.push_back(fmt::format("second {}", value)); });
  EXPECT_THAT(heard, IsEmpty());
  promise.Resolve(7);
  // The first outcome stands: neither the 8 nor the rejection below reaches a handler, and the
  // late one still gets 7.
  promise.Resolve(8);
  promise.Reject(Exception("too late"));
  promise.Then([&](int value) { heard.push_back(fmt::format("late {}", value)); });
  EXPECT_THAT(heard, ElementsAre("first 7", "second 7", "late 7"));
}

TEST_F(PromiseTest, AFailingHandlerRejectsOnlyItsOwnPromise) {
  const Promise<> promise;
  // The exception rejects the promise made by the first Then, passes over the second Then and
  // arrives at the Catch in Follow. The promise at the root stays resolved, so its other branch
  // runs as usual.
  Follow(promise.Then([]() { throw Exception("broken"); }).Then(Note("skipped")), "first");
  Follow(promise.Then(Note("healthy")), "second");
  promise.Resolve();
  EXPECT_TRUE(promise.IsResolved());
  EXPECT_THAT(heard, ElementsAre("first failed: broken", "healthy"));
}

TEST_F(PromiseTest, AHandlersPromiseIsWaitedFor) {
  const Promise<int> inner;
  const Promise<> outer;
  // The chain continues with the value of the returned promise, not with the promise itself.
  // Resolving `outer` runs the first handler only; the second waits for `inner`.
  outer.Then([&] { return inner; }).Then([&](int value) { heard.push_back(fmt::format("got {}", value)); });
  outer.Resolve();
  EXPECT_THAT(heard, IsEmpty());
  inner.Resolve(3);
  EXPECT_THAT(heard, ElementsAre("got 3"));
}

TEST_F(PromiseTest, AHandlerMayLetGoOfTheLastPromise) {
  auto promise = std::make_unique<Promise<std::string>>();
  // Destroys the promise while its Resolve is still calling handlers. The value and the handlers
  // that remain have to outlive it.
  promise->Then([&](const std::string&) { promise.reset(); });
  promise->Then([&](const std::string& value) { heard.push_back(value); });
  promise->Resolve("a text that is too long to lie in the string itself");
  EXPECT_THAT(heard, ElementsAre("a text that is too long to lie in the string itself"));
}

TEST_F(PromiseTest, AllKeepsTheOrderAndTakesTheFirstRejection) {
  // Makes three separate promises. Copies of one promise would share its outcome.
  const std::vector<Promise<int>> numbers(3);
  All(numbers).Then(
      [&](const std::vector<int>& values) { heard.push_back(fmt::format("{}", fmt::join(values, " "))); });
  // Settled in the order 20, 0, 10, but the values are handed over by position: 0 10 20.
  for (const int i : {2, 0, 1}) numbers[static_cast<std::size_t>(i)].Resolve(i * 10);
  EXPECT_THAT(heard, ElementsAre("0 10 20"));

  heard.clear();
  // With nothing to wait for, the result is resolved at once.
  All(std::vector<Promise<>>()).Then(Note("empty"));
  const std::vector<Promise<>> parts(2);
  Follow(All(parts), "all");
  // Settles the whole, so the later rejection of the part before it changes nothing.
  parts[1].Reject(Exception("second"));
  parts[0].Reject(Exception("first"));
  EXPECT_THAT(heard, ElementsAre("empty", "all failed: second"));
}

TEST_F(PromiseTest, ASequenceStartsEachStepWhenTheOneBeforeIsDone) {
  const Promise<> first;
  // The step keeps a copy of the promise. Copies share one state, so resolving `first` below also
  // settles what the step returned.
  const auto step = [&](const std::string& name, const Promise<>& promise) {
    return [this, name, promise] {
      heard.push_back(name);
      return promise;
    };
  };
  // The second step returns a promise that is already rejected, which ends the sequence: "third"
  // is never noted.
  Follow(Sequence({step("first", first),
                   step("second", Promise<>::Rejected(std::make_exception_ptr(Exception("no")))),
                   step("third", first)}),
         "sequence");
  EXPECT_THAT(heard, ElementsAre("first"));
  first.Resolve();
  EXPECT_THAT(heard, ElementsAre("first", "second", "sequence failed: no"));
}

TEST_F(PromiseTest, AnUnheardRejectionIsLoggedAndNothingElse) {
  { Promise<>::Rejected(std::make_exception_ptr(Exception("unheard"))); }
  EXPECT_THAT(TakeLog(), ElementsAre("exception: Engine::Exception: unheard"));
  {
    const Promise<> passedOn;
    // Makes a second promise that takes over the rejection. One line is logged for the pair, not
    // one for each.
    passedOn.Then(Note("never"));
    passedOn.Reject(Exception("passed on"));
  }
  EXPECT_THAT(TakeLog(), ElementsAre("exception: Engine::Exception: passed on"));
}

}  // namespace
}  // namespace Engine
