-- A chapter's comments as bubbles that rise one after another, round and round.
local Objects = require "logic.objects"

local engine = host.Hushery.Engine
local Stream = {}
Stream.__index = Stream

local TICK_SECONDS, TICKS_AT_REST = 0.1, 6
-- A bubble's padding above and below its text, and the least space to the next.
local PADDING, GAP = 32, 16

function Stream.Attach(view, stage)
    local self = setmetatable({ comments = {}, turn = 1, own = {}, bubbles = {} }, Stream)
    self.origin, self.ruler = Objects.Find(stage, "Origin"), Objects.Find(stage, "Ruler", engine.Label)
    view.form:CallLater(view:WhileOpen(function() self:Tick() end), TICK_SECONDS, TICK_SECONDS)
    view:Defer(function()
        for bubble in pairs(self.bubbles) do
            bubble:DestroySelf()
        end
        host.MyBooksDisINSTANCE.Instance:BarrageInit()
    end)
    return self
end

-- Bubbles of comments that are no longer among these go at once.
function Stream:SetComments(comments)
    local texts = {}
    for _, comment in ipairs(comments) do
        texts[comment.content] = true
    end
    for bubble, text in pairs(self.bubbles) do
        if not texts[text] and bubble.SceneObject.ActiveSelf then
            self.bubbles[bubble] = nil
            bubble:DestroySelf()
        end
    end
    self.comments = comments
end

-- The player's own comes next.
function Stream:AddOwn(text)
    table.insert(self.own, text)
end

function Stream:Tick()
    if self.resting then
        self.restedTicks = self.restedTicks + 1
        if self.restedTicks < TICKS_AT_REST then
            return
        end
        if self.bubbles[self.resting] then
            self.resting:gameMoveFalse()
        end
        self.resting = nil
    end

    self.turn = self.turn <= #self.comments and self.turn or 1
    local comment = self.comments[self.turn]
    if self.own[1] then
        if self:HasRoomFor(self.own[1]) then
            local text = table.remove(self.own, 1)
            self:TakeBubble(text):sendBarrage(text)
        end
    elseif comment and self:HasRoomFor(comment.content) then
        self:TakeBubble(comment.content):Inite(comment, self.origin)
        self.turn = self.turn + 1
    end
end

-- No bubble is in the way, and none says the same.
function Stream:HasRoomFor(text)
    self.ruler.Text = text
    local height = math.max(self.ruler.PreferredHeight + PADDING, 88) + GAP
    for bubble, shown in pairs(self.bubbles) do
        if bubble.SceneObject.ActiveSelf and (shown == text or bubble.Transform.LocalPosition.Y < height) then
            return false
        end
    end
    return true
end

function Stream:TakeBubble(text)
    local object = host.MyBooksDisINSTANCE.Instance:GetPrefb()
    object.Transform:SetParent(self.origin.Transform, false)
    object.Transform.LocalPosition = host.System.Numerics.Vector3.Zero
    object.ActiveSelf = true

    local bubble = object:Get(host.BarrageItemForm)
    self.bubbles[bubble], self.resting, self.restedTicks = text, bubble, 0
    return bubble
end

return Stream
