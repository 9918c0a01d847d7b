-- Keeps a label at one of the player's balances while a view is open: Counter.Attach(view, label, Wallet.DIAMONDS).
local Wallet = require "frame.wallet"
local engine = host.Hushery.Engine

local Counter = {}
local SECONDS = 0.6

-- There is room for five digits. 123456 is "123.4k": more than there is would be a lie.
local function short(amount)
    if amount < 100000 then
        return tostring(amount)
    elseif amount < 1000000 then
        return ("%.5gk"):format(amount // 100 / 10)
    end
    return ("%.5gM"):format(amount // 100000 / 10)
end

function Counter.Attach(view, label, currency)
    local shown

    local function show(amount)
        shown = amount
        label.Text = short(amount)
    end

    local function change(changed, total, isShown)
        if changed ~= currency then
            return
        end

        engine.Tweens.Kill(label)
        if not isShown or total == shown then
            return show(total)
        end

        local from = shown
        engine.Tweens.To(function() return 0.0 end, function(part)
            show(from + math.floor((total - from) * part + 0.5))
        end, 1.0, SECONDS):SetEase(engine.Ease.OutQuad):SetTarget(label)
    end

    show(Wallet.Balance(currency))
    view:Defer(Wallet.OnChanged(change))
    view:Defer(function()
        if engine.Liveness.Exists(label) then
            engine.Tweens.Kill(label)
        end
    end)
    if currency == Wallet.DIAMONDS then
        -- Diamonds that compiled code counts by itself are told by this message alone.
        view:Listen(host.EventEnum.OnDiamondNumChange, function()
            change(currency, Wallet.Diamonds(), true)
        end)
    end
end

return Counter
