/*
 * Puts the tag for which no template was registered into the message and hands any causing
 * exception to the base class.
 */
#include "entity_world/templates/entity_template.h"

#include <fmt/format.h>

MissingEntityTemplateException::MissingEntityTemplateException(const std::string& tag,
                                                               std::exception_ptr wrappedCause)
    : Exception(fmt::format("EntityTemplate for the tag {} was not registered.", tag),
                std::move(wrappedCause)) {}
