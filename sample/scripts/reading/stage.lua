-- The scene behind the chat, with its tips and what the player does in it: a spot to tap, a dial to wind.
local Assets = require "reading.assets"
local Line = require "reading.line"

local engine = host.Hushery.Engine
local Tween = engine.TweenShortcuts

local Stage = {}
Stage.__index = Stage

local CHANGE_SECONDS, LIGHT_SECONDS = 0.6, 0.25
-- The opacity of the shade on the scene while the player acts in it.
local LEAST_SHADE, SHADE_BEFORE_WINDING = 0.05, 0.4

function Stage.New(view)
    local shade = view:Find("Chat/Dim", engine.Image)
    return setmetatable({
        picture = view:Find("Chat/PhoneCallBG", engine.Image), next = view:Find("Chat/PhoneCallBG/Next", engine.Image),
        shade = shade, usualShade = shade.Color.A,
        inFront = { view:Find("Chat/Area", engine.Group), view:Find("Footer", engine.Group) },
        tips = view:Find("Tips", host.UITipsImage), spot = view:Find("Spot", host.UISceneInteraction), dial = view:Find("Dial", host.Watch),
    }, Stage)
end

local function paint(image, sprite, alpha)
    image.Sprite, image.Enabled, image.Color = sprite, sprite ~= nil, image.Color:WithAlpha(alpha)
end

-- The new picture fades in over the old one. A missing one leaves the plain ground.
function Stage:ChangeScene(name)
    local sprite = Assets.Scene(name)
    local function settle()
        paint(self.picture, sprite, 1)
        paint(self.next, nil, 0)
    end

    engine.Tweens.Kill(self.next, true)
    if self.scene and sprite then
        paint(self.next, sprite, 0)
        Tween.TweenAlpha(self.next, 1, CHANGE_SECONDS):OnComplete(settle)
    else
        settle()
    end
    self.scene = name
end

function Stage:Show(scene, tip)
    if scene ~= self.scene then
        self:ChangeScene(scene)
    end
    if tip ~= "" then
        self.tips:ShowTips(tip)
    end
end

function Stage:Shade(alpha)
    engine.Tweens.Kill(self.shade)
    Tween.TweenAlpha(self.shade, alpha, LIGHT_SECONDS)
end

-- Chat and footer make way while the player acts in the scene.
function Stage:Clear(isClear)
    for _, group in ipairs(self.inFront) do
        engine.Tweens.Kill(group)
        group.BlocksHits = not isClear
        Tween.TweenAlpha(group, isClear and 0 or 1, LIGHT_SECONDS)
    end
end

-- Calls back when the player has done what the line asks.
function Stage:Ask(line, onDone)
    local function done()
        self.tips:ShowTips("")
        self:Shade(self.usualShade)
        self:Clear(false)
        onDone()
    end

    self:Clear(true)
    if Line.IsSpot(line) then
        self:Shade(LEAST_SHADE)
        self.spot:Show(done)
        self.spot:SetPos(line.scenes_x, line.modelid)
        return
    end

    -- The scene lights up as the dial is wound.
    self:Shade(SHADE_BEFORE_WINDING)
    self.dial:GetTurns(line.modelid, function(part)
        if part >= 1 then
            return done()
        end
        self:Shade(SHADE_BEFORE_WINDING + (LEAST_SHADE - SHADE_BEFORE_WINDING) * math.max(0, part))
    end)
    self.dial.SceneObject.ActiveSelf = true
end

return Stage
