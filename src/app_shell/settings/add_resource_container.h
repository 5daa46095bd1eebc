#pragma once

#include <functional>

#include "engine/ui/controls/text_input.h"

// Asks a tester for an amount, as often as he likes.
class AddResourceContainer final : public Engine::Component {
 public:
  static constexpr std::string_view TypeName = "AddResourceContainer";

  // Tells onAdd each amount above 0.
  void Show(std::string textButton, std::function<void(int)> onAddValue, std::function<void()> whenClosed);
  void Hide();

  void Fields(Engine::FieldList& fields) override;
  void OnCreated() override;

 private:
  void Add() const;

  Engine::Ref<Engine::TextInput> InputField;
  Engine::Ref<Engine::Label> lb_buttonAdd;
  Engine::Ref<Engine::Button> btnBack;
  Engine::Ref<Engine::Button> btnAdd;

  std::function<void(int)> onAdd = [](int) {};
  std::function<void()> onClose = [] {};
};
