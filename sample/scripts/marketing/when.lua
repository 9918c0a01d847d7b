-- Calls action in the first frame in which the condition holds: for compiled code that tells nobody.
local Frames = require "logic.frames"

return function(condition, action)
    local stop
    stop = Frames.Update.Add(function()
        if condition() then
            stop()
            action()
        end
    end)
end
