-- From the scripts' entry to the first screen: the login, the preload, the end of the loading form.
local Hooks = require "start.hooks"
local Login = require "start.login"

local Launch = {}

function Launch.Run(openFirstScreen)
    local function finish()
        host.GameDataMgr.Instance.BaseResLoadFinish = true
        -- In one frame, so that the screen is never empty.
        openFirstScreen()
        host.UGUI.CUIManager.Instance:CloseForm(host.UIFormName.LoadingForm)
        Hooks.HomeIsUp.Run()
    end

    local function preload()
        local loading = host.LaunchLoadingForm.Current
        host.ABSystem.ui.BannerLoadOk = true
        if host.LuaHelper.isHotUpdate then
            loading:StartLoading2(finish)
        else
            loading:StartLoading(finish)
        end
    end

    Hooks.BeforeLogin.Run(function()
        Login.Run(function()
            Hooks.AfterLogin.Run(preload)
        end)
    end)
end

return Launch
