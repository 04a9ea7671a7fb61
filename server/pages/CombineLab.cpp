// The combine lab: mixed creatures from materials.
#include "Page.h"
#include "core/rules/Recipes.h"
#include "wire/Pages.h"
#include "wire/records/CooltimeRecords.h"

namespace {

CompositeGnarletResult CompositeGnarlet(Request& request) {
    const DataRow recipe =
        request.data.Find(DBNames::COMBINE_GNAR_LIST, "result_id", request.Int("gnarlet_composite_id"));
    constexpr Owned grades[] = {Owned::CreatureNormal, Owned::CreatureRare, Owned::CreatureMix};
    const int grade = recipe.Int("gnar_type");
    if (!recipe || recipe["get"] == "0" || grade < 0 || grade > 2 ||
        request.player.Count(grades[grade], recipe.Int("gnar_id")) == 0)
        throw Refusal{ErrorNumber::Invalid_InputParammeter};
    // Each is made once: his other device was quicker.
    if (request.player.Count(Owned::CreatureMix, recipe.Int("result_id")) > 0) throw Refusal{ErrorNumber::NEED_SYNC};

    CompositeGnarletResult reply{.gnarlet_composite_id = recipe.Int("result_id")};
    auto use = [&](const RewardItemInfo& material, int& id, int& count) {
        id = material.id;
        count = material.count;
        request.Pay(Owned::Material, id, count);
    };
    const auto materials = MaterialsOf(recipe);
    use(materials[0], reply.use1_material_id, reply.use1_material_count);
    use(materials[1], reply.use2_material_id, reply.use2_material_count);
    use(materials[2], reply.use3_material_id, reply.use3_material_count);
    const Request::Price price = Request::PriceOf(recipe["price_type"] == "1" ? "1" : "2", recipe.Int("price_value"));
    request.Pay(price);
    reply.money = price.coins;
    reply.star = price.stars;
    request.player.Add(Owned::CreatureMix, reply.gnarlet_composite_id, 1);
    return reply;
}

const Page combinePage(Pages::ajax_CompositeGnarlet, {"gnarlet_composite_id", "current_money", "current_star"},
                       CompositeGnarlet);

} // namespace
