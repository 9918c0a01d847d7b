-- What follows a chapter's last line: the reward, what readers said, and the way on.
local Books = require "library.books"
local Composer = require "comments.composer"
local Events = require "reading.events"
local Frame = require "frame.frame"
local Motion = require "frame.motion"
local Notice = require "frame.notice"
local Objects = require "logic.objects"
local Passes = require "library.passes"
local Server = require "logic.server"
local Sounds = require "reading.sounds"
local Stream = require "comments.stream"
local Texts = require "texts"
local Thread = require "comments.thread"
local Wallet = require "frame.wallet"
local toast = require "logic.toast"

local View = logic.UIMgr:Register("ChapterEnd", "Assets/Bundle/UI/Comments/ChapterEnd.prefab")
local ChapterEnd = {}
local texts = Texts.chapterEnd
local MOST_BUTTONS, LONGEST_LIVE, WATCH_SECONDS = 3, 60, 0.1
local buttons = {}

-- The ending is { book, chapter, line (the last), reward (diamonds won now) }.
function ChapterEnd.Open(ending)
    logic.UIMgr:Close(View.id)
    logic.UIMgr:Open(View.id, ending)
end

-- { order, title, action = fn(ending), isShown = fn(ending) or nil }. There is room for three.
function ChapterEnd.AddButton(button)
    table.insert(buttons, button)
    table.sort(buttons, function(a, b) return a.order < b.order end)
    ChapterEnd.Redraw()
end

function ChapterEnd.Redraw()
    local view = logic.UIMgr:GetView2(View.id)
    if view then
        view:ShowReward()
        view:ShowButtons()
    end
end

function View:OnOpen(ending)
    self.ending, self.book, self.chapter = ending, ending.book, ending.chapter
    self.head = self:Find("Body/Head")
    self.stream = Stream.Attach(self, self:Find("Body/Stage"))
    -- The preloaded template would keep the start's picture in memory.
    self:Find("Background/Evening/Picture", host.Hushery.Engine.Image).Sprite = Objects.Sprite("UI/Loading/Background")
    self:ShowTitles()
    self:ShowReward()
    self:ShowButtons()
    self:ShowWayOn()
    self:Fetch()

    for place = 1, MOST_BUTTONS do
        self:OnClick("Body/Head/Buttons/" .. place, function() self.shownButtons[place].action(ending) end)
    end
    self:OnClick("Body/All", function() logic.UIMgr:Open(logic.uiid.Comment, self.book, self.chapter) end)
    self:OnClick("Body/Ways/Library", function()
        self:Close()
        Frame.Show("Library")
    end)
    Composer.Attach(self, self:Find("Body/Composer"), function(text)
        Notice.Hide(self:Find("Body/Notice"))
        self.stream:AddOwn(text)
    end)
    self:Listen(host.EventEnum.AddBarrageOnclike, function(message) self:PostLive(message.Data) end)
    self:FetchWhenUncovered()
    Motion.Enter(self:Find("Body"))
end

function View:OnClose()
    if not self.goesOn then
        Sounds.End()
    end
end

function View:ShowTitles()
    local book = Books.Row(self.book)
    local isLast = self.chapter >= book.chaptercount
    Objects.SetText(self.head, "Caption", isLast and texts.theEnd or texts.finished:format(self.chapter))
    Objects.SetText(self.head, "Title", isLast and book.bookname or Books.Chapter(self.book, self.chapter).chaptername)
end

function View:ShowReward()
    local reward = self.ending.reward or 0
    Objects.Show(self.head, "Reward", reward > 0)
    Objects.SetText(self.head, "Reward/Amount", "+" .. Wallet.Amount(Wallet.DIAMONDS, reward))
end

function View:ShowButtons()
    self.shownButtons = {}
    for _, button in ipairs(buttons) do
        if not button.isShown or button.isShown(self.ending) then
            table.insert(self.shownButtons, button)
        end
    end
    Objects.Show(self.head, "Buttons", self.shownButtons[1])
    for place = 1, MOST_BUTTONS do
        local button = self.shownButtons[place]
        Objects.Show(self.head, "Buttons/" .. place, button)
        Objects.SetText(self.head, ("Buttons/%d/Text"):format(place), button and button.title or "")
    end
end

function View:ShowWayOn()
    local book, ways = Books.Row(self.book), self:Find("Body/Ways")
    local hasNext = self.chapter < book.chapteropen
    Objects.Show(ways, "Next", hasNext)
    Objects.Show(ways, "Soon", not hasNext and self.chapter < book.chaptercount)
    if not hasNext then
        return
    end

    local price
    local function showPrice()
        price = Passes.PriceOf(Books.Chapter(self.book, self.chapter + 1))
        Objects.Show(ways, "Next/Price", price > 0)
        Objects.SetText(ways, "Next/Price/Amount", tostring(price))
    end
    showPrice()
    -- It may have fallen while he read, and nobody should buy keys for the old one.
    if Wallet.Keys() < price then
        Books.AskForChanges(self.book, self:WhileOpen(function(text)
            host.LuaHelper.SaveBookJDTFormSever(self.book, text)
            showPrice()
        end))
    end
    self:OnClick("Body/Ways/Next", function()
        -- Told here, so that the way on is still there once keys have been bought.
        if Wallet.Keys() < price then
            return Wallet.TellShortage(Wallet.KEYS, price - Wallet.Keys(), price)
        end

        self.goesOn = true
        -- Not at the top: the reader requires this module.
        require("reading.reader").Open(self.book, self.chapter + 1, 0, price)
    end)
end

function View:Fetch()
    local notice = self:Find("Body/Notice")
    Thread.Fetch(self.book, self.chapter, 1, self:WhileOpen(function(comments)
        self.stream:SetComments(comments)
        if comments[1] then
            return Notice.Hide(notice)
        end
        Notice.Show(notice, { picture = "empty", text = Texts.comments.empty })
    end), self:WhileOpen(function()
        Notice.Show(notice, { picture = "failed", text = Texts.comments.failed, button = Texts.frame.tryAgain, action = function() self:Fetch() end })
    end))
end

function View:PostLive(text)
    if utf8.len(text) > LONGEST_LIVE then
        text = text:sub(1, utf8.offset(text, LONGEST_LIVE) - 1) .. "…"
    end
    Server.Call("CreateBookBarrage", { self.book, self.ending.line, text }, nil, function()
        toast(texts.addedLive)
    end)
end

-- A comment may have been reported on the action sheet, or written in the list. Neither says so.
function View:FetchWhenUncovered()
    local forms, wasCovered = host.UGUI.CUIManager.Instance, false
    self.form:CallLater(self:WhileOpen(function()
        local isCovered = forms:GetForm(host.UIFormName.BarrageForm) or logic.UIMgr:GetView2(logic.uiid.Comment)
        if wasCovered and not isCovered then
            self:Fetch()
        end
        wasCovered = isCovered ~= nil
    end), WATCH_SECONDS, WATCH_SECONDS)
end

-- Until the next chapter opens, the end lies below the loading screen, whose "Back" leads to it.
Events.Opened.Add(function()
    logic.UIMgr:Close(View.id)
end)

return ChapterEnd
