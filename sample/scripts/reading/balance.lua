-- The diamonds that the player has. They slide in while a choice has a price.
local Counter = require "frame.counter"
local Wallet = require "frame.wallet"

local engine, Vector2 = host.Hushery.Engine, host.System.Numerics.Vector2

local Balance = {}
Balance.__index = Balance

local SHOWN_X, SECONDS = -28, 0.25

function Balance.New(view)
    local self = setmetatable({ pill = view:Find("Balance").Transform }, Balance)
    self.hidden = self.pill.AnchoredPosition
    view:Listen(host.EventEnum.ResidentMoneyInfo, function()
        self:SlideTo(Vector2(SHOWN_X, self.hidden.Y))
    end)
    Counter.Attach(view, view:Find("Balance/Amount", engine.Label), Wallet.DIAMONDS)
    view:OnClick("Balance", function() Wallet.OpenShop(Wallet.DIAMONDS) end)
    return self
end

function Balance:SlideTo(position)
    engine.Tweens.Kill(self.pill)
    return engine.TweenShortcuts.TweenAnchoredPosition(self.pill, position, SECONDS)
end

-- Late enough to show what is left.
function Balance:Hide()
    self:SlideTo(self.hidden):SetDelay(0.8)
end

return Balance
