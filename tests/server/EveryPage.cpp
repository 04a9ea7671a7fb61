// Fails the whole run when a page that players ask for was asked by none of the tests of the bridges.
#include "BridgesTest.h"

namespace {

class EveryPage : public testing::Environment {
    void TearDown() override {
        const testing::UnitTest& tests = *testing::UnitTest::GetInstance();
        if (tests.test_to_run_count() < tests.total_test_count()) return;
        const std::unique_ptr<FILE, int (*)(FILE*)> list(popen("'" SERVER_PROGRAM "' --pages", "r"), pclose);
        std::set<std::string> listed;
        char line[4096];
        while (std::fgets(line, sizeof line, list.get())) {
            const std::string row = line; // "| GetSomething.aspx | ..."
            const size_t end = row.find(".aspx |");
            if (end == row.npos) continue; // also those that everyone may ask
            listed.insert(row.substr(2, end - 2));
        }
        EXPECT_GT(listed.size(), 80u) << "server --pages has changed";
        EXPECT_THAT(pagesAsked, testing::IsSupersetOf(listed));
    }
};
const testing::Environment* const everyPage = testing::AddGlobalTestEnvironment(new EveryPage);

} // namespace
