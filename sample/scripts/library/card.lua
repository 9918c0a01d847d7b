-- Fills the card of one book.
local Books = require "library.books"
local Covers = require "library.covers"
local Motion = require "frame.motion"
local Objects = require "logic.objects"
local texts = require("texts").library
local engine = host.Hushery.Engine

local Card = {}

-- The caption, the part that is read, and the button's label.
local function standing(row)
    local progress = Books.Progress(row.id)
    if not progress then
        return row.chapteropen == 1 and texts.oneChapter or texts.chapters:format(row.chapteropen), 0, texts.start
    elseif progress.isFinished then
        return row.chapteropen < row.chaptercount and texts.moreToCome or texts.finished, 1, texts.open
    end
    return texts.place:format(progress.chapter, row.chaptercount), host.BookItemManage.Instance:GetPross(row.id), texts.continue
end

local function fillProgress(object, row)
    local caption, part, label = standing(row)
    Objects.SetText(object, "Caption", caption)
    Objects.SetText(object, "Percent", part > 0 and ("%d%%"):format(math.max(1, math.floor(part * 100))) or "")
    Objects.SetText(object, "Button/Text", label)

    -- Less than this is narrower than the bar's round ends.
    local least = 0.05
    local fill = Objects.Find(object, "Bar/Fill")
    fill.ActiveSelf = part > 0
    fill.Transform.AnchorMax = host.System.Numerics.Vector2(math.min(1, math.max(least, part)), 1)
end

-- Until the progress is known, placeholders stand in its place.
function Card.Fill(card, id, isProgressKnown)
    local books, row = host.BookItemManage.Instance, Books.Row(id)
    Covers.Show(Objects.Find(card, "Cover/Picture", engine.Image), id)
    Objects.SetText(card, "Cover/Words/Title", books:GetBookName(id))
    Objects.SetText(card, "Cover/Words/Genre", row.booktypename:upper())
    Objects.Show(card, "Cover/New", books:BookIsNew(id) and not Books.Progress(id))
    Objects.SetText(card, "About", row.discription)

    local progress = Objects.Find(card, "Progress")
    if isProgressKnown then
        fillProgress(progress, row)
        if not progress.ActiveSelf then
            Motion.Fade(progress)
        end
    end
    progress.ActiveSelf = isProgressKnown
    Objects.Show(card, "Waiting", not isProgressKnown)
end

return Card
