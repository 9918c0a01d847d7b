-- Calls to the game server. A call that gets no answer ends in the client's network alert, and never calls back.
-- Each names the class into which the reply's data are read, such as host.UserInfoCont, or nil when nobody reads them. With
-- { class, "member", ... } these members must be there too. Whatever else comes with code 200 is a refusal like any other.
local toast = require "logic.toast"

local Server = {}
local SUCCESS = 200
-- What a refusal is when there was no answer, or none that can be read.
local UNREADABLE = { code = 0, msg = "The server's answer could not be read." }

function Server.ShowRefusal(reply)
    toast(reply.msg)
end

-- A reply's text as the record that UserDataManager keeps of it; nil when it can't be read.
function Server.Record(text, class)
    return host.JsonHelper.JsonToObject(text, host.HttpInfoReturn(class))
end

local function read(text, wanted)
    local class = type(wanted) == "table" and wanted[1] or wanted
    local record = Server.Record(text, class)
    local data = record and record.data
    for place = 2, type(wanted) == "table" and #wanted or 0 do
        data = data and data[wanted[place]] and data
    end
    return data
end

-- A callback for any call of GameHttpNet. Code 200 goes to onData(data, text, gains), any other to onRefused(reply) or else into a toast.
-- The balances in the data are taken before. "gains" is what they have added, by the currencies of Wallet; nil if that can't be told.
function Server.Reply(wanted, onData, onRefused)
    return function(first, second)
        -- Some calls put the status before the text.
        local text = type(first) == "string" and first or second
        local head = text ~= "" and host.JsonHelper.JsonToJObject(text) or UNREADABLE
        local isAccepted = head.code == SUCCESS
        local data = isAccepted and wanted and head.hasData and read(text, wanted)
        if isAccepted and wanted and not data then
            isAccepted, head = false, UNREADABLE
        end

        local gains = isAccepted and host.UserDataManager.Instance:TakeTotals(data or nil) or nil
        if not isAccepted then
            (onRefused or Server.ShowRefusal)(head)
        elseif onData then
            -- Data can be odd in more ways than their readers think of, and the player must still be told.
            local isRead, failure = xpcall(onData, debug.traceback, data, text, gains)
            if not isRead then
                (onRefused or Server.ShowRefusal)(UNREADABLE)
                error(failure, 0)
            end
        end
    end
end

-- Makes a call of GameHttpNet whose callback comes last: Server.Call("SetUserLanguage", { "en", 1 }).
function Server.Call(method, arguments, wanted, onData, onRefused)
    local net = host.GameHttpNet.Instance
    local all = { table.unpack(arguments) }
    all[#all + 1] = Server.Reply(wanted, onData, onRefused)
    net[method](net, table.unpack(all))
end

-- Posts fields to a call that has no method of its own. With "quietly" nothing is shown, and a failure is a refusal with code 0.
function Server.Post(api, fields, wanted, onData, onRefused, quietly)
    local texts = {}
    for name, value in pairs(fields) do
        texts[name] = tostring(value)
    end
    local net, onReply = host.GameHttpNet.Instance, Server.Reply(wanted, onData, onRefused)
    if quietly then
        net:PostQuietly(api, texts, onReply)
    else
        net:Post(api, texts, onReply)
    end
end

-- Gets what the player can do without: no wait mask, and nothing is said when it fails or is refused.
function Server.Peek(apiWithQuery, wanted, onData, onRefused)
    host.GameHttpNet.Instance:GetQuietly(apiWithQuery, Server.Reply(wanted, onData, onRefused or function() end))
end

return Server
