#pragma once
#include <httplib.h>

#include <filesystem>
#include <mutex>
#include <set>

#include "World.h"

// The HTTP side: the pages at /game/, scrambled as the game's requests are, and the files that players download at
// /files/.
class Server {
public:
    Server(World& world, const std::filesystem::path& files, std::string wireKey);

    // The port in use; 0 asks for any free one. Raises std::runtime_error when it is taken.
    int Bind(const std::string& host, int port);
    void Listen(); // for good

    // One command of a played script, and its answer:
    //   refuse PAGE CODE   the next request for the page is refused
    //   drop PAGE          the next request for it is carried out, but its answer is lost
    //   repeat             from now on each player's request is done as if it had come twice
    //   down, up           nothing is answered any more; everything is well again
    //   now SECONDS        sets the clock, to seconds since 1970; it stands still until it is set again
    //   edit FILE A B      a served file reads B where it first said A, until "up"
    //   sent               the requests since the last time, one a line, secrets masked
    //   errors             how many it has logged
    //   stored             all that is kept of the newest player: "owned kind=9 id=3 count=1"
    //   give TYPE ID COUNT the newest player gets it; types as in tables of rewards
    //   letter TYPE ID COUNT TEXT   and this by mail; type 0 is only to be read
    //   fact NAME NUMBER   what is kept of him under that name ("stored" lists them)
    //   companion-leaves   one who is on a trip with him deletes his account
    std::string Control(const std::string& line);

private:
    // Nothing but for files that are changed or can't be had; the rest is delivered as it lies there.
    httplib::Server::HandlerResponse AnswerFile(const httplib::Request& request, httplib::Response& response);
    bool Give(int type, int id, int count);
    void SendLetter(int type, int id, int count, const std::string& text);
    bool Edit(const std::string& file, const std::string& from, const std::string& to);
    void AnswerPage(const httplib::Request& request, httplib::Response& response, const httplib::ContentReader& read);

    // With room for as many new connections at once as players come back after a minute without network.
    struct Http : httplib::Server {
        void Widen() { ::listen(svr_sock_, 1024); }
    } http;
    World& world;
    const std::filesystem::path files;
    std::string wireKey;

    std::mutex mutex; // of what Control changes
    bool controlled = false, down = false, repeat = false;
    std::map<std::string, int> refuse;
    std::set<std::string> drop;
    std::map<std::string, std::string> edited;
    std::string sent;
};
