-- The buttons of the chapter end. A video or a post earns the bonus, and the compiled popup claims it.
local Books = require "library.books"
local ChapterEnd = require "comments.chapterend"
local Hooks = require "start.hooks"
local Links = require "marketing.links"
local Motion = require "frame.motion"
local texts = require("texts").marketing

local Popup = logic.UIMgr:Register("ChapterBonus", host.UIFormName.ADSReward)

-- An ending's "bonus" is nil while it is on offer.
local EARNED, COLLECTED = "earned", "collected"
local sharedEnding

-- The popup may have closed before the reply.
local function take(ending, diamonds)
    -- The chapter end has no top bar: its line of winnings shows the bonus.
    ending.reward = (ending.reward or 0) + math.max(0, diamonds)
    ending.bonus = COLLECTED
    ChapterEnd.Redraw()
end

function Popup:OnOpen(ending)
    self.ending = ending
    local claim = self.form.SceneObject:Get(host.ADSReward)
    claim:SetData(ending.book, ending.chapter)
    claim.Paid:Add(function(diamonds) take(ending, diamonds) end)
    Motion.Enter(self:Find("Bg"))
end

function Popup:OnClose()
    self.ending.bonus = self.ending.bonus or EARNED
    ChapterEnd.Redraw()
end

local function openPopup(ending)
    logic.UIMgr:Open(Popup.id, ending)
end

local function watch(ending)
    host.GoogleAdmobAds.Instance.mRewardedAd:ShowRewardedAd("chapter_end", function() openPopup(ending) end)
end

local function post(ending)
    sharedEnding = ending
    local name = Books.Row(ending.book).bookname
    host.LuaHelper.FacebookShare(Links.ToBook(ending.book), name, texts.post:format(name), "")
end

function GameHelper.ChapterEndAdRewardRequest()
    host.AppsFlyerManager.Instance:SHARE()
    if sharedEnding then
        openPopup(sharedEnding)
        sharedEnding = nil
    end
end

local function sharePicture()
    host.SdkMgr.Instance.shareSDK:ShareScreenShot()
    host.AppsFlyerManager.Instance:SHARE()
end

local function whileBonusIs(state)
    return function(ending) return ending.bonus == state end
end

ChapterEnd.AddButton({ order = 10, title = texts.watch, action = watch, isShown = whileBonusIs(nil) })
ChapterEnd.AddButton({ order = 20, title = texts.shareForBonus, action = post, isShown = whileBonusIs(nil) })
ChapterEnd.AddButton({ order = 30, title = texts.collect, action = openPopup, isShown = whileBonusIs(EARNED) })
ChapterEnd.AddButton({ order = 40, title = texts.sharePicture, action = sharePicture })

Hooks.AfterLogin.Add(function(goOn)
    host.GoogleAdmobAds.Instance:InitRewardedAd()
    goOn()
end)
