-- Logs the player in to the game server and fetches who they are. A stored token is never trusted: it may be another account's.
local Server = require "logic.server"

local Login = {}

local function logIn(onDone, hasBeenRefused)
    local net, user = host.GameHttpNet.Instance, host.UserDataManager.Instance

    local function refused(reply)
        if hasBeenRefused then
            return host.LoginForm.OpenExpired()
        end
        local message = (reply.msg or "") ~= "" and reply.msg or "You could not be logged in."
        host.UIAlertMgr.Instance:Show("TIPS", message, host.AlertType.Sure, function()
            logIn(onDone, true)
        end, "Try again", "Try again", "CANCEL")
    end

    local function withToken(takeToken)
        return function(data, text)
            if data.token == "" then
                return refused({})
            end
            takeToken(text)
            Server.Call("GetUserInfo", {}, { host.UserInfoCont, "userinfo" }, function(_, player)
                user:SetUserInfo(player)
                onDone()
            end, refused)
        end
    end

    if user.Trelvanid ~= "" then
        local isSwitch, onReply = 0, Server.Reply({ host.ThirdPartyReturnInfo, "token" }, withToken(function() end), refused)
        net:LoginByThirdParty(0, "", "", "", user.Trelvanid, user.Accesskey, "android", onReply, isSwitch, host.EnumReLogin.None)
    elseif host.TrelvanSDKManager.Instance.isSessionExpired then
        -- As a new guest the player would think that all is lost.
        host.LoginForm.OpenExpired()
    else
        Server.Call("TouristLogin", {}, { host.TouristLoginInfo, "token" }, withToken(function(text)
            net:TouristLoginCallBacke(text)
        end), refused)
    end
end

-- Calls onDone once UserDataManager knows the player. A refusal is shown with "Try again"; a second one leads to the login form.
function Login.Run(onDone)
    logIn(onDone, false)
end

return Login
