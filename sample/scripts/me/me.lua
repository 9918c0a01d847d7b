-- The last tab: who the player is, and the rows of Rows.Me.
local Frame = require "frame.frame"
local Rows = require "frame.rows"
local texts = require("texts").me
local engine = host.Hushery.Engine

local Me = logic.UIMgr:Register(logic.uiid.UIPersonalCenterForm, "Assets/Bundle/UI/Frame/Me.prefab")
Frame.AddTab({ id = "Me", order = 30, title = texts.tab, icon = "person", view = Me.id })

local COLUMN = "Body/List/Column"
local OWN_AVATAR = -1

function Me:OnOpen()
    Rows.Me:Fill(self, self:Find(COLUMN))
end

function Me:OnShow()
    self:UpdateUserInfo()
    Rows.Me.Shown.Run()
end

function Me:UpdateUserInfo()
    local player = host.UserDataManager.Instance.userInfo.data.userinfo
    self:Find(COLUMN .. "/Player/Name", engine.Label).Text = (player.nickname or "") ~= "" and player.nickname or texts.nameless
    self:Find(COLUMN .. "/Player/Id", engine.Label).Text = texts.playerId:format(player.uid)
    GameHelper.ShowAvatar({ [0] = OWN_AVATAR, self:Find(COLUMN .. "/Player/Ring/Avatar", engine.Image), 1 })
    Rows.Me:Changed()
end

local function areSoundsOn()
    return host.UserDataManager.Instance.UserData.TonesIsOn ~= 0
end

local function switchSounds()
    local user, volume = host.UserDataManager.Instance, areSoundsOn() and 0 or 1
    user.UserData.TonesIsOn, user.UserData.BgMusicIsOn = volume, volume
    user:SaveInfoByPlayPre()
    host.AudioManager.Instance:ChangeTonesVolume(volume)
end

Rows.Me:Add({ section = texts.settings, order = 100, title = texts.sounds, isOn = areSoundsOn, action = switchSounds })
