#pragma once

#include <string_view>
#include <vector>

#include "engine/rendering/mesh_renderer.h"
#include "engine/rendering/picture.h"

// Water: moves the points of the shapes on its object up and down, and can go through some pictures on them.
class Waves final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "Waves";

  float waveHeight = 0.31f;
  float speed = 1.18f;
  float waveLength = 2;  // the greater, the shorter the waves

  // What is different at each point.
  float randomHeight = 0.01f;
  float randomSpeed = 9;
  float noiseOffset = 20;

  // What the water is drawn over.
  std::string sortingLayer;
  int orderInLayer = 0;

  // The pictures on its material, each for so many seconds.
  bool UseSprites = false;
  std::vector<std::shared_ptr<Engine::Picture>> Sprites;
  std::shared_ptr<Engine::Material> SpriteMaterial;
  float SpriteFPS = 0.4f;

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;
  void Update() override;

 private:
  struct Vertex {
    glm::vec2 rest;
    float noiseHeight;
    float noiseSpeed;
  };
  Vertex VertexAt(const glm::vec2& point) const;
  float HeightAt(const Vertex& vertex, float time) const;
  void CycleSprites();

  Engine::Ref<Engine::MeshRenderer> mesh;
  std::vector<Vertex> vertices;  // of all shapes, in their order
  std::size_t SpriteFrame = 0;
  float spriteTimeLeft = 0;
};
