-- The empty and the failed state of a screen, on a copy of the part "Notice".
local Motion = require "frame.motion"
local Objects = require "logic.objects"

local Notice = {}

-- { picture = "empty" or "failed", text, button = its label or nil, action }
function Notice.Show(object, notice)
    Objects.Show(object, "Empty", notice.picture ~= "failed")
    Objects.Show(object, "Failed", notice.picture == "failed")
    Objects.SetText(object, "Text", notice.text)
    Objects.Show(object, "Button", notice.button)
    Objects.SetText(object, "Button/Text", notice.button or "")

    local clicked = Objects.Find(object, "Button", host.Hushery.Engine.Button).Clicked
    clicked:Clear()
    if notice.action then
        clicked:Add(notice.action)
    end
    object.ActiveSelf = true
    Motion.Fade(object)
end

function Notice.Hide(object)
    object.ActiveSelf = false
end

return Notice
