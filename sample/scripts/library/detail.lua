-- A book's detail: its chapters, and the way into each. The compiled panel decides which buttons show; what they do stands here.
local Books = require "library.books"
local ChapterRow = require "library.chapterrow"
local Counter = require "frame.counter"
local Motion = require "frame.motion"
local Objects = require "logic.objects"
local Passes = require "library.passes"
local Props = require "library.props"
local Reader = require "reading.reader"
local Resets = require "library.resets"
local Server = require "logic.server"
local Wallet = require "frame.wallet"
local texts = require("texts").detail
local toast = require "logic.toast"

local Detail = {}
local View = logic.UIMgr:Register("BookDetail", host.UIFormName.BookDisplayForm)
local SUBSCRIBED_TEXT = 144

local function openView()
    return logic.UIMgr:GetView2(View.id)
end

-- What was published anew, by book. An answer that comes too late for one opening serves the next.
local changes = {}

-- Fetches all that the screen shows first, so that no wrong price is seen and nothing jumps.
-- The guard also keeps the reply from being stored, as compiled code shows the prices of the one that is.
local function fetch(book, guard, onFetched)
    local take = guard(function(info, text)
        if changes[book] then
            host.LuaHelper.SaveBookJDTFormSever(book, changes[book])
            changes[book] = nil
        end
        host.UserDataManager.Instance:Set_BookDetailInfo(text)
        Passes.SetEnd(book, Server.Record(text, host.KeyPassInfo).data.key_pass_end)
        onFetched(info)
    end)
    Server.Call("GetBookDetailInfo", { book }, host.BookDetailInfo, function(info, text)
        Props.Fetch(function()
            Books.WhenIndexed(function() take(info, text) end)
        end)
    end)
    -- Not waited for. It mostly comes before the other two, which follow each other.
    Books.AskForChanges(book, function(text) changes[book] = text end)
end

local function show(book, chapter, info)
    local view = openView()
    -- A panel never forgets a pass: one that has ended, or that the server never began, needs a new panel.
    if view and (view.book ~= book or view.mayShowPass and not Passes.IsRunning(book)) then
        view:Close()
    end

    view = logic.UIMgr:Open(View.id, book)
    if view.isOpen then
        view.info = info
        view:ShowChapter(math.max(1, math.min(chapter or view.chapter or info.current_chapter, Books.ChapterCount(book))))
        view.chapters:ScrollTo(view.chapter)
    end
end

-- A detail that is open is brought up to date. Without a chapter it keeps its own; a new one shows where the player has come to.
-- With "paysKeys" it offers to pay with keys, and not first with a prop.
function Detail.Open(book, chapter, paysKeys)
    local function whileHere(callback)
        return logic.UIMgr:WhileHere(callback)
    end
    fetch(book, whileHere, function(info)
        show(book, chapter, info)
        if paysKeys then
            Props.ClearChoice()
        end
    end)
end

function View:OnOpen(book)
    self.book, self.row = book, Books.Row(book)
    self.body = self:Find("Panel")
    self.panel = self.body:Get(host.BookDisplayGridChild)
    self.chapters = ChapterRow.New(self:Find("Panel/Chapters"), Books.ChapterCount(book), function(number) self:ShowChapter(number) end)
    self:OnClick("Panel/Close", function() self:Close() end)
    self:OnClick("Panel/Restart", function() Motion.Enter(self.panel.ReseGameBg) end)
    self:OnClick("Panel/ReseGame/Bg/Cancel", function() self.panel:ReseMaskClose() end)
    self:Listen(host.EventEnum.SetPropItem, function() self:ShowPayment() end)
    self:Defer(Books.OnFetched(function() self:ShowRestart() end))
    self.panel:CallLater(self:WhileOpen(function() self:CountDown() end), 1, 1)
    Counter.Attach(self, self:Find("Panel/Keys/Number", host.Hushery.Engine.Label), Wallet.KEYS)
    self:ShowPicture()
end

function View:OnClose()
    Props.ClearChoice()
end

function View:Reload(chapter)
    fetch(self.book, self:Begin("detail"), function(info) show(self.book, chapter, info) end)
end

function View:ShowPicture()
    local onPicture = Motion.Cover(self)
    local download = host.ABSystem.ui:DownloadChapterBG(self.book, function(_, holder)
        if not self.isOpen or not holder:GetObject() then
            return holder:Release()
        end
        self.panel.cacheImage = holder
        self.panel:UpdateSprite(holder:GetObject())
        onPicture(self.panel.BookChapterBG)
    end)
    -- The screen does without it.
    download.onGivenUp = function() end
end

function View:StateOf(chapter)
    local finished = self.info.finish_max_chapter
    return chapter > self.row.chapteropen and "Announced" or chapter <= finished and "Read" or chapter > finished + 1 and "Locked" or "Open"
end

function View:ShowChapter(number)
    local state, chapter = self:StateOf(number), Books.Chapter(self.book, number)
    local title = chapter and texts.chapter:format(number, chapter.chaptername) or texts.namelessChapter:format(number)
    local about = chapter and chapter.dsc ~= "" and chapter.dsc or state == "Announced" and texts.announced or self.row.discription
    self.chapter, self.price = number, chapter and chapter.payamount or 0
    self.mayShowPass = Passes.IsRunning(self.book)

    -- The comments begin at this chapter. The panel itself only tells of a playable one.
    host.MyBooksDisINSTANCE.Instance:chapterIDSet(number)
    -- Or a prop that was offered for another chapter would pay unseen for this one's reset.
    Props.ClearChoice()
    self.panel:Init(self.row, self.book, self.row.bookname, number, title, about,
        state == "Open" or state == "Read", state == "Read", state == "Locked", 0, self.info.book_comment_count, "", nil,
        function() self:Play() end,
        function() self:Subscribe() end,
        function() self:OfferReset() end,
        function() self:Back() end,
        function() toast(texts.finishFirst:format(self.info.finish_max_chapter + 1)) end,
        function() Resets.Book(self.book, self:WhileOpen(function() self:Reload(1) end)) end,
        function() self:ResetChapter() end)

    self.chapters:Show(number, function(other) return self:StateOf(other) end)
    Objects.SetText(self.body, "ReseGame/Bg/BtnResetChapter/Text", texts.resetChapter:format(number))
    Objects.SetText(self.panel.NeedKey, "Amount", tostring(self.price))
    Objects.Show(self.body, "Keys", self.price > 0)
    -- An open reset panel still tells the price of before.
    self.panel:ReseMaskClose()
    self:ShowRestart()
    self:ShowPayment()
end

function View:ShowRestart()
    local place, chapter = Books.Progress(self.book), Books.Chapter(self.book, self.chapter)
    local isBegun = place and chapter and place.chapter == self.chapter and place.line > chapter.chapterstart
    Objects.Show(self.body, "Restart", isBegun and self:StateOf(self.chapter) == "Open")
end

function View:ShowPayment()
    local prop = Props.Chosen()
    Objects.SetText(self.panel.btnKeyProp, "Text", texts.payments[prop])
    local note = self.price > 0 and not self.mayShowPass and "\n" .. texts.resetPayments[prop] or ""
    Objects.SetText(self.panel.ReseGameBg, "Text", texts.resetNote .. note)
end

function View:CountDown()
    if not self.mayShowPass then
        return
    end

    Passes.Publish()
    self.panel:UpdateCountdown2()
    if not Passes.IsRunning(self.book) and not self.form:IsHided() then
        show(self.book, self.chapter, self.info)
    end
end

-- What the buttons say. A pass may have ended since they were drawn.
function View:Price()
    return self.mayShowPass and 0 or self.price
end

function View:Play()
    self.prop = Props.Chosen()
    local price = self:Price()
    local paysKeys = self.prop == Props.KEYS and self.chapter > self.info.cost_max_chapter
    if paysKeys and Wallet.Keys() < price then
        return Wallet.TellShortage(Wallet.KEYS, price - Wallet.Keys(), price)
    end
    Reader.Open(self.book, self.chapter, self.prop, paysKeys and price or nil)
end

function View:Subscribe()
    Server.Call("SetSubscribe", { self.book }, nil, function()
        toast(host.GameDataMgr.Instance.table:GetLocalizationById(SUBSCRIBED_TEXT))
    end)
end

function View:OfferReset()
    self.panel:ReturnButtonOnclicke()
    Motion.Enter(self.panel.ReseGameBg)
end

function View:ResetChapter()
    local usesPass = Props.Chosen() == Props.PASS
    Resets.Chapter(self.book, self.chapter, self.panel, self:WhileOpen(function()
        self.mayShowPass = self.mayShowPass or usesPass
        if usesPass then
            Passes.Start(self.book)
        end
        self:Reload(self.chapter)
    end), self:Price(), self:WhileOpen(function() Detail.Open(self.book, self.chapter, true) end))
end

-- The panel also goes back after opening the comments. The detail then waits below them.
function View:Back()
    if not logic.UIMgr:GetView2(logic.uiid.Comment) then
        self:Close()
    end
end

-- Until the chapter opens, the detail lies below the loading screen, whose "Back" leads to it.
Reader.OnOpened(function(book)
    local view = openView()
    if view then
        if view.prop == Props.PASS then
            Passes.Start(book)
        end
        view:Close()
    end
end)

function GameHelper.ShowNewBg1(values)
    local book, tag = values[0], values[1]
    tag.ActiveSelf = Books.Row(book).isNew == 1 and not Books.Progress(book)
    Objects.SetText(tag, "BookTagText", texts.new)
end

-- The passes of an earlier account end with its scripts.
Passes.Publish()

return Detail
