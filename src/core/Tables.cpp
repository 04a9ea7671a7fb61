#include "core/Tables.h"

#include "core/data/QorExtensions.h"

const LocalDB& Tables() { return TablesToFill(); }

LocalDB& TablesToFill() {
    static LocalDB tables;
    return tables;
}

std::string Text(int id, std::string_view byDefault) { return Tables().TextLoad(id, byDefault); }

std::string Setting(std::string_view name, std::string_view byDefault) { return Tables().SettingLoad(name, byDefault); }

int SettingInt(std::string_view name, int byDefault) {
    return QorExtensions::ToInt(Setting(name, std::to_string(byDefault)));
}
