-- The places that the server doesn't know yet. The newest line of each book is sent until it is saved, also after its screen has closed
-- and after a restart. The server refuses a line that lies behind the player, so a late one does no harm, except after a reset.
local Hooks = require "start.hooks"
local Server = require "logic.server"
local Store = host.Hushery.Engine.KeyValueStore

local Places = { OUT_OF_TURN = 205 }

-- The pause doubles with each failure. After the last the place waits for the next line, opening or start.
local FIRST_PAUSE_SECONDS, MOST_FAILURES = 2, 8

local places = {}

local function storageKey()
    return "UnsavedPlaces_" .. host.UserDataManager.Instance.UserData.UserID
end

local function store()
    local texts = {}
    for book, place in pairs(places) do
        texts[#texts + 1] = ("%d_%d_%d"):format(book, place.chapter, place.line)
    end
    Store.SetText(storageKey(), table.concat(texts, ","))
end

local function finish(place)
    places[place.book] = nil
    store()
    for _, onSaved in ipairs(place.listeners) do
        onSaved()
    end
end

-- One request at a time; lines that are overtaken meanwhile are left out.
local function send(place)
    local line, isAwaited = place.line, place.isAwaited
    host.LuaManager.Instance:CancelCalls(place.retry)
    place.isBusy = true

    local function onReply(refusal)
        place.isBusy = false
        local isSettled = not refusal or refusal.code == Places.OUT_OF_TURN or isAwaited
        if place.line ~= line or place.isAwaited and not isSettled then
            return send(place)
        elseif isSettled then
            return finish(place)
        end

        place.failures = place.failures + 1
        if place.failures < MOST_FAILURES then
            host.LuaManager.Instance:CallLater(place.retry, FIRST_PAUSE_SECONDS * 2 ^ (place.failures - 1))
        end
    end

    local fields = { bookid = place.book, chapterid = place.chapter, dialogid = line, option = 0 }
    Server.Post("api_saveStep", fields, nil, function() onReply() end, onReply, not isAwaited)
end

-- In the background, without an alert.
function Places.Save(book, chapter, line)
    local place = places[book]
    if not place then
        place = { book = book, listeners = {} }
        place.retry = function() send(place) end
        places[book] = place
    end
    place.chapter, place.line, place.failures = chapter, line, 0
    store()
    if not place.isBusy then
        send(place)
    end
end

-- Calls back once no line of the book waits to be saved.
function Places.WhenSaved(book, callback)
    local place = places[book]
    if not place then
        return callback()
    end
    table.insert(place.listeners, callback)
end

-- For whoever opens or resets a book: as WhenSaved, but the player waits for it, and is told when the network fails.
function Places.Settle(book, callback)
    local place, wait = places[book], host.UINetLoadingMgr.Instance
    if not place then
        return callback()
    end

    wait:Show()
    Places.WhenSaved(book, function()
        wait:Close()
        callback()
    end)
    place.isAwaited = true
    if not place.isBusy then
        send(place)
    end
end

Hooks.AfterLogin.Add(function(goOn)
    for book, chapter, line in Store.GetText(storageKey(), ""):gmatch("(%d+)_(%d+)_(%d+)") do
        Places.Save(tonumber(book), tonumber(chapter), tonumber(line))
    end
    goOn()
end)

Hooks.Shutdown.Add(function()
    for _, place in pairs(places) do
        host.LuaManager.Instance:CancelCalls(place.retry)
    end
end)

return Places
