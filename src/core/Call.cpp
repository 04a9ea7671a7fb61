/*
 * Logs the name of an unfilled call, then lets the caller go on.
 */
#include "core/Call.h"

#include "engine/base/Log.h"

void ReportEmptyCall(const char* name) { engine::Error(std::string(name) + " has been asked for, but nobody does it"); }
