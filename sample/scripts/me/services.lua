-- The publisher's services as a player meets them: the rows "Support", "Rate Hushery" and "Agreements", and the popup for new agreements.
local ListView = require "frame.listview"
local Rating = require "me.rating"
local Rows = require "frame.rows"
local Windows = require "frame.windows"
local texts = require("texts").services
local toast = require "logic.toast"

local function listAgreements()
    local rows = {}
    for place, agreement in pairs(host.TrelvanAgreementManager.Instance.TrelvanAgreementList or {}) do
        if agreement.ShowInSettingPage then
            local function open()
                host.TrelvanAgreementManager.OpenPage(agreement)
            end
            rows[#rows + 1] = { order = place, title = agreement.LocalizedName or agreement.Title or "", action = open }
        end
    end

    if #rows == 0 then
        return toast(texts.agreementsFailed)
    end
    ListView.Open(texts.agreements, Rows.New(rows))
end

local function openAgreements()
    local manager, wait = host.TrelvanAgreementManager.Instance, host.UINetLoadingMgr.Instance
    if manager.TrelvanAgreementList then
        return listAgreements()
    end

    local list = logic.UIMgr:WhileHere(listAgreements)
    wait:Show()
    manager:RequestAssigned(function()
        wait:Close()
        list()
    end)
end

local function openSupport()
    host.TrelvanSDKManager.Instance:OpenMurlo()
end

Rows.Me:Add({ section = texts.section, order = 500, title = texts.support, action = openSupport })
Rows.Me:Add({ section = texts.section, order = 510, title = texts.rate, action = Rating.Open, isShown = Rating.IsOffered })
Rows.Me:Add({ section = texts.section, order = 520, title = texts.agreements, action = openAgreements })

-- The manager ends the step, when the popup closes or none is needed.
Windows.Add({ order = 0, show = function()
    host.TrelvanAgreementManager.Instance:OnRequestStatusAsapClick()
end })

-- A game that asks "kindly" leaves new players alone.
Windows.Add({ order = 1, show = function(done)
    if host.TrelvanSDKManager.Instance.isNewUser then
        return done()
    end
    host.TrelvanAgreementManager.Instance:OnRequestStatusCustomClick()
end })
