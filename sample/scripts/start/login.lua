-- Logs the player in to the game server and fetches who they are.
local Server = require "logic.server"

local Login = {}

-- Calls onDone once UserDataManager knows the player. A refusal is shown, with a button that begins again.
function Login.Run(onDone)
    local net, user = host.GameHttpNet.Instance, host.UserDataManager.Instance

    local function refused(reply)
        local message = (reply.msg or "") ~= "" and reply.msg or "You could not be logged in."
        host.UIAlertMgr.Instance:Show("TIPS", message, host.AlertType.Sure, function()
            Login.Run(onDone)
        end, "Try again", "Try again", "CANCEL")
    end

    local function fetchPlayer()
        Server.Call("GetUserInfo", {}, function(_, text)
            user:SetUserInfo(text)
            onDone()
        end, refused)
    end

    if user.Trelvanid ~= "" then
        local isSwitch = 0
        net:LoginByThirdParty(0, "", "", "", user.Trelvanid, user.Accesskey, "android", Server.Reply(fetchPlayer, refused), isSwitch, host.EnumReLogin.None)
    else
        Server.Call("TouristLogin", {}, function(_, text)
            net:TouristLoginCallBacke(text)
            fetchPlayer()
        end, refused)
    end
end

return Login
