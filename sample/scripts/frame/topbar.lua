-- The three balances across the top. A form of its own, so that the shop can raise it with form:SetPriority.
local Counter = require "frame.counter"
local Wallet = require "frame.wallet"

local TopBar = logic.UIMgr:Register(logic.uiid.UIMainTopForm, "Assets/Bundle/UI/Frame/TopBar.prefab")

function TopBar:OnOpen()
    for currency, name in ipairs({ "Bar/Keys", "Bar/Diamonds", "Bar/Clovers" }) do
        Counter.Attach(self, self:Find(name .. "/Amount", host.Hushery.Engine.Label), currency)
        if currency ~= Wallet.CLOVERS then
            self:OnClick(name, function()
                Wallet.OpenShop(currency)
            end)
        end
    end
end
