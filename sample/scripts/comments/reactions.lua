-- The footer's four emoji with their counts. The one that is tapped flies across the story.
local Objects = require "logic.objects"
local Server = require "logic.server"
local Thread = require "comments.thread"

local engine = host.Hushery.Engine
local Reactions = {}
Reactions.__index = Reactions

local SET, COUNT = 999, 4
-- Who taps through the story faster than this isn't looking at the counts.
local SECONDS_BEFORE_FETCH = 0.3

function Reactions.Attach(view, footer)
    local self = setmetatable({ view = view, footer = footer, cells = {}, chosen = {}, idle = {} }, Reactions)
    self.fetch = view:WhileOpen(function()
        local show = self.ifHere(function(counts) self:Show(counts) end)
        Server.Peek(("api_getBookPhiz?bookid=%d&dialogid=%d"):format(self.book, self.line), host.EmojiMsgListInfo, show)
    end)
    for number = 1, COUNT do
        local cell = Objects.Find(footer, "Reactions/" .. number)
        cell:Get(host.EmojiMsgSelectItemForm):Init(SET, number - 1, function() self:React(number) end)
        self.cells[number] = { count = Objects.Find(cell, "Count", engine.Label), mark = Objects.Find(cell, "Mark") }
    end
    return self
end

function Reactions:SetLine(book, line)
    self.book, self.line = book, line
    -- Counts that come once the story has gone on are dropped.
    self.ifHere = self.view:Begin("reactions")
    self:Show({})
    self.view.form:CancelCalls(self.fetch)
    self.view.form:CallLater(self.fetch, SECONDS_BEFORE_FETCH)
end

function Reactions:Show(counts)
    for number, cell in ipairs(self.cells) do
        cell.count.Text = Thread.Count(counts["phiz" .. number] or 0)
        cell.mark.ActiveSelf = self.chosen[self.line] == number
    end
end

function Reactions:React(number)
    if not self.line then
        return
    end
    self:Fly(number)
    if self.chosen[self.line] == number then
        return
    end

    local line, show = self.line, self.ifHere(function(counts) self:Show(counts) end)
    Server.Call("SendEmojiMsgItem", { self.book, line, number }, host.EmojiMsgListInfo, function(counts)
        self.chosen[line] = number
        show(counts)
    end)
end

function Reactions:Fly(number)
    local sky = Objects.Find(self.footer, "Sky")
    local emoji = table.remove(self.idle) or engine.SceneObject.Copy(Objects.Find(sky, "Emoji"), sky.Transform)
    emoji.ActiveSelf = true
    emoji:Get(host.EmojiMsgItemForm):Init(SET, number, function()
        emoji.ActiveSelf = false
        table.insert(self.idle, emoji)
    end)
end

return Reactions
