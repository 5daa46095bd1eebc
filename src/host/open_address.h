#pragma once

#include <string>

namespace Host {

// Hands an address to the program that the system has for it, and doesn't wait for that one to end.
void OpenAddress(const std::string& address);

}  // namespace Host
