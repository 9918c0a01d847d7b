-- Applies what was chosen in the server selection. It holds for this run only, so that a wrong choice locks nobody out.
local devtools = require "devtools.devtools"
local texts = require("texts").devtools
local Selection, store = host.ServerSelection, host.Hushery.Engine.KeyValueStore

local function read(form)
    local function typed(field)
        return form:ReplaceSpaceTxt(field.Text)
    end

    local data = host.GameDataMgr.Instance
    local choice = {
        serviceType = form.ServicePath.Index,
        resourceType = form.ResourcePath.Index,
        id = typed(form.IdInput),
        token = typed(form.TokenInput),
        version = typed(form.VersionInputField),
        dataVersion = typed(form.DataVersionInputField),
    }
    if data.UserLocalAddress then
        return choice
    end

    -- Without a "server" or "resources", that of the start is meant.
    choice.server = choice.serviceType == Selection.ManualGameServer and form.mCustomSvr.Text or Selection.GameServerOf(choice.serviceType)
    if choice.resourceType >= Selection.FirstResourceRoot then
        choice.resources = choice.resourceType == Selection.ManualResources and form.mCustomRes.Text or Selection.ResourcesOf(choice.resourceType)
    end
    return choice
end

local function faultOfAddress(whose, address)
    local fault = address and Selection.Check(address)
    for name, text in pairs(texts.addressFaults) do
        if fault == host.AddressFault[name] then
            return text:format(whose)
        end
    end
end

-- A version becomes a folder of an address.
local function faultOfVersion(isUsed, version)
    return isUsed and not version:find("^%w[%w._-]*$") and texts.badVersion or nil
end

local function faultOf(choice)
    local data = host.GameDataMgr.Instance
    return faultOfAddress(texts.gameServer, choice.server) or faultOfAddress(texts.resourceServer, choice.resources)
        or faultOfVersion(data.UserLocalVersion, choice.version) or faultOfVersion(data.UserLocalDataVersion, choice.dataVersion)
end

local function setAddresses(choice, start)
    local data, net = host.GameDataMgr.Instance, host.GameHttpNet.Instance
    data.ServiceType, data.ResourceType = choice.serviceType, choice.resourceType
    if choice.server and choice.serviceType == Selection.ManualGameServer then
        store.SetText(Selection.GameServerKey, choice.server)
    end
    if choice.resources and choice.resourceType == Selection.ManualResources then
        store.SetText(Selection.ResourcesKey, choice.resources)
    end

    local server, resources = start.resource_url:match("^([^@]*)@([^@]*)")
    net.ServerAddress = choice.server or server
    -- The resource type counts only while this one is empty.
    net.AssetBundleAddress = choice.resources and "" or resources
end

local function setVersions(choice, start)
    local data, user = host.GameDataMgr.Instance, host.UserDataManager.Instance
    local app = host.SdkMgr.Instance.GameVersion .. "@"
    data.LocalVersion, data.LocalDataVersion = choice.version, choice.dataVersion
    user.ResVersion = app .. (data.UserLocalVersion and choice.version or start.resource_version)
    user.DataTableVersion = app .. (data.UserLocalDataVersion and choice.dataVersion or start.database_version)
end

-- "shown" is what the form began with: a field that is as it was changes nothing.
local function apply(choice, shown)
    local net, start = host.GameHttpNet.Instance, host.UserDataManager.Instance.versionInfo.data
    setAddresses(choice, start)
    setVersions(choice, start)

    if choice.token ~= shown.token then
        net:UseTokenForThisRun(choice.token)
    end
    if choice.id ~= shown.id and choice.id ~= "" then
        net.UUID = choice.id
    end
    Selection.LogInAnew()
end

local View = logic.UIMgr:Register("ServerSelection", host.UIFormName.ServiceSelectForm)

function View:OnOpen()
    local form = self.form.SceneObject:Get(host.ServiceSelectForm)
    local shown = read(form)
    form:SetCallBack(function()
        local choice = read(form)
        local fault = faultOf(choice)
        if fault then
            devtools.toast(fault)
        else
            apply(choice, shown)
        end
    end)
end

devtools.add(texts.servers, 200, texts.serverSelection, function() logic.UIMgr:Open(View.id) end)
