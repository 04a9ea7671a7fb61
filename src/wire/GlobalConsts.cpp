/*
 * Turns an ERROR_CODE into its name as text.
 */
#include "wire/GlobalConsts.h"

std::string_view NameOf(ERROR_CODE code) {
    switch (code) {
    case ERROR_CODE::TIME_OUT:
        return "TIME_OUT";
    case ERROR_CODE::REQUESTER_ERROR:
        return "REQUESTER_ERROR";
    case ERROR_CODE::PARAMETER_ERROR_NO_RESULT:
        return "PARAMETER_ERROR_NO_RESULT";
    case ERROR_CODE::STRUCTURE_ERROR:
        return "STRUCTURE_ERROR";
    case ERROR_CODE::EXCEPTION:
        return "EXCEPTION";
    case ERROR_CODE::XML_PARSE_ERROR:
        return "XML_PARSE_ERROR";
    }
    // Reached by a number cast to ERROR_CODE that is none of its values.
    return "";
}
