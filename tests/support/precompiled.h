#pragma once

// What nearly every test needs, compiled once.
#include <gmock/gmock.h>

#include "engine/precompiled.h"
