-- Makes a list of listeners. Add(fn) gives the function that takes fn out again; Run(...) calls them all, in order.
local attempt = require "logic.attempt"

local function nothing() end

return function()
    -- The list is replaced, never changed, so a listener may add and stop others while they run.
    local listeners = {}
    local self = {}

    function self.Add(call)
        local listener = { call = call }
        listeners = { table.unpack(listeners) }
        listeners[#listeners + 1] = listener
        return function()
            listener.call = nil
            local others = {}
            for _, other in ipairs(listeners) do
                others[#others + 1] = other.call and other or nil
            end
            listeners = others
        end
    end

    function self.Run(...)
        for _, listener in ipairs(listeners) do
            attempt(listener.call or nothing, ...)
        end
    end

    return self
end
