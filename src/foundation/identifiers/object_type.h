/*
 * Lists the kinds of world objects and pairs each with its name as text.
 */
#pragma once

#include "foundation/text/enum_names.h"

// What an object of the game's world is.
enum class ObjectType {
  // Comes first and so is 0, which a value-initialized ObjectType therefore equals.
  Undefined,
  Hero,
  Pet,
  Monster,
  Boss,
  Clone,
  Projectile,
  Trap,
  Background,
  Midground,
  Foreground,
  Item,
  Powerup,
  Obstacle
};

// A new kind needs its own pair here too, as nothing derives the names from the enum.
template <>
inline constexpr std::pair<ObjectType, std::string_view> ENUM_NAMES<ObjectType>[] = {
    {ObjectType::Undefined, "Undefined"},
    {ObjectType::Hero, "Hero"},
    {ObjectType::Pet, "Pet"},
    {ObjectType::Monster, "Monster"},
    {ObjectType::Boss, "Boss"},
    {ObjectType::Clone, "Clone"},
    {ObjectType::Projectile, "Projectile"},
    {ObjectType::Trap, "Trap"},
    {ObjectType::Background, "Background"},
    {ObjectType::Midground, "Midground"},
    {ObjectType::Foreground, "Foreground"},
    {ObjectType::Item, "Item"},
    {ObjectType::Powerup, "Powerup"},
    {ObjectType::Obstacle, "Obstacle"},
};
