/*
 * Turns the shapes of a mesh into water. At creation each point's place at rest is stored with
 * noise of its own, and every Update works out the height anew from these and the clock, so errors
 * do not pile up. The stored points are matched to the shapes by order alone: no point may be
 * added, removed or moved in the order after creation.
 */
#include "battle_ui/effects/waves.h"

#include <cmath>
#include <random>

#include "engine/core/clock.h"
#include "engine/scene/field_list.h"
#include "foundation/not_null_reference.h"

void Waves::Fields(Engine::FieldList& fields) {
  fields("waveHeight", waveHeight);
  fields("speed", speed);
  fields("waveLength", waveLength);
  fields("randomHeight", randomHeight);
  fields("randomSpeed", randomSpeed);
  fields("noiseOffset", noiseOffset);
  fields("sortingLayer", sortingLayer);
  fields("orderInLayer", orderInLayer);
  fields("UseSprites", UseSprites);
  fields("Sprites", Sprites);
  fields("SpriteMaterial", SpriteMaterial);
  fields("SpriteFPS", SpriteFPS);
}

void Waves::OnCreated() {
  mesh = Object().Require<Engine::MeshRenderer>();
  mesh->sortingLayer = sortingLayer;
  mesh->orderInLayer = orderInLayer;
  for (const Engine::Shape& shape : mesh->shapes) {
    for (const glm::vec2& point : shape.points) vertices.push_back(VertexAt(point));
  }
}

// Chance that depends on nothing but the place: the water looks the same on every run.
Waves::Vertex Waves::VertexAt(const glm::vec2& point) const {
  constexpr float greatestSeed = 4e9f;
  const float x = point.x + noiseOffset;
  // The cap keeps the cast within 32 bits, beyond which it would be undefined. A point at x 1 with
  // an offset of 20 gives 441 + 400, a seed of 841.
  const float seed = std::min(x * x + noiseOffset * noiseOffset, greatestSeed);
  std::mt19937 random(static_cast<std::uint32_t>(seed));
  const auto draw = [&] { return static_cast<float>(random()) / static_cast<float>(std::mt19937::max()); };
  const float first = draw();
  const float second = draw();
  return {point, randomHeight * std::cos(first), randomSpeed * std::sin(second)};
}

void Waves::Update() {
  const float time = Engine::Clock::Current().Time();
  auto vertex = vertices.begin();
  for (Engine::Shape& shape : mesh->shapes) {
    for (glm::vec2& point : shape.points) {
      point.y = HeightAt(*vertex, time);
      ++vertex;
    }
  }
  if (UseSprites) CycleSprites();
}

float Waves::HeightAt(const Vertex& vertex, float time) const {
  const glm::vec2& rest = vertex.rest;
  // waveLength multiplies the place: at 2, points whose x + y differ by pi, about 3.14, rise and
  // fall together.
  const float wave = waveHeight * std::sin(time * speed + (rest.x + rest.y) * waveLength);
  // The noise never exceeds noiseHeight, so a randomHeight of 0.01 moves a point by 0.01 at most.
  return rest.y + wave + std::sin(vertex.noiseHeight * std::cos(time * vertex.noiseSpeed));
}

void Waves::CycleSprites() {
  spriteTimeLeft -= Engine::Clock::Current().DeltaTime();
  if (spriteTimeLeft > 0 || Sprites.empty()) return;
  // Added and not set, so that lateness is made up for: at -0.1 with 0.4 per picture, the next is
  // due in 0.3.
  spriteTimeLeft += SpriteFPS;
  NotNullReference::Check(SpriteMaterial, "SpriteMaterial");
  // Steps on before it shows, so the first change brings the second picture; a single one comes
  // round to itself.
  SpriteFrame = (SpriteFrame + 1) % Sprites.size();
  if (Engine::Material::Texture* const texture = SpriteMaterial->FindTexture("_MainTex")) {
    texture->picture = Sprites[SpriteFrame];
  }
}
