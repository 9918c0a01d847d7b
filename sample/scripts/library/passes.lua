-- Key passes that are running. While one runs, its book's chapters and resets cost nothing.
local texts = require("texts").detail

local Passes = {}
local helper = host.LuaHelper
local DAY = 24 * 60 * 60
-- Unix seconds, by book.
local ends = {}

local function now()
    return host.GameDataMgr.Instance:GetCurrentUTCTime()
end

function Passes.IsRunning(book)
    return (ends[book] or 0) > now()
end

-- Writes the countdowns to where compiled code reads them. Those maps keep a book's first entry, so they are emptied first.
function Passes.Publish()
    helper.DayPassRemoveAll()
    helper.DayPassTypRemoveAll()
    for book, finish in pairs(ends) do
        if Passes.IsRunning(book) then
            local minutes = (math.min(finish - now(), DAY) - 1) // 60
            helper.DayPassTypAdd(book, "key_pass")
            helper.DayPassAdd(book, texts.countdown:format(minutes // 60, minutes % 60))
        end
    end
end

-- Takes the server's "key_pass_end".
function Passes.SetEnd(book, finish)
    ends[book] = finish
    Passes.Publish()
end

-- What the server is expected to charge for a chapter, given by its row.
function Passes.PriceOf(chapter)
    for _, record in pairs(host.UserDataManager.Instance.UserData.BookDataList) do
        if record.BookID == chapter.bookid and record.MaxChapterID >= chapter.chapter then
            return 0
        end
    end
    return Passes.IsRunning(chapter.bookid) and 0 or chapter.payamount
end

function Passes.Start(book)
    Passes.SetEnd(book, now() + DAY)
end

return Passes
