-- The links that players pass on, and the one that opened the app. A link shows a book's detail, and never spends anything.
local Books = require "library.books"
local Detail = require "library.detail"
local Hooks = require "start.hooks"
local Rows = require "frame.rows"
local Texts = require "texts"
local toast = require "logic.toast"
local texts = Texts.marketing

local Links = {}
local NO_LINK = -1

local function invitation(path)
    return ("myinhapp://%s?invite_code=%s"):format(path, host.UserDataManager.Instance.userInfo.data.userinfo.uid)
end

function Links.ToBook(book)
    return invitation("book/" .. book)
end

Rows.Me:Add({ section = Texts.me.more, order = 880, title = texts.shareApp, action = function()
    host.SdkMgr.Instance.shareSDK:ShareMsg(texts.invitation:format(invitation("open/")))
    host.AppsFlyerManager.Instance:SHARE()
end })

Hooks.BeforeLogin.Add(function(goOn)
    if host.InvitationLinkClient.InviteCode ~= "" then
        host.UserDataManager.Instance:SetInviteCode()
        host.InvitationLinkClient.InviteCode = ""
    end
    goOn()
end)

local isHomeUp = false

local function follow()
    local social = host.TrelvanUtils.FacebookUtil
    local book = social.deepLinkFlag
    if not isHomeUp or book == NO_LINK or social.isDeepLinkFollowed then
        return
    end

    social.isDeepLinkFollowed = true
    if Books.Row(book) then
        Detail.Open(book)
    else
        toast(texts.noSuchStory)
    end
end

GameHelper.OnDeepLink = follow
Hooks.HomeIsUp.Add(function()
    isHomeUp = true
    follow()
end)

return Links
