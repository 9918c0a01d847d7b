-- What every view can do. Each opening is a new table with "id", "form" and "isOpen", so nothing is left over from the last one.
local Objects = require "logic.objects"

local View = {}
View.__index = View

-- Gets the further arguments of UIMgr:Open.
function View:OnOpen() end

function View:OnClose() end

-- For the pages of the tabs: the page comes to the front, leaves it, or its tab is tapped while it is there.
function View:OnShow() end

function View:OnHide() end

function View:OnTabAgain() end

-- Compiled code calls these two on the views that it opens or finds.
function View:SetNotShowNext() end

function View:UpdateUserInfo() end

-- The object at a path below the form, or its component of that class.
function View:Find(path, class)
    return Objects.Find(self.form.SceneObject, path, class)
end

function View:OnClick(path, action)
    self:Find(path, host.Hushery.Engine.Button).Clicked:Add(action)
end

-- Runs a function when the view closes; the one given last runs first.
function View:Defer(action)
    table.insert(self.deferred, 1, action)
end

-- Hears a message of the EventDispatcher while the view is open.
function View:Listen(message, listener)
    host.EventDispatcher.AddMessageListener(message, listener)
    self:Defer(function()
        host.EventDispatcher.RemoveMessageListener(message, listener)
    end)
end

-- Wraps a callback so that it does nothing once the view has closed: for replies, downloads and timers.
function View:WhileOpen(callback)
    return function(...)
        if self.isOpen then
            return callback(...)
        end
    end
end

-- Begins a request of that name, or begins it anew. Gives a wrapper for its callbacks, which then do nothing once the view has closed or
-- a newer request of the name has begun.
function View:Begin(name)
    local request = {}
    self.requests[name] = request
    return function(callback)
        return self:WhileOpen(function(...)
            if self.requests[name] == request then
                return callback(...)
            end
        end)
    end
end

function View:Close()
    if self.isOpen then
        logic.UIMgr:Close(self.id)
    end
end

return View
