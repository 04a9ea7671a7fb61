#pragma once
#include "core/ConfirmData.h"
#include "wire/Form.h"

// How requests begin: whose garden it is, as a key and a uuid. Pages differ in which of the two comes first, and in
// their word for the uuid.
Form OfPlayer(const char* uuidWord = "uuid"); // the key first, under "user_key"
Form OfUuid(const char* word = "uuid");       // the uuid first

// Adds a price under two keys, in this order: what is not in the price's currency is 0. The key that ends in "star" is
// for stars, the other for coins. A price in neither adds nothing.
void AddPrice(Form& form, const ConfirmMoneyData& price, const char* firstKey, const char* secondKey);
