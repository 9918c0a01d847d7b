-- Makes a list of listeners. Add(fn) gives the function that takes fn out again; Run(...) calls them all, in order.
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
            local isDone, failure = xpcall(listener.call or nothing, debug.traceback, ...)
            if not isDone then
                -- An event logs what is raised in it, and stops neither the others nor the caller.
                local failed = host.Hushery.Engine.Event()
                failed:Add(function() error(failure, 0) end)
                failed:Invoke()
            end
        end
    end

    return self
end
