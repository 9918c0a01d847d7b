-- Every global that compiled code calls, with a default that does no harm. There are no other globals but GameMain.
-- A module takes a name over by defining it again: function GameHelper.SaveStepRequest(values) ... end
local Frames = require "logic.frames"
local UIMgr = require "logic.uimgr"

local function nothing() end

local function doingNothing(...)
    local functions = {}
    for _, name in ipairs({ ... }) do
        functions[name] = nothing
    end
    return functions
end

-- The host looks these three up once, so they are not taken over: join them through logic.frames.
Update, LateUpdate, FixedUpdate = Frames.Update.Run, Frames.LateUpdate.Run, Frames.FixedUpdate.Run

logic = { UIMgr = UIMgr, uiid = UIMgr.ids }
for _, id in ipairs({
    "BookReading", "Comment", "MoveWait", "Story_Keyboard",
    "UIFirstChargeForm", "UIMainTopForm", "UINewbiePerksForm", "UIPersonalCenterForm",
}) do
    logic.uiid[id] = id
end

-- Those that get values get them as one array, counted from 0.
GameHelper = doingNothing(
    -- The app
    "OnGameback", "OnGameleave", "OnKeyBoardBack", "OnDeepLink",
    -- Top bar and banner
    "KeyCountChange", "DiamondCountChange", "CloverCountChange", "AddMoney", "AddBroadcast",
    -- Book detail
    "SetEnterBookId", "ShowFree", "ShowNewBg1",
    -- Reading and chapter end
    "SaveStepRequest", "SaveStepRequest1", "SaveBookBG", "ChapterEndAdRewardRequest",
    -- Live comments
    "ShowAvatar", "ShowAvatarframe", "ShowBarrageframe",
    -- Shop
    "OpenChargeMoneyForm", "OnPaySuccess", "QueryOrder", "CloseBuyBtn", "ShowItemIconForCS", "ShowMallAwardForCS", "AdsBuriedPoint",
    -- Rating
    "SetTrelvanPlatformComplet", "SetFeedbackSend"
)
GameHelper.isRating = false

-- Reading
logic.bookReadingMgr = doingNothing("SetSelectBookId", "ClearBookResources")
logic.bookReadingMgr.Res = doingNothing("GetSprite", "GetSkeDataAsset")

function logic.bookReadingMgr:GetRoleName(id)
    return ""
end

function logic.bookReadingMgr:ReplaceChar(text)
    return text
end

Cache = { ChapterCache = { cur_stepinfo = { dialogid = 0 } } }

function Cache.ChapterCache:CheckPayOptions(dialogid, index)
    return false
end

-- Book detail
EnumActivity = { FreeKey = "FreeKey" }
Cache.LimitTimeActivityCache = doingNothing("GetActivityInfo")
Cache.PopWindowCache = doingNothing("GetInfoById")

-- Me
Cache.DressUpCache = doingNothing("ResetLogin")

-- Library, its queue of windows, and rewards
GameController = {
    MainFormControl = doingNothing("ResetMyBookList", "ClearTimer"),
    WindowConfig = doingNothing("ShowDayPass", "ShowNextWindow"),
    ActivityControl = doingNothing("StartCD"),
}
GameController.WindowConfig.NeedShowNextWindow = false
