-- Starts a chapter or a whole book over. onDone runs once the server has agreed.
local Books = require "library.books"
local Frame = require "frame.frame"
local Places = require "reading.places"
local Props = require "library.props"
local Server = require "logic.server"
local Wallet = require "frame.wallet"
local texts = require("texts").detail

local Resets = {}
local TOO_LITTLE, DEARER = 203, 204

local function accepted(onDone)
    return function()
        Frame.Refresh()
        onDone()
    end
end

-- Pays with the prop that is chosen now, or else with keys: while the book's place is saved the player may look at other chapters.
-- "price" is the one that he was shown, by default that of the table. When more keys are due by now, only onDearer runs.
function Resets.Chapter(book, chapter, panel, onDone, price, onDearer)
    local prop = Props.Chosen()
    price = price or Books.Chapter(book, chapter).payamount
    local tellShortage = logic.UIMgr:WhileHere(Wallet.TellShortage)
    local onReply = Server.Reply(host.ResetBookOrChapterResultInfo, accepted(onDone), function(refusal)
        if refusal.code == TOO_LITTLE and prop == Props.KEYS then
            return tellShortage(Wallet.KEYS, math.max(1, price - Wallet.Keys()), price)
        end
        Server.ShowRefusal(refusal)
        if refusal.code == DEARER and onDearer then
            onDearer()
        end
    end)
    Places.Settle(book, function()
        host.GameHttpNet.Instance:ResetChapter(book, chapter, onReply, panel, prop, price)
    end)
end

-- Asks first.
function Resets.Book(book, onDone)
    host.UIAlertMgr.Instance:Show(texts.resetBookTitle, texts.resetBookQuestion, host.AlertType.SureOrCancel, function(isWanted)
        if isWanted then
            Places.Settle(book, function()
                Server.Call("ResetBook", { book }, host.ResetBookOrChapterResultInfo, accepted(onDone))
            end)
        end
    end, texts.restart, texts.restart, texts.notNow)
end

return Resets
