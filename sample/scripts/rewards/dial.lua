-- The wheel's face with a sector for each prize, and its run.
local Colours = require "frame.colours"
local Objects = require "logic.objects"
local engine = host.Hushery.Engine

local Dial = {}
Dial.__index = Dial

local SECONDS, TURNS = 5, 5
-- The pointer is pushed aside by so many degrees over this part of a sector.
local FLICK_DEGREES, FLICK_PART = 22, 0.3

local function turn(object, clockwiseDegrees)
    object.Transform.LocalAngles = host.System.Numerics.Vector3(0, 0, -clockwiseDegrees)
end

-- The prizes stand clockwise, the first below the pointer.
function Dial.New(stand, prizes)
    local self = setmetatable({ face = Objects.Find(stand, "Face"), pointer = Objects.Find(stand, "Pointer") }, Dial)
    self.angle, self.step, self.places = 0, 360 / #prizes, {}
    local sectors, cells = Objects.Find(self.face, "Sectors"), Objects.Find(self.face, "Prizes")
    for number, prize in ipairs(prizes) do
        local place = number - 1
        self.places[prize.pid] = place
        local sector = Objects.Copy("Assets/Bundle/UI/Rewards/Sector.prefab", sectors)
        sector:Get(engine.Image).Color = place % 2 == 0 and Colours.cream or Colours.mist
        self:Cover(sector, place)
        turn(Objects.Copy("Assets/Bundle/UI/Rewards/Spoke.prefab", cells), (place - 0.5) * self.step)

        local cell = host.ResourceManager.Instance:Load("UI/Resident/UI/Activities/Prize", cells.Transform, true)
        cell:Get(host.LuckRollerItemForm):Init(prize)
        turn(cell, place * self.step)
    end
    return self
end

function Dial:Cover(sector, place)
    sector:Get(engine.Image).FillAmount = self.step / 360
    turn(sector, (place - 0.5) * self.step)
end

function Dial:TurnTo(angle)
    local passed, part = math.modf(angle / self.step + 0.5)
    if passed ~= math.floor(self.angle / self.step + 0.5) and self.face.ActiveInTree then
        host.AudioManager.Instance:PlayTones(host.AudioTones.dialog_click)
    end
    self.angle = angle
    turn(self.face, angle)
    turn(self.pointer, -FLICK_DEGREES * math.max(0, 1 - math.min(part * 3, 1 - part) / FLICK_PART))
end

-- Slows down onto the prize of that id, and marks it. A prize that the face doesn't have is there at once.
function Dial:Run(id, onStopped)
    local place, won = self.places[id], Objects.Find(self.face, "Won")
    won.ActiveSelf = false
    if not place then
        return onStopped()
    end

    local goal = (self.angle // 360 + TURNS + 1) * 360 - place * self.step
    engine.Tweens.To(function() return self.angle + 0.0 end, function(angle)
        self:TurnTo(angle)
    end, goal + 0.0, SECONDS):SetEase(engine.Ease.OutCubic):SetTarget(self.face.Transform):OnComplete(function()
        self:Cover(won, place)
        won.ActiveSelf = true
        onStopped()
    end)
end

return Dial
