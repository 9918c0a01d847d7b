-- The section "Diagnostics": the badge, the shaders and the rebuild reporter.
local devtools = require "devtools.devtools"
local texts = require("texts").devtools
local engine, CUIID = host.Hushery.Engine, host.CUIID

local function isBadgeOn()
    return host.UGUI.CUIManager.Instance:GetForm(CUIID.Canvas_Debug) ~= nil
end

local function switchBadge()
    local forms = host.UGUI.CUIManager.Instance
    if isBadgeOn() then
        forms:CloseForm(CUIID.Canvas_Debug)
        forms:CloseForm(CUIID.Canvas_Log)
    else
        -- Without a camera it lies over all forms that have one.
        local isPooled, hasCamera = true, false
        forms:OpenForm(CUIID.Canvas_Debug, isPooled, hasCamera, false)
        host.LogConsoleLoader.Load()
    end
end

local Shaders = logic.UIMgr:Register("ShaderDump", CUIID.Canvas_Dump_AB)

function Shaders:OnOpen()
    local dump = self.form.SceneObject:Get(host.UIDumpAB)
    dump:DumpShader()
    dump:OnSearchClick()
end

-- Found by name, since it outlives these scripts.
local REPORTER = "RebuildReporter"

local function isReporterOn()
    return engine.SceneObject.Find(REPORTER) ~= nil
end

local function switchReporter()
    if isReporterOn() then
        engine.SceneObject.Find(REPORTER):DestroyNow()
    else
        engine.SceneObject(REPORTER):AddComponent(host.FindWhoRebuildUI)
    end
end

devtools.add(texts.diagnostics, 100, texts.badge, switchBadge, isBadgeOn)
devtools.add(texts.diagnostics, 110, texts.shaders, function() logic.UIMgr:Open(Shaders.id) end)
devtools.add(texts.diagnostics, 120, texts.reporter, switchReporter, isReporterOn)
