-- The day's stars, and the chests that they reach.
local Gains = require "rewards.gains"
local Objects = require "logic.objects"
local engine = host.Hushery.Engine

local StarBar = {}
StarBar.__index = StarBar

local SECONDS, FLIGHT_SECONDS, STARS_A_PIECE = 0.6, 0.5, 6

function StarBar.New(card)
    return setmetatable({ card = card, fill = Objects.Find(card, "Bar/Fill", engine.Image), chests = {} }, StarBar)
end

function StarBar:AddChest(number)
    local object = host.ResourceManager.Instance:Load("UI/Resident/UI/Activities/Chest", Objects.Find(self.card, "Bar").Transform, true)
    object.Name = "Chest" .. number
    local chest = object:Get(host.EveryDayBox)
    chest.Opened:Add(function()
        local content = self.contents[number]
        Gains.Show(chest.BoxImage.SceneObject, { content.bkey_qty, content.diamond_qty })
    end)
    return chest
end

-- The contents are the "boxarr" of the chest list, whose reply UserDataManager must hold, as well as that of the tasks.
function StarBar:Draw(contents, stars)
    self.contents, self.stars, self.most = contents, stars, 0
    for _, content in ipairs(contents) do
        self.most = math.max(self.most, content.star_count)
    end

    while #self.chests > #contents do
        table.remove(self.chests).SceneObject:Destroy()
    end
    for number, content in ipairs(contents) do
        self.chests[number] = self.chests[number] or self:AddChest(number)
        self.chests[number]:EveryDayBoxInit(number, stars, content.star_count, self.most)
    end
    engine.Tweens.Kill(self.fill)
    self:ShowCount(stars)
end

function StarBar:ShowCount(stars)
    self.shown = stars
    self.fill.FillAmount = self.most > 0 and math.min(1, stars / self.most) or 0
    Objects.SetText(self.card, "Count", ("%d / %d"):format(math.floor(stars + 0.5), self.most))
end

-- The stars fly in, the bar grows, and the chests that it has reached light up.
function StarBar:Add(stars, source)
    self.stars = self.stars + stars
    Gains.Fly(source, Objects.Find(self.card, "Star"), math.ceil(stars / STARS_A_PIECE))

    engine.Tweens.Kill(self.fill)
    engine.Tweens.To(function() return self.shown + 0.0 end, function(shown)
        self:ShowCount(shown)
    end, self.stars + 0.0, SECONDS):SetDelay(FLIGHT_SECONDS):SetTarget(self.fill):OnComplete(function()
        for number, chest in ipairs(self.chests) do
            chest:ReviecDayActivtyInit(number - 1, self.stars)
        end
    end)
end

return StarBar
