-- The sections of the developer tools that open the SDK's own panels.
local Hooks = require "start.hooks"
local devtools = require "devtools.devtools"

local function addSection(section, firstOrder, entries)
    for index, entry in ipairs(entries) do
        devtools.add(section, firstOrder + index, entry[1], entry[2])
    end
end

if not host.DeveloperTools.Allowed then return end

-- They would go on showing the last player.
Hooks.Shutdown.Add(host.SdkPanelHost.CloseAll)

local accounts = host.SdkAccountEntries
addSection("SDK accounts", 400, {
    { "Profile", accounts.Profile },
    { "Session expired", accounts.SessionExpired },
    { "Signed in elsewhere", accounts.SignedInElsewhere },
    { "Style", accounts.ChangeStyle },
    { "Check my session", accounts.CheckSession },
})

local agreements, rating, services = host.SdkAgreementEntries, host.SdkRatingEntries, host.SdkServiceEntries
addSection("SDK services", 500, {
    { "Agreements: sign", agreements.Sign },
    { "Agreements: list", agreements.List },
    { "Agreements: withdraw", agreements.Withdraw },
    { "Rating: standard", rating.Standard },
    { "Rating: minimized", rating.Minimized },
    { "Real-name state", services.RealNameState },
    { "Mock payment", services.MockPayment },
    { "Virtual accounts", services.VirtualAccounts },
    { "Send a test event", services.SendTestEvent },
})
