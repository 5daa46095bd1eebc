/*
 * Small components that correct their object's transform each frame, or set up a renderer or
 * widget when they are created. Each works alone and shares no state with the others; their Fields
 * methods bind the public settings to names.
 */
#include "foundation/scene/attachments.h"

#include "engine/math/rotation.h"
#include "engine/scene/field_list.h"
#include "foundation/utils.h"

void RotateToFaceCamera::Update() {
  if (!camera) camera = Engine::Camera::Main();
  Engine::Transform& transform = Object().transform;
  glm::vec3 direction = camera->Object().transform.Position() - transform.Position();
  // Without the height the object stays upright: a camera at (3, 5, 4) from it gives the direction
  // (3, 0, 4).
  direction.y = 0;
  transform.SetForward(face == Dir::Front ? direction : -direction);
}

void RotateToFaceCamera::Fields(Engine::FieldList& fields) { fields("face", face); }

void RotationKeeper::LateUpdate() {
  // The field holds radians but the engine's function takes degrees, so a half pi goes in as 90.
  Object().transform.SetRotation(Engine::RotationFromDegrees(glm::degrees(rotation)));
}

void RotationKeeper::Fields(Engine::FieldList& fields) { fields("rotation", rotation); }

void WorldPositionDisplay::Update() { camera = Engine::Camera::Main(); }

void WorldPositionDisplay::LateUpdate() {
  if (target) Object().transform.SetPosition(target->transform.Position());
}

void WorldPositionDisplay::Fields(Engine::FieldList& fields) {
  fields("target", target);
  fields("worldPosition", worldPosition);
  fields("enableHandle", enableHandle);
  fields("color", color);
}

void RotationDisplay::Axis::Members(Engine::MemberList& members) {
  members("name", name);
  members("value", value);
  members("color", color);
  members("dragMode", dragMode);
}

void RotationDisplay::Fields(Engine::FieldList& fields) {
  fields("showBaseAxes", showBaseAxes);
  fields("axes", axes);
}

void SortingLayerHelper::OnCreated() {
  Engine::MeshRenderer& meshRenderer = Object().Require<Engine::MeshRenderer>();
  // Copied once on creation, so a later change to these fields doesn't reach the renderer.
  meshRenderer.sortingLayer = sortingLayer;
  meshRenderer.orderInLayer = orderInLayer;
}

void SortingLayerHelper::Fields(Engine::FieldList& fields) {
  fields("sortingLayer", sortingLayer);
  fields("orderInLayer", orderInLayer);
}

void BackGroundAutoResize::ExecuteScale() {
  using enum Engine::Widget::AspectSource;
  // An aspect of exactly 2 still takes Height. Nothing here repeats the choice when the screen
  // changes; that needs another call.
  widget->aspectSource = Utils::GetAspect() > 2 ? Width : Height;
}

void BackGroundAutoResize::Fields(Engine::FieldList& fields) { fields("widget", widget); }
