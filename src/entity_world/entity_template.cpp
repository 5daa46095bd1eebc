/*
 * Words the error for a tag that has no entity template.
 */
#include "entity_world/entity_template.h"

#include <fmt/format.h>

MissingEntityTemplateException::MissingEntityTemplateException(const std::string& tag)
    : Exception(fmt::format("EntityTemplate for the tag {} was not registered.", tag)) {}
