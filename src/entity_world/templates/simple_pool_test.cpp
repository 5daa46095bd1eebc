/*
 * Tries the pool's refusals first, each on a new pool, and then lending, returning and lending
 * again on a shared one. An expectation that doesn't hold leaves no line in the log, so a failure
 * shows only as a missing "passed".
 */
#include "entity_world/templates/simple_pool_test.h"

#include "entity_world/templates/simple_pool.h"
#include "foundation/dlog.h"

namespace {

constexpr const char* PATH = "path/to/prefab";

void Expect(bool holds, std::string_view name) {
  if (holds) DLog::Log(fmt::format("{} passed", name));
}

// Only the engine's exceptions count as a refusal; others pass through to the caller.
template <class Use>
bool Fails(const Use& use) {
  SimplePool pool;
  try {
    use(pool);
    return false;
  } catch (const Engine::Exception&) {
    return true;
  }
}

// WarmUp isn't called, so the pool has a definition but no copies until the first Obtain.
SimplePool PoolOfOne() {
  SimplePool pool;
  pool.AddDefinition({"path", Engine::Template::Read(R"({"name": "Prefab"})")});
  return pool;
}

}  // namespace

void SimplePoolTest::OnStarted() {
  Expect(Fails([](SimplePool& pool) { pool.AddDefinition({}); }), "null path");
  Expect(Fails([](SimplePool& pool) { pool.AddDefinition({"", nullptr}); }), "empty path");
  Expect(Fails([](SimplePool& pool) { pool.AddDefinition({PATH, nullptr}); }), "null prefab");
  Expect(Fails([](SimplePool& pool) { pool.Obtain({}); }), "undefined-null");
  Expect(Fails([](SimplePool& pool) { pool.Obtain(""); }), "undefined-empty");
  Expect(Fails([](SimplePool& pool) { pool.Obtain(PATH); }), "undefined");
  Expect(PoolOfOne().Obtain("path").Object().IsActive(), "already defined");

  SimplePool pool = PoolOfOne();
  SimplePoolItem& first = pool.Obtain("path");
  Expect(&first != &pool.Obtain("path"), "Obtain2TimesShouldReturnDifferentItems");
  pool.Return(first);
  Expect(!first.Object().IsActive(), "ObtainAndReturn");
  // Two copies exist by now and only the first is free, so no third is made.
  Expect(&first == &pool.Obtain("path"), "ReObtainShouldBeTheSame");
}
