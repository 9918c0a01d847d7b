-- There so that a script that asks for it learns why it gets nothing.
return setmetatable({}, {
    __index = function(_, name)
        error(("ffi.%s is not offered: scripts can't call native code"):format(name), 2)
    end,
})
