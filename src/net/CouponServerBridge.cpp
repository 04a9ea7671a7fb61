#include "net/CouponServerBridge.h"

#include "core/Memory.h"
#include "engine/text/Utf.h"
#include "net/ServerBridges.h"
#include "wire/Pages.h"

CouponServerBridge& ServerBridges::coupon = bridge<CouponServerBridge>;

void CouponServerBridge::UseCoupon(std::string_view code, std::function<void(AcquireCouponReward&)> callback) {
    Form form = OfUuid();
    form("coupon_serial", engine::ToUpper(engine::Trim(code)));
    Requester().RequestForStructured<AcquireCouponReward>(Pages::ajax_AcquireCouponReward, std::move(form),
                                                          std::move(callback));
}
