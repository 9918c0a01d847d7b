-- A card with something to be had for nothing: a copy of the template "Gift".
local Gains = require "rewards.gains"
local Objects = require "logic.objects"
local Wallet = require "frame.wallet"

local Gift = {}

function Gift.OnTap(card, button, action)
    Objects.Find(card, button, host.Hushery.Engine.Button).Clicked:Add(action)
end

function Gift.Draw(card, isReady, caption)
    Objects.Show(card, "Claim", isReady)
    Objects.Show(card, "Glow", isReady)
    Objects.Show(card, "Idle", not isReady)
    Objects.SetText(card, "Caption", caption)
end

-- Takes the totals of a key's reply. Gives the number of keys that they brought, or nil if that can't be told.
function Gift.TakeKey(view, card, totals)
    local gained = Wallet.Set({ keys = totals.bKey, diamonds = totals.diamond })[Wallet.KEYS]
    if gained and gained > 0 and view.isOpen then
        Gains.Show(Objects.Find(card, "Picture"), { [Wallet.KEYS] = gained })
    end
    return gained
end

return Gift
