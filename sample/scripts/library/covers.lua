-- The covers on the cards. Each is fetched for the card that shows its book, and goes when that card shows another.
local Motion = require "frame.motion"

local Covers = {}
local SECONDS_BEFORE_RETRY = 10

-- By book: the download, the picture's holder once it has come, and the image of the card that showed the book last.
local covers = {}

-- Also for a card that is about to come. Until the cover is there the card does without it.
function Covers.Fetch(book)
    local cover = {}
    covers[book] = cover

    local function retry()
        host.LuaManager.Instance:CallLater(cover.fetch, SECONDS_BEFORE_RETRY)
    end

    function cover.fetch()
        local isRepeated = cover.download ~= nil
        cover.download = host.ABSystem.ui:DownloadCover(book, function(_, holder)
            if not holder:GetObject() then
                return retry()
            end
            cover.holder = holder
            if cover.image then
                Motion.Picture(cover.image, holder:GetObject())
            end
        end)
        cover.download.isRepeated, cover.download.onGivenUp = isRepeated, retry
    end
    cover.fetch()
    return cover
end

local function drop(book)
    local cover = covers[book]
    local held = cover.holder or cover.download
    covers[book] = nil
    host.LuaManager.Instance:CancelCalls(cover.fetch)
    -- Not left to the next sweep: until then a fling brings dozens.
    held:DestroyHeld()
end

function Covers.Show(image, book)
    local cover = covers[book] or Covers.Fetch(book)
    for other, former in pairs(covers) do
        if other ~= book and former.image == image then
            drop(other)
        end
    end
    cover.image = image
    Motion.Picture(image, cover.holder and cover.holder:GetObject())
end

function Covers.Clear()
    for book in pairs(covers) do
        drop(book)
    end
end

return Covers
