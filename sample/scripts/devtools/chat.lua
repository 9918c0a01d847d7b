-- The test chat. The form is compiled; each opening connects anew, once the chat server has given the player an id.
local Server = require "logic.server"
local devtools = require "devtools.devtools"
local texts = require("texts").devtools

local Chat = logic.UIMgr:Register("TestChat", host.UIFormName.ChatForm)

function Chat:OnOpen()
    host.WebSocketManager.Instance:OnStart()
end

devtools.add(texts.servers, 210, texts.chat, function()
    Server.Call("GetUserSocketInfo", {}, host.SocketInfo, logic.UIMgr:WhileHere(function(_, text)
        host.UserDataManager.Instance.socketInfo = Server.Record(text, host.SocketInfo)
        logic.UIMgr:Open(Chat.id)
    end))
end)
