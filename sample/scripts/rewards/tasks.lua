-- The day's tasks below their star bar. The rows collect by themselves.
local Gains = require "rewards.gains"
local Notice = require "frame.notice"
local Objects = require "logic.objects"
local Server = require "logic.server"
local StarBar = require "rewards.starbar"
local entries = require "logic.entries"
local texts = require("texts")
local engine = host.Hushery.Engine

local Tasks = {}
Tasks.__index = Tasks

function Tasks.New(view, column)
    local self = setmetatable({ view = view, column = column, rows = {} }, Tasks)
    self.list, self.bar = Objects.Find(column, "Tasks"), StarBar.New(Objects.Find(column, "Stars"))
    self.notice = Objects.Copy("Assets/Bundle/UI/Parts/Notice.prefab", column)
    self.notice:AddComponent(engine.LayoutElement).MinHeight = self.notice.Transform.SizeDelta.Y
    self:Show("Loading")
    view:Listen(host.EventEnum.DayActivtyItemReviec, function(message)
        self:Celebrate(message.Data)
    end)
    return self
end

-- "Loading", "Tasks", or a notice in their place.
function Tasks:Show(part, notice)
    Objects.Show(self.column, "Stars", not notice)
    Objects.Show(self.column, "Loading", part == "Loading")
    Objects.Show(self.column, "Tasks", part == "Tasks")
    if notice then
        Notice.Show(self.notice, notice)
    else
        Notice.Hide(self.notice)
    end
end

function Tasks:Fetch()
    local latest = self.view:Begin("tasks")
    local refused = latest(function()
        self:Show(nil, { picture = "failed", text = texts.rewards.tasksFailed, button = texts.frame.tryAgain, action = function()
            self:Fetch()
        end })
    end)
    Server.Call("Getboxlist", {}, host.Getboxlist, latest(function(chests, chestsText)
        Server.Call("Getusertask", {}, host.Getusertask, latest(function(day, text)
            local user = host.UserDataManager.Instance
            user.Getboxlist, user.Getusertask = Server.Record(chestsText, host.Getboxlist), Server.Record(text, host.Getusertask)
            self:Draw(day, entries(chests.boxarr))
        end), refused)
    end), refused)
end

-- What can be collected comes first, what has been comes last.
local function inOrder(records)
    local tasks = entries(records)
    table.sort(tasks, function(a, b)
        if a.task_status ~= b.task_status then
            return a.task_status < b.task_status
        end
        return a.id < b.id
    end)
    return tasks
end

function Tasks:Draw(day, chests)
    local tasks = inOrder(day.taskarr)
    if #tasks == 0 then
        return self:Show(nil, { picture = "empty", text = texts.rewards.noTasks })
    end

    self:Show("Tasks")
    self.bar:Draw(chests, tonumber(day.userstar) or 0)
    while #self.rows > #tasks do
        table.remove(self.rows):DisPoste()
    end
    local nowhere = host.System.Numerics.Vector3(0, 0, 0)
    for place, task in ipairs(tasks) do
        local row = self.rows[place]
            or host.ResourceManager.Instance:Load("UI/Resident/UI/Activities/Task", self.list.Transform, true):Get(host.DayActivtyItem)
        self.rows[place], row.SceneObject.Name = row, "Task" .. task.id
        row:DayActivtyItemInit(task, nil, nowhere, nowhere)
        row.Transform:MoveToLast()
    end
end

-- The row that has paid is the last one now, but still stands in its old place until the next layout.
function Tasks:Celebrate(stars)
    local list = self.list.Transform
    local paid = list:GetChild(list.ChildCount - 1).SceneObject:Get(host.DayActivtyItem)
    local button = paid.CollectButton.SceneObject
    Gains.Show(button, { paid.taskarr.bkey_qty, paid.taskarr.diamond_qty })
    self.bar:Add(stars, button)
end

return Tasks
