#pragma once

// What a popup is told when it is shown.
class AbsShowPopupParameter {
 public:
  virtual ~AbsShowPopupParameter() = default;
};

// Of a popup that needs to be told nothing.
class EmptyShowPopupParameter final : public AbsShowPopupParameter {};
