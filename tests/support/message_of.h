#pragma once

#include <string>

#include "engine/core/exception.h"

// What a piece of work fails with; empty when it doesn't.
template <class Work>
std::string MessageOf(const Work& work) {
  try {
    work();
  } catch (const Engine::Exception& failure) {
    return failure.Message();
  }
  return "";
}
