-- The way to the offers screen, which is a compiled form.
local Rows = require "frame.rows"
local Screen = require "shop.screen"
local texts = require("texts").shop

local Offers = logic.UIMgr:Register("Offers", "UI/Resident/UI/Canvas_Ofertes")

function Offers:OnOpen()
    Screen.Enter(self, "BG")
end

Rows.Rewards:Add({ section = texts.more, order = 100, title = texts.offers, action = function()
    logic.UIMgr:Open(Offers.id)
end })
