-- Lists of rows in sections, which any module can add to: Rows.Me, Rows.Rewards, and those of Rows.New().
local Listeners = require "logic.listeners"
local Objects = require "logic.objects"
local insertOrdered = require "logic.ordered"
local engine = host.Hushery.Engine

local List = {}
List.__index = List

-- Of what the margins and a switch leave.
local HALF_ROW = 240

-- { section = its heading, order, title, action, detail = fn?, isOn = fn? (makes it a switch), isShown = fn? }
-- A section stands where its first row does. A row takes the place of one with the same section and title.
function List:Add(row)
    for place, other in ipairs(self.rows) do
        if other.section == row.section and other.title == row.title then
            table.remove(self.rows, place)
            break
        end
    end
    insertOrdered(self.rows, row)
    self:Changed()
end

-- Has the rows' functions asked again.
function List:Changed()
    self.changes.Run()
end

-- A text that fits its half of the row keeps its one line, however long the other is.
local function setText(object, path, text)
    local label = Objects.Find(object, path, engine.Label)
    label.Text = text
    Objects.Find(object, path, engine.LayoutElement).MinWidth = math.min(label.PreferredWidth, HALF_ROW)
end

local function newSection(heading, column)
    local section = Objects.Copy("Assets/Bundle/UI/Parts/Section.prefab", column)
    Objects.Show(section, "Heading", heading ~= "")
    Objects.SetText(section, "Heading/Text", heading)
    return section
end

local function newRow(list, row, panel)
    local object = Objects.Copy("Assets/Bundle/UI/Parts/Row.prefab", panel)
    object.Name = row.title
    object:Get(engine.Button).Clicked:Add(function()
        row.action()
        list:Changed()
    end)
    return object
end

local function drawRow(row, object, isFirst)
    Objects.Show(object, "Line", not isFirst)
    setText(object, "Title", row.title)
    setText(object, "Detail", row.detail and tostring(row.detail() or "") or "")
    Objects.Show(object, "Arrow", row.action and not row.isOn)
    Objects.Show(object, "On", row.isOn and row.isOn())
    Objects.Show(object, "Off", row.isOn and not row.isOn())
    object:Get(engine.Button).Enabled = row.action ~= nil
end

-- Draws the rows at the end of a column and keeps them fresh, until the view closes or the function that it returns takes them away.
function List:Fill(view, column)
    -- By heading and by row. What stays keeps its object, as a finger may be on it.
    local objects = {}

    local function keep(shown)
        for key, object in pairs(objects) do
            if not shown[key] then
                object.ActiveSelf = false
                object:Destroy()
                objects[key] = nil
            end
        end
    end

    local function draw()
        local shown = {}
        for _, row in ipairs(self.rows) do
            if not row.isShown or row.isShown() then
                local heading = row.section or ""
                local isFirst = not shown[heading]
                if isFirst then
                    objects[heading] = objects[heading] or newSection(heading, column)
                    objects[heading].Transform:MoveToLast()
                end
                local panel = Objects.Find(objects[heading], "Rows")
                objects[row] = objects[row] or newRow(self, row, panel)
                -- Its section may be another by now.
                objects[row].Transform:SetParent(panel.Transform, false)
                objects[row].Transform:MoveToLast()
                drawRow(row, objects[row], isFirst)
                shown[heading], shown[row] = true, true
            end
        end
        keep(shown)
    end

    draw()
    local stop = self.changes.Add(draw)
    view:Defer(stop)
    return function()
        stop()
        keep({})
    end
end

local Rows = {}

function Rows.New(rows)
    local list = setmetatable({ rows = {}, changes = Listeners() }, List)
    for _, row in ipairs(rows or {}) do
        list:Add(row)
    end
    return list
end

Rows.Me, Rows.Rewards = Rows.New(), Rows.New()
-- Runs whenever "Me" comes to the front.
Rows.Me.Shown = Listeners()

return Rows
