-- Puts an entry into a list that is sorted by "order", behind its equals.
return function(list, entry)
    local place = #list + 1
    while place > 1 and (list[place - 1].order or 0) > (entry.order or 0) do
        place = place - 1
    end
    table.insert(list, place, entry)
end
