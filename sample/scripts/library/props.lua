-- The player's key coupons and key passes, and which of them is chosen to pay.
local Server = require "logic.server"
local entries = require "logic.entries"

-- As the server's calls name the ways to pay.
local Props = { KEYS = 0, COUPON = 1, PASS = 2 }
local COUPON_TYPE, PASS_TYPE = 2, 4

local function user()
    return host.UserDataManager.Instance
end

local function record(entry)
    local info = host.PropInfo()
    info.discount_list = { entry or host.PropInfoItem() }
    return info
end

function Props.Fetch(onDone)
    Server.Call("GetPropByType", { { COUPON_TYPE, PASS_TYPE } }, host.PropInfo, function(data)
        local list = entries(data.discount_list)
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
