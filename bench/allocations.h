#pragma once

#include <cstdint>

// How often this process has called the global operator new.
std::uint64_t AllocationCount();
