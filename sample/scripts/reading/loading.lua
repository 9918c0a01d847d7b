-- The screen on which a chapter is fetched. It is bought last, so that no key goes to a chapter that doesn't load.
local Assets = require "reading.assets"
local Motion = require "frame.motion"
local Passes = require "library.passes"
local Server = require "logic.server"
local Sounds = require "reading.sounds"
local Steps = require "reading.steps"
local Wallet = require "frame.wallet"
local texts = require("texts").reading
local toast = require "logic.toast"

local engine = host.Hushery.Engine
local Loading = logic.UIMgr:Register("BookLoading", host.UIFormName.BookLoadingForm)

-- Any shorter, and the screen would only flash.
local LEAST_SECONDS = 0.4
local BAR_SECONDS = 0.2
-- Where the bar stands once the versions are known, and once the lines are there.
local AFTER_VERSIONS, AFTER_LINES = 0.15, 0.3

local function tables()
    return host.JsonDTManager.Instance
end

local function closeChat()
    logic.UIMgr:Close(logic.uiid.BookReading)
end

function Loading:OnOpen(book, chapter, prop, price)
    self.book, self.chapter, self.prop, self.price = book, chapter, prop, price
    self.openedAt = engine.Time.GameTime
    self.reached, self.filled, self.shown = 0, 0, 0
    self.bar = self:Find("Working/Bar/Fill", engine.Image)
    logic.bookReadingMgr:SetSelectBookId(book)
    self:OnClick("Back", function() self:Close() end)
    self:OnClick("Failed/Retry", function() self:Load() end)
    self:Defer(closeChat)
    self.form:CallLater(self:WhileOpen(function() self:ShowProgress() end), BAR_SECONDS, BAR_SECONDS)
    self:ShowTitles()
    if not logic.UIMgr:GetView2(logic.uiid.BookReading) then
        self:ShowPicture()
        return self:Load()
    end

    -- After a refused step the chat stays in sight until it is covered. It takes the book's pictures with it, so they are loaded then.
    self:ShowPicture(function()
        closeChat()
        self:Load()
    end)
end

function Loading:OnClose()
    if not self.isHandedOver then
        Assets.Clear()
        Sounds.End()
    end
end

function Loading:ShowTitles()
    local book, chapter = tables():GetJDTBookDetailInfo(self.book), tables():GetJDTChapterInfo(self.book, self.chapter)
    self:Find("Titles/Book", engine.Label).Text = texts.chapterOf:format(book and book.bookname or "", self.chapter)
    self:Find("Titles/Chapter", engine.Label).Text = chapter and chapter.chaptername or ""
end

function Loading:ShowPicture(onCovered)
    local image, onPicture = self:Find("Picture", engine.Image), Motion.Cover(self, onCovered)
    local download = host.ABSystem.ui:DownloadBookCover(self.book, function(_, holder)
        if not self.isOpen or not holder:GetObject() then
            return holder:Release()
        end
        self:Defer(function() holder:Release() end)
        Motion.Picture(image, holder:GetObject())
        onPicture(image)
    end)
    -- The screen does without it.
    download.onGivenUp = function() end
end

-- The bar never goes back: another try fills what the one before has left of it.
function Loading:ShowProgress()
    local part = self.reached + (1 - AFTER_LINES) * Assets.Part()
    local shown = self.filled + (1 - self.filled) * part
    if shown > self.shown then
        self.shown = shown
        engine.Tweens.Kill(self.bar)
        engine.TweenShortcuts.TweenFill(self.bar, shown, BAR_SECONDS)
    end
end

function Loading:ShowFailed(hasFailed)
    self:Find("Working").ActiveSelf = not hasFailed
    self:Find("Failed").ActiveSelf = hasFailed
end

function Loading:Load()
    local fail = self:WhileOpen(function() self:ShowFailed(true) end)
    self:ShowFailed(false)
    self.reached, self.filled = 0, self.shown

    local onVersions = Server.Reply(nil, self:WhileOpen(function(_, text)
        host.LuaHelper.SaveBookJDTFormSever(self.book, text)
        self:ShowTitles()
        self.reached = AFTER_VERSIONS
        self:LoadLines(fail)
    end), fail)
    host.GameHttpNet.Instance:GetBookVersionInfo(self.book, self.chapter, onVersions)
end

function Loading:LoadLines(fail)
    -- Lines of an earlier visit would hide a file that has gone bad since.
    tables().CurBookChapterDialogDic:Clear()
    local download = host.ABSystem.ui:DownloadBookDialogZip(self.book, self.chapter, self:WhileOpen(function()
        local lines = {}
        for _, line in pairs(tables():GetBookChapterDialogList(self.book, self.chapter) or {}) do
            lines[line.dialogid] = lines[line.dialogid] or line
        end
        local row = tables():GetJDTChapterInfo(self.book, self.chapter)
        if not (row and lines[row.chapterstart]) then
            return fail()
        end
        self:LoadAssets({ book = self.book, number = self.chapter, row = row, lines = lines }, fail)
    end))
    if not download then
        return fail()
    end
    download.onGivenUp = fail
    self:Defer(function() download:DestroyHeld() end)
end

function Loading:LoadAssets(chapter, fail)
    self.reached = AFTER_LINES
    Assets.Load(self.book, chapter.lines, self:WhileOpen(function()
        self.reached = 1
        self:ShowProgress()
        local left = self.openedAt + LEAST_SECONDS - engine.Time.GameTime
        self.form:CallLater(self:WhileOpen(function() self:Buy(chapter) end), math.max(0, left))
    end), fail)
end

-- Published anew since the player saw the price, or his pass has ended: he decides by the new one.
function Loading:ShowDearer(text)
    self:Close()
    -- It still shows the old price.
    logic.UIMgr:Close(logic.uiid.ChapterEnd)
    require("library.detail").Open(self.book, self.chapter, true)
    toast(text)
end

function Loading:Buy(chapter)
    local price = Passes.PriceOf(chapter.row)
    if self.price and price > self.price then
        return self:ShowDearer(texts.dearer:format(Wallet.Amount(Wallet.KEYS, price)))
    end

    Steps.Buy(self, self.chapter, self.prop, function(savedLine, taken)
        self.isHandedOver = true
        self:Close()
        logic.UIMgr:Open(logic.uiid.BookReading, chapter, savedLine, taken)
    end, function(reply)
        if reply.code == Steps.DEARER then
            return self:ShowDearer(reply.msg)
        end
        self:Close()
        if reply.code == Steps.TOO_LITTLE and self.prop == 0 then
            local price = chapter.row.payamount
            Wallet.TellShortage(Wallet.KEYS, math.max(1, price - Wallet.Keys()), price)
        else
            Server.ShowRefusal(reply)
        end
    end, self.price)
end
