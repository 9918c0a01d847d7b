-- The developer tools' section "Marketing".
local Motion = require "frame.motion"
local Notice = require "frame.notice"
local Objects = require "logic.objects"
local devtools = require "devtools.devtools"
local when = require "marketing.when"
local texts = require("texts").marketingTools

local Events = logic.UIMgr:Register("AnalyticsEvents", "Assets/Bundle/Debug/AnalyticsEvents.prefab")
local MOST_EVENTS, AD_TYPE = 200, "test"

function Events:OnOpen()
    self:OnClick("Header/Back", function() self:Close() end)
    local column, entries = self:Find("Body/List/Column"), host.Hushery.DeviceServices.JournalReader.Newest(MOST_EVENTS)
    for _, entry in pairs(entries) do
        local row = Objects.Copy("Assets/Bundle/Debug/AnalyticsEvent.prefab", column)
        Objects.SetText(row, "Name", entry.Name)
        Objects.SetText(row, "Source", texts.source:format(entry.Client, entry.Time))
        Objects.SetText(row, "Values", entry.Values)
        Objects.Show(row, "Values", entry.Values ~= "")
    end
    if #entries == 0 then
        Notice.Show(self:Find("Body/Notice"), { picture = "empty", text = texts.noEvents })
    end
    Motion.Enter(self:Find("Body"))
end

local function tellOutcome(isRewarded)
    devtools.toast(isRewarded and texts.rewarded or texts.notRewarded)
end

-- These wrappers call back only with a reward, and while the video is still up. A refusal has their own toast.
local function watchWith(wrapper)
    local isRewarded = false
    wrapper:ShowRewardedAd(AD_TYPE, function() isRewarded = true end)
    if wrapper.IsShowing then
        when(function() return not wrapper.IsShowing end, function() tellOutcome(isRewarded) end)
    end
end

local function add(order, title, action)
    devtools.add(texts.section, order, title, action)
end

add(300, texts.events, function() logic.UIMgr:Open(Events.id) end)
add(310, texts.video:format("ironSource"), function() watchWith(host.IronSourceAds.Instance) end)
add(320, texts.video:format("Google"), function() watchWith(host.GoogleAdmobAds.Instance.mRewardedAd) end)
add(330, texts.video:format("Corvane"), function() host.SdkMgr.Instance:ShowAds(tellOutcome) end)
