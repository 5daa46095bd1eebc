#pragma once

#include <fmt/format.h>

#include <memory>

#include "engine/core/exception.h"
#include "engine/core/type_name.h"

namespace Skills {

// A configured record as the class that handles its kind. The data states both, so they may not match: then
// this fails.
template <class Record, class Base>
std::shared_ptr<const Record> RecordAs(const std::shared_ptr<Base>& record) {
  if (auto found = std::dynamic_pointer_cast<const Record>(record)) return found;
  throw Engine::InvalidCastException(fmt::format("The record isn't a {}", Engine::DebugName(typeid(Record))));
}

}  // namespace Skills
