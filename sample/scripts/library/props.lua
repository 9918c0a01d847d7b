-- The player's key coupons and key passes, and which of them is chosen to pay.
local Server = require "logic.server"

-- As the server's calls name the ways to pay.
local Props = { KEYS = 0, COUPON = 1, PASS = 2 }
local COUPON_TYPE, PASS_TYPE = 2, 4

local function user()
    return host.UserDataManager.Instance
end

local function record(entry)
    local info, item = host.PropInfo(), host.PropInfoItem()
    item.prop_num = entry and entry.prop_num or 0
    info.discount_list = { item }
    return info
end

function Props.Fetch(onDone)
    Server.Call("GetPropByType", { { COUPON_TYPE, PASS_TYPE } }, function(data)
        local list = data.discount_list or {}
        user().userPropInfo_Key, user().userPropInfo_KeyPass = record(list[1]), record(list[2])
        onDone()
    end)
end

function Props.Chosen()
    if not user().is_use_prop then
        return Props.KEYS
    end
    return user().propType == PASS_TYPE and Props.PASS or Props.COUPON
end

function Props.ClearChoice()
    user():SetLuckyPropItem(false, 0, nil)
end

return Props
