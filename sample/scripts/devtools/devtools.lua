-- The row "Developer tools" and the list behind it, which other modules fill.
local ListView = require "frame.listview"
local Rows = require "frame.rows"
local texts = require("texts").devtools
local toast = require "logic.toast"

local devtools = {}
local entries = Rows.New()

devtools.toast = toast

-- A section stands where its lowest order does. The same section and title replace an entry. "isOn" makes it a switch.
function devtools.add(section, order, title, action, isOn)
    local function run()
        local isDone, failure = xpcall(action, debug.traceback)
        if not isDone then
            warn(("%s: %s"):format(title, tostring(failure)))
            devtools.toast(texts.failed:format(title))
        end
    end
    entries:Add({ section = section, order = order, title = title, action = run, isOn = isOn })
end

-- Forms load at once, which needs their bundle open. The launch leaves that one out.
local isLoading = false

local function open()
    if isLoading then
        return
    end

    isLoading = true
    local show = logic.UIMgr:WhileHere(ListView.Open)
    host.ABSystem.Instance:LoadAsync(host.AbTag.Debug, host.enResType.eTemplate, host.CUIID.Canvas_Test, function()
        isLoading = false
        show(texts.title, entries)
    end, true)
end

if host.DeveloperTools.Allowed then
    Rows.Me:Add({ section = require("texts").me.more, order = 990, title = texts.title, action = open })
end

return devtools
