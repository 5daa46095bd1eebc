/*
 * Hands the component's object to the current scene manager's KeepAlive as soon as the component
 * has been created.
 */
#include "foundation/scene/persistent_scene_object.h"

#include "engine/scene/scene_manager.h"

void PersistentSceneObject::OnCreated() { Engine::SceneManager::Current().KeepAlive(Object()); }
