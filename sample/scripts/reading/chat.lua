-- Feeds the compiled chat view.
local Assets = require "reading.assets"
local Line = require "reading.line"
local Sounds = require "reading.sounds"

local engine = host.Hushery.Engine

local Chat = {}
Chat.__index = Chat

local LINES_ON_RESUMING = 30
-- What the view itself leaves below a bubble without options.
local ROOM_BELOW = 200
local SECONDS_TO_DIM, DIM_SECONDS = 1, 0.2

local function patch(view, class, method, replacement)
    host.patch(class, method, replacement)
    view:Defer(function() host.patch(class, method, nil) end)
end

local function isPaid(_, book, line, option)
    return Cache.ChapterCache:CheckPayOptions(line, option)
end

function Chat.New(view, chapter, line)
    local self = setmetatable({
        chapter = chapter, voices = {}, form = view:Find("Chat", host.BubbleForm),
        options = view:Find("Chat/Area/Scroll/Choices", engine.Group), speaker = view:Find("Speaker", engine.SoundSource),
    }, Chat)
    -- A chapter plays without them too: not every system lets methods be replaced.
    local isPatched, failure = pcall(function()
        patch(view, host.UserDataManager, "CheckDialogOptionHadCostNew", isPaid)
        patch(view, host.UI.UIBubbleBox_Voice, "RefreshUI", function(box) self:WireVoice(box) end)
    end)
    if not isPatched then
        warn("The chapter goes on without patches: " .. tostring(failure))
    end
    self.form:ShowOrHideView(true, nil, chapter.book, chapter.number, line)
    return self
end

-- A box serves one line after another. Its listener must not hold the box, or neither collector would ever free the two.
function Chat:WireVoice(box)
    local button = box.btnImage
    if not self.voices[button] then
        button.Clicked:Add(function() self:Play(self.voices[button]) end)
    end
    self.voices[button] = self.chapter.lines[box.item.data.bookCfg.dialogID]
end

function Chat:Play(line)
    if Line.IsSound(line) then
        self.speaker.Clip, self.speaker.Volume = Assets.Sound(line), host.UserDataManager.Instance.UserData.TonesIsOn
        self.speaker:Play()
    end
end

function Chat:Add(line)
    Sounds.PlayEffects(line)
    if Line.IsBubble(line) then
        self.form:DialogNextStep(host.BaseDialogData(line))
        self:Play(line)
    end
end

-- Shows the end of the way so far, at once and in silence. Only a first line and a choice arrive as they usually do.
function Chat:Resume(way)
    local list, current = self.form.list, way[#way]
    local arriving = (#way == 1 or Line.IsChoice(current)) and current
    list.padding.Bottom = ROOM_BELOW
    for place = math.max(1, #way - LINES_ON_RESUMING + 1), #way do
        if way[place] ~= arriving and Line.IsBubble(way[place]) then
            local entry = host.UI.UIBubbleData(host.BaseDialogData(way[place]))
            list:AddItem(entry)
            entry.ui:DOFade(1, 0)
        end
    end
    self.form.scrollView.NormalizedY = 0
    if arriving then
        self:Add(arriving)
    end
end

-- While a choice is on its way: the answer may take much longer than the wait covers the screen. A quick one comes before this shows.
function Chat:DimOptions()
    engine.TweenShortcuts.TweenAlpha(self.options, 0.5, DIM_SECONDS):SetDelay(SECONDS_TO_DIM)
end

function Chat:LightOptions()
    engine.Tweens.Kill(self.options)
    self.options.Alpha = 1
end

function Chat:HideOptions()
    self.options.SceneObject.ActiveSelf = false
    -- A script may let the next ones come without their fade.
    self:LightOptions()
end

-- The view answers with GameHelper.SaveStepRequest.
function Chat:End(line)
    self.form:ShowOrHideView(false, nil, self.chapter.book, self.chapter.number, line)
end

return Chat
