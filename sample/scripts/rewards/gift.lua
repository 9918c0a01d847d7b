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

-- Shows what a key's reply has brought.
function Gift.ShowKey(view, card, gains)
    if gains and gains[Wallet.KEYS] > 0 and view.isOpen then
        Gains.Show(Objects.Find(card, "Picture"), { [Wallet.KEYS] = gains[Wallet.KEYS] })
    end
end

return Gift
