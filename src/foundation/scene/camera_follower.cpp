/*
 * Moves a background by a share of the camera's movement each frame, and can carry a row of tiles
 * that wraps round the view. OnStarted records the camera's position and the offset, and
 * LateUpdate works from the differences to those records, then renews them.
 */
#include "foundation/scene/camera_follower.h"

#include "engine/scene/field_list.h"

void CameraFollower::Fields(Engine::FieldList& fields) {
  fields("offset", offset);
  fields("rate", rate);
  fields("infiniteScrolling", infiniteScrolling);
  fields("tilePrefab", tilePrefab);
  fields("tileWidth", tileWidth);
}

void CameraFollower::OnStarted() {
  camera = Engine::Camera::Main();
  lastPositionOfCamera = camera->Object().transform.Position();
  cachedOffset = offset;
  Object().transform.SetPosition(lastPositionOfCamera + offset);
  // Has to be settled before MakeTiles, which spaces the tiles by it.
  if (tileWidth == AS_WIDE_AS_THE_VIEW) tileWidth = ViewCorner({1, 1}).x - ViewCorner({0, 0}).x;
  if (infiniteScrolling) MakeTiles();
}

void CameraFollower::LateUpdate() {
  const glm::vec3 position = camera->Object().transform.Position();
  // The zero drops height: a camera move of (10, 4, 0) at rate 0.9 shifts by (9, 0, 0).
  const glm::vec3 shift = (position - lastPositionOfCamera) * rate * glm::vec3(1, 0, 1);
  // Only the change of offset is added, since the position already contains the old one: going
  // from 2 to 5 moves it by 3, once.
  Object().transform.SetPosition(Object().transform.Position() + shift + offset - cachedOffset);
  lastPositionOfCamera = position;
  cachedOffset = offset;
  if (infiniteScrolling) MoveTiles(shift);
}

// On the plane through the world's origin.
glm::vec3 CameraFollower::ViewCorner(const glm::vec2& corner) const {
  return camera->WorldPoint({corner, -camera->Object().transform.Position().z});
}

void CameraFollower::MakeTiles() {
  for (std::size_t i = 0; i < tiles.size(); ++i) {
    Engine::SceneObject& tile = Engine::Instantiate(tilePrefab->Root(), &Object());
    tile.name += std::to_string(i + 1);
    // Three tiles of width 20 lie at -20, 0 and 20. The cast comes before the subtraction because
    // an unsigned 0 - 1 would wrap to a huge number.
    tile.transform.SetLocalPosition({tileWidth * (static_cast<float>(i) - 1), 0, 0});
    tiles[i] = tile;
  }
}

// On top of what they move with their parent. One that has left the view goes to the other end.
void CameraFollower::MoveTiles(const glm::vec3& shift) {
  const float left = ViewCorner({0, 0}).x;
  const float right = ViewCorner({1, 1}).x;
  const float wayRound = tileWidth * static_cast<float>(tiles.size());
  for (const Engine::Ref<Engine::SceneObject>& tile : tiles) {
    glm::vec3 position = tile->transform.Position() + shift;
    if (position.x + tileWidth / 2 < left) position.x += wayRound;
    // Tests the position that the line above may have changed. With width 10 and a view from -5 to
    // 5, a tile at -11 goes to 19, is out of view there too, and comes back; one at -21 goes to 9
    // and stays.
    if (position.x - tileWidth / 2 > right) position.x -= wayRound;
    tile->transform.SetPosition(position);
  }
}
