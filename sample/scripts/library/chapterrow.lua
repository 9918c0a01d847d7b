-- The detail's row of chapter numbers.
local Colours = require "frame.colours"
local Objects = require "logic.objects"

local engine = host.Hushery.Engine

local ChapterRow = {}
ChapterRow.__index = ChapterRow

-- onTap gets the number.
function ChapterRow.New(object, count, onTap)
    local self = setmetatable({ object = object, row = Objects.Find(object, "Row").Transform, buttons = {} }, ChapterRow)
    for number = 1, count do
        local button = engine.SceneObject.Copy(Objects.Find(object, "Number"), self.row)
        button.Name, button.ActiveSelf = tostring(number), true
        Objects.SetText(button, "Text", tostring(number))
        button:Get(engine.Button).Clicked:Add(function() onTap(number) end)
        self.buttons[number] = button
    end
    return self
end

-- stateOf(number) is "Open", or the name of the chapter's mark: "Read", "Locked" or "Announced".
function ChapterRow:Show(chosen, stateOf)
    for number, button in ipairs(self.buttons) do
        local state = stateOf(number)
        button:Get(engine.Image).Color = number == chosen and Colours.cream or Colours.violet
        Objects.Find(button, "Text", engine.Label).Color = number == chosen and Colours.ink or Colours.cream
        Objects.Show(button, "Mark", state ~= "Open")
        for _, mark in ipairs({ "Read", "Locked", "Announced" }) do
            Objects.Show(button, "Mark/" .. mark, state == mark)
        end
    end
end

-- Brings a number as near to the middle as the row's length allows.
function ChapterRow:ScrollTo(number)
    engine.LayoutQueue.RebuildNow(self.row)
    local width = self.object.Transform.Rect.Width
    local wanted = self.buttons[number].Transform.AnchoredPosition.X - width / 2
    self.row.AnchoredPosition = host.System.Numerics.Vector2(-math.max(0, math.min(wanted, self.row.Rect.Width - width)), 0)
end

return ChapterRow
