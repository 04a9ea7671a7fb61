/*
 * Turns the weights into running sums once, so that each draw takes one random number and one
 * binary search. An object made from strings is read with GetNext and one made from ids with
 * GetInt; either list must be as long as its weights, since the drawn position is used as its
 * index.
 */
#include "core/ProbCalc2.h"

#include <algorithm>
#include <numeric>

#include "engine/base/Random.h"

ProbCalc2::ProbCalc2(std::vector<std::string> candidates, const std::vector<int>& probs)
    : m_candidates(std::move(candidates)), m_probs_tick(probs.size()) {
    std::partial_sum(probs.begin(), probs.end(), m_probs_tick.begin());
}

ProbCalc2::ProbCalc2(std::vector<int> ids, const std::vector<int>& probs)
    : m_id(std::move(ids)), m_probs_tick(probs.size()) {
    std::partial_sum(probs.begin(), probs.end(), m_probs_tick.begin());
}

int ProbCalc2::GetIndex() const {
    const int total = m_probs_tick.empty() ? 0 : m_probs_tick.back();
    if (total <= 0) return -1;
    const int drawn = engine::theRandom.Int(1, total);
    // Weights 3, 0, 2 give sums 3, 3, 5: drawing 1 to 3 finds position 0, 4 and 5 find position 2.
    // The first sum not below the number wins, so a weight of 0 is never drawn.
    return static_cast<int>(std::ranges::lower_bound(m_probs_tick, drawn) - m_probs_tick.begin());
}

std::string ProbCalc2::GetNext() const {
    const int index = GetIndex();
    return index < 0 ? "" : m_candidates[static_cast<size_t>(index)];
}

int ProbCalc2::GetInt() const {
    const int index = GetIndex();
    return index < 0 ? 0 : m_id[static_cast<size_t>(index)];
}
