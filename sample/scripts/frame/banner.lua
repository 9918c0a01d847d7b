-- What the scripts tell on the banner. The server's looping broadcasts get there through the player's data.
local Books = require "library.books"
local Reader = require "reading.reader"
local texts = require("texts").frame

local Banner = {}

function Banner.Tell(text)
    host.UserDataManager.Instance:AddBroadcast(text)
    host.UIAlertMgr.Instance:BroadcastShow()
end

function GameHelper.AddBroadcast(values)
    Banner.Tell(values[0])
end

-- A book with an announced chapter is not finished yet.
Reader.OnEnded(function(book, chapter)
    local row = Books.Row(book)
    if chapter >= row.chaptercount then
        Banner.Tell(texts.bookFinished:format(row.bookname))
    end
end)

return Banner
