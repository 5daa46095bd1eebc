/*
 * Releases the services from the back of the list of filled slots, so the latest one set goes
 * first.
 */
#include "foundation/service.h"

void Service::ResetAll() {
  while (!filled->empty()) {
    // The entry leaves the list before its slot is emptied. A destructor that sets another service
    // thereby adds to a consistent list, and the loop empties that slot as well.
    const auto unset = filled->back();
    filled->pop_back();
    unset();
  }
}
