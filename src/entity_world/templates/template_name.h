#pragma once

#include "foundation/text/enum_names.h"

// Which template builds a character or projectile. The name is the template's tag in the entity world.
enum class TemplateName { Hero, Monster, Boss, Projectile };

template <>
inline constexpr std::pair<TemplateName, std::string_view> ENUM_NAMES<TemplateName>[] = {
    {TemplateName::Hero, "Hero"},
    {TemplateName::Monster, "Monster"},
    {TemplateName::Boss, "Boss"},
    {TemplateName::Projectile, "Projectile"},
};
