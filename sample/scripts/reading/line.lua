-- What kind of thing a line of a chapter is.
local Line = {}

local DIAL, SPOT, BRANCH = 40, 41, 42
local CHOICE, PICTURE, SOUND = 1, 101, 102

function Line.IsDial(line) return line.dialog_type == DIAL end

function Line.IsSpot(line) return line.dialog_type == SPOT end

function Line.IsBranch(line) return line.dialog_type == BRANCH end

function Line.IsBubble(line) return line.dialog_type < DIAL or line.dialog_type > BRANCH end

function Line.IsChoice(line) return line.trigger == CHOICE and line.selection_num > 0 end

function Line.IsPicture(line) return line.trigger == PICTURE end

function Line.IsSound(line) return line.trigger == SOUND end

return Line
