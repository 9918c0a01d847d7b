-- The diamonds that the player has. They take the title's place while a choice has a price, so that no text is covered.
local Counter = require "frame.counter"
local Wallet = require "frame.wallet"

local engine = host.Hushery.Engine

local Balance = {}
Balance.__index = Balance

local SECONDS = 0.25

function Balance.New(view)
    local self = setmetatable({ group = view:Find("Header/Funds", engine.Group) }, Balance)
    view:Listen(host.EventEnum.ResidentMoneyInfo, function() self:Show(true) end)
    Counter.Attach(view, view:Find("Header/Funds/Balance/Amount", engine.Label), Wallet.DIAMONDS)
    view:OnClick("Header/Funds/Balance", function() Wallet.OpenShop(Wallet.DIAMONDS) end)
    return self
end

function Balance:Show(isShown)
    engine.Tweens.Kill(self.group)
    self.group.BlocksHits = isShown
    return engine.TweenShortcuts.TweenAlpha(self.group, isShown and 1 or 0, SECONDS)
end

-- Late enough to show what is left.
function Balance:Hide()
    self:Show(false):SetDelay(0.8)
end

return Balance
