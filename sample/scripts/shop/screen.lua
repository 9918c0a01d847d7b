-- What shop and offers do alike: they slide in, and keep the top bar above them so that the balances stay in sight.
local Motion = require "frame.motion"

local Screen = {}
-- The shop can lie over the offers.
local openScreens = 0

local function topBar()
    local bar = logic.UIMgr:GetView2(logic.uiid.UIMainTopForm)
    return bar and bar.form
end

function Screen.Enter(view, body)
    Motion.Enter(view:Find(body))
    openScreens = openScreens + 1
    if topBar() then
        topBar():SetPriority(host.UGUI.enFormPriority.Priority5)
    end
    view:Defer(function()
        openScreens = openScreens - 1
        if openScreens == 0 and topBar() then
            topBar():RestorePriority()
        end
    end)
    view:OnClick("Header/Close", function()
        view:Close()
    end)
end

return Screen
