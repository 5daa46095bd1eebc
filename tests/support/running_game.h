#pragma once

#include "engine/context/context.h"
#include "engine/ui/pictures/label.h"
#include "game_data/profile/main_character_data.h"
#include "interface/scenes/global_data.h"

// What the running game has and shows, for whoever plays it without a screen.

template <class T>
std::shared_ptr<T> Shared() {
  return Engine::InjectionBinder::CrossContext().Get<T>();
}
template <class T>
std::shared_ptr<T> Bound() {  // by the scene that the player is in
  return Shared<GlobalData>()->GetLastestContext().injectionBinder.Get<T>();
}
inline std::shared_ptr<MainCharacterData> Hero() { return Shared<MainCharacterData>(); }

inline bool IsShown(std::string_view name) {
  return Engine::SceneManager::Current().FindObject(name) != nullptr;
}
inline Engine::SceneObject& Shown(std::string_view name) {
  Engine::SceneObject* const found = Engine::SceneManager::Current().FindObject(name);
  if (found == nullptr) throw Engine::ArgumentException(fmt::format("There is no '{}'", name));
  return *found;
}
// A part of what is shown, itself maybe switched off.
inline Engine::SceneObject& Shown(std::string_view screen, std::string_view part) {
  Engine::SceneObject* const found = Shown(screen).FindDescendant(part);
  if (found == nullptr) throw Engine::ArgumentException(fmt::format("'{}' has no '{}'", screen, part));
  return *found;
}

// As it is read, without its markup.
inline std::string Text(const Engine::SceneObject& label) {
  return label.Require<Engine::Label>().PlainText();
}
inline std::string Text(std::string_view label) { return Text(Shown(label)); }
inline std::string Text(std::string_view screen, std::string_view label) {
  return Text(Shown(screen, label));
}
