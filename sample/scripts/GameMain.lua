-- The entry of the package. The host requires this module, then calls GameMain.Startup().
require "logic.contract"
local Frame = require "frame.frame"
local Hooks = require "start.hooks"
local Launch = require "start.launch"

for _, module in ipairs(require "modules") do
    require(module)
end

GameMain = {}

function GameMain.Startup()
    Launch.Run(Frame.Open)
end

-- The environment is about to end: another player has logged in.
function GameMain.Shutdown()
    Hooks.Shutdown.Run()
end

function GameMain.OnLevelWasLoaded() end

function GameMain.OnApplicationQuit() end
