#pragma once

#include <filesystem>
#include <glm/glm.hpp>
#include <memory>
#include <unordered_map>
#include <vector>

namespace Engine {

// The shapes of a font's characters. All lengths are in parts of the font's size.
class Font {
 public:
  // The game's own.
  static const Font& Standard(bool isBold);

  explicit Font(const std::filesystem::path& file);
  ~Font();
  Font(const Font&) = delete;
  Font& operator=(const Font&) = delete;

  struct Point {
    glm::vec2 place;    // from where the character stands on its line
    glm::vec2 outward;  // where it goes when the character gets an edge as wide as one font size
  };
  struct Glyph {
    float width = 0;  // as far as the next character
    // One closed line around all parts. On its way from one to another it goes back and forth.
    std::vector<Point> outline;
  };
  const Glyph& Find(char32_t character) const;

 private:
  struct Face;

  Glyph Read(char32_t character) const;

  std::unique_ptr<Face> face;
  mutable std::unordered_map<char32_t, Glyph> glyphs;  // those that were asked for
};

}  // namespace Engine
