/*
 * Accepts an input when the time is within the window and the list holds it; an empty list accepts
 * nothing.
 */
#include "foundation/time/time_windows.h"

InputAcceptWindow::InputAcceptWindow(const AcceptWindow& window, std::vector<Input> acceptedInputs)
    : aw(window), inputs(std::move(acceptedInputs)) {}

bool InputAcceptWindow::IsAccept(float time, Input input) const {
  return aw.IsAccept(time) && std::find(inputs.begin(), inputs.end(), input) != inputs.end();
}
