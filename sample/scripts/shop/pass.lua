-- The subscription's row under Me.
local Hooks = require "start.hooks"
local Rows = require "frame.rows"
local Server = require "logic.server"
local texts = require("texts").shop

local PASS, NO_SHOP_TEXT = 20000001, 300

local function isHeld()
    local owned = host.UserDataManager.Instance.Getuserpaymallid
    for _, id in pairs(owned and owned.data and owned.data.ids or {}) do
        if id == PASS then
            return true
        end
    end
    return false
end

local function detail()
    return isHeld() and texts.active or host.TrelvanSDKManager.Instance:GetItemPrice(tostring(PASS))
end

local function say(text, type, onAnswer, button)
    host.UIAlertMgr.Instance:Show(texts.pass, text, type, onAnswer, button, button, texts.notNow)
end

local function open()
    local sdk = host.TrelvanSDKManager.Instance
    if isHeld() then
        say(texts.passHeld, host.AlertType.Sure, nil, texts.close)
    elseif sdk:HasProductList() then
        say(texts.passOffer, host.AlertType.SureOrCancel, function(isWanted)
            if isWanted then
                sdk:PayItem(tostring(PASS))
            end
        end, texts.buyFor:format(sdk:GetItemPrice(tostring(PASS))))
    else
        host.UITipsMgr.Toast(NO_SHOP_TEXT)
    end
end

Rows.Me:Add({ section = texts.passSection, order = 50, title = texts.pass, detail = detail, action = open })

local function redraw()
    Rows.Me:Changed()
end

host.EventDispatcher.AddMessageListener(host.EventEnum.GetuserpaymallidStatChack, redraw)
Hooks.Shutdown.Add(function()
    host.EventDispatcher.RemoveMessageListener(host.EventEnum.GetuserpaymallidStatChack, redraw)
end)

-- A pass may have ended since.
local function fetch()
    local user = host.UserDataManager.Instance
    -- Who never paid holds no pass, and asking would use up the shop's hint for newcomers.
    if user:IsPayUser() then
        Server.Peek("api_getOwnProductIDS", host.Getuserpaymallid, function(_, text)
            user.Getuserpaymallid = Server.Record(text, host.Getuserpaymallid)
            redraw()
        end)
    end
end

Hooks.HomeIsUp.Add(fetch)
Rows.Me.Shown.Add(fetch)
