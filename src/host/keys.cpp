/*
 * Translates SDL's scancodes into the game's keys through a table of ranges, searched from top to
 * bottom. A scancode outside them gives nullopt, which the window passes over.
 */
#include "host/keys.h"

#include <SDL_scancode.h>

#include <algorithm>
#include <iterator>

namespace Host {
namespace {

using Engine::Key;

// Keys that follow one another in both.
struct Row {
  int scancode;
  Key key;
  int count = 1;
};

// A row may only span keys that are numbered without a gap in both enumerations. SDL puts 0 after
// 9, so the zeros have rows of their own. Two scancodes may share a key, as Escape's do. Backspace
// isn't here: the window hands it on as text.
constexpr Row ROWS[] = {
    {SDL_SCANCODE_A, Key::A, 26},
    {SDL_SCANCODE_1, Key::Digit1, 9},
    {SDL_SCANCODE_0, Key::Digit0},
    {SDL_SCANCODE_KP_1, Key::Keypad1, 9},
    {SDL_SCANCODE_KP_0, Key::Keypad0},
    {SDL_SCANCODE_KP_PERIOD, Key::KeypadPeriod},
    {SDL_SCANCODE_KP_ENTER, Key::KeypadEnter},
    {SDL_SCANCODE_F1, Key::F1, 12},
    {SDL_SCANCODE_LEFT, Key::Left},
    {SDL_SCANCODE_RIGHT, Key::Right},
    {SDL_SCANCODE_UP, Key::Up},
    {SDL_SCANCODE_DOWN, Key::Down},
    {SDL_SCANCODE_INSERT, Key::Insert},
    {SDL_SCANCODE_HOME, Key::Home},
    {SDL_SCANCODE_PAGEUP, Key::PageUp},
    {SDL_SCANCODE_ESCAPE, Key::Escape},
    {SDL_SCANCODE_AC_BACK, Key::Escape},
    {SDL_SCANCODE_RETURN, Key::Return},
    {SDL_SCANCODE_SPACE, Key::Space},
    {SDL_SCANCODE_MINUS, Key::Minus},
    {SDL_SCANCODE_COMMA, Key::Comma},
    {SDL_SCANCODE_PERIOD, Key::Period},
    {SDL_SCANCODE_SLASH, Key::Slash},
    {SDL_SCANCODE_LSHIFT, Key::LeftShift},
    {SDL_SCANCODE_RSHIFT, Key::RightShift},
    {SDL_SCANCODE_LCTRL, Key::LeftControl},
    {SDL_SCANCODE_RCTRL, Key::RightControl},
    {SDL_SCANCODE_LALT, Key::LeftAlt},
    {SDL_SCANCODE_RALT, Key::RightAlt},
};

}  // namespace

std::optional<Key> KeyAt(int scancode) {
  const auto holds = [&](const Row& row) {
    return scancode >= row.scancode && scancode < row.scancode + row.count;
  };
  const auto row = std::find_if(std::begin(ROWS), std::end(ROWS), holds);
  if (row == std::end(ROWS)) return std::nullopt;
  // For SDL_SCANCODE_C the row starts two earlier, at A, so the result is the key two after
  // Key::A.
  return static_cast<Key>(static_cast<int>(row->key) + scancode - row->scancode);
}

}  // namespace Host
