#pragma once

#include "engine/json/json_value.h"

// A value and all that it holds, in the order of the text.
template <class Visit>
void VisitValues(const Engine::JsonValue& value, const Visit& visit) {
  visit(value);
  if (value.Kind() == Engine::JsonKind::Array) {
    for (const Engine::JsonValue& item : value.Items()) VisitValues(item, visit);
  } else if (value.Kind() == Engine::JsonKind::Object) {
    for (const Engine::JsonValue& member : value.Members()) VisitValues(member, visit);
  }
}
