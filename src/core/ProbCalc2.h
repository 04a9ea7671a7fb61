#pragma once
#include <span>
#include <string>
#include <vector>

// Draws one of several candidates, each as likely as its weight says. Every weighted draw of the game is one of these.
class ProbCalc2 {
public:
    ProbCalc2(std::vector<std::string> candidates, const std::vector<int>& probs);
    ProbCalc2(std::vector<int> ids, const std::vector<int>& probs);

    // "" and 0 when there is nothing to draw: no candidates, or no weight above 0.
    std::string GetNext() const;
    int GetInt() const;
    // The position drawn, -1 for none.
    int GetIndex() const;

private:
    std::vector<std::string> m_candidates;
    std::vector<int> m_id;
    std::vector<int> m_probs_tick; // running sums of the weights
};
