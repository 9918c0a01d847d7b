-- The view behind the test panel's "Keyboard": one text field, until the keyboard's back key.
local Keyboard = logic.UIMgr:Register(logic.uiid.Story_Keyboard, "Assets/Bundle/Debug/Story_Keyboard.prefab")

function Keyboard:OnOpen()
    self:OnClick("Frame/Close", GameHelper.OnKeyBoardBack)
    self:Find("Frame/Field", host.Hushery.Engine.InputField):Focus()
end

function GameHelper.OnKeyBoardBack()
    logic.UIMgr:Close(Keyboard.id)
end
