-- The row "Test chat". The form is compiled; each opening connects anew, once the chat server has given the player an id.
local Rows = require "frame.rows"
local Server = require "logic.server"
local texts = require("texts").me

local Chat = logic.UIMgr:Register("TestChat", host.UIFormName.ChatForm)

function Chat:OnOpen()
    host.WebSocketManager.Instance:OnStart()
end

local function open()
    Server.Call("GetUserSocketInfo", {}, host.SocketInfo, logic.UIMgr:WhileHere(function(_, text)
        host.UserDataManager.Instance.socketInfo = Server.Record(text, host.SocketInfo)
        logic.UIMgr:Open(Chat.id)
    end))
end

Rows.Me:Add({ section = texts.more, order = 900, title = texts.testChat, action = open })
