-- The chapter's title and progress, and the portrait of whoever spoke last.
local Assets = require "reading.assets"

local engine = host.Hushery.Engine

local Header = {}
Header.__index = Header

-- By a line's phiz_id.
local FACES = { "calm", "worried", "glad" }
local SECONDS_BETWEEN_BLINKS = 4

function Header.New(view, chapter)
    local self = setmetatable({
        bar = view:Find("Header/Bar/Fill", engine.Image),
        frame = view:Find("Header/Portrait", engine.Group),
        portrait = view:Find("Header/Portrait", host.CharacterFaceExpressionChange).RoleSkeGraphic,
    }, Header)
    view:Find("Header/Title", engine.Label).Text = chapter.row.chaptername
    view.form:CallLater(function() self:Blink() end, SECONDS_BETWEEN_BLINKS, SECONDS_BETWEEN_BLINKS)
    return self
end

function Header:Blink()
    if self.skeleton then
        self.portrait:Play("blink")
    end
end

-- "spoken" is the last line that had a speaker, if any had.
function Header:Show(progress, spoken)
    engine.Tweens.Kill(self.bar)
    engine.TweenShortcuts.TweenFill(self.bar, progress, 0.25)

    local skeleton = spoken and Assets.Portrait(spoken)
    if skeleton ~= self.skeleton then
        self.skeleton, self.portrait.Data = skeleton, skeleton
        engine.Tweens.Kill(self.frame)
        self.frame.Alpha = 0
        engine.TweenShortcuts.TweenAlpha(self.frame, skeleton and 1 or 0, 0.2)
    end
    if skeleton then
        self.portrait.Skin = FACES[spoken.phiz_id] or FACES[1]
    end
end

return Header
