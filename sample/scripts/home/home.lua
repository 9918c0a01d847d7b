-- The first screen after the start.
local Home = logic.UIMgr:Register("Home", "Assets/Bundle/UI/Home/Home.prefab")

function Home:OnOpen()
    local name = host.UserDataManager.Instance.userInfo.data.userinfo.nickname
    self:Find("Greeting", host.Hushery.Engine.Label).Text = ("Good evening, %s"):format((name or "") ~= "" and name or "reader")
end
