-- Opens the shop, which is a compiled form, and answers what its cells ask of scripts.
local Gains = require "rewards.gains"
local Motion = require "frame.motion"
local Objects = require "logic.objects"
local Screen = require "shop.screen"
local Server = require "logic.server"
local Wallet = require "frame.wallet"
local entries = require "logic.entries"

local Shop = logic.UIMgr:Register("Shop", host.UIFormName.ChargeMoneyForm)
local FirstCharge = logic.UIMgr:Register(logic.uiid.UIFirstChargeForm, "UI/Resident/UI/Canvas_FirstCharge")

-- By an item's id, which for these is its currency.
local ITEM_ICONS = { "UI/Currencies#key", "UI/Currencies#diamond", "UI/Currencies#clover" }

local wanted = Wallet.DIAMONDS
local awardIcon

function Shop:OnOpen()
    Screen.Enter(self, "Frame")
end

function Shop:OnClose()
    logic.UIMgr:Close(FirstCharge.id)
end

Wallet.SetShop(function(currency)
    wanted = currency == Wallet.KEYS and Wallet.KEYS or Wallet.DIAMONDS
    -- The shop's first cell shows the state of its free reward.
    Server.Call("GetMallAwardStatus", {}, host.MallAwardStatus, logic.UIMgr:WhileHere(function(_, text)
        host.UserDataManager.Instance.mallAwardStatus = Server.Record(text, host.MallAwardStatus)
        GameHelper.OpenChargeMoneyForm()
    end))
end)

function GameHelper.OpenChargeMoneyForm()
    local shop = logic.UIMgr:Open(Shop.id)
    if shop.isOpen then
        shop.form.SceneObject:Get(host.ChargeMoneyForm):SetFormStyle(wanted, 0)
    end
end

-- The values are the item and the image. The scales after them are not needed: all icons have one size.
function GameHelper.ShowItemIconForCS(values)
    awardIcon = values[1]
    awardIcon.Sprite = Objects.Sprite(ITEM_ICONS[values[0]] or "UI/Icons#gift")
end

-- The values are the balances, which are set already, and what the award held. Its items' ids are currencies, too.
function GameHelper.ShowMallAwardForCS(values)
    local gains = {}
    for _, item in ipairs(entries(values[3])) do
        gains[item.id] = item.num
    end
    if host.Hushery.Engine.Liveness.Exists(awardIcon) then
        Gains.Show(awardIcon.SceneObject, gains)
    end
end

function FirstCharge:OnOpen()
    -- The shop is just saying that it has nothing to sell.
    if not host.TrelvanSDKManager.Instance:HasProductList() then
        return self:Close()
    end

    Motion.Fade(self:Find("Dialog"))
    Motion.Enter(self:Find("Dialog/Frame"))
    self:OnClick("Dialog/Frame/Card/Buttons/Confirm", function()
        self:Close()
        if not self.isOutsideQueue then
            GameController.WindowConfig:ShowNextWindow()
        end
    end)
end

function FirstCharge:SetNotShowNext(isOutsideQueue)
    self.isOutsideQueue = isOutsideQueue
end
