#pragma once
#include <arpa/inet.h>
#include <unistd.h>

#include <stdexcept>
#include <string>

// Sends a request as it stands. All that the server answers until the connection ends; of a request that is not whole,
// that may be nothing.
inline std::string Converse(int port, const std::string& request, bool isWhole = true) {
    const int line = socket(AF_INET, SOCK_STREAM, 0);
    const sockaddr_in server{
        .sin_family = AF_INET, .sin_port = htons(static_cast<uint16_t>(port)), .sin_addr = {htonl(INADDR_LOOPBACK)}};
    if (connect(line, reinterpret_cast<const sockaddr*>(&server), sizeof server) != 0)
        throw std::runtime_error("the server takes no connections");
    send(line, request.data(), request.size(), MSG_NOSIGNAL);
    if (!isWhole) shutdown(line, SHUT_WR);
    std::string answer;
    char part[65536];
    for (ssize_t size; (size = recv(line, part, sizeof part, 0)) > 0;) {
        answer.append(part, static_cast<size_t>(size));
        shutdown(line, SHUT_WR); // it waits for no other one
    }
    close(line);
    return answer;
}
