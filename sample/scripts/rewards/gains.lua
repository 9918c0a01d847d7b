-- What was won flies to where it is counted.
local Objects = require "logic.objects"
local engine = host.Hushery.Engine
local Vector2, Vector3 = host.System.Numerics.Vector2, host.System.Numerics.Vector3

local Gains = {}
local MOST_PIECES, SECONDS, GAP_SECONDS, SCATTER = 10, 0.7, 0.05, 240
-- In radians: pieces that each turn by this never leave in the same direction.
local GOLDEN_ANGLE = 2.4
local BALANCES = { "Bar/Keys/Icon", "Bar/Diamonds/Icon", "Bar/Clovers/Icon" }

-- It lies above the pages, so the pieces are its children.
local function topBar()
    return logic.UIMgr:GetView2(logic.uiid.UIMainTopForm)
end

local function flyPiece(layer, sprite, from, to, number)
    local piece = Objects.Copy("Assets/Bundle/UI/Rewards/Gain.prefab", layer)
    piece:Get(engine.Image).Sprite = sprite
    local rect = piece.Transform
    local bend = from + Vector2(math.cos(number * GOLDEN_ANGLE), math.sin(number * GOLDEN_ANGLE)) * SCATTER

    engine.Tweens.To(function() return 0.0 end, function(part)
        local rest = 1 - part
        local place = from * (rest * rest) + bend * (2 * rest * part) + to * (part * part)
        local size = 0.7 + 0.7 * math.sin(part * math.pi)
        rect.LocalPosition, rect.LocalScale = Vector3(place.X, place.Y, 0), Vector3(size, size, 1)
    end, 1.0, SECONDS):SetEase(engine.Ease.Linear):SetDelay((number - 1) * GAP_SECONDS):SetTarget(rect):OnComplete(function()
        piece:Destroy()
    end)
end

-- Copies of the target's picture fly to it from the source.
function Gains.Fly(source, target, count)
    local bar = topBar()
    if not bar or not source.ActiveInTree then
        return
    end

    local layer = bar.form.SceneObject
    local function placeOf(object)
        local place = layer.Transform:ToLocal(object.Transform.Position)
        return Vector2(place.X, place.Y)
    end

    for number = 1, math.min(count, MOST_PIECES) do
        flyPiece(layer, target:Get(engine.Image).Sprite, placeOf(source), placeOf(target), number)
    end
end

-- The amounts go by the currencies of Wallet.
function Gains.Show(source, amounts)
    local bar = topBar()
    if not bar then
        return
    end

    host.AudioManager.Instance:PlayTones(host.AudioTones.RewardWin)
    for currency, icon in ipairs(BALANCES) do
        Gains.Fly(source, bar:Find(icon), amounts[currency] or 0)
    end
end

return Gains
