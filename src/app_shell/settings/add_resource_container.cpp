/*
 * Runs the small form in which a tester types an amount. Show stores two callbacks, which the Add
 * button and the closing of the form then call.
 */
#include "app_shell/settings/add_resource_container.h"

#include "engine/scene/field_list.h"
#include "foundation/text/string_extension.h"

void AddResourceContainer::Show(std::string textButton, std::function<void(int)> onAddValue,
                                std::function<void()> whenClosed) {
  Object().SetActive(true);
  // Starts at an amount that Add ignores, so a click without typing does nothing.
  InputField->SetValue("0");
  lb_buttonAdd->text = std::move(textButton);
  onAdd = std::move(onAddValue);
  onClose = std::move(whenClosed);
}

void AddResourceContainer::Hide() {
  Object().SetActive(false);
  // Runs on every Hide, even if the form wasn't open. Before the first Show it is the empty
  // default.
  onClose();
}

void AddResourceContainer::Fields(Engine::FieldList& fields) {
  fields.Part("InputField", InputField);
  fields.Part("btnAdd", btnAdd);
  fields.Part("lb_buttonAdd", lb_buttonAdd);
  fields.Part("btnBack", btnBack);
}

void AddResourceContainer::OnCreated() {
  btnBack->click.Subscribe([this] { Hide(); });
  btnAdd->click.Subscribe([this] { Add(); });
}

void AddResourceContainer::Add() const {
  // What isn't a whole number fails here, which the log tells.
  const int amount = StringExtension::ToInt(InputField->Value());
  // 20 is passed on, 0 and -5 are dropped. The form stays open either way.
  if (amount > 0) onAdd(amount);
}
