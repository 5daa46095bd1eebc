#pragma once

#include <string>

#include "engine/core/wall_clock.h"

// The wall clock as the entity world reads it.
namespace FastDateTime {

// Only differences between two readings mean something: it is as far from universal time as local time, but
// on the other side. How far is settled at the first reading, so that no later change of the zone makes it
// jump.
Engine::DateTime Now();

double GetMicroSeconds(Engine::Ticks ticks);
double GetNanoSeconds(Engine::Ticks ticks);

std::string ToString(Engine::Ticks span);  // 01:02:03.46, the last being hundredths of a second
std::string ToString();                    // now, down to the microsecond

}  // namespace FastDateTime
