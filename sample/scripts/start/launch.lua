-- From the scripts' entry to the first screen: the login, the preload, the end of the loading form.
local Hooks = require "start.hooks"
local Login = require "start.login"
local texts = require("texts").launch

local Launch = {}

local LIBRARY_FAILED = 276

local function say(step)
    local loading = host.LaunchLoadingForm.Current
    if loading then
        loading:SetStep(step)
    end
end

function Launch.Run(openFirstScreen)
    local preload

    local function finish()
        host.GameDataMgr.Instance.BaseResLoadFinish = true
        -- In one frame, so that the screen is never empty.
        local isOpen, failure = xpcall(openFirstScreen, debug.traceback)
        if not isOpen then
            host.UIAlertMgr.Instance:Show("TIPS", host.CTextManager.Instance:GetText(LIBRARY_FAILED), host.AlertType.Sure, function()
                logic.UIMgr:CloseAll()
                host.LaunchLoadingForm.Current:hidePanelAll()
                preload()
            end, "Try again", "Try again", "CANCEL")
            error(failure, 0)
        end
        host.UGUI.CUIManager.Instance:CloseForm(host.UIFormName.LoadingForm)
        -- The sparks under the finger.
        host.UGUI.CUIManager.Instance:OpenForm(host.UIFormName.Global, false, true, false)
        Hooks.HomeIsUp.Run()
    end

    function preload()
        local loading = host.LaunchLoadingForm.Current
        say(texts.fetching)
        host.ABSystem.ui.BannerLoadOk = true
        if host.LuaHelper.isHotUpdate then
            loading:StartLoading2(finish)
        else
            loading:StartLoading(finish)
        end
    end

    say(texts.signingIn)
    Hooks.BeforeLogin.Run(function()
        Login.Run(function()
            Hooks.AfterLogin.Run(preload)
        end)
    end)
end

return Launch
