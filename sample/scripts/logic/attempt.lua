-- Calls a function. What it raises is logged, and stops neither its siblings nor the caller.
return function(call, ...)
    local isDone, failure = xpcall(call, debug.traceback, ...)
    if not isDone then
        -- An event logs what is raised in it.
        local failed = host.Hushery.Engine.Event()
        failed:Add(function() error(failure, 0) end)
        failed:Invoke()
    end
end
