#pragma once

#include <map>
#include <string>
#include <string_view>

#include "engine/math/color.h"
#include "engine/resources/resource_field.h"

namespace Engine {

class Picture;
class Renderer;

// How the flat shapes that are drawn with a material differ from the way their model was made.
struct Look {
  Color tint = Color::WHITE;
  Color flash = Color::WHITE;
  float gray = 0;        // from 0 to 1: how much of the colour is lost
  float flashValue = 0;  // from 0 to 1: how much the flash covers
  float size = 1;
  float shown = 1;  // how much of a line's length

  // What the colour tints, if anything. It is moved and repeated by so much of its size.
  const Picture* picture = nullptr;
  glm::vec2 pictureOffset{0};
  glm::vec2 pictureScale{1};

  Color Of(const Color& color) const;
  bool operator==(const Look&) const = default;
};

// Named properties that change how a model looks. A material has those that its file (".material") lists, and
// no others: setting one that it lacks does nothing, and reading it gives zero.
//
//   {
//     "colors": { "_MainColor": [1, 1, 1, 1], "_flashColor": [1, 1, 1, 1] },
//     "numbers": { "_flashValue": 0 },
//     "textures": { "_MainTex": { "picture": "Pictures/Water" } }
//   }
//
// These mean something to every drawing; others are kept for who knows them.
//   _MainColor   tints and fades
//   _Alpha       fades
//   _GrayScale   takes the colours away: 1 leaves only light and dark
//   _flashColor  covers the shapes by the part that _flashValue says
//   _Scale       grows the shapes around their object: 0 leaves them, -1 takes them away
//   _Cutoff      leaves out this part of lines, from their end: a ring shows progress
//   _MainTex     a picture that the shapes' colours tint; where it lies is said by the shapes
class Material final : public Resource {
 public:
  struct Texture {
    std::shared_ptr<Picture> picture;
    glm::vec2 offset{0};
    glm::vec2 scale{1};

    void Members(MemberList& members);
  };

  Material() = default;
  Material(const Material& other);  // a copy belongs to nobody yet
  Material& operator=(const Material&) = delete;

  static std::shared_ptr<Material> Read(const std::string& content);

  bool Has(std::string_view property) const;
  float GetNumber(std::string_view property) const;
  void SetNumber(std::string_view property, float value);
  Color GetColor(std::string_view property) const;
  void SetColor(std::string_view property, const Color& value);
  Texture* FindTexture(std::string_view property);

  Engine::Look Look() const;

  void Members(MemberList& members);

 private:
  friend class Renderer;

  std::map<std::string, float, std::less<>> numbers;
  std::map<std::string, Color, std::less<>> colors;
  std::map<std::string, Texture, std::less<>> textures;
  const Renderer* owner = nullptr;  // whose own copy it is; only compared
};

template <>
struct Mapping<std::shared_ptr<Material>> : ResourceField<Material> {};

}  // namespace Engine
