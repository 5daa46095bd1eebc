/*
 * Throws the two failures of the entry templates, for writing a null and for reading a missing
 * entry, naming the entry.
 */
#include "entity_world/templates/template_args.h"

#include <fmt/format.h>

void TemplateArgs::FailNullSet(const char* name) {
  throw Engine::NullReferenceException(fmt::format("Attempt to set null entry of name: '{}'", name));
}

void TemplateArgs::FailNullEntry(const char* name) {
  throw Engine::NullReferenceException(fmt::format("Null entry of name: '{}'", name));
}
