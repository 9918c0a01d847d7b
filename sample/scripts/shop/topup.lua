-- A player who lacks keys or diamonds is offered the pack that helps.
local Server = require "logic.server"
local Wallet = require "frame.wallet"
local allTexts = require "texts"
local texts, currencies = allTexts.shop, allTexts.frame.currencies
local Label = host.Hushery.Engine.Label

local TopUp = logic.UIMgr:Register("TopUp", host.UIFormName.NewChargeTips)

function TopUp:OnOpen(currency, missing, price)
    self:Find("Canvas/BG/Foot/Title", Label).Text = texts.shortageTitle:format(currencies[currency][2])
    self:Find("Canvas/BG/Foot/Reason", Label).Text = (price and texts.shortage or texts.shortageWithoutPrice)
        :format(Wallet.Amount(currency, price or missing), Wallet.Balance(currency))
    self.form.SceneObject:Get(host.NewChargeTips):Init(currency, missing, price or 0, false)

    -- The form sells nothing until the shop's list is stored, and the shop may never have been open.
    local user = host.UserDataManager.Instance
    if not (user.shopList and user.shopList.data) then
        Server.Call("GetShopList", {}, host.ShopListCont, function(_, text)
            user:SetShopList(text)
        end)
    end
end

function Wallet.TellShortage(currency, missing, price)
    logic.UIMgr:Open(TopUp.id, currency, missing, price)
end
