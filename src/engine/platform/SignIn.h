#pragma once
#include <functional>
#include <string>

namespace engine {

// Signing in with an account of the device's maker or another provider, where the game service doesn't do it. A
// desktop offers none: the answer is an error.
class SignIn {
public:
    struct Result {
        std::string userId; // empty: it failed
        std::string error;
    };

    bool Offers(const std::string& provider) const { return provider == standIn.provider; }
    void Start(const std::string& provider, std::function<void(const Result&)> done);

    struct {
        std::string provider; // the one that works
        Result result{"", "sign-in is not offered on this device"};
    } standIn;
};

extern SignIn theSignIn;

} // namespace engine
