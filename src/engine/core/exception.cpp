#include "engine/core/exception.h"

#include <cxxabi.h>
#include <dlfcn.h>
#include <execinfo.h>

#include <array>
#include <cstddef>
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

// The function's name; where the program doesn't know it, the file and the place in it, for a debugger's
// tools.
std::string NameOfCall(const void* returnAddress) {
  // That is where the call goes on, which may be past the function's end already. The byte before is in the
  // call.
  const auto* const call = static_cast<const std::byte*>(returnAddress) - 1;
  Dl_info info;
  if (dladdr(call, &info) == 0) return fmt::format("{}", returnAddress);
  if (info.dli_sname != nullptr) return Demangled(info.dli_sname);
  return fmt::format("{}+{:#x}", info.dli_fname, call - static_cast<const std::byte*>(info.dli_fbase));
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
  for (const void* const call : calls)
    text += fmt::format("{}  at {}", text.empty() ? "" : "\n", NameOfCall(call));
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
