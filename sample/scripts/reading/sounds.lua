-- What is heard behind the chat: a piece of music, ambience, and the effects that come with a line.
local Assets = require "reading.assets"

local Sounds = {}

-- The taps' tones have 1.
local MUSIC_VOLUME = 0.25

-- What plays now, and where the book's sounds lie. It goes on into the next chapter, if that one names it, too.
local music, ambience, folder

local function audio()
    return host.AudioManager.Instance
end

-- The names of a list whose sounds have come.
local function loaded(list)
    return (list:gsub("[^,]+", function(name)
        return Assets.Get("Sounds/" .. name) and name or ""
    end))
end

function Sounds.Begin(book)
    local place = ("Assets/Bundle/Book/%d/Sounds/"):format(book)
    if place ~= folder then
        Sounds.End()
        folder = place
    end
    local volume = host.UserDataManager.Instance.UserData.TonesIsOn
    audio():SetVolume(MUSIC_VOLUME, volume, volume)
end

-- Both as the lines name them, or nil.
function Sounds.Show(newMusic, newAmbience)
    if newMusic ~= music then
        music = newMusic
        audio():PlayBGM(music and Assets.Get("Music/" .. music))
    end
    if newAmbience ~= ambience then
        ambience = newAmbience
        audio():PlayExtra(loaded(ambience or ""), folder)
    end
end

function Sounds.PlayEffects(line)
    if line.sfx ~= "" then
        audio():PlaySfx(loaded(line.sfx), folder)
    end
end

function Sounds.End()
    music, ambience = nil, nil
    audio():StopBGM()
    audio():StopExtraAndSfxQuick()
end

return Sounds
