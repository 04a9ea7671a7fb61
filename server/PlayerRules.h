#pragma once
#include "Request.h"
#include "core/rules/BadgeSkills.h"

// The player who asks, as the game's own rules (src/core/rules) see him.
class PlayerRules : public PlayerView {
public:
    explicit PlayerRules(const Request& request) : request(request) {}

    int Have(ConditionType what, int id = 0) const override;
    std::vector<Condition> Conditions(std::string_view name) const override;

    // The best that his badges can do for him, whichever he wears: he may have changed them a moment ago.
    //     player.Most([&](const BadgeSkills& badges) { return badges.HarvestCoins(coins); })
    template <class Rule>
    int Most(const Rule& rule) const {
        return std::ranges::max(Each(rule));
    }
    template <class Rule>
    int Least(const Rule& rule) const {
        return std::ranges::min(Each(rule));
    }
    template <class Rule>
    bool Any(const Rule& rule) const {
        return std::ranges::any_of(Outfits(), rule);
    }

private:
    template <class Rule>
    std::vector<int> Each(const Rule& rule) const {
        std::vector<int> results;
        for (const BadgeSkills& badges : Outfits()) results.push_back(rule(badges));
        return results;
    }
    std::vector<BadgeSkills> Outfits() const; // without a badge, and with each one that he has
    const std::map<int, int>& OwnBadges() const;

    const Request& request;
    mutable std::optional<std::map<int, int>> badges; // read when first asked for
};
