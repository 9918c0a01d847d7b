-- How screens and pictures appear.
local engine = host.Hushery.Engine
local Tweens, Shortcuts, Vector2 = engine.Tweens, engine.TweenShortcuts, host.System.Numerics.Vector2

local Motion = {}
local SLIDE, ENTER_SECONDS, PICTURE_SECONDS, COVER_SECONDS = 32, 0.25, 0.2, 0.12
-- As long as a tap may seem to do nothing.
local LONGEST_WAIT = 0.25

function Motion.Fade(object, seconds)
    local group = host.LuaHelper.AddMissingComponent(object, engine.Group)
    Tweens.Kill(group)
    group.Alpha = 0
    Shortcuts.TweenAlpha(group, 1, seconds or PICTURE_SECONDS):SetEase(engine.Ease.OutQuad)
end

-- Fades an object in while it slides up to its place. Not for a form's root, nor for what a layout group places.
function Motion.Enter(object)
    local rect = object.Transform
    -- An entry that is still under way ends first, so that the place is the true one.
    Tweens.Kill(rect, true)
    local place = rect.AnchoredPosition
    rect.AnchoredPosition = place - Vector2(0, SLIDE)
    Shortcuts.TweenAnchoredPosition(rect, place, ENTER_SECONDS):SetEase(engine.Ease.OutQuad)
    Motion.Fade(object, ENTER_SECONDS)
end

-- Fades a picture in over whatever lies behind its image. Without a sprite the image is switched off.
function Motion.Picture(image, sprite)
    if sprite and image.Enabled and image.Sprite == sprite then
        return
    end

    Tweens.Kill(image, true)
    image.Sprite, image.Enabled = sprite, sprite ~= nil
    if sprite then
        local colour = image.Color
        image.Color = colour:WithAlpha(0)
        Shortcuts.TweenAlpha(image, colour.A > 0 and colour.A or 1, PICTURE_SECONDS):SetEase(engine.Ease.OutQuad)
    end
end

-- Fades a full screen in over the former one, which stays in sight until the new one has its picture, or for a moment at most.
-- Gives the function to call once the picture's image is filled. "onCovered" may be nil.
function Motion.Cover(view, onCovered)
    local form, hasBegun = view.form, false
    local group = host.LuaHelper.AddMissingComponent(form.SceneObject, engine.Group)
    group.Alpha = 0
    form:SetHideUnderForm(false)

    local begin = view:WhileOpen(function()
        if not hasBegun then
            hasBegun = true
            Shortcuts.TweenAlpha(group, 1, COVER_SECONDS):OnComplete(view:WhileOpen(function()
                form:SetHideUnderForm(true)
                if onCovered then
                    onCovered()
                end
            end))
        end
    end)
    form:CallLater(begin, LONGEST_WAIT)
    return function(image)
        if not hasBegun then
            -- It comes with the screen, not after it.
            Tweens.Kill(image, true)
            begin()
        end
    end
end

return Motion
