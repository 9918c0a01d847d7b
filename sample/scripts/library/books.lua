-- The books of the table, and how far the player has come in each.
local Frames = require "logic.frames"
local Listeners = require "logic.listeners"
local Server = require "logic.server"
local entries = require "logic.entries"

local Books = {}
local changes = Listeners()
local progress
local latestRequest = 0

-- Calls fn(refusal) after each answer to Fetch, until the function that it returns is called. The refusal is nil when all went well.
Books.OnFetched = changes.Add

function Books.Row(id)
    return host.JsonDTManager.Instance:GetJDTBookDetailInfo(id)
end

function Books.Chapter(id, number)
    return host.JsonDTManager.Instance:GetJDTChapterInfo(id, number)
end

-- The chapters that the table holds. A book's row can tell of any number, and for each there would be a button.
function Books.ChapterCount(id)
    local count, told = 1, Books.Row(id).chaptercount
    while count < told and Books.Chapter(id, count + 1) do
        count = count + 1
    end
    return count
end

-- The ids, in the table's order.
function Books.All()
    local ids, all = {}, host.JsonDTManager.Instance.serJsonDataTable
    for _, row in pairs(all and all.book or {}) do
        ids[#ids + 1] = row.id
    end
    return ids
end

-- Chapters are found only a moment after the table was read.
function Books.WhenIndexed(action)
    local books = host.JsonDTManager.Instance
    if not books.AreChaptersPending then
        return action()
    end

    local stop
    stop = Frames.Update.Add(function()
        if not books.AreChaptersPending then
            stop()
            action()
        end
    end)
end

-- Asks in the background for what was published anew of a book since its rows were read, such as prices. LuaHelper's
-- SaveBookJDTFormSever takes the text over.
function Books.AskForChanges(id, onReply)
    local known, query = host.JsonDTManager.Instance:GetJDTVersionInfo(id), "api_getBookVersion?chapter_id=1&book_id=" .. id
    for _, part in ipairs({ "book", "chapter", "skin", "clothes_price", "model_price", "role_model" }) do
        query = query .. ("&%s_version=%d"):format(part, known and known[part .. "_version"] or 0)
    end
    Server.Peek(query, nil, function(_, text) onReply(text) end)
end

-- { chapter, line, isFinished (all that is released has been read) }, or nil for a book that was never opened.
function Books.Progress(id)
    return progress and progress[id]
end

local function takeProgress(shelf)
    local records = host.UserDataManager.Instance.UserData.BookDataList
    records:Clear()
    progress = {}
    for _, entry in ipairs(entries(shelf)) do
        local row = Books.Row(entry.bookid)
        if row and entry.cost_max_chapter > 0 then
            progress[row.id] = { chapter = entry.chapterid, line = entry.dialogid, isFinished = entry.finish_max_chapter >= row.chapteropen }
            local record = host.BookData()
            record.BookID, record.BookName = row.id, row.bookname
            record.ChapterID, record.DialogueID, record.MaxChapterID = entry.chapterid, entry.dialogid, entry.cost_max_chapter
            records:Add(record)
        end
    end
end

-- Those that loop already keep the time of their last showing.
local function takeBroadcasts(broadcasts)
    local user, looping = host.UserDataManager.Instance, {}
    for _, item in pairs(user.LoopBroadcastList) do
        looping[item.id] = true
    end
    for _, broadcast in ipairs(entries(broadcasts)) do
        if not looping[broadcast.id] then
            user:AddLoopBroadcast(broadcast)
        end
    end
end

-- Fetches the progress, with the server's switches and looping broadcasts. An answer that a later one may have overtaken is dropped.
function Books.Fetch()
    latestRequest = latestRequest + 1
    local request = latestRequest
    Server.Call("GetSelfBookInfo", {}, host.HomeInfo, function(data, text)
        if request == latestRequest then
            host.UserDataManager.Instance:SetSwitchStatus(text)
            takeProgress(data.my_book_list)
            takeBroadcasts(data.broadcast_list)
            changes.Run()
        end
    end, function(refusal)
        if request == latestRequest then
            changes.Run(refusal)
        end
    end)
end

return Books
