-- The field in which the player writes a chapter comment, on a copy of the template "Composer".
local Objects = require "logic.objects"
local Thread = require "comments.thread"

local engine = host.Hushery.Engine
local Composer = {}

-- Posts on the view's "book" and "chapter", then calls onPosted(text). A refused text stays in the field.
function Composer.Attach(view, object, onPosted)
    local field, icon = Objects.Find(object, "Field", engine.InputField), Objects.Find(object, "Send", engine.Image)

    field.Changed:Add(function(text)
        icon.Sprite = host.ResourceManager.Instance:GetUISprite(text == "" and "Common1/com_bnt_send" or "Common1/com_bnt_send1")
    end)
    Objects.Find(object, "Send", engine.Button).Clicked:Add(function()
        local text = field.Text:match("^%s*(.-)%s*$")
        if text == "" then
            return field:Focus()
        end
        Thread.Post(view.book, view.chapter, text, view:WhileOpen(function()
            field.Text = ""
            onPosted(text)
        end))
    end)
end

return Composer
