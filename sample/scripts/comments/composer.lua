-- The field in which the player writes a chapter comment, on a copy of the template "Composer".
local Objects = require "logic.objects"
local Server = require "logic.server"
local Thread = require "comments.thread"

local engine = host.Hushery.Engine
local Composer = {}

local function trim(text)
    return text:match("^%s*(.-)%s*$")
end

-- Posts on the view's "book" and "chapter", then calls onPosted(text). A refused text stays in the field.
function Composer.Attach(view, object, onPosted)
    local isSending = {}
    local field, icon = Objects.Find(object, "Field", engine.InputField), Objects.Find(object, "Send", engine.Image)

    -- Lit while it has something to send that isn't on its way.
    local function showSend()
        local text = trim(field.Text)
        icon.Sprite = host.ResourceManager.Instance:GetUISprite((text == "" or isSending[text]) and "Common1/com_bnt_send" or "Common1/com_bnt_send1")
    end

    field.Changed:Add(showSend)
    Objects.Find(object, "Send", engine.Button).Clicked:Add(function()
        local text = trim(field.Text)
        if text == "" then
            return field:Focus()
        elseif isSending[text] then
            return
        end

        isSending[text] = true
        showSend()
        Thread.Post(view.book, view.chapter, text, view:WhileOpen(function()
            isSending[text] = nil
            -- The player may be writing the next one by now.
            if trim(field.Text) == text then
                field.Text = ""
            end
            onPosted(text)
        end), function(refusal)
            isSending[text] = nil
            Server.ShowRefusal(refusal)
            if view.isOpen then
                showSend()
            end
        end)
    end)
end

return Composer
