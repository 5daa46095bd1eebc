#pragma once

#include <memory>
#include <vector>

#include "engine/core/per_application.h"
#include "engine/rendering/renderer.h"
#include "foundation/gizmos/shape_renderers.h"

namespace Utils::Gizmos {

// A shape that is wanted for some seconds.
class DrawRequest {
 public:
  DrawRequest(std::shared_ptr<Shape> wantedShape, float seconds)
      : shape(std::move(wantedShape)), duration(seconds), timeToLive(seconds) {}

  const std::shared_ptr<Shape> shape;

  float TimeToLive() const { return timeToLive; }
  void SetTimeToLive(float value);

 private:
  float duration;
  float timeToLive;
};

// Draws the shapes that the code of a fight asks for over everything else in the world. Only developers see
// them, once they have switched them on. It is there from its first use in a scene until that ends.
class GizmosDrawer final : public Engine::Renderer {
 public:
  static GizmosDrawer& Instance();
  static inline const Engine::PerApplication<bool> isShown;

  void AddRequest(std::shared_ptr<DrawRequest> request);  // nothing for none
  void RemoveRequest(const std::shared_ptr<DrawRequest>& request);
  const std::vector<std::shared_ptr<DrawRequest>>& Requests() const { return requests; }

  void Update_(float dt);

  void Update() override;
  void Draw(Engine::Drawing& drawing) const override;

 private:
  std::vector<std::shared_ptr<DrawRequest>> requests;
  const std::map<std::type_index, ShapeRenderer> supportedRenderers = SupportedRenderers();
};

// The usual way to ask.
void Show(std::shared_ptr<Shape> shape, float seconds);

}  // namespace Utils::Gizmos
