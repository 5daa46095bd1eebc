/*
 * Keeps a material's named properties and turns those with a known meaning into a Look, which then
 * works out the colours that shapes are painted in. The setters go through a lookup that doesn't
 * insert, so they can't add a property that the material lacks.
 */
#include "engine/rendering/material.h"

#include "engine/json/json.h"
#include "engine/rendering/picture.h"

namespace Engine {
namespace {

template <class Properties>
auto* FindProperty(Properties& properties, std::string_view name) {
  const auto found = properties.find(name);
  return found == properties.end() ? nullptr : &found->second;
}

}  // namespace

Color Look::Of(const Color& color) const {
  const float light = 0.3f * color.r + 0.59f * color.g + 0.11f * color.b;
  // The gray comes before the tint, so a shape that has lost its colours can still be tinted. Full
  // red at gray 1 first becomes 0.3 in each channel.
  const Color tinted = Mix(color, {light, light, light, color.a}, gray) * tint;
  Color covered = Mix(tinted, flash, std::clamp(flashValue, 0.0f, 1.0f));
  // The flash changes the colour only; a faded shape stays as faded as it was.
  covered.a = tinted.a;
  return covered;
}

// The owner is left out and stays null until a renderer claims the copy. The pictures in the
// textures are shared with the other material.
Material::Material(const Material& other)
    : Resource(other), numbers(other.numbers), colors(other.colors), textures(other.textures) {}

std::shared_ptr<Material> Material::Read(const std::string& content) {
  auto material = std::make_shared<Material>();
  MemberList members;
  material->Members(members);
  ReadMembers(ParseJson(content, UnknownMembers::Reject), members);
  return material;
}

bool Material::Has(std::string_view property) const {
  return numbers.contains(property) || colors.contains(property) || textures.contains(property);
}

float Material::GetNumber(std::string_view property) const {
  const float* const number = FindProperty(numbers, property);
  return number == nullptr ? 0 : *number;
}

void Material::SetNumber(std::string_view property, float value) {
  if (float* const number = FindProperty(numbers, property)) *number = value;
}

Color Material::GetColor(std::string_view property) const {
  const Color* const color = FindProperty(colors, property);
  return color == nullptr ? Color{} : *color;
}

void Material::SetColor(std::string_view property, const Color& value) {
  if (Color* const color = FindProperty(colors, property)) *color = value;
}

Material::Texture* Material::FindTexture(std::string_view property) {
  return FindProperty(textures, property);
}

Look Material::Look() const {
  Engine::Look look;
  if (const Color* const tint = FindProperty(colors, "_MainColor")) look.tint = *tint;
  if (const float* const alpha = FindProperty(numbers, "_Alpha")) look.tint.a *= *alpha;
  if (const Color* const flash = FindProperty(colors, "_flashColor")) look.flash = *flash;
  // A missing number reads as 0, which changes nothing in any of these. A _Scale of 0 gives the
  // size 1, and a _Cutoff of 0.25 shows 0.75 of a line.
  look.gray = std::clamp(GetNumber("_GrayScale"), 0.0f, 1.0f);
  look.flashValue = GetNumber("_flashValue");
  look.size = std::max(0.0f, 1 + GetNumber("_Scale"));
  look.shown = std::clamp(1 - GetNumber("_Cutoff"), 0.0f, 1.0f);
  if (const Texture* const texture = FindProperty(textures, "_MainTex")) {
    // A bare pointer: something has to keep the picture alive for as long as the look is used.
    look.picture = texture->picture.get();
    look.pictureOffset = texture->offset;
    look.pictureScale = texture->scale;
  }
  return look;
}

void Material::Texture::Members(MemberList& members) {
  members("picture", picture);
  members("offset", offset);
  members("scale", scale);
}

void Material::Members(MemberList& members) {
  members("numbers", numbers);
  members("colors", colors);
  members("textures", textures);
}

}  // namespace Engine
