-- Shown while the game server moves an old player. That happens before the preload, so the template is a built-in one.
logic.UIMgr:Register(logic.uiid.MoveWait, "UI/UIFormPrefab/Canvas_MoveWait")
