-- The first tab: one tall card for each book, on a list that snaps them to its middle.
local Books = require "library.books"
local Card = require "library.card"
local Covers = require "library.covers"
local Detail = require "library.detail"
local Frame = require "frame.frame"
local Hooks = require "start.hooks"
local Notice = require "frame.notice"
local Objects = require "logic.objects"
local texts = require "texts"
local engine = host.Hushery.Engine

local Library = logic.UIMgr:Register("Library", "Assets/Bundle/UI/Library/Library.prefab")
Frame.AddTab({ id = "Library", order = 10, title = texts.library.tab, icon = "book", view = Library.id })

-- The list's templates. The heading and the end are as high as it takes to bring the outer cards to the middle.
local HEADING, CARD, END = 0, 1, 2
local LEAST_MARGIN = 112
local FIRST_CARDS = 2

function Library:OnOpen()
    self.ids, self.isProgressKnown = Books.All(), false
    self.list = self:Find("Body/List", host.StoryEditor.UIBubbleLayout)
    self.cardHeight = self:Find("Body/List/Templates/Book").Transform.Size.Y

    local tuning = host.StoryEditor.BubbleLayoutInitParam()
    tuning.mItemDefaultWithPaddingSize, tuning.mSmoothDumpRate, tuning.mSnapVecThreshold = self.cardHeight, 0.12, 600
    tuning.mSnapFinishThreshold = 0.5
    self.list:InitListView(#self.ids + 2, function(_, index)
        return self:Item(index)
    end, tuning)

    self:Defer(Covers.Clear)
    self:Defer(Books.OnFetched(function(refusal)
        self:OnFetched(refusal)
    end))
    Books.Fetch()
end

function Library:Item(index)
    if index < 0 or index > #self.ids + 1 then
        return nil
    end

    if not self.ids[index] then
        local margin = self.list:NewListViewItem(index == 0 and HEADING or END)
        margin.CachedRect:SetSize(1, math.max(LEAST_MARGIN, (self.list.ViewPortHeight - self.cardHeight) / 2))
        return margin
    end

    local item = self.list:NewListViewItem(CARD)
    if not item.IsInitHandlerCalled then
        item.IsInitHandlerCalled = true
        for _, path in ipairs({ "Card", "Card/Progress/Button" }) do
            local button = Objects.Find(item.SceneObject, path, engine.Button)
            button.buttonSounds = function()
                host.AudioManager.Instance:PlayTones(host.AudioTones.book_click)
            end
            button.Clicked:Add(function()
                Detail.Open(self.ids[item.ItemIndex])
            end)
        end
    end
    Card.Fill(Objects.Find(item.SceneObject, "Card"), self.ids[index], self.isProgressKnown)
    return item
end

function Library:OnFetched(refusal)
    local count = #self.ids
    self.ids = Books.All()
    if #self.ids ~= count then
        self.list:SetListItemCount(#self.ids + 2)
    end

    if #self.ids == 0 then
        self:Tell("empty", texts.library.empty)
    elseif not refusal then
        self:Tell(nil)
        Books.WhenIndexed(self:WhileOpen(function()
            self.isProgressKnown = true
            self:RedrawCards()
        end))
    elseif not self.isProgressKnown then
        self:Tell("failed", texts.library.failed)
    end
end

-- In place: the list would hand the cards out anew, and their covers would fade in again.
function Library:RedrawCards()
    for _, item in pairs(self.list.ItemList) do
        if self.ids[item.ItemIndex] then
            Card.Fill(Objects.Find(item.SceneObject, "Card"), self.ids[item.ItemIndex], self.isProgressKnown)
        end
    end
end

-- Shows a notice in place of the list, or without a picture the list again.
function Library:Tell(picture, text)
    local notice = self:Find("Body/Notice")
    self.list.SceneObject.ActiveSelf = not picture
    if picture then
        Notice.Show(notice, { picture = picture, text = text, button = texts.frame.tryAgain, action = Books.Fetch })
    else
        Notice.Hide(notice)
    end
end

function Library:OnTabAgain()
    self.list:SetSnapTargetItemIndex(1)
end

-- The cards that the library opens with have their covers at once.
Hooks.AfterLogin.Add(function(goOn)
    local ids = Books.All()
    for place = 1, math.min(FIRST_CARDS, #ids) do
        Covers.Fetch(ids[place])
    end
    goOn()
end)
