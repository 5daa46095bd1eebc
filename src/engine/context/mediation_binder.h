#pragma once

#include <concepts>
#include <map>
#include <typeindex>

#include "engine/context/mediator.h"
#include "engine/context/view.h"

namespace Engine {

// Which views of a context get a mediator:
//   mediationBinder.Bind<BlackMaskPopup>().To<BlackMaskPopupMediator>();
// The view's own class counts, not its bases.
class MediationBinder {
 public:
  template <std::derived_from<View> V>
  [[nodiscard]] auto Bind() {
    return Target<V>{*this};
  }

  // None for a view that isn't bound.
  std::shared_ptr<MediatorBase> MakeFor(View& view) const;

 private:
  using Make = std::unique_ptr<MediatorBase> (*)(View& view);

  template <class V>
  struct Target {
    template <std::derived_from<Mediator<V>> M>
    void To() {
      binder.makers[typeid(V)] = [](View& view) -> std::unique_ptr<MediatorBase> {
        auto mediator = std::make_unique<M>();
        mediator->view = static_cast<V&>(view);
        return mediator;
      };
    }
    MediationBinder& binder;
  };

  std::map<std::type_index, Make> makers;
};

}  // namespace Engine
