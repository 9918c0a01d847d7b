-- From the store's "paid" to the new balance.
local Frames = require "logic.frames"
local Hooks = require "start.hooks"
local texts = require("texts").shop
local toast = require "logic.toast"

local PATIENCE_SECONDS = 30

local stopWaiting = function() end

-- What earlier runs have left unfinished. On the direct road these are first the client's own records, then what only the store knows.
Hooks.AfterLogin.Add(function(goOn)
    host.SdkMgr.Instance:ResumeChecks()
    host.PurchaseRecordManager.Instance:CheckRecordByLocal()
    host.SdkMgr.Instance.google:QueryPurchase()
    goOn()
end)

-- The values are the order and the item. Only the check that starts here takes the payment wait away.
function GameHelper.OnPaySuccess(values)
    host.SdkMgr.Instance:OnPaySuccess(values[0], values[1])
end

-- A check has begun. When it takes too long the player gets the screen back, and the check goes on.
function GameHelper.CloseBuyBtn()
    local waited = 0
    stopWaiting()
    stopWaiting = Frames.Update.Add(function(seconds)
        waited = waited + seconds
        if waited >= PATIENCE_SECONDS then
            stopWaiting()
            if host.SdkMgr.Instance:StopWaiting() then
                toast(texts.willArrive)
            end
        end
    end)
end
