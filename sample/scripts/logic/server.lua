-- Calls to the game server. A call that gets no answer ends in the client's network alert, and never calls back.
local json = require "rapidjson"
local toast = require "logic.toast"

local Server = {}
local SUCCESS = 200

-- A null would count as true in a test, so members that are null go.
local function dropNulls(value)
    for key, inner in pairs(value) do
        if type(inner) == "table" then
            dropNulls(inner)
        elseif inner == json.null and type(key) == "string" then
            value[key] = nil
        end
    end
    return value
end

function Server.ShowRefusal(reply)
    toast(reply.msg or "")
end

-- A callback for any call of GameHttpNet. Code 200 goes to onData(data, text), any other to onRefused(reply) or else into a toast.
function Server.Reply(onData, onRefused)
    return function(first, second)
        -- Some calls put the status before the text.
        local text = type(first) == "string" and first or second
        local reply = json.decode(text)
        reply = type(reply) == "table" and dropNulls(reply) or { code = 0, msg = "The server's answer could not be read." }
        if tonumber(reply.code) ~= SUCCESS then
            (onRefused or Server.ShowRefusal)(reply)
        elseif onData then
            onData(reply.data, text)
        end
    end
end

-- Makes a call of GameHttpNet whose callback comes last: Server.Call("SetUserLanguage", { "en", 1 }, onData).
function Server.Call(method, arguments, onData, onRefused)
    local net = host.GameHttpNet.Instance
    local all = { table.unpack(arguments) }
    all[#all + 1] = Server.Reply(onData, onRefused)
    net[method](net, table.unpack(all))
end

-- Posts fields to a call that has no method of its own. With "quietly" there is no wait mask, and no alert when it fails.
function Server.Post(api, fields, onData, onRefused, quietly)
    local texts = {}
    for name, value in pairs(fields) do
        texts[name] = tostring(value)
    end
    local seconds, tries = 20, 3
    host.GameHttpNet.Instance:Post(api, texts, Server.Reply(onData, onRefused), seconds, tries, not quietly, false, not quietly)
end

-- Gets what the player can do without: no wait mask, and nothing is said when it fails or is refused.
function Server.Peek(apiWithQuery, onData)
    local seconds, tries = 20, 1
    host.GameHttpNet.Instance:Get(apiWithQuery, Server.Reply(onData, function() end), seconds, tries, false, false, false)
end

return Server
