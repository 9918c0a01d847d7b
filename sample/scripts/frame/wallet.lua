-- The player's balances, and the way to the shop. The server does all sums: scripts only pass its totals on.
local Listeners = require "logic.listeners"
local texts = require("texts").frame

local Wallet = { KEYS = 1, DIAMONDS = 2, CLOVERS = 3 }
local FIELDS = { "KeyNum", "DiamondNum", "LeafNum" }
local NO_SHOP_TEXT = 146

local changes = Listeners()
local shop

-- Calls fn(currency, total, isShown) after each change, until the function that it returns is called.
Wallet.OnChanged = changes.Add

function Wallet.Balance(currency)
    return host.UserDataManager.Instance.UserData[FIELDS[currency]]
end

function Wallet.Keys()
    return Wallet.Balance(Wallet.KEYS)
end

function Wallet.Diamonds()
    return Wallet.Balance(Wallet.DIAMONDS)
end

function Wallet.Clovers()
    return Wallet.Balance(Wallet.CLOVERS)
end

-- For the totals of a reply that must not show yet: its keys, diamonds and clovers. They are set by the function that this gives. All
-- others are taken before a script hears of the reply.
function Wallet.Later(totals)
    local user = host.UserDataManager.Instance
    return user:InThisReply(function()
        for currency, total in ipairs(totals) do
            user:ResetMoney(currency, total, true)
        end
    end)
end

-- "1 key", "12 diamonds".
function Wallet.Amount(currency, amount)
    return ("%d %s"):format(amount, texts.currencies[currency][amount == 1 and 1 or 2])
end

function Wallet.SetShop(open)
    shop = open
end

function Wallet.OpenShop(currency)
    if shop then
        return shop(currency)
    end
    host.UITipsMgr.Toast(NO_SHOP_TEXT)
end

-- The one place that tells of too little. The shop defines it again.
function Wallet.TellShortage(currency, missing, price)
    Wallet.OpenShop(currency)
end

for currency, name in ipairs({ "KeyCountChange", "DiamondCountChange", "CloverCountChange" }) do
    GameHelper[name] = function(values)
        changes.Run(currency, values[0], values[1])
    end
end

function GameHelper.AddMoney(values)
    changes.Run(values[2], values[1], values[3])
end

return Wallet
