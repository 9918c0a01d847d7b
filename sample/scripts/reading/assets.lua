-- The open book's heads, pictures, sounds, portraits and scenes, by their names: "UI/PhoneCallHeadIcon/2".
local Line = require "reading.line"

local Assets = {}

local types = host.enResType
local TYPE_OF_ENDING = { png = types.eSprite, jpg = types.eSprite, mp3 = types.eAudio, ["skeleton.xml"] = types.eObject }

-- What has come, by name. Every clearing makes new tables, so that what comes late can tell.
local objects, scenes = {}, {}
local downloads = {}

function Assets.Get(name)
    return objects[name]
end

function Assets.Sound(line)
    return objects["Sounds/" .. line.dialog_sound]
end

function Assets.Portrait(line)
    return objects["Portraits/" .. line.role_id]
end

function Assets.Scene(name)
    return scenes[name] and scenes[name]:GetObject()
end

function Assets.Clear()
    for _, holder in pairs(scenes) do
        holder:Release()
    end
    for _, download in ipairs(downloads) do
        download:DestroyHeld()
    end
    objects, scenes, downloads = {}, {}, {}
    host.ABSystem.Instance:ClearAssetTag(host.AbTag.DialogDisplay)
    if host.AbBookSystem.Instance then
        host.AbBookSystem.Instance:Dispose()
    end
end

-- Two sets of names: what the lines need of the book's root, and their scenes.
local function needsOf(lines)
    local names, sceneNames = {}, {}
    for _, line in pairs(lines) do
        if line.role_id > 0 then
            names["UI/PhoneCallHeadIcon/" .. line.role_id], names["Portraits/" .. line.role_id] = true, true
        end
        if Line.IsPicture(line) then
            names["UI/PhoneCallImage/icon" .. line.selection_1] = true
        elseif Line.IsSound(line) then
            names["Sounds/" .. line.dialog_sound] = true
        end
        if line.bgmid > 0 then
            names["Music/" .. line.bgmid] = true
        end
        for name in (line.extra_sound .. "," .. line.sfx):gmatch("[^,]+") do
            names["Sounds/" .. name] = true
        end
        sceneNames[line.sceneid] = true
    end
    sceneNames[""] = nil
    return names, sceneNames
end

-- The root's loadable files by their names, in lower case.
local function filesOf(root)
    local files = {}
    for path in pairs(root.resConfig.assetsMap) do
        local name, ending = path:match("^assets/bundle/book/%d+/([^.]+)%.(.+)$")
        if TYPE_OF_ENDING[ending] then
            files[name] = { path = path, type = TYPE_OF_ENDING[ending] }
        end
    end
    return files
end

local function loadObject(root, name, file, done)
    if not file then
        warn(("Book %d has no '%s'."):format(root.bookID, name))
        return done()
    end
    local kept = objects
    root:LoadAsync(host.AbTag.DialogDisplay, file.type, file.path, function(asset)
        kept[name] = asset and asset.resObject
        done()
    end)
end

local function loadScene(book, name, done)
    local kept = scenes
    local download = host.ABSystem.ui:DownloadBookSceneBG(book, name, function(_, holder)
        if kept == scenes then
            scenes[name] = holder
        else
            holder:Release()
        end
        done()
    end)
    download.onGivenUp = done
    downloads[#downloads + 1] = download
end

-- Loads all that the lines name, and tells the part that is done, last 1. What is missing is logged and left out. Only
-- without the book's index it fails.
function Assets.Load(book, lines, onProgress, onFailed)
    local root = host.AbBookSystem.Create(book)
    root:InitSys(function()
        if not root.resConfig then
            return onFailed()
        end
        local names, sceneNames = needsOf(lines)
        local files, begun, ended = filesOf(root), 1, 0
        local function done()
            ended = ended + 1
            onProgress(ended / begun)
        end

        for name in pairs(sceneNames) do
            begun = begun + 1
            loadScene(book, name, done)
        end
        for name in pairs(names) do
            begun = begun + 1
            loadObject(root, name, files[host.AbUtility.NormalizerAbName(name)], done)
        end
        done()
    end)
end

return Assets
