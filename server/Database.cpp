/*
 * Runs SQL on one SQLite connection and keeps prepared statements for use again. A Rows takes an
 * idle statement with the same text or prepares one, is bound and stepped, and gives the statement
 * back when it is destroyed. Errors go through Fail, which throws with SQLite's message, so each
 * Rows must be gone before its Database is closed.
 */
#include "Database.h"

Rows::Rows(Database& database, std::string text) : database(database), sql(std::move(text)), statement(nullptr) {
    // The statement leaves the list while it is in use, so two Rows with the same text open at
    // once, one inside the loop of the other, get a statement each.
    if (auto& idle = database.idle[sql]; !idle.empty()) {
        statement = idle.back();
        idle.pop_back();
    } else if (sqlite3_prepare_v3(database.connection, sql.data(), static_cast<int>(sql.size()),
                                  SQLITE_PREPARE_PERSISTENT, &statement, nullptr) != SQLITE_OK) {
        database.Fail(sql);
    }
}

Rows::~Rows() {
    // Null after a move: the new owner gives the statement back, and doing it here too would put
    // it on the list twice.
    if (!statement) return;
    // Reset ends a query that was left halfway, which would otherwise hold its read open; clearing
    // drops the old values before the next use.
    sqlite3_reset(statement);
    sqlite3_clear_bindings(statement);
    database.idle[sql].push_back(statement);
}

void Rows::Bind(int place, int64_t value) {
    if (sqlite3_bind_int64(statement, place, value) != SQLITE_OK) database.Fail(sql);
}

void Rows::Bind(int place, std::string_view value) {
    // A view without data would be bound as NULL, so it becomes an empty text. SQLITE_TRANSIENT
    // makes SQLite copy the text, since the caller's may be gone by the time of the first Next().
    if (sqlite3_bind_text64(statement, place, value.data() ? value.data() : "", value.size(), SQLITE_TRANSIENT,
                            SQLITE_UTF8) != SQLITE_OK)
        database.Fail(sql);
}

bool Rows::Next() {
    int result = sqlite3_step(statement);
    if (result != SQLITE_ROW && result != SQLITE_DONE) database.Fail(sql);
    return result == SQLITE_ROW;
}

std::string Rows::Text(int column) const {
    auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement, column));
    // A NULL column gives an empty string. The length comes from SQLite, so a zero byte inside the
    // text does not cut it short.
    return text ? std::string(text, static_cast<size_t>(sqlite3_column_bytes(statement, column))) : std::string();
}

Database::Database(const std::string& path) {
    // A commit is on the disk when it returns. Others may read the file meanwhile: so it is copied while it is in use.
    constexpr const char* settings =
        "PRAGMA busy_timeout = 5000; PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL;"
        "PRAGMA foreign_keys = ON; PRAGMA cache_size = -32000;";
    if (sqlite3_open(path.c_str(), &connection) == SQLITE_OK &&
        sqlite3_exec(connection, settings, nullptr, nullptr, nullptr) == SQLITE_OK)
        return;
    // Copied before the close, since the message belongs to the connection.
    const std::string reason = sqlite3_errmsg(connection);
    sqlite3_close(connection);
    throw DatabaseError(path + ": " + reason);
}

void Database::Close() {
    // SQLite refuses to close a connection that still has statements, so the idle ones are
    // finalized first.
    for (auto& [sql, statements] : idle)
        for (sqlite3_stmt* statement : statements) sqlite3_finalize(statement);
    idle.clear();
    // The null left behind makes a second call do nothing, as when the destructor follows an
    // explicit Close().
    sqlite3_close(std::exchange(connection, nullptr));
}

int Database::Version() {
    Rows version = Query("PRAGMA user_version");
    version.Next();
    return version.Int(0);
}

void Database::Script(const std::string& sql) {
    if (sqlite3_exec(connection, sql.c_str(), nullptr, nullptr, nullptr) != SQLITE_OK) Fail(sql);
}

void Database::Fail(std::string_view sql) const {
    // The message is that of the connection's latest call, so Fail has to come before any other
    // call on it.
    throw DatabaseError(std::string(sqlite3_errmsg(connection)) + " in: " + std::string(sql));
}
