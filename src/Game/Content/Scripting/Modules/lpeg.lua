-- Parsing expressions. A pattern is a function step(subject, at, captures, rules) that gives the position after its match, or nil.
-- Captures gather in one list with its length in "n"; whoever goes on after a failed step first puts "n" back.
local lpeg = {}
local Pattern = { __index = {} }

local function pattern(step)
    return setmetatable({ step = step }, Pattern)
end

local function literal(text)
    return pattern(function(subject, at)
        return subject:sub(at, at + #text - 1) == text and at + #text or nil
    end)
end

local function anyBytes(count)
    return pattern(function(subject, at)
        return at + count <= #subject + 1 and at + count or nil
    end)
end

local function oneOf(bytes)
    return pattern(function(subject, at)
        return bytes[subject:byte(at)] and at + 1 or nil
    end)
end

-- Entry 1 is the first rule, or its name.
local function grammar(definition)
    local rules = {}
    local first = type(definition[1]) == "string" and definition[1] or 1
    for name, rule in pairs(definition) do
        rules[name] = lpeg.P(rule).step
    end
    local start = rules[first] or error("grammar has no initial rule", 3)
    return pattern(function(subject, at, captures)
        return start(subject, at, captures, rules)
    end)
end

function lpeg.P(value)
    local kind = type(value)
    if getmetatable(value) == Pattern then
        return value
    elseif kind == "string" then
        return literal(value)
    elseif kind == "number" then
        return value >= 0 and anyBytes(value) or -anyBytes(-value)
    elseif kind == "boolean" then
        return value and anyBytes(0) or oneOf({})
    elseif kind == "table" then
        return grammar(value)
    end
    error(("a pattern from a %s is not offered"):format(kind), 2)
end

function lpeg.S(set)
    local bytes = {}
    for i = 1, #set do
        bytes[set:byte(i)] = true
    end
    return oneOf(bytes)
end

function lpeg.R(...)
    local bytes = {}
    for _, range in ipairs({ ... }) do
        if #range ~= 2 then
            error("a range has two characters", 2)
        end
        for byte = range:byte(1), range:byte(2) do
            bytes[byte] = true
        end
    end
    return oneOf(bytes)
end

function lpeg.V(name)
    return pattern(function(subject, at, captures, rules)
        local rule = rules and rules[name] or error(("rule '%s' is not defined"):format(name), 0)
        return rule(subject, at, captures, rules)
    end)
end

-- The matched text comes before the captures inside it.
function lpeg.C(inner)
    local step = lpeg.P(inner).step
    return pattern(function(subject, at, captures, rules)
        local place = captures.n + 1
        captures.n = place
        local after = step(subject, at, captures, rules)
        captures[place] = after and subject:sub(at, after - 1)
        return after
    end)
end

function lpeg.Ct(inner)
    local step = lpeg.P(inner).step
    return pattern(function(subject, at, captures, rules)
        local place = captures.n + 1
        local after = step(subject, at, captures, rules)
        if after then
            captures[place] = table.move(captures, place, captures.n, 1, {})
            captures.n = place
        end
        return after
    end)
end

-- Gives the captures, or without any the position after the match; nil when there is no match.
function lpeg.match(value, subject, init)
    init = init or 1
    local at = math.min(math.max(init < 0 and #subject + init + 1 or init, 1), #subject + 1)
    local captures = { n = 0 }
    local after = lpeg.P(value).step(subject, at, captures)
    if after and captures.n > 0 then
        return table.unpack(captures, 1, captures.n)
    end
    return after
end

Pattern.__index.match = lpeg.match

function Pattern.__mul(a, b)
    local first, second = lpeg.P(a).step, lpeg.P(b).step
    return pattern(function(subject, at, captures, rules)
        local after = first(subject, at, captures, rules)
        return after and second(subject, after, captures, rules)
    end)
end

function Pattern.__add(a, b)
    local first, second = lpeg.P(a).step, lpeg.P(b).step
    return pattern(function(subject, at, captures, rules)
        local count = captures.n
        local after = first(subject, at, captures, rules)
        if after then
            return after
        end
        captures.n = count
        return second(subject, at, captures, rules)
    end)
end

function Pattern.__unm(a)
    local step = a.step
    return pattern(function(subject, at, captures, rules)
        local count = captures.n
        local after = step(subject, at, captures, rules)
        captures.n = count
        return not after and at or nil
    end)
end

function Pattern.__len(a)
    return -(-a)
end

function Pattern.__sub(a, b)
    return -lpeg.P(b) * a
end

-- At least n times, or for a negative n at most -n times.
function Pattern.__pow(a, n)
    local step = a.step
    local least, most = math.max(n, 0), n < 0 and -n or math.huge
    return pattern(function(subject, at, captures, rules)
        local rounds = 0
        while rounds < most do
            local count = captures.n
            local after = step(subject, at, captures, rules)
            if not after then
                captures.n = count
                break
            elseif after == at and n >= 0 then
                error("loop body may accept empty string", 0)
            end
            at, rounds = after, rounds + 1
        end
        return rounds >= least and at or nil
    end)
end

return lpeg
