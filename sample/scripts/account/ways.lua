-- The four ways into an account, as rows.
local Objects = require "logic.objects"
local texts = require("texts").account

local engine = host.Hushery.Engine
local Ways = {}

-- "fact" begins a way's keys in the SDK's UserInfo; "link" and "switch" name its operations.
local all = {
    { title = texts.device, icon = "phone", fact = "Guest", switch = "DeviceLogin" },
    { title = "Google", icon = "globe", fact = "Google", link = "BindGooglePlay", switch = "GoogleLogin" },
    { title = "Facebook", icon = "friends", fact = "FB", link = "BindFacebook", switch = "FacebookLogin" },
    { title = texts.trelvan, icon = "badge", fact = "Trelvan", link = "BindTrelvanAccount", switch = "TrelvanAccountLogin" },
}

-- Puts a row for each way into a panel, and gives them by way. A tap starts the way's "link" or "switch".
function Ways.Fill(panel, operation)
    local sdk, rows = host.TrelvanSDKManager.Instance, {}
    for place, way in ipairs(all) do
        local row = Objects.Copy("Assets/Bundle/UI/Account/Way.prefab", panel)
        row.Name, rows[way] = way.fact, row
        Objects.SetText(row, "Title", way.title)
        Objects.Find(row, "Icon", engine.Image).Sprite = Objects.Sprite("UI/Account/Signs#" .. way.icon)
        Objects.Show(row, "Line", place > 1)
        Objects.Show(row, "Arrow", operation == "switch")
        row:Get(engine.Button).Clicked:Add(function()
            sdk[way[operation]](sdk)
        end)
    end
    return rows
end

return Ways
