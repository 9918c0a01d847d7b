-- Finds, fills and copies the objects of a form.
local engine = host.Hushery.Engine

local Objects = {}

-- The object at a path below another, or its component of that class.
function Objects.Find(object, path, class)
    local child = object.Transform:FindChild(path) or error(("%s has no child '%s'"):format(object.Path, path), 2)
    if not class then
        return child.SceneObject
    end
    return child.SceneObject:Get(class) or error(("'%s' of %s has no %s"):format(path, object.Path, class), 2)
end

function Objects.SetText(object, path, text)
    Objects.Find(object, path, engine.Label).Text = text
end

function Objects.Show(object, path, isShown)
    Objects.Find(object, path).ActiveSelf = not not isShown
end

-- Puts a copy of a template of a preloaded bundle below an object.
function Objects.Copy(path, parent)
    return engine.SceneObject.Copy(host.ABSystem.ui:GetSceneObject(host.AbTag.Global, path), parent.Transform)
end

-- A built-in sprite, such as "UI/Icons#book".
function Objects.Sprite(path)
    return engine.Resources.Load(path, engine.Sprite)
end

return Objects
