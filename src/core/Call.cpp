#include "core/Call.h"

#include "engine/base/Log.h"

void ReportEmptyCall(const char* name) { engine::Log(std::string(name) + " is not there yet"); }
