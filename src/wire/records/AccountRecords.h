/*
 * Describes the replies about accounts as plain structs that a visitor walks through. Fields
 * passes the members by reference together with their names on the wire, so one list can serve for
 * filling a record and for writing it. The strings are the format: a member can be renamed freely,
 * its string can't. The outcome stands under is_success, result or ReasonsForError, depending on
 * the record.
 */
#pragma once
#include "wire/Record.h"

// Replies about accounts. "key" and the service key are the new identity: they go into Memory and the preferences
// only.

struct SimpleResult {
    bool is_success = false;
    std::string result_text; // the security question, where that was asked for

    template <class F>
    void Fields(F& f) {
        f("is_success", is_success)("result_text", result_text);
    }
};

struct IsExistNickResponse {
    int32_t result = 0;
    std::string nick;

    template <class F>
    void Fields(F& f) {
        f("result", result)("nick", nick);
    }
};

struct AccountInfo_v2 {
    int32_t result = 0, accountType = 0;
    std::string accountID;

    template <class F>
    void Fields(F& f) {
        f("result", result)("accountType", accountType)("accountID", accountID);
    }
};

struct CreateAccountResult {
    int32_t result = 0;
    std::string uuid;
    // Signed, while service_serial below is unsigned; both need their 64 bits, for a narrower type
    // would cut them.
    int64_t key = 0;
    uint64_t service_serial = 0;
    std::string user_data;

    template <class F>
    void Fields(F& f) {
        f("result", result)("uuid", uuid)("key", key)("service_serial", service_serial)("user_data", user_data);
    }
};

struct AccountLoginResult {
    int32_t result = 0;
    std::string uuid;
    int64_t key = 0;
    // The reply to a new account has service_serial in this place, so the two records can't stand
    // in for each other.
    uint64_t service_key = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result)("uuid", uuid)("key", key)("service_key", service_key);
    }
};

struct DeleteAccountResult {
    int32_t result = 0;

    template <class F>
    void Fields(F& f) {
        f("result", result);
    }
};

struct response_ReleaseAccountSync {
    int32_t ReasonsForError = 0;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError);
    }
};

struct response_GetTemporaryLoginKey {
    int32_t ReasonsForError = 0;
    std::string TemporaryLoginKey;
    // Days, not seconds, and passed to f without a Ticks mark.
    int32_t DaysToExpire = 0;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("TemporaryLoginKey", TemporaryLoginKey)("DaysToExpire", DaysToExpire);
    }
};

// Brings the same identity as AccountLoginResult, but names its outcome ReasonsForError instead of
// result, so it can't be read as that one.
struct response_LoginWithTemporaryKey {
    int32_t ReasonsForError = 0;
    std::string uuid;
    int64_t key = 0;
    uint64_t service_key = 0;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError)("uuid", uuid)("key", key)("service_key", service_key);
    }
};

struct response_ModifyQuestionAndAnswer {
    int32_t ReasonsForError = 0;

    template <class F>
    void Fields(F& f) {
        f("ReasonsForError", ReasonsForError);
    }
};
