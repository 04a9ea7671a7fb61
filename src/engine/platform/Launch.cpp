#include "engine/platform/Launch.h"

#include <fcntl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cerrno>

namespace engine {

// Forked twice, so that the program is nobody's child to wait for. The pipe closes by itself once it runs, and carries
// a byte when it doesn't.
bool Launch(const std::vector<std::string>& programAndArguments) {
    std::vector<char*> arguments;
    for (const std::string& argument : programAndArguments) arguments.push_back(const_cast<char*>(argument.c_str()));
    arguments.push_back(nullptr);

    int failed[2];
    if (::pipe2(failed, O_CLOEXEC) != 0) return false;
    pid_t child = ::fork();
    if (child == 0) {
        ::setsid();
        if (::fork() == 0) {
            int nowhere = ::open("/dev/null", O_RDWR);
            for (int standard : {0, 1, 2}) ::dup2(nowhere, standard);
            ::execvp(arguments[0], arguments.data());
            [[maybe_unused]] ssize_t told = ::write(failed[1], "!", 1);
        }
        ::_exit(0);
    }
    ::close(failed[1]);
    char byte;
    ssize_t got = -1;
    if (child > 0) {
        while (::waitpid(child, nullptr, 0) < 0 && errno == EINTR) {
        }
        while ((got = ::read(failed[0], &byte, 1)) < 0 && errno == EINTR) {
        }
    }
    ::close(failed[0]);
    return got == 0;
}

} // namespace engine
