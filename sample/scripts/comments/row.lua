-- A row of the list of comments. It shows one comment after another.
local Faces = require "comments.faces"
local Objects = require "logic.objects"
local Texts = require("texts").comments
local Thread = require "comments.thread"

local engine = host.Hushery.Engine
local Row = {}
Row.__index = Row

-- What lies above and below a row's text.
local MARGINS = 128
local MINUTE, HOUR, DAY = 60, 3600, 86400

-- The time is UTC, written "2026-03-01 12:00:00".
local function age(time)
    local year, month, day, hour, min, sec = (time or ""):match("^(%d+)-(%d+)-(%d+) (%d+):(%d+):(%d+)")
    if not year then
        return ""
    end
    local now = os.date("!*t", host.GameDataMgr.Instance:GetCurrentUTCTime())
    local seconds = os.time(now) - os.time({ year = year, month = month, day = day, hour = hour, min = min, sec = sec, isdst = false })
    return seconds < MINUTE and Texts.justNow
        or seconds < HOUR and Texts.minutesAgo:format(seconds // MINUTE)
        or seconds < DAY and Texts.hoursAgo:format(seconds // HOUR)
        or time:sub(1, 10)
end

-- The ruler is a label like a row's text.
function Row.SizeOf(comment, ruler)
    ruler.Text = comment.content or ""
    return host.System.Numerics.Vector2(0, math.ceil(ruler.PreferredHeight) + MARGINS)
end

function Row.New(view, object)
    local self = setmetatable({ view = view, object = object }, Row)
    Objects.Find(object, "Praise", engine.Button).Clicked:Add(function() self:Praise() end)
    return self
end

function Row:Show(comment)
    local object = self.object
    self.comment = comment
    Faces.Show(Objects.Find(object, "Face", engine.Image), comment.face)
    Objects.SetText(object, "Name", (comment.username or "") ~= "" and comment.username or Texts.nameless)
    Objects.SetText(object, "Age", age(comment.ctime))
    Objects.SetText(object, "Text", comment.content or "")
    Objects.SetText(object, "Praise/Count", Thread.Count(comment.bestests))
    Objects.Show(object, "Praise/Given", comment.is_praise == 1)
    Objects.Show(object, "Praise/Open", comment.is_praise ~= 1)
end

function Row:Praise()
    local comment = self.comment
    if comment.is_praise == 1 then
        return
    end
    Thread.Praise(comment, self.view:WhileOpen(function()
        if comment.is_praise ~= 1 then
            comment.is_praise, comment.bestests = 1, comment.bestests + 1
        end
        self:Show(self.comment)
    end))
end

return Row
