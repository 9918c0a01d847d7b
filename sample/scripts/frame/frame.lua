-- The home screen: the top bar, the tabs, and one tab's page between them.
require "frame.tabbar"
require "frame.topbar"
require "frame.windows"
local Books = require "library.books"
local insertOrdered = require "logic.ordered"

local Frame = {}
local tabs = {}

-- { id, order, title, icon = a name in UI/Icons, view }. Called as a module loads. Library has the order 10, Me 30.
function Frame.AddTab(tab)
    insertOrdered(tabs, tab)
end

function Frame.Open()
    logic.UIMgr:Open(logic.uiid.UIMainTopForm)
    Frame.Show(tabs[1].id)
end

function Frame.Show(id)
    logic.UIMgr:Open(logic.uiid.TabBar, tabs):Show(id)
end

-- After a chapter or a reset: fetches the progress anew, and the library follows.
function Frame.Refresh()
    Books.Fetch()
end

GameController.MainFormControl.ResetMyBookList = Frame.Refresh

return Frame
