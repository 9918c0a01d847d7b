-- The form with the demos. Its components run by themselves, but for the two behind the buttons.
local devtools = require "devtools.devtools"
local texts = require("texts").devtools

local Demos = logic.UIMgr:Register("Demos", host.CUIID.Canvas_Demos)

function Demos:OnOpen()
    self:OnClick("Frame/Atlas", function()
        self:Find("Frame/Atlas", host.abc):test()
        devtools.toast(texts.spriteLogged)
    end)
    self:OnClick("Frame/Lz4", function()
        -- With blanks, so that it breaks between its parts.
        local line = self:Find("Frame/Lz4", host.Lz4Demo):Runlz4():gsub("[:,]", "%0 ")
        devtools.toast(line)
    end)
end

devtools.add(texts.demos, 900, texts.demos, function() logic.UIMgr:Open(Demos.id) end)
