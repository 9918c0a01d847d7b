-- The three phases of the frame. Frames.Update.Add(fn) calls fn in every frame, until the function that it returns is called.
local Listeners = require "logic.listeners"

return { Update = Listeners(), LateUpdate = Listeners(), FixedUpdate = Listeners() }
