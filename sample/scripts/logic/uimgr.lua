-- Opens and closes the scripts' views by id. A view is a form with a table of functions behind it.
local View = require "logic.view"
local attempt = require "logic.attempt"

local UIMgr = { ids = {} }
local classes = {}
-- In the order of their opening.
local open = {}
-- The wait for the screen that the player has asked for last.
local awaited

local function forms()
    return host.UGUI.CUIManager.Instance
end

-- Stands in for a view that could not be opened, since compiled callers use the result unasked.
local function unopened(id)
    return setmetatable({ id = id, isOpen = false }, View)
end

local function placeOf(id)
    for place, view in ipairs(open) do
        if view.id == id then
            return place
        end
    end
end

-- Gives the class of a view whose form is the template at that path. The caller adds OnOpen and whatever else it needs.
function UIMgr:Register(id, path)
    local class = setmetatable({ id = id, path = path }, View)
    class.__index = class
    classes[id], self.ids[id] = class, id
    return class
end

-- Gives the view. One that is open already stays as it is.
function UIMgr:Open(id, ...)
    local view = self:GetView2(id)
    if view then
        return view
    end

    local class = classes[id]
    if not class then
        warn(("No view is registered as '%s'."):format(id))
        return unopened(id)
    end

    -- A form that an earlier environment left open still carries that one's listeners.
    forms():CloseForm(class.path)
    local form = forms():OpenForm(class.path, false, true, false)
    -- Compiled code closes forms, too, some of them as they open.
    if not form or form:IsClosed() then
        return unopened(id)
    end

    view = setmetatable({ form = form, isOpen = true, deferred = {}, requests = {} }, class)
    open[#open + 1] = view
    form.Closing:Add(function()
        if view.isOpen then
            self:Close(id)
        end
    end)
    local isOpened, failure = xpcall(view.OnOpen, debug.traceback, view, ...)
    if not isOpened then
        -- Half a screen may have no way back.
        self:Close(id)
        error(failure, 0)
    end
    return view
end

-- The open view of that id, or nil.
function UIMgr:GetView2(id)
    return open[placeOf(id)]
end

function UIMgr:Close(id)
    local place = placeOf(id)
    if not place then
        return
    end

    local view = table.remove(open, place)
    view.isOpen = false
    -- The form lives to the end of the frame, so the view can still use it while it closes.
    forms():CloseForm(view.path)
    for _, action in ipairs(view.deferred) do
        attempt(action)
    end
    attempt(view.OnClose, view)
end

function UIMgr:CloseAll()
    while #open > 0 do
        self:Close(open[#open].id)
    end
end

-- The topmost view. Pages of tabs that lie hidden don't count.
local function top()
    for place = #open, 1, -1 do
        local view = UIMgr:GetView2(open[place].id)
        if view and view.form.SceneObject.ActiveSelf then
            return view
        end
    end
end

-- Wraps a callback that opens a screen on an answer. It runs once, and only while the player is where he asked and has
-- asked for no other screen since.
function UIMgr:WhileHere(callback)
    local here, wait = top(), {}
    awaited = wait
    return function(...)
        if awaited == wait and top() == here then
            awaited = nil
            return callback(...)
        end
    end
end

return UIMgr
