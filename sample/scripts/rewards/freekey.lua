-- The key that a player who is running out gets after a wait. The wait's end is "end_time" of the player's record; 0 for none.
local Gift = require "rewards.gift"
local Hooks = require "start.hooks"
local Objects = require "logic.objects"
local Server = require "logic.server"
local Wallet = require "frame.wallet"
local texts = require("texts").rewards
local toast = require "logic.toast"

local FreeKey = {}
FreeKey.__index = FreeKey

-- In place of the seconds left, until the server has started the wait.
local UNKNOWN = -1

local function user()
    return host.UserDataManager.Instance
end

local function player()
    local reply = user().userInfo
    return reply and reply.data and reply.data.userinfo
end

local isRefused = false

-- Starts the wait for a player who may have one. Quietly: keys run out as a chapter opens, and nobody has asked.
function FreeKey.Apply()
    local applicant = player()
    if not user().IsFreeKeyDue then
        return
    end

    local quietly = true
    Server.Post("api_userFirstGiftApply", {}, host.FreeKeyApply, function(wait)
        applicant.end_time, isRefused = wait.end_time, false
    end, function(refusal)
        isRefused = refusal.code ~= 0
    end, quietly)
end

function FreeKey.New(view, card)
    local self = setmetatable({ view = view, card = card }, FreeKey)
    Gift.OnTap(card, "Claim", function()
        self:Claim()
    end)
    return self
end

-- The card stands there as soon as a wait is due, so that nothing moves when the server answers.
function FreeKey:Draw(now)
    local ends = player().end_time
    local left = ends > 0 and math.max(0, ends - now) or user().IsFreeKeyDue and not isRefused and UNKNOWN or nil
    if left == self.left then
        return
    end

    self.left, self.card.ActiveSelf = left, left ~= nil
    if left then
        Gift.Draw(self.card, left == 0, left == 0 and texts.freeKeyReady or texts.freeKeyComing)
        local time = left == UNKNOWN and texts.unknownTime or ("%d:%02d:%02d"):format(left // 3600, left // 60 % 60, left % 60)
        Objects.SetText(self.card, "Idle/Text", time)
    end
end

function FreeKey:Claim()
    local claimant = player()
    Server.Call("GetFreeKey", {}, host.FreeKeyInfo, function(key, _, gains)
        claimant.end_time = key.end_time
        Gift.ShowKey(self.view, self.card, gains)
        if key.end_time > 0 then
            toast(texts.freeKeyEarly)
        else
            FreeKey.Apply()
        end
    end)
end

Hooks.HomeIsUp.Add(FreeKey.Apply)
Wallet.OnChanged(function(currency)
    if currency == Wallet.KEYS then
        FreeKey.Apply()
    end
end)

return FreeKey
