-- Asks whether the player likes the app. "Yes" leads to the store, "no" to stars and a text for the publisher.
local Hooks = require "start.hooks"
local Motion = require "frame.motion"
local Objects = require "logic.objects"
local Server = require "logic.server"
local texts = require("texts").services
local toast = require "logic.toast"
local engine = host.Hushery.Engine

local LIKE, FEEDBACK = 1, 2
local MINIMIZED = 2
local STARS = 5

-- What didn't arrive after its form had closed.
local unsent = ""

local View = logic.UIMgr:Register("Rating", "Assets/Bundle/UI/Rating/Rating.prefab")

local function goToStore()
    host.LuaHelper.RequestRating(LIKE, "", "")
end

function View:OnOpen()
    self.stars = 0
    self.field = self:Find("Body/Feedback/Field", engine.InputField)
    self.field.Text, unsent = unsent, ""
    self.field.Changed:Add(function() self:ShowSend() end)
    self:OnClick("Header/Back", function() self:Close() end)
    self:OnClick("Body/Question/Yes", function()
        self:Close()
        goToStore()
    end)
    self:OnClick("Body/Question/No", function() self:AskWhy() end)
    self:OnClick("Body/Feedback/Send", function() self:Send() end)
    for star = 1, STARS do
        self:OnClick("Body/Feedback/Stars/" .. star, function() self:Give(star) end)
    end
    Motion.Enter(self:Find("Body"))
end

function View:AskWhy()
    self:Find("Body/Question").ActiveSelf = false
    self:Find("Body/Feedback").ActiveSelf = true
    self:ShowSend()
    Motion.Enter(self:Find("Body"))
end

function View:Give(stars)
    self.stars = stars
    for star = 1, STARS do
        local object = self:Find("Body/Feedback/Stars/" .. star)
        Objects.Show(object, "Given", star <= stars)
        Objects.Show(object, "Empty", star > stars)
    end
end

function View:ShowSend()
    local canSend = not self.isSending and self.field.Text:find("%S") ~= nil
    self:Find("Body/Feedback/Send", engine.Button).Interactable = canSend
    self:Find("Body/Feedback/Send", engine.Group).Alpha = canSend and 1 or 0.5
end

-- A text that doesn't arrive stays in its field.
function View:Send()
    local text, wait = self.field.Text, host.UINetLoadingMgr.Instance
    self.isSending = true
    self:ShowSend()
    wait:Show()
    host.AppRatinglevel.Instance:RequestRating(FEEDBACK, text, tostring(self.stars), function(hasArrived)
        wait:Close()
        toast(hasArrived and texts.thanks or texts.feedbackFailed)
        self.isSending = false
        -- The wait ends before a slow answer comes, so the player may have left, or written on.
        if not self.isOpen then
            unsent = hasArrived and unsent or text
        elseif hasArrived and self.field.Text == text then
            self:Close()
        else
            self:ShowSend()
        end
    end)
end

function GameHelper.SetTrelvanPlatformComplet()
    Server.Call("SetUserRating", { 1 })
end

-- Sets GameHelper.isRating unless the player has rated already.
Hooks.HomeIsUp.Add(host.LuaHelper.initAppRating)

local function isMinimized()
    local status = host.TrelvanSDKManager.Instance:GetRatingStatus()
    return status ~= nil and status:GetMode() == MINIMIZED
end

local Rating = {}

function Rating.IsOffered()
    return GameHelper.isRating or isMinimized()
end

function Rating.Open()
    if isMinimized() then
        goToStore()
    else
        logic.UIMgr:Open(View.id)
    end
end

return Rating
