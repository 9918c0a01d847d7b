-- A plain screen with a title, a way back and a list of frame.rows. One opened from another leads back to that one.
local Motion = require "frame.motion"
local engine = host.Hushery.Engine

local View = logic.UIMgr:Register("ListView", "Assets/Bundle/UI/Frame/ListView.prefab")

function View:OnOpen()
    self.pages = {}
    self:OnClick("Header/Back", function()
        table.remove(self.pages)
        self:ShowLastPage()
    end)
end

function View:ShowLastPage()
    local page = self.pages[#self.pages]
    if not page then
        return self:Close()
    end

    if self.clear then
        self.clear()
    end
    local column = self:Find("Body/List/Column")
    self.clear = page.rows:Fill(self, column)
    self:Find("Header/Title", engine.Label).Text = page.title
    self:Find("Body/List", engine.ScrollView):Stop()
    column.Transform.AnchoredPosition = host.System.Numerics.Vector2(0, 0)
    Motion.Enter(self:Find("Body"))
end

local ListView = {}

-- Gives the view.
function ListView.Open(title, rows)
    local view = logic.UIMgr:Open(View.id)
    table.insert(view.pages, { title = title, rows = rows })
    view:ShowLastPage()
    return view
end

return ListView
