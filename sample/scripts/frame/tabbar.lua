-- The tabs at the bottom. A tab's page is opened when it is first shown and then only hidden, so it keeps its scroll position.
local Colours = require "frame.colours"
local Motion = require "frame.motion"
local Objects = require "logic.objects"
local engine = host.Hushery.Engine

local TabBar = logic.UIMgr:Register("TabBar", "Assets/Bundle/UI/Frame/TabBar.prefab")

-- The tabs are there as long as the player is, so they also give every button its tone.
local function soundButtons(view)
    local Button = host.GameCore.UGUI.UITweenButton
    local silence = Button.defaultSounds
    Button.defaultSounds = function()
        host.AudioManager.Instance:PlayTones(host.AudioTones.dialog_click)
    end
    view:Defer(function()
        Button.defaultSounds = silence
    end)
end

function TabBar:OnOpen(tabs)
    soundButtons(self)
    self.tabs, self.buttons = {}, {}
    for _, tab in ipairs(tabs) do
        local button = Objects.Copy("Assets/Bundle/UI/Frame/Tab.prefab", self:Find("Bar/Tabs"))
        button.Name = tab.id
        Objects.SetText(button, "Title", tab.title)
        Objects.Find(button, "Icon", engine.Image).Sprite = Objects.Sprite(tab.icon:find("#") and tab.icon or "UI/Icons#" .. tab.icon)
        button:Get(engine.Button).Clicked:Add(function()
            self:Tap(tab.id)
        end)
        self.tabs[tab.id], self.buttons[tab.id] = tab, button
    end
end

function TabBar:Tap(id)
    if id == self.current and self.page.isOpen then
        self.page:OnTabAgain()
    else
        self:Show(id)
    end
end

function TabBar:Show(id)
    local tab = self.tabs[id] or error(("There is no tab '%s'."):format(id))
    local former = self.current and logic.UIMgr:GetView2(self.tabs[self.current].view)
    if former and id == self.current then
        return
    elseif former then
        former:OnHide()
        former.form:SetActive(false)
    end

    self.current, self.page = id, logic.UIMgr:Open(tab.view)
    self:Mark()
    if self.page.isOpen then
        self.page.form:SetActive(true)
        local body = self.page.form.Transform:FindChild("Body")
        if body then
            Motion.Enter(body.SceneObject)
        end
        self.page:OnShow()
    end
end

function TabBar:Mark()
    for id, button in pairs(self.buttons) do
        local isCurrent = id == self.current
        Objects.Show(button, "Mark", isCurrent)
        Objects.Find(button, "Icon", engine.Image).Color = isCurrent and Colours.night or Colours.mist
        Objects.Find(button, "Title", engine.Label).Color = isCurrent and Colours.amber or Colours.mist
    end
end

function TabBar:OnClose()
    for _, tab in pairs(self.tabs) do
        logic.UIMgr:Close(tab.view)
    end
end
