#pragma once
#include "net/ServerBridge.h"
#include "wire/records/ProfileRecords.h"

// Coupon codes.
class CouponServerBridge : public ServerBridge {
public:
    // The callback gets every answer; the reward comes by mail.
    void UseCoupon(std::string_view code, std::function<void(AcquireCouponReward&)> callback);
};
