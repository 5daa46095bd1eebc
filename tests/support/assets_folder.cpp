/*
 * Takes ASSETS_FOLDER from SHIPPED_ASSETS, which must be defined when this compiles.
 */
#include "support/application_test.h"

const char* const ASSETS_FOLDER = SHIPPED_ASSETS;
