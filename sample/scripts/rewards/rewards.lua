-- The tab of all that is free: today's key, the free key, the wheel, the day's tasks with their chests, and the rows of Rows.Rewards.
local DayKey = require "rewards.daykey"
local Frame = require "frame.frame"
local FreeKey = require "rewards.freekey"
local Rows = require "frame.rows"
local Tasks = require "rewards.tasks"
local Wheel = require "rewards.wheel"
local texts = require("texts").rewards
local engine = host.Hushery.Engine

local Rewards = logic.UIMgr:Register("Rewards", host.UIFormName.EvreyDayActivty)
Frame.AddTab({ id = "Rewards", order = 20, title = texts.tab, icon = "gift", view = Rewards.id })

local DAY_SECONDS = 24 * 60 * 60
-- Several to the second, so that the countdown skips none.
local TICK_MILLISECONDS, GLIDE_SECONDS = 250, 0.3

local function now()
    return host.GameDataMgr.Instance:GetCurrentUTCTime()
end

function Rewards:OnOpen()
    self.column = self:Find("Body/List/Column")
    self.dayKey = DayKey.New(self, self:Find("Body/List/Column/Gifts/DayKey"))
    self.freeKey = FreeKey.New(self, self:Find("Body/List/Column/FreeKey"))
    self.wheel = Wheel.New(self, self:Find("Body/List/Column/Gifts/Spin"))
    self.tasks = Tasks.New(self, self.column)
    Rows.Rewards:Fill(self, self.column)
end

function Rewards:OnShow()
    self.day = nil
    self:Tick()
    FreeKey.Apply()
    Rows.Rewards:Changed()
    self.timer = self.timer or host.CTimerManager.Instance:AddTimer(TICK_MILLISECONDS, 0, function()
        self:Tick()
    end)
end

function Rewards:OnHide()
    if self.timer then
        host.CTimerManager.Instance:RemoveTimer(self.timer)
        self.timer = nil
    end
end

Rewards.OnClose = Rewards.OnHide

function Rewards:OnTabAgain()
    self.wheel:Leave()
    self:Find("Body/List", engine.ScrollView):Stop()
    engine.TweenShortcuts.TweenAnchoredPosition(self.column.Transform, host.System.Numerics.Vector2(0, 0), GLIDE_SECONDS)
end

-- All begins anew at the server's midnight, also while the page is shown.
function Rewards:Tick()
    self.freeKey:Draw(now())
    local day = now() // DAY_SECONDS
    if day ~= self.day then
        self.day = day
        self.dayKey:Draw(day)
        self.wheel:Fetch()
        self.tasks:Fetch()
    end
end
