-- The lower edge of the reading screen: the way to the line's live comments, and its reactions.
local Objects = require "logic.objects"
local Reactions = require "comments.reactions"
local Server = require "logic.server"
local entries = require "logic.entries"
local Texts = require("texts").comments
local Thread = require "comments.thread"
local toast = require "logic.toast"

local Footer = {}
Footer.__index = Footer

local function forms()
    return host.UGUI.CUIManager.Instance
end

function Footer.Attach(view, object)
    local self = setmetatable({ view = view, counts = {}, reactions = Reactions.Attach(view, object) }, Footer)
    self.countLabel = Objects.Find(object, "Live/Count", host.Hushery.Engine.Label)

    Objects.Find(object, "Live", host.Hushery.Engine.Button).Clicked:Add(function() self:OpenLiveComments() end)
    view:Listen(host.EventEnum.CreateBookBarrageSuccess, function()
        -- It doesn't tell of which line, and the player may have read on or opened the chapter again since.
        self:FetchCounts()
        toast(Texts.liveSent)
    end)
    view:Defer(function() forms():CloseForm(host.UIFormName.DanmakuForm) end)
    return self
end

function Footer:SetLine(book, chapter, line)
    local isNewChapter = book ~= self.book or chapter ~= self.chapter
    self.book, self.chapter, self.line = book, chapter, line
    if isNewChapter then
        self:FetchCounts()
    end
    self:ShowCount()
    self.reactions:SetLine(book, line)
end

function Footer:FetchCounts()
    local ifLatest = self.view:Begin("live comments")
    Server.Peek(("api_getBookBarrageCountList?book_id=%d&chapter_id=%d"):format(self.book, self.chapter), host.BookBarrageCountList, ifLatest(function(data)
        self.counts = {}
        for _, entry in ipairs(entries(data.data_list)) do
            self.counts[entry.dialog_id] = entry.barrage_count
        end
        self:ShowCount()
    end))
end

function Footer:ShowCount()
    self.countLabel.Text = Thread.Count(self.counts[self.line] or 0)
end

function Footer:OpenLiveComments()
    -- Pooled, so that it keeps the mode which the player chose.
    local form = self.line and forms():OpenForm(host.UIFormName.DanmakuForm, true, true, false)
    if form then
        form.SceneObject:Get(host.DanmakuForm):SetData(self.book, self.line)
    end
end

return Footer
