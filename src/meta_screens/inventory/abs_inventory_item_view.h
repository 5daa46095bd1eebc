#pragma once

#include <memory>
#include <vector>

#include "engine/context/view.h"
#include "engine/scene/scene_object.h"
#include "game_data/equipment/collect_data.h"
#include "meta_screens/inventory/item_cache_obj.h"

// Something drawn over a cell, such as a lock.
class IOverlay {
 public:
  virtual ~IOverlay() = default;

  virtual void SetOn(bool on) = 0;
  virtual bool IsEnable() const = 0;  // of those that are, only the one with the highest priority is on
  virtual int Priority() const = 0;
};

// One cell of an inventory, which shows one item after another.
class AbsInventoryItemView : public Engine::View {
 public:
  void Show(const std::shared_ptr<ICollectData>& item);
  void Hide() { Object().SetActive(false); }

  // Once, when the cell is made: to take the widgets that it shows, and then to use them.
  virtual void MapValue(ItemCacheObj& cell) = 0;
  virtual void OnFinishMapValue() = 0;

 protected:
  virtual void OnShow(const std::shared_ptr<ICollectData>& item) = 0;
  virtual std::vector<std::shared_ptr<IOverlay>> Overlay() { return {}; }  // of the shown item

 private:
  void ShowOverlay();

  std::vector<std::shared_ptr<IOverlay>> overLayConfig;
};

namespace InventoryUtils {

void MapWidgets(Engine::SceneObject& cell, AbsInventoryItemView& view);

// Makes a cell of that kind out of a copy of the common layout.
template <std::derived_from<AbsInventoryItemView> T>
T& MapClassValue(Engine::SceneObject& cell) {
  T& view = cell.Add<T>();
  MapWidgets(cell, view);
  return view;
}

}  // namespace InventoryUtils
