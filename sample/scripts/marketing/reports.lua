-- What the attribution service and the game server learn of the reading.
local Books = require "library.books"
local Hooks = require "start.hooks"
local Reader = require "reading.reader"

local attribution, points = host.AppsFlyerManager.Instance, host.GamePointManager.Instance
local isFirstLine = false

Hooks.AfterLogin.Add(function(goOn)
    attribution:GetFirstActionLog()
    goOn()
end)

Reader.OnOpened(function() isFirstLine = true end)

Reader.OnLine(function(book, _, line)
    -- The point names the line on which the chapter has opened.
    if isFirstLine then
        isFirstLine = false
        points:ResetReadingProcess(0, tostring(book), tostring(line), true)
    end
    points:UpdateReadingProcess()
end)

Reader.OnChoice(function(_, _, _, diamondsPaid)
    if diamondsPaid > 0 then
        attribution:CHOOSE_DIAMOND_SELECTION()
    end
end)

Reader.OnEnded(function(book, chapter)
    attribution:FINISH_OFFICIAL_CHAPTER()
    if chapter >= Books.Row(book).chaptercount then
        attribution:FINISH_OFFICIAL_BOOK()
    end
end)

function GameHelper.AdsBuriedPoint(values)
    points:BuriedPoint("ad_reward", values[0])
end
