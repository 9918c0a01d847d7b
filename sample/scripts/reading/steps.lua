-- Opens a chapter on the server and tells it how far the player has come. The server charges; nothing is subtracted here.
local Server = require "logic.server"
local Wallet = require "frame.wallet"

local Steps = { TOO_LITTLE = 203, OUT_OF_TURN = 205 }
Steps.__index = Steps

-- A quiet call that fails never calls back.
local SECONDS_FOR_A_SAVE = 5

-- Calls fn(line, option) for each pair of "12_2,40_1".
local function eachOption(text, fn)
    for line, option in (text or ""):gmatch("(%d+)_(%d+)") do
        fn(tonumber(line), tonumber(option))
    end
end

-- Calls onOpen(savedLine, optionsTaken). Keys are due the first time only.
function Steps.Buy(book, chapter, prop, onOpen, onRefused)
    Server.Post("api_buyChapter", { bookid = book, chapterid = chapter, is_use_prop = prop }, { host.BuyChapterResultInfo, "step_info" }, function(data)
        Wallet.Set({ keys = data.bkey, diamonds = data.diamond })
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

-- It outlives the screen, so that the last line shown is still saved after leaving.
function Steps.New(book, chapter)
    return setmetatable({ book = book, chapter = chapter }, Steps)
end

local function fields(self, line, option)
    return { bookid = self.book, chapterid = self.chapter, dialogid = line, option = option }
end

local function sendNewest(self)
    local line, clock = self.newest, host.LuaManager.Instance
    self.newest, self.isBusy = nil, line ~= nil
    if not line then
        local onSaved = self.onSaved
        self.onSaved = nil
        return onSaved and onSaved()
    end

    local isFreed = false
    local function free()
        if not isFreed then
            isFreed = true
            clock:CancelCalls(free)
            sendNewest(self)
        end
    end
    clock:CallLater(free, SECONDS_FOR_A_SAVE)
    local quietly = true
    Server.Post("api_saveStep", fields(self, line, 0), nil, free, free, quietly)
end

-- In the background, one request at a time; lines that are overtaken meanwhile are left out.
function Steps:Save(line)
    self.newest = line
    if not self.isBusy then
        sendNewest(self)
    end
end

-- Calls back once no line waits to be saved.
function Steps:WhenSaved(callback)
    if self.isBusy then
        self.onSaved = callback
    else
        callback()
    end
end

-- A step that the story waits for: a choice, or with option 0 the last line.
function Steps:Take(line, option, onTaken, onRefused)
    self.newest = nil
    Server.Post("api_saveStep", fields(self, line, option), host.SaveStep, function(data)
        Wallet.Set({ keys = data.user_key, diamonds = data.user_diamond })
        onTaken(data)
    end, onRefused)
end

return Steps
