-- What the compiled widgets ask about the open book.
local Assets = require "reading.assets"
local texts = require("texts").me

local manager, cache = logic.bookReadingMgr, Cache.ChapterCache

local function player()
    return host.UserDataManager.Instance.UserData
end

function manager:SetSelectBookId(id)
    self.selectBookId, player().CurSelectBookID = id, id
end

function manager:ClearBookResources()
    Assets.Clear()
end

function manager:GetRoleName(id)
    local book = host.JsonDTManager.Instance:GetJDTBookDetailInfo(player().CurSelectBookID)
    local names = book and book.strCharacterNames
    return names and id >= 1 and id <= #names and names[id - 1] or ""
end

function manager:ReplaceChar(text)
    return (text:gsub("{name}", function()
        -- Bubbles read markup, and a name must not become any.
        local name = (player().bookNickName or ""):gsub("[<>]", "")
        return name ~= "" and name or texts.nameless
    end))
end

-- Role ids count within a book, so nothing is common to the books.
function manager.Res:GetSprite(name, isCommon)
    return Assets.Get(name)
end

function manager.Res:GetSkeDataAsset(key)
    return Assets.Get(key)
end

local paid = {}

function cache:ForgetPayOptions()
    paid = {}
end

function cache:AddPayOption(dialogid, option)
    paid[dialogid .. "_" .. option] = true
end

function cache:CheckPayOptions(dialogid, option)
    return paid[dialogid .. "_" .. option] == true
end
