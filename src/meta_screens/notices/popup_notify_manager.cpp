/*
 * Keeps a list of popup reasons for each screen and plays those that are due as a queue. Check
 * collects the due ones and starts the coroutine ShowAll, which calls ShowNext whenever the flag
 * next is true. The callbacks given to each popup set that flag again, so closing one lets the
 * loop go on at a later frame.
 */
#include "meta_screens/notices/popup_notify_manager.h"

#include "engine/core/while_alive.h"
#include "foundation/time/game_loop.h"
#include "interface/scenes/entry_context_injection_name.h"
#include "interface/scenes/global_data.h"
#include "meta_screens/notices/popup_notifies.h"

void PopupNotifyManager::Inject(Engine::Injector& inject) {
  inject(globalData);
  inject(gameLoop, EntryContextInjectionName::GameLoop);
}

void PopupNotifyManager::Setup() {
  dic.clear();
  AddAbsNotify(std::make_shared<ChangeDisplayNamePopupNotify>());
  AddAbsNotify(std::make_shared<LevelUpPopupNotify>());
  AddAbsNotify(std::make_shared<AskForFeedbackPopupNotify>());
}

void PopupNotifyManager::AddAbsNotify(const std::shared_ptr<const AbsPopupNotify>& notify) {
  // Order of registration is order of showing: on Main the display name comes first, then the
  // level, then the feedback.
  for (const UIContext context : notify->SceneActive()) dic[context].push_back(notify);
}

void PopupNotifyManager::Check(UIContext sceneName, std::function<void()> onComplete) {
  next = true;
  const auto queue = std::make_shared<Queue>(Queue{GetListNotify(sceneName), std::move(onComplete)});
  if (queue->due.empty()) return queue->onComplete();
  gameLoop->Timing()->Start(ShowAll(shared_from_this(), queue));
}

PopupNotifyManager::Notifies PopupNotifyManager::GetListNotify(UIContext context) const {
  Notifies due;
  const auto notifies = dic.find(context);
  if (notifies == dic.end()) return due;
  for (const auto& notify : notifies->second) {
    // Each reason is asked once, before the first popup opens; later ones in the queue aren't
    // asked again when their turn comes.
    if (notify->IsNotify(globalData->GetLastestContext())) due.push_back(notify);
  }
  return due;
}

// The shared pointers are parameters, so the coroutine's frame keeps the manager and the queue
// alive while it waits.
Engine::Task PopupNotifyManager::ShowAll(std::shared_ptr<PopupNotifyManager> manager,
                                         std::shared_ptr<Queue> queue) {
  // The loop ends once the last popup has been asked for, not closed; from then on only that
  // popup's callback can run onComplete.
  while (queue->shown < queue->due.size()) {
    while (!manager->next) co_await Engine::NextFrame();
    if (queue->isBroken) co_return;
    manager->ShowNext(queue);
  }
}

void PopupNotifyManager::ShowNext(const std::shared_ptr<Queue>& queue) {
  // This must precede Process: a popup that answers at once sets next to true, and clearing it
  // afterwards would leave ShowAll waiting.
  next = false;
  const AbsPopupNotify& notify = *queue->due[queue->shown++];
  const auto onContinue = Engine::WhileAlive(this, [this, queue] {
    next = true;
    // The index has already moved on. With two due, closing the first compares 1 with 2 and does
    // nothing; closing the second compares 2 with 2 and completes.
    if (queue->shown == queue->due.size()) queue->onComplete();
  });
  const auto onBreak = Engine::WhileAlive(this, [this, queue] {
    queue->onComplete();
    next = true;
    // ShowAll wakes because next is true, then sees this and leaves the remaining popups unshown.
    queue->isBroken = true;
  });
  notify.Process(globalData->GetLastestContext(), onContinue, onBreak);
  notify.OnShow(globalData->GetLastestContext());
}
