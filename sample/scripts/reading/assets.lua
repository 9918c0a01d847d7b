-- The open book's heads, pictures, sounds, portraits and scenes, by their names: "UI/PhoneCallHeadIcon/2".
local Line = require "reading.line"

local Assets = {}

local types = host.enResType
local TYPE_OF_ENDING = { png = types.eSprite, jpg = types.eSprite, mp3 = types.eAudio, ["skeleton.xml"] = types.eObject }

-- How many files and scenes were begun and have ended, and the bundles' assets that are still to come.
local function newLoading()
    return { begun = 1, ended = 0, coming = {} }
end

-- What has come, by name. Every clearing makes new tables, so that what comes late can tell.
local objects, scenes, underWay = {}, {}, newLoading()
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
    objects, scenes, underWay, downloads = {}, {}, newLoading(), {}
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

local function loadObject(root, name, file, coming, done, fail)
    if not file then
        warn(("Book %d has no '%s'."):format(root.bookID, name))
        return done()
    end
    local kept = objects
    local asset = root:LoadAsync(host.AbTag.DialogDisplay, file.type, file.path, function(asset)
        kept[name], coming[name] = asset and asset.resObject, nil
        if asset and asset.bundle.IsOutOfReach then
            return fail()
        end
        done()
    end)
    if asset and not asset:IsDone() then
        coming[name] = asset
    end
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

-- The part that is there of what is loading, else 0. One bundle may bring most of a chapter, so its bytes count before it is whole.
function Assets.Part()
    local part = underWay.ended
    for _, asset in pairs(underWay.coming) do
        part = part + asset.bundle:Progress(true)
    end
    return part / underWay.begun
end

-- Loads all that the lines name. What is missing is logged and left out. It fails without the book's index, and when a bundle
-- that the server has doesn't come.
function Assets.Load(book, lines, onLoaded, onFailed)
    local root, loading = host.AbBookSystem.Create(book), newLoading()
    underWay = loading
    root:InitSys(function()
        if not root.resConfig then
            return onFailed()
        end
        local names, sceneNames = needsOf(lines)
        local files = filesOf(root)
        local function done()
            loading.ended = loading.ended + 1
            if loading.ended == loading.begun and loading == underWay then
                underWay = newLoading()
                onLoaded()
            end
        end
        -- The root keeps what has failed, so another try needs a new one.
        local function fail()
            if loading == underWay then
                Assets.Clear()
                onFailed()
            end
        end

        for name in pairs(sceneNames) do
            loading.begun = loading.begun + 1
            loadScene(book, name, done)
        end
        for name in pairs(names) do
            loading.begun = loading.begun + 1
            loadObject(root, name, files[host.AbUtility.NormalizerAbName(name)], loading.coming, done, fail)
        end
        done()
    end)
end

return Assets
