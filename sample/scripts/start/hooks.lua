-- Where modules join the start.
local Listeners = require "logic.listeners"

-- Add(function(goOn) ... end): the start waits until each step has called goOn.
local function steps()
    local all = {}
    local self = {}

    function self.Add(step)
        all[#all + 1] = step
    end

    function self.Run(onDone)
        local function run(number)
            if not all[number] then
                return onDone()
            end

            local isDone = false
            all[number](function()
                if not isDone then
                    isDone = true
                    run(number + 1)
                end
            end)
        end
        run(1)
    end

    return self
end

return { BeforeLogin = steps(), AfterLogin = steps(), HomeIsUp = Listeners(), Shutdown = Listeners() }
