#include "engine/core/exception.h"

#include <cxxabi.h>
#include <dlfcn.h>
#include <execinfo.h>

#include <array>
#include <cstdlib>

#include "engine/core/type_name.h"

namespace Engine {
namespace {

std::string Demangled(const char* name) {
  int status = 0;
  const std::unique_ptr<char, decltype(&std::free)> text(abi::__cxa_demangle(name, nullptr, nullptr, &status),
                                                         &std::free);
  return status == 0 ? text.get() : name;
}

}  // namespace

std::string DebugName(const std::type_info& type) { return Demangled(type.name()); }

Exception::Exception(std::string text, std::exception_ptr wrappedCause)
    : message(std::move(text)), cause(std::move(wrappedCause)) {
  std::array<void*, 32> found;
  const int count = backtrace(found.data(), static_cast<int>(found.size()));
  // The first entry is this constructor.
  calls.assign(found.begin() + std::min(1, count), found.begin() + count);
}

std::string Exception::Trace() const {
  std::string text;
  for (void* const call : calls) {
    Dl_info info;
    const bool named = dladdr(call, &info) != 0 && info.dli_sname != nullptr;
    text += fmt::format("{}  at {}", text.empty() ? "" : "\n",
                        named ? Demangled(info.dli_sname) : fmt::format("{}", call));
  }
  if (cause != nullptr) {
    const Failure failure = Describe(cause);
    text += fmt::format("\nCaused by {}: {}\n{}", failure.type, failure.message, failure.trace);
  }
  return text;
}

Failure Describe(const std::exception& exception) {
  const auto* const ours = dynamic_cast<const Exception*>(&exception);
  return {DebugName(typeid(exception)), exception.what(), ours == nullptr ? "" : ours->Trace()};
}

Failure Describe(const std::exception_ptr& exception) {
  try {
    std::rethrow_exception(exception);
  } catch (const std::exception& failure) {
    return Describe(failure);
  } catch (...) {
    return {"unknown", "A value that is no exception was thrown", ""};
  }
}

}  // namespace Engine
