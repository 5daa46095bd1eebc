/*
 * Orders the effects on a character by number, so that two states compare by plain integer rank
 * and convert to and from the rank of a modifier. The helpers do these conversions and decide from
 * the state alone whether input is blocked. The table at the end pairs the states with their text.
 */
#pragma once

#include <limits>

#include "foundation/text/enum_names.h"

namespace Skills {

// The strongest effect that a character is under. The number is its rank, and that of the modifier that puts
// the character there.
enum class CharacterState {
  Default = 0,
  Stagger = 5,
  Stun = 10,
  Trip = 12,
  Launcher = 13,
  Blast = 14,
  Knockdown = 16,
  Shackle = 40,
  Ragdoll = 50,
  Vanish = 70,
  Immune = 80,
  // The largest int, so no modifier's rank can exceed it.
  Death = std::numeric_limits<int>::max()
};

namespace CharacterStateMethods {

constexpr int Rank(CharacterState state) { return static_cast<int>(state); }
// Looks nothing up: a rank without an enumerator, such as 11, gives a state that equals none of
// the named ones, and IsInputBlocked is then true for it.
constexpr CharacterState From(int rank) { return static_cast<CharacterState>(rank); }
constexpr bool IsInputBlocked(CharacterState state) {
  return state != CharacterState::Default && state != CharacterState::Immune;
}

}  // namespace CharacterStateMethods

}  // namespace Skills

// Nothing ties this list to the enum, so a new state needs its own row here.
template <>
inline constexpr std::pair<Skills::CharacterState, std::string_view> ENUM_NAMES<Skills::CharacterState>[] = {
    {Skills::CharacterState::Default, "Default"},     {Skills::CharacterState::Stagger, "Stagger"},
    {Skills::CharacterState::Stun, "Stun"},           {Skills::CharacterState::Trip, "Trip"},
    {Skills::CharacterState::Launcher, "Launcher"},   {Skills::CharacterState::Blast, "Blast"},
    {Skills::CharacterState::Knockdown, "Knockdown"}, {Skills::CharacterState::Shackle, "Shackle"},
    {Skills::CharacterState::Ragdoll, "Ragdoll"},     {Skills::CharacterState::Vanish, "Vanish"},
    {Skills::CharacterState::Immune, "Immune"},       {Skills::CharacterState::Death, "Death"},
};
