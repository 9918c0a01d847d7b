-- The entries of a record's list as a table from 1, without those that are null. An absent list has none.
return function(list)
    local entries = {}
    for _, entry in pairs(list or {}) do
        entries[#entries + 1] = entry
    end
    return entries
end
