-- Today's key. The server can't be asked about it without paying it, so the device keeps the day of the last one.
local Gift = require "rewards.gift"
local Server = require "logic.server"
local Wallet = require "frame.wallet"
local texts = require("texts").rewards
local toast = require "logic.toast"
local Store = host.Hushery.Engine.KeyValueStore

local DayKey = {}
DayKey.__index = DayKey

local function storageKey()
    return "DayKeyClaimed_" .. host.UserDataManager.Instance.UserData.UserID
end

function DayKey.New(view, card)
    local self = setmetatable({ view = view, card = card }, DayKey)
    Gift.OnTap(card, "Claim", function()
        self:Claim()
    end)
    return self
end

function DayKey:Draw(day)
    self.day = day
    local isReady = Store.GetInt(storageKey(), 0) ~= day
    Gift.Draw(self.card, isReady, isReady and texts.everyDay or texts.tomorrow)
end

function DayKey:Claim()
    local key, day = storageKey(), self.day
    Server.Call("GetDayLogin", {}, host.DayLoginInfo, function(_, _, gains)
        Store.SetInt(key, day)
        -- The server answers alike when it has paid before.
        Gift.ShowKey(self.view, self.card, gains)
        if gains and gains[Wallet.KEYS] <= 0 then
            toast(texts.claimedBefore)
        end
        if self.view.isOpen then
            self:Draw(self.day)
        end
    end)
end

return DayKey
