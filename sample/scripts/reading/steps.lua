-- Opens a chapter on the server and takes the steps that the story waits for. The server charges; nothing is subtracted here.
-- "price" is what the player was shown. The server refuses to take more; nil stands for any.
local Places = require "reading.places"
local Server = require "logic.server"

local Steps = { TOO_LITTLE = 203, DEARER = 204, OUT_OF_TURN = Places.OUT_OF_TURN }
Steps.__index = Steps

-- Calls fn(line, option) for each pair of "12_2,40_1".
local function eachOption(text, fn)
    for line, option in (text or ""):gmatch("(%d+)_(%d+)") do
        fn(tonumber(line), tonumber(option))
    end
end

local function buy(book, chapter, prop, price, onOpen, onRefused)
    local fields = { bookid = book, chapterid = chapter, is_use_prop = prop, shown_price = price }
    Server.Post("api_buyChapter", fields, { host.BuyChapterResultInfo, "step_info" }, function(data)
        Cache.ChapterCache:ForgetPayOptions()
        eachOption(data.pay_options, function(line, option)
            Cache.ChapterCache:AddPayOption(line, option)
        end)
        local taken = {}
        eachOption(data.step_info.dialogid_step_option, function(line, option)
            taken[line] = option
        end)
        onOpen(data.step_info.dialogid, taken)
    end, onRefused)
end

-- For a view that stays open until then. Calls onOpen(savedLine, optionsTaken). Keys are due the first time only.
function Steps.Buy(view, chapter, prop, onOpen, onRefused, price)
    Places.Settle(view.book, view:WhileOpen(function()
        buy(view.book, chapter, prop, price, view:WhileOpen(onOpen), view:WhileOpen(onRefused))
    end))
end

function Steps.New(book, chapter)
    return setmetatable({ book = book, chapter = chapter }, Steps)
end

-- A step that the story waits for: a choice, or with option 0 the last line.
function Steps:Take(line, option, onTaken, onRefused, price)
    -- The button of an option that was paid before shows none.
    local shown = Cache.ChapterCache:CheckPayOptions(line, option) and 0 or price
    local fields = { bookid = self.book, chapterid = self.chapter, dialogid = line, option = option, shown_price = shown }
    Server.Post("api_saveStep", fields, host.SaveStep, onTaken, onRefused)
end

return Steps
