-- What other modules can hear of the reading. They join through reading.reader.
local Listeners = require "logic.listeners"

return { Opened = Listeners(), Line = Listeners(), Choice = Listeners(), Ended = Listeners(), Closed = Listeners() }
