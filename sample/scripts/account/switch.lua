-- "Switch account": the choice of a way, and the scripts' part once the SDK has logged in.
local Hooks = require "start.hooks"
local Motion = require "frame.motion"
local Ways = require "account.ways"

local Switch = logic.UIMgr:Register("SwitchAccount", "Assets/Bundle/UI/Account/Switch.prefab")
local COLUMN, LOGGED_IN = "Body/List/Column", "ThirdPartyLoginSucc"

function Switch:OnOpen()
    self:OnClick("Header/Back", function()
        self:Close()
    end)
    Ways.Fill(self:Find(COLUMN .. "/Ways/Rows"), "switch")
    Motion.Enter(self:Find("Body"))
end

-- The handler covers the screen at once, and starts the scripts anew when the game server has answered.
local function logIn(message)
    host.TrelvanSDKManager.Instance:ThirdPartyLoginSuccHandler(message.Data, host.EnumReLogin.SwitchAccount)
end

host.EventDispatcher.AddMessageListener(LOGGED_IN, logIn)
Hooks.Shutdown.Add(function()
    host.EventDispatcher.RemoveMessageListener(LOGGED_IN, logIn)
end)

return Switch
