-- The way into a chapter: it is loaded, then paid for, then read.
local Events = require "reading.events"
require "reading.manager"
require "reading.loading"
require "reading.reading"

local Reader = {
    -- fn(bookId, chapter): the reading screen has opened.
    OnOpened = Events.Opened.Add,
    -- fn(bookId, chapter, line)
    OnLine = Events.Line.Add,
    -- fn(bookId, line, option, diamondsPaid)
    OnChoice = Events.Choice.Add,
    -- fn(bookId, chapter, isLast): isLast for the last chapter that is released.
    OnEnded = Events.Ended.Add,
    -- fn(bookId, chapter): the reading screen has gone, ended or not, and the server knows the place.
    OnClosed = Events.Closed.Add,
}

-- "prop" pays in place of keys: 0 none, 1 a coupon, 2 a key pass.
-- "price" is the most that may go in keys, as the player was shown it; nil for any.
function Reader.Open(bookId, chapter, prop, price)
    logic.UIMgr:Close(logic.uiid.BookLoading)
    logic.UIMgr:Close(logic.uiid.BookReading)
    logic.UIMgr:Open(logic.uiid.BookLoading, bookId, chapter, prop or 0, price)
end

return Reader
