/*
 * Reads characters from a font file with FreeType and turns each into one closed line of points,
 * with the direction in which an edge would move every point. Find reads a character when it is
 * first asked for and keeps it. Read lets FreeType walk the outline through the callbacks of
 * OutlineReader, then AddContour cleans each contour and joins it to those before. Find is const
 * but fills the map and uses the face's one glyph slot, so calls on the same font must not
 * overlap.
 */
#include "engine/ui/pictures/font.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H

#include "engine/core/exception.h"

namespace Engine {
namespace {

using Contour = std::vector<glm::vec2>;

constexpr int CURVE_STEPS = 4;
constexpr float LONGEST_OUTWARD = 2;  // of a sharp corner's point
constexpr float NO_LENGTH = 1e-5f;

// Points to the right of the way, one long: from (0, 0) to (1, 0) it is (0, -1). Two equal points
// give zero instead of a division by zero.
glm::vec2 Normal(const glm::vec2& from, const glm::vec2& to) {
  const glm::vec2 way = to - from;
  return glm::vec2(way.y, -way.x) / std::max(glm::length(way), NO_LENGTH);
}

struct OutlineReader {
  std::vector<Contour> contours;
  float unit;  // of the font's design

  glm::vec2 Place(const FT_Vector* point) const {
    return glm::vec2(static_cast<float>(point->x), static_cast<float>(point->y)) / unit;
  }
  // The start is the last point already in the contour, so the steps begin at 1; the last one
  // lands on d.
  void Curve(const glm::vec2& b, const glm::vec2& c, const glm::vec2& d) {
    const glm::vec2 a = contours.back().back();
    for (int step = 1; step <= CURVE_STEPS; ++step) {
      const float t = static_cast<float>(step) / CURVE_STEPS, s = 1 - t;
      contours.back().push_back(s * s * s * a + 3 * s * s * t * b + 3 * s * t * t * c + t * t * t * d);
    }
  }

  // FreeType hands the reader back as a plain pointer. The callbacks return 0, as anything else
  // would end the walk.
  static OutlineReader& Of(void* reader) { return *static_cast<OutlineReader*>(reader); }
  static int MoveTo(const FT_Vector* to, void* reader) {
    Of(reader).contours.push_back({Of(reader).Place(to)});
    return 0;
  }
  static int LineTo(const FT_Vector* to, void* reader) {
    Of(reader).contours.back().push_back(Of(reader).Place(to));
    return 0;
  }
  static int QuadraticTo(const FT_Vector* control, const FT_Vector* to, void* reader) {
    const glm::vec2 start = Of(reader).contours.back().back();
    const glm::vec2 middle = Of(reader).Place(control), end = Of(reader).Place(to);
    // The same curve as a cubic: its control points lie two thirds of the way from each end to the
    // single one.
    Of(reader).Curve(glm::mix(start, middle, 2.0f / 3), glm::mix(end, middle, 2.0f / 3), end);
    return 0;
  }
  static int CubicTo(const FT_Vector* first, const FT_Vector* second, const FT_Vector* to, void* reader) {
    Of(reader).Curve(Of(reader).Place(first), Of(reader).Place(second), Of(reader).Place(to));
    return 0;
  }
};

// The side on which nothing is filled lies to the right of the way around.
void AddContour(Contour& contour, std::vector<Font::Point>& outline) {
  const auto isSame = [](const glm::vec2& a, const glm::vec2& b) { return glm::distance(a, b) < NO_LENGTH; };
  // Equal neighbours have no direction between them and would spoil the corner.
  contour.erase(std::unique(contour.begin(), contour.end(), isSame), contour.end());
  while (contour.size() > 1 && isSame(contour.front(), contour.back())) contour.pop_back();
  const std::size_t count = contour.size();
  const std::size_t first = outline.size();
  for (std::size_t i = 0; i < count; ++i) {
    // Adding count first keeps the unsigned index from going below zero at the first point.
    const glm::vec2 before = Normal(contour[(i + count - 1) % count], contour[i]);
    const glm::vec2 after = Normal(contour[i], contour[(i + 1) % count]);
    // Moves both adjoining sides outward by one. Right and then up has the normals (0, -1) and (1,
    // 0), which gives (1, -1), 1.41 long. Sharper turns give longer corners, hence the limit.
    const glm::vec2 corner = (before + after) / std::max(1 + glm::dot(before, after), NO_LENGTH);
    const float length = glm::length(corner);
    outline.push_back({contour[i], length > LONGEST_OUTWARD ? corner * (LONGEST_OUTWARD / length) : corner});
  }
  // Closes the contour, then returns to the very first point. The way to a later contour and the
  // way back are the same line in opposite directions, so they enclose nothing.
  const Font::Point start = outline[first];
  const Font::Point home = outline.front();
  outline.push_back(start);
  if (first > 0) outline.push_back(home);
}

}  // namespace

struct Font::Face {
  FT_Library library = nullptr;
  FT_Face face = nullptr;

  // This also frees the face, which belongs to the library.
  ~Face() { FT_Done_FreeType(library); }
};

const Font& Font::Standard(bool isBold) {
  // Both fonts are read at the first call, whichever is asked for, and stay until the program
  // ends.
  static const Font normal(std::filesystem::path(FONT_FOLDER) / "Mplus1-Medium.otf");
  static const Font bold(std::filesystem::path(FONT_FOLDER) / "Mplus1-ExtraBold.otf");
  return isBold ? bold : normal;
}

Font::Font(const std::filesystem::path& file) : face(std::make_unique<Face>()) {
  if (FT_Init_FreeType(&face->library) != 0 ||
      FT_New_Face(face->library, file.c_str(), 0, &face->face) != 0) {
    throw ArgumentException(fmt::format("The font '{}' can't be read", file.string()));
  }
}

// Stands here because the unique_ptr needs the whole of Face to delete it.
Font::~Font() = default;

const Font::Glyph& Font::Find(char32_t character) const {
  const auto found = glyphs.find(character);
  // References into an unordered_map outlast later insertions, so a caller may keep a glyph while
  // others are read.
  return found != glyphs.end() ? found->second : glyphs.emplace(character, Read(character)).first->second;
}

// What the font doesn't have is shown by its sign for that.
Font::Glyph Font::Read(char32_t character) const {
  Glyph glyph;
  // Unscaled, everything comes in the font's design units, which unit turns into parts of the font
  // size. On failure the glyph stays empty and without width, and Find keeps it like that.
  if (FT_Load_Char(face->face, character, FT_LOAD_NO_SCALE) != 0) return glyph;
  const FT_GlyphSlot slot = face->face->glyph;
  OutlineReader reader{.contours = {}, .unit = static_cast<float>(face->face->units_per_EM)};
  glyph.width = static_cast<float>(slot->metrics.horiAdvance) / reader.unit;

  // TrueType outlines have their filled side on the right. Reversed, they have it on the left, as
  // AddContour needs for outward to point away from the character.
  if (FT_Outline_Get_Orientation(&slot->outline) == FT_ORIENTATION_TRUETYPE) {
    FT_Outline_Reverse(&slot->outline);
  }
  const FT_Outline_Funcs steps{
      OutlineReader::MoveTo, OutlineReader::LineTo, OutlineReader::QuadraticTo, OutlineReader::CubicTo, 0, 0};
  FT_Outline_Decompose(&slot->outline, &steps, &reader);
  for (Contour& contour : reader.contours) AddContour(contour, glyph.outline);
  return glyph;
}

}  // namespace Engine
