/*
 * Ties a toggle to one value of T. MapValue wires the toggle to the tab's two looks and to its
 * click; Init then gives it the value, the group and the handler. A click passes the tab's own
 * value to OnChangeTab, so it takes the same path as a selection made by code. MapValue has to
 * come first, since Init already uses the toggle.
 */
#pragma once

#include <functional>
#include <string>

#include "engine/ui/controls/toggle.h"
#include "engine/ui/pictures/label.h"
#include "meta_screens/inventory/tab_view_cache.h"

// A tab that stands for one value of an enumeration.
template <class T>
class AbsTabView : public Engine::Component {
 public:
  // Once, when the tab is made.
  void MapValue(const TabViewCache& tab);
  void Init(T type, int toggleGroup, std::function<void(T)> handler);

  // Selects itself if the value is its own.
  void OnChangeTab(T type);

 protected:
  virtual std::string GetTabName(T type) const = 0;

 private:
  Engine::Ref<Engine::Toggle> toggle;
  T tabType{};
  std::function<void(T)> onSelect;
};

template <class T>
void AbsTabView<T>::MapValue(const TabViewCache& tab) {
  toggle = tab.Object().Require<Engine::Toggle>();
  // Holds its own copies of the two references, so it needs neither the cache nor this view.
  toggle->changed.Subscribe([active = tab.wg_active, deactive = tab.wg_deactive](bool isOn) {
    active->SetActive(isOn);
    deactive->SetActive(!isOn);
  });
  toggle->click.Subscribe([this] { OnChangeTab(tabType); });
}

template <class T>
void AbsTabView<T>::Init(T type, int toggleGroup, std::function<void(T)> handler) {
  tabType = type;
  toggle->group = toggleGroup;
  onSelect = std::move(handler);
  const Engine::SceneObject& tab = Object();
  for (auto* const label : tab.FindAllInChildren<Engine::Label>(Engine::Search::All)) {
    label->text = GetTabName(type);
  }
}

template <class T>
void AbsTabView<T>::OnChangeTab(T type) {
  toggle->SetOn(tabType == type);
  // The toggle has the last word: the handler runs only if it is on after the call.
  if (toggle->IsOn()) onSelect(type);
}
