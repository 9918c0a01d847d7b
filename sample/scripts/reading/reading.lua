-- The reading screen. It leads from line to line; the parts beside it show them.
local Assets = require "reading.assets"
local Balance = require "reading.balance"
local ChapterEnd = require "comments.chapterend"
local Chat = require "reading.chat"
local Events = require "reading.events"
local Footer = require "comments.footer"
local Frame = require "frame.frame"
local Header = require "reading.header"
local Line = require "reading.line"
local Places = require "reading.places"
local Server = require "logic.server"
local Sounds = require "reading.sounds"
local Stage = require "reading.stage"
local Steps = require "reading.steps"
local Walk = require "reading.walk"
local Wallet = require "frame.wallet"
local texts = require("texts").reading
local toast = require "logic.toast"

local Reading = logic.UIMgr:Register("BookReading", "Assets/Bundle/UI/BookReading/Reading.prefab")

-- "chapter" has book, number, row and lines. "taken" is the option taken at each choice so far.
function Reading:OnOpen(chapter, savedLine, taken)
    self.chapter, self.book, self.number = chapter, chapter.book, chapter.number
    self.steps = Steps.New(self.book, self.number)
    self.walk = Walk.New(chapter.lines, chapter.row.chapterstart, chapter.row.chapterfinish, taken)
    local way = self.walk:GoTo(savedLine)
    if not way then
        return self:GiveUp(savedLine)
    end

    host.MyBooksDisINSTANCE.Instance:SetIsPlaying(true)
    host.MyBooksDisINSTANCE.Instance:chapterIDSet(self.number)
    self.header, self.balance, self.stage = Header.New(self, chapter), Balance.New(self), Stage.New(self)
    Sounds.Begin(self.book)
    self.footer = Footer.Attach(self, self:Find("Footer"))
    self.chat = Chat.New(self, chapter, savedLine)
    self:OnClick("Header/Back", function() self:Close() end)
    self:Listen(host.EventEnum.DialogDisplaySystem_PlayerMakeChoice, function() self:OnTap() end)
    Events.Opened.Run(self.book, self.number)

    self:Arrive()
    self.chat:Resume(way)
    self:Offer()
end

function Reading:OnClose()
    host.MyBooksDisINSTANCE.Instance:SetIsPlaying(false)
    Assets.Clear()
    if not self.goesOn then
        Sounds.End()
    end
    Places.WhenSaved(self.book, function()
        Frame.Refresh()
        Events.Closed.Run(self.book, self.number)
    end)
end

-- Brings everything around the chat to the walk's line. The choice buttons read the current step, so this comes first.
function Reading:Arrive()
    local walk, id = self.walk, self.walk.line.dialogid
    Cache.ChapterCache.cur_stepinfo.dialogid = id
    self.header:Show(walk:Progress(), walk.spoken)
    self.stage:Show(walk.scene, walk.line.tips)
    Sounds.Show(walk.music, walk.ambience)
    self.footer:SetLine(self.book, self.number, id)
    Events.Line.Run(self.book, self.number, id)
end

-- Waits for what the line wants of the player: a choice, something done in the scene, or a tap.
function Reading:Offer()
    local line = self.walk.line
    self.awaits = Line.IsChoice(line) and "choice" or Line.IsBubble(line) and "tap" or "scene"
    if self.awaits == "scene" then
        self.stage:Ask(line, self:WhileOpen(function() self:GoOn() end))
    end
end

function Reading:OnTap()
    if self.awaits == "tap" then
        self:GoOn()
    end
end

function Reading:GoOn()
    local walk, from = self.walk, self.walk.line.dialogid
    self.awaits = nil
    if walk:IsAtEnd() then
        return self.chat:End(from)
    elseif not walk:Next() then
        return self:GiveUp(from)
    end

    self:Arrive()
    self.chat:Add(walk.line)
    self:Offer()
    -- To save the last line is to end the chapter.
    if not walk:IsAtEnd() then
        Places.Save(self.book, self.number, walk.line.dialogid)
    end
end

function Reading:Choose(option, price)
    if self.awaits ~= "choice" then
        return
    end
    self.awaits = nil
    self.chat:DimOptions()
    local id = self.walk.line.dialogid
    self.steps:Take(id, option, self:WhileOpen(function(step)
        Cache.ChapterCache:AddPayOption(id, option)
        self.walk:Take(option)
        self.chat:HideOptions()
        self.balance:Hide()
        Events.Choice.Run(self.book, id, option, step.diamond_price)
        self:GoOn()
    end), self:WhileOpen(function(reply)
        if reply.code ~= Steps.TOO_LITTLE then
            return self:Reopen(reply)
        end
        self.awaits = "choice"
        self.chat:LightOptions()
        Wallet.TellShortage(Wallet.DIAMONDS, math.max(1, price - Wallet.Diamonds()), price)
    end), price)
end

function Reading:Finish(lastLine)
    self.steps:Take(lastLine, 0, self:WhileOpen(function(step)
        local book = host.JsonDTManager.Instance:GetJDTBookDetailInfo(self.book)
        self.goesOn = true
        self:Close()
        ChapterEnd.Open({ book = self.book, chapter = self.number, line = lastLine, reward = step.diamond_amount })
        Events.Ended.Run(self.book, self.number, self.number >= book.chapteropen)
    end), self:WhileOpen(function(reply) self:Reopen(reply) end))
end

-- After a refused step. The server stands elsewhere in the story, or has other lines by now: the chapter is loaded anew.
function Reading:Reopen(reply)
    if reply.code ~= Steps.OUT_OF_TURN then
        Server.ShowRefusal(reply)
    end
    self.goesOn = true
    -- Not through the reader, which closes the chat at once: the loading screen does so when it covers it.
    logic.UIMgr:Open(logic.uiid.BookLoading, self.book, self.number, 0)
end

function Reading:GiveUp(line)
    warn(("Chapter %d of book %d is damaged at line %d."):format(self.number, self.book, line))
    self:Close()
    require("library.detail").Open(self.book, self.number)
    toast(texts.damaged)
end

local function whileReading(action)
    return function(values)
        local reading = logic.UIMgr:GetView2(Reading.id)
        if reading then
            action(reading, values)
        end
    end
end

-- Book, chapter, line.
GameHelper.SaveStepRequest = whileReading(function(reading, values)
    reading:Finish(values[2])
end)

-- Book, chapter, line, price, the option counted from 0, whether any option is still to be paid, the buttons' group.
GameHelper.SaveStepRequest1 = whileReading(function(reading, values)
    reading:Choose(values[4] + 1, values[3])
end)
