/*
 * Paints what cameras show onto a canvas. For each camera, the scene and then the widgets of its
 * layers are gathered in one drawing, whose outlines are carried over to canvas pixels and filled
 * there. The drawing and the outline buffer are reused, overwritten for each view and each piece,
 * and the canvas shows nothing new until Finish at the end.
 */
#include "engine/rendering/paint_screen.h"

#include "engine/camera/camera.h"
#include "engine/core/per_application.h"
#include "engine/rendering/draw_scene.h"
#include "engine/ui/layout/widget_list.h"
#include "engine/ui/panel.h"
#include "engine/ui/screen.h"

namespace Engine {
namespace {

const PerApplication<Drawing> drawnByCamera;        // only its memory lasts
const PerApplication<std::vector<glm::vec2>> line;  // likewise

void DrawWidget(const Widget& widget, Drawing& drawing) {
  std::size_t cuts = 0;
  // Starts at the widget's own object, so a window on it cuts too. Each window found adds four
  // cuts, which are counted to be taken back before the next widget; two windows make eight.
  for (const SceneObject* above = &widget.Object(); above != nullptr; above = above->Parent()) {
    const Widget* const window = Panel::WindowOn(*above);
    if (window == nullptr) continue;
    drawing.CutToBox(window->WorldPoint({0, 0}), window->WorldPoint({1, 0}), window->WorldPoint({0, 1}));
    cuts += 4;
  }
  widget.Draw(drawing);
  drawing.TakeBackCuts(cuts);
}

void PaintPieces(const Drawing& drawing, const Camera& camera, Canvas& canvas) {
  const auto place = [&](const glm::vec3& point) {
    const glm::vec2 onScreen = camera.ScreenPoint(point);
    // The screen counts from the bottom and the canvas from the top: at a height of 600, 100
    // becomes 500.
    return glm::vec2(onScreen.x, static_cast<float>(canvas.Height()) - onScreen.y);
  };
  // Without perspective, three steps say where everything lies.
  const glm::vec2 origin = place({0, 0, 0});
  const glm::mat3x2 steps(place({1, 0, 0}) - origin, place({0, 1, 0}) - origin, place({0, 0, 1}) - origin);
  std::vector<glm::vec2>& outline = *line;
  for (const Drawing::Piece& piece : drawing.Pieces()) {
    const std::span<const glm::vec3> points = drawing.Outline(piece);
    outline.resize(points.size());
    std::transform(points.begin(), points.end(), outline.begin(),
                   [&](const glm::vec3& point) { return origin + steps * point; });
    Paint paint = piece.paint;
    if (Pattern& pattern = paint.pattern; pattern.picture != nullptr) {
      // The corner is a place and needs the origin; width and height are directions and must go
      // without it.
      pattern.corner = {origin + steps * pattern.corner, 0};
      pattern.width = {steps * pattern.width, 0};
      pattern.height = {steps * pattern.height, 0};
    }
    canvas.Fill(outline, paint);
  }
}

void PaintView(const Camera& camera, const std::vector<const Widget*>& widgets, Canvas& canvas) {
  drawnByCamera->Clear();
  DrawScene(camera, *drawnByCamera);
  for (const Widget* const widget : widgets) {
    // A widget goes to the one camera that ForLayer names, so the views of other cameras leave it
    // out.
    if (Camera::ForLayer(widget->Object().Layer()) == &camera) DrawWidget(*widget, *drawnByCamera);
  }
  PaintPieces(*drawnByCamera, camera, canvas);
}

}  // namespace

void PaintScreen(Canvas& canvas) {
  const Screen& screen = Screen::Current();
  canvas.Clear(static_cast<int>(screen.width), static_cast<int>(screen.height));
  const std::vector<const Widget*>& widgets = WidgetList::Current().InDrawingOrder();
  for (const Camera* const camera : Camera::InDrawingOrder()) PaintView(*camera, widgets, canvas);
  canvas.Finish();
}

void PaintCamera(const Camera& camera, Canvas& canvas) {
  PaintView(camera, WidgetList::Current().InDrawingOrder(), canvas);
  canvas.Finish();
}

}  // namespace Engine
