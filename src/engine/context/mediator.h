#pragma once

#include "engine/context/signal.h"
#include "engine/core/while_alive.h"
#include "engine/scene/ref.h"

namespace Engine {

// What all mediators have in common.
class MediatorBase : public std::enable_shared_from_this<MediatorBase> {
 public:
  virtual ~MediatorBase();

  virtual void Inject(Injector&) {}
  // Once, when the view and the mediator have got what they need.
  virtual void OnRegister() {}

 protected:
  // Until the mediator goes.
  template <std::derived_from<SignalBase> S, class Handler>
  void Listen(const std::shared_ptr<S>& signal, Handler handler) {
    listening.emplace_back(signal, signal->AddListener(WhileAlive(this, std::move(handler))));
  }

 private:
  std::vector<std::pair<std::shared_ptr<SignalBase>, Subscription>> listening;
};

// Stands between a view and the signals of its context, so that the view needn't know them. It goes with
// its view.
//   void BlackMaskPopupMediator::OnRegister() {
//     Listen(hideBlackMaskPopupSignal, [this] { view->Hide(); });
//   }
template <class V>
class Mediator : public MediatorBase {
 public:
  Ref<V> view;
};

}  // namespace Engine
