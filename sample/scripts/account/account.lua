-- Me, "Account": who is signed in, and through which ways the account can be reached.
local Motion = require "frame.motion"
local Notice = require "frame.notice"
local Objects = require "logic.objects"
local Rows = require "frame.rows"
local Switch = require "account.switch"
local Ways = require "account.ways"
local texts = require "texts"
local toast = require "logic.toast"

local engine, words = host.Hushery.Engine, texts.account
local Account = logic.UIMgr:Register("Account", "Assets/Bundle/UI/Account/Account.prefab")
local COLUMN = "Body/List/Column"

local function sdk()
    return host.TrelvanSDKManager.Instance
end

local function hasProfile()
    return sdk().UserInfo.isAccountSafe ~= nil
end

-- The device's info is the number of a text; the others' is the person's name.
local function nameOf(way, facts)
    local info = facts[way.fact .. "BindInfo"]
    if way.link then
        return info or words.linked
    end
    return info and host.CTextManager.Instance:GetText(tonumber(info)) or words.notLinked
end

local function drawWay(row, way, facts)
    local isLinkable = hasProfile() and way.link ~= nil and facts[way.fact .. "IsBind"] ~= "1"
    local isNamed = hasProfile() and not isLinkable
    Objects.SetText(row, "Name", isNamed and nameOf(way, facts) or "")
    Objects.Show(row, "Name", isNamed)
    Objects.Show(row, "Link", isLinkable)
    Objects.Show(row, "Placeholder", not hasProfile())
    row:Get(engine.Button).Enabled = isLinkable
end

function Account:OnOpen()
    self.column = self:Find(COLUMN)
    self.rows = Ways.Fill(Objects.Find(self.column, "Ways/Rows"), "link")
    self:OnClick("Header/Back", function()
        self:Close()
    end)
    self:OnClick(COLUMN .. "/Card/Copy", function()
        host.LuaHelper.CopyToClipboard(sdk().UserInfo.TrelvanID or "")
        toast(words.copied)
    end)
    self:OnClick("Body/Switch", function()
        logic.UIMgr:Open(Switch.id)
    end)

    self:AwaitLink()
    self:Defer(function()
        sdk().bindCallBack = nil
    end)
    self:Load()
    Motion.Enter(self:Find("Body"))
end

-- The callback serves for one link only.
function Account:AwaitLink()
    sdk().bindCallBack = function()
        self:AwaitLink()
        self:Draw()
    end
end

function Account:Load()
    self:Draw()
    if hasProfile() then
        return
    end

    sdk():LoadProfile(self:WhileOpen(function(isLoaded)
        if isLoaded then
            return self:Draw()
        end
        self:Find("Body/List").ActiveSelf = false
        Notice.Show(self:Find("Body/Notice"), {
            picture = "failed", text = words.failed, button = texts.frame.tryAgain,
            action = function()
                self:Load()
            end,
        })
    end))
end

function Account:Draw()
    local facts, column = sdk().UserInfo, self.column
    Notice.Hide(self:Find("Body/Notice"))
    self:Find("Body/List").ActiveSelf = true

    local id, loginType = facts.TrelvanID, facts.LoginType
    Objects.SetText(column, "Card/Id", id or "")
    Objects.SetText(column, "Card/LoginType", loginType and words.signedInWith:format(words.loginTypes[loginType] or loginType) or "")
    Objects.Show(column, "Card/Copy", id)
    Objects.Show(column, "Card/Placeholder", not id)
    Objects.Show(column, "Warning", facts.isAccountSafe == "0")
    for way, row in pairs(self.rows) do
        drawWay(row, way, facts)
    end
end

Rows.Me:Add({
    section = texts.me.settings, order = 90, title = words.title,
    action = function()
        logic.UIMgr:Open(Account.id)
    end,
})
