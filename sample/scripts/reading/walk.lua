-- The way through one chapter. It stands on a line, and knows the scene, the sounds and the last speaker there.
local Line = require "reading.line"

local Walk = {}
Walk.__index = Walk

-- "lines" by their ids; "taken" is the option taken at each choice of the book so far.
function Walk.New(lines, firstId, lastId, taken)
    return setmetatable({ lines = lines, firstId = firstId, lastId = lastId, taken = taken }, Walk)
end

-- Where a line leads, as the server reckons it. Nil at a choice that is still open.
local function follower(self, line)
    if Line.IsBranch(line) then
        local option = self.taken[line.consequenceid]
        return option and line["next_" .. option] or line.next > 0 and line.next or line.next_1
    elseif Line.IsChoice(line) then
        local option = self.taken[line.dialogid]
        return option and line["next_" .. option]
    end
    return line.next
end

-- Goes to a line, and on through branches, which are never shown. Gives where it stands then, and whether it met "soughtId".
local function enter(self, id, soughtId)
    local passed = {}
    while self.lines[id] and not passed[id] do
        local line = self.lines[id]
        passed[id] = true
        self.scene = line.sceneid ~= "" and line.sceneid or self.scene
        self.music = line.bgmid ~= 0 and line.bgmid or self.music
        self.ambience = line.extra_sound ~= "" and line.extra_sound or self.ambience
        if not Line.IsBranch(line) then
            self.line = line
            self.spoken = line.role_id > 0 and line or self.spoken
            return line, passed[soughtId]
        end
        id = follower(self, line)
    end
end

-- Follows the options taken up to the saved line. Gives the lines on the way with that one, or nil when none leads there.
function Walk:GoTo(savedId)
    local way, seen = {}, {}
    local line, isThere = enter(self, self.firstId, savedId)
    while line and not seen[line] do
        way[#way + 1], seen[line] = line, true
        if isThere then
            return way
        end
        line, isThere = enter(self, follower(self, line), savedId)
    end
end

-- The next line to show, or nil when the chapter names one that it doesn't have.
function Walk:Next()
    return (enter(self, follower(self, self.line)))
end

function Walk:Take(option)
    self.taken[self.line.dialogid] = option
end

function Walk:IsAtEnd()
    local line = self.line
    return not Line.IsChoice(line) and (line.dialogid == self.lastId or line.next == 0)
end

-- From 0 to 1.
function Walk:Progress()
    return (self.line.dialogid - self.firstId + 1) / math.max(1, self.lastId - self.firstId + 1)
end

return Walk
