#pragma once

#include <functional>
#include <vector>

#include "engine/ui/add_child.h"
#include "engine/ui/controls/toggle.h"
#include "engine/ui/layout/table.h"
#include "engine/ui/pictures/label.h"
#include "foundation/loading/prefab_utils.h"
#include "interface/layout/asset_paths.h"
#include "meta_screens/inventory/tab_view_cache.h"

// A tab that stands for one value of an enumeration.
template <class T>
class AbsTabView : public Engine::Component {
 public:
  void MapValue(const TabViewCache& tab) {
    toggle = tab.Object().Require<Engine::Toggle>();
    toggle->changed.Subscribe([active = tab.wg_active, deactive = tab.wg_deactive](bool isOn) {
      active->SetActive(isOn);
      deactive->SetActive(!isOn);
    });
    toggle->click.Subscribe([this] { OnChangeTab(tabType); });
  }

  void Init(T type, int toggleGroup, std::function<void(T)> handler) {
    tabType = type;
    toggle->group = toggleGroup;
    onSelect = std::move(handler);
    for (Engine::Label* const label :
         Object().template FindAllInChildren<Engine::Label>(Engine::Search::All)) {
      label->text = GetTabName(type);
    }
  }

  // Selects itself if the value is its own.
  void OnChangeTab(T type) {
    toggle->SetOn(tabType == type);
    if (toggle->IsOn()) onSelect(type);
  }

 protected:
  virtual std::string GetTabName(T type) const = 0;

 private:
  Engine::Ref<Engine::Toggle> toggle;
  T tabType{};
  std::function<void(T)> onSelect;
};

template <class T>
struct TabInitInfo {
  T Type;
  std::function<void(T)> GetCallBack;  // whenever it is selected, be it again
};

// A row of tabs, one of which is selected. It belongs to the screen that its container is a part of.
template <class T, std::derived_from<AbsTabView<T>> View>
class AbsTabController {
 public:
  // No tab is selected until one of these is called.
  void Show() { SelectTab(curSelect); }  // the last one again, or the first
  void SelectTab(T type) {
    for (const auto& view : tabViews) view->OnChangeTab(type);
  }

  T CurSelect() const { return curSelect; }

 protected:
  struct Layout {
    int OffsetX;  // of the first tab's middle in the container
    int OffsetY;
    int ItemWidth;
    int ToogleGroup;
  };

  AbsTabController(Engine::SceneObject& container, std::vector<TabInitInfo<T>> tabs, const Layout& layout)
      : tabInitInfos(std::move(tabs)) {
    Engine::SceneObject& bar = Engine::AddChild(container, "TabGrid");
    bar.transform.SetLocalPosition({layout.OffsetX, layout.OffsetY, 0});
    for (const TabInitInfo<T>& tab : tabInitInfos) {
      Engine::SceneObject& object = PrefabUtils::InstantiatePrefab(bar, AssetPaths::BASE_TAB_VIEW);
      View& view = object.Add<View>();
      view.MapValue(object.Require<TabViewCache>());
      view.Init(tab.Type, layout.ToogleGroup, [this](T type) { OnSelect(type); });
      tabViews.emplace_back(view);
    }
    auto& grid = bar.Add<Engine::Grid>();
    grid.cellSize.x = static_cast<float>(layout.ItemWidth);
    grid.Reposition();
  }
  AbsTabController(const AbsTabController&) = delete;
  ~AbsTabController() = default;

 private:
  void OnSelect(T type) {
    curSelect = type;
    for (const TabInitInfo<T>& tab : tabInitInfos) {
      if (tab.Type == type) tab.GetCallBack(type);
    }
  }

  std::vector<TabInitInfo<T>> tabInitInfos;
  std::vector<Engine::Ref<View>> tabViews;
  T curSelect{};
};
