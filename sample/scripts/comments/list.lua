-- All comments on a chapter, newest first. Further pages come while the list is scrolled.
local Books = require "library.books"
local Composer = require "comments.composer"
local Motion = require "frame.motion"
local Notice = require "frame.notice"
local Objects = require "logic.objects"
local Row = require "comments.row"
local Texts = require "texts"
local Thread = require "comments.thread"

local engine = host.Hushery.Engine
local View = logic.UIMgr:Register(logic.uiid.Comment, "Assets/Bundle/UI/Comments/Comments.prefab")
local texts = Texts.comments
local ROWS_AHEAD = 4

-- The detail's chapter, but none that is unread: its comments would give it away.
local function chapterToBeginWith(book)
    local progress = Books.Progress(book)
    local lastRead = progress and progress.chapter - (progress.isFinished and 0 or 1) or 0
    return math.max(math.min(host.MyBooksDisINSTANCE.Instance:chapterIDGet(), lastRead), 1)
end

-- The book's detail opens it without arguments, and counts the comments anew afterwards.
function View:OnOpen(book, chapter)
    self.book = book or host.UserDataManager.Instance.UserData.CurSelectBookID
    self.list, self.notice = self:Find("Body/List", host.UGUI.CUIList), self:Find("Body/Notice")
    self.ruler = self:Find("Body/Ruler", engine.Label)
    self.rows = {}
    self.list:add_onInitElement(function(_, index, element) self:Fill(index + 1, element.SceneObject) end)

    self:OnClick("Body/Header/Back", function()
        self:Close()
        if not book then
            require("library.detail").Open(self.book)
        end
    end)
    self:OnClick("Body/Chapter/Previous", function() self:ShowChapter(self.chapter - 1) end)
    self:OnClick("Body/Chapter/Next", function() self:ShowChapter(self.chapter + 1) end)
    Composer.Attach(self, self:Find("Body/Composer"), function() self:Fetch(1) end)
    self:ShowChapter(chapter or chapterToBeginWith(self.book))
    Motion.Enter(self:Find("Body"))
end

function View:ShowChapter(number)
    local book, bar = Books.Row(self.book), self:Find("Body/Chapter")
    self.chapter, self.comments = number, {}
    Objects.SetText(bar, "Title", texts.chapter:format(book.bookname, number))
    Objects.Show(bar, "Previous", number > 1)
    Objects.Show(bar, "Next", number < book.chapteropen)
    self.list:SetCount(0)
    self:Fetch(1)
end

function View:Fetch(page)
    local latest, placeholders = self:Begin("comments"), self:Find("Body/Placeholders")
    self.nextPage = nil
    Notice.Hide(self.notice)
    placeholders.ActiveSelf = #self.comments == 0

    Thread.Fetch(self.book, self.chapter, page, latest(function(comments, pages)
        placeholders.ActiveSelf = false
        self.nextPage = page < pages and page + 1 or nil
        self:Take(page, comments)
    end), latest(function()
        placeholders.ActiveSelf = false
        self.comments = {}
        self.list:SetCount(0)
        Notice.Show(self.notice, { picture = "failed", text = texts.failed, button = Texts.frame.tryAgain, action = function() self:Fetch(1) end })
    end))
end

function View:Take(page, comments)
    if page == 1 then
        self.comments, self.sizes, self.known = {}, {}, {}
        self.list:ResetContentPosition()
        Motion.Fade(self.list.SceneObject)
    end
    for _, comment in ipairs(comments) do
        -- What was posted meanwhile pushes comments onto the next page.
        if not self.known[comment.commentid] then
            self.known[comment.commentid] = true
            table.insert(self.comments, comment)
            table.insert(self.sizes, Row.SizeOf(comment, self.ruler))
        end
    end
    self.list:SetCount(#self.comments, self.sizes)
    if #self.comments == 0 then
        Notice.Show(self.notice, { picture = "empty", text = texts.empty })
    end
end

function View:Fill(place, object)
    self.rows[object] = self.rows[object] or Row.New(self, object)
    self.rows[object]:Show(self.comments[place])
    if self.nextPage and place > #self.comments - ROWS_AHEAD then
        self:Fetch(self.nextPage)
    end
end

return View
