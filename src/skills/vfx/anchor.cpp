/*
 * Keeps a copy of attachment at its object. LateUpdate makes the copy when first enabled and
 * places it anew on each enabled call; OnDestroyed removes it, because it doesn't lie under the
 * object.
 */
#include "skills/vfx/anchor.h"

#include "engine/scene/field_list.h"

void Anchor::Fields(Engine::FieldList& fields) {
  fields("attachment", attachment);
  fields("enable", enable);
  fields("offset", offset);
  fields("axis", axis);
}

void Anchor::LateUpdate() {
  if (!enable) return;
  if (!instance) {
    instance = Engine::Instantiate(*attachment);
    instance->SetActive(true);  // the original needn't be seen
  }
  const Engine::Transform& own = Object().transform;
  instance->transform.SetUp(own.Rotation() * axis);
  // ToWorld takes the offset along with the object's own transform, so the copy follows it when it
  // turns.
  instance->transform.SetPosition(own.ToWorld(offset));
}

void Anchor::OnDestroyed() {
  if (instance) Engine::Destroy(*instance);
}
