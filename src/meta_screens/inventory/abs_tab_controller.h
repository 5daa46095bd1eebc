#pragma once

#include <vector>

#include "engine/ui/add_child.h"
#include "engine/ui/layout/table.h"
#include "foundation/loading/prefab_utils.h"
#include "interface/layout/asset_paths.h"
#include "meta_screens/inventory/abs_tab_view.h"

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
  void SelectTab(T type);

  T CurSelect() const { return curSelect; }

 protected:
  struct Layout {
    int OffsetX;  // of the first tab's middle in the container
    int OffsetY;
    int ItemWidth;
    int ToogleGroup;
  };
  AbsTabController(Engine::SceneObject& container, std::vector<TabInitInfo<T>> tabs, const Layout& layout);
  AbsTabController(const AbsTabController&) = delete;
  ~AbsTabController() = default;

 private:
  void OnSelect(T type);

  std::vector<TabInitInfo<T>> tabInitInfos;
  std::vector<Engine::Ref<View>> tabViews;
  T curSelect{};
};

template <class T, std::derived_from<AbsTabView<T>> View>
AbsTabController<T, View>::AbsTabController(Engine::SceneObject& container, std::vector<TabInitInfo<T>> tabs,
                                            const Layout& layout)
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

template <class T, std::derived_from<AbsTabView<T>> View>
void AbsTabController<T, View>::SelectTab(T type) {
  for (const auto& view : tabViews) view->OnChangeTab(type);
}

template <class T, std::derived_from<AbsTabView<T>> View>
void AbsTabController<T, View>::OnSelect(T type) {
  curSelect = type;
  for (const TabInitInfo<T>& tab : tabInitInfos) {
    if (tab.Type == type) tab.GetCallBack(type);
  }
}
