-- The lucky wheel with its one draw a day: its card, and its screen, which takes the list's place in the tab.
local Dial = require "rewards.dial"
local Gains = require "rewards.gains"
local Gift = require "rewards.gift"
local Motion = require "frame.motion"
local Objects = require "logic.objects"
local Server = require "logic.server"
local Wallet = require "frame.wallet"
local entries = require "logic.entries"
local texts = require("texts").rewards
local toast = require "logic.toast"

local Wheel = {}
Wheel.__index = Wheel

function Wheel.New(view, card)
    local self = setmetatable({ view = view, card = card }, Wheel)
    for _, button in ipairs({ "Claim", "Idle" }) do
        Gift.OnTap(card, button, function()
            self:Open()
        end)
    end
    view:Defer(function()
        self:Pay()
    end)
    return self
end

function Wheel:Fetch()
    Server.Call("GetUserTicket", {}, host.GetUserTickInfo, self.view:Begin("ticket")(function(ticket)
        self.isFree = ticket.isfreeticket == 1
        self:Draw()
    end))
end

function Wheel:Draw()
    Gift.Draw(self.card, self.isFree, self.isFree and texts.everyDay or texts.tomorrow)
    if self.screen then
        Objects.Show(self.screen, "Turn", self.isFree and not self.pay)
        Objects.Show(self.screen, "Tomorrow", not self.isFree and not self.pay)
        if self.isFree then
            Objects.SetText(self.screen, "Result", texts.oneSpin)
        end
    end
end

function Wheel:Open()
    if self.screen then
        return self:Show(self.screen, self.view:Find("Body/List"))
    end

    Server.Call("GetTickOptions", {}, host.TicketCont(host.TicketItemInfo), self.view:WhileOpen(function(data)
        local prizes = entries(data.ticketarr)
        if #prizes == 0 then
            return toast(texts.noPrizes)
        end
        self.screen = self.screen or self:MakeScreen(prizes)
        self:Draw()
        self:Open()
    end))
end

function Wheel:MakeScreen(prizes)
    local screen = Objects.Copy("Assets/Bundle/UI/Rewards/Wheel.prefab", self.view:Find("Body"))
    screen.Name = "Wheel"
    self.dial = Dial.New(Objects.Find(screen, "Stand"), prizes)
    self.view:OnClick("Body/Wheel/Header/Back", function()
        self:Leave()
    end)
    self.view:OnClick("Body/Wheel/Turn", function()
        self:Spin()
    end)
    return screen
end

function Wheel:Leave()
    if self.screen and self.screen.ActiveSelf then
        self:Show(self.view:Find("Body/List"), self.screen)
    end
end

function Wheel:Show(shown, hidden)
    shown.ActiveSelf, hidden.ActiveSelf = true, false
    Motion.Enter(shown)
end

function Wheel:Spin()
    if not self.isFree or self.isDrawing then
        return
    end

    self.isDrawing = true
    Server.Call("LuckyDraw", {}, host.LuckyDrawInfo, function(draw)
        -- A ticket that was asked for before knows nothing of this draw.
        self.view:Begin("ticket")
        self.pay, self.isFree, self.isDrawing = Wallet.Later({ draw.bkey, draw.diamond, draw.ticket }), false, false
        if not self.view.isOpen then
            return self:Pay()
        end

        self:Draw()
        Objects.SetText(self.screen, "Result", "")
        self.dial:Run(draw.option, self.view:WhileOpen(function()
            self:Pay()
            self:Draw()
            Objects.SetText(self.screen, "Result", texts.won:format(Wallet.Amount(draw.price_type, draw.price_count)))
            Gains.Show(Objects.Find(self.screen, "Stand/Hub"), { [draw.price_type] = draw.price_count })
        end))
    end, function(refusal)
        self.isDrawing = false
        Server.ShowRefusal(refusal)
    end)
end

-- The totals wait for the wheel to stop, or they would give the prize away.
function Wheel:Pay()
    local pay = self.pay
    self.pay = nil
    if pay then
        pay()
    end
end

return Wheel
