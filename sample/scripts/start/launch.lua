-- From the scripts' entry to the first screen: the login, the preload, the end of the loading form.
local Login = require "start.login"

local Launch = {}

function Launch.Run(openFirstScreen)
    local function finish()
        host.GameDataMgr.Instance.BaseResLoadFinish = true
        -- In one frame, so that the screen is never empty.
        openFirstScreen()
        host.UGUI.CUIManager.Instance:CloseForm(host.UIFormName.LoadingForm)
    end

    Login.Run(function()
        local loading = host.LaunchLoadingForm.Current
        host.ABSystem.ui.BannerLoadOk = true
        if host.LuaHelper.isHotUpdate then
            loading:StartLoading2(finish)
        else
            loading:StartLoading(finish)
        end
    end)
end

return Launch
