-- What wants to be shown once the home screen is up, one window after another.
local Hooks = require "start.hooks"
local insertOrdered = require "logic.ordered"

local Windows = {}
local waiting = {}
local current
local isHomeUp = false

local function showNext()
    local step = isHomeUp and table.remove(waiting, 1) or nil
    current = step
    if not step then
        return
    end

    local function done()
        if current == step then
            showNext()
        end
    end

    local isShown, failure = xpcall(step.show, debug.traceback, done)
    if not isShown then
        warn("A queued window could not be shown: " .. tostring(failure))
        done()
    end
end

-- { order, show = function(done) }. The step has its turn once, and holds it until done() or ShowNextWindow.
function Windows.Add(step)
    insertOrdered(waiting, { order = step.order, show = step.show })
    if not current then
        showNext()
    end
end

-- Compiled code also calls this before the home screen and when nothing waits.
GameController.WindowConfig.ShowNextWindow = showNext

Hooks.HomeIsUp.Add(function()
    isHomeUp = true
    if not current then
        showNext()
    end
end)

return Windows
