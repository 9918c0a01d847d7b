-- Runs first in every state: narrows the libraries, makes "host", and gives C# the helpers through which it does
-- whatever may raise. It keeps its own copy of all it uses, since scripts may replace globals.
local native = ...

local error, next, pcall, rawload, select, setmetatable, getmetatable, tostring, type =
  error, next, pcall, load, select, setmetatable, getmetatable, tostring, type
local getinfo, traceback = debug.getinfo, debug.traceback
local create, resume, status, close = coroutine.create, coroutine.resume, coroutine.status, coroutine.close
local concat, gmatch, sub = table.concat, string.gmatch, string.sub

local helpers = {}

-- Errors

local ownSource = getinfo(1, "S").source

-- Raises at the line of the script that came here.
local function raise(message)
  for level = 2, 12 do
    local frame = getinfo(level, "Sl")
    if not frame then break end
    if frame.currentline > 0 and frame.source ~= ownSource then
      error(frame.short_src .. ":" .. frame.currentline .. ": " .. message, 0)
    end
  end
  error(message, 0)
end

local raisesWhenClosed = {
  __close = function(failure)
    local message, hasPlace = failure[1], failure[2]
    if hasPlace then error(message, 0) end
    raise(message)
  end,
}

local Traced = {}

local function traced(problem, stack)
  if type(problem) ~= "string" then
    local ok, text = pcall(tostring, problem)
    problem = ok and text or "an error that can't be shown"
  end
  return setmetatable({ problem, stack }, Traced)
end

local function withTraceback(problem)
  return getmetatable(problem) == Traced and problem or traced(problem, traceback(nil, 2))
end

-- Libraries

local loaded, preload = package.loaded, package.preload

os = { time = os.time, date = os.date, clock = os.clock, difftime = os.difftime }
debug = { traceback = traceback }
package = { loaded = loaded, preload = preload }
io, dofile, loadfile, string.dump = nil
loaded.os, loaded.debug, loaded.package, loaded.io = os, debug, package, nil

local function loadText(chunk, name, _, ...)
  if type(chunk) == "string" and sub(chunk, 1, 3) == "\xEF\xBB\xBF" then chunk = sub(chunk, 4) end
  return rawload(chunk, name, "t", ...)
end
load = loadText

local function joined(separator, ...)
  local texts = { ... }
  for i = 1, select("#", ...) do texts[i] = tostring(texts[i]) end
  return concat(texts, separator)
end

function print(...) native.info(joined("\t", ...)) end

function warn(...) native.warning(joined("", ...)) end

local function compile(text, key)
  local chunk, problem = loadText(text, "@" .. key)
  return chunk or error(problem, 0)
end

local loading = {}
local Loading = { __close = function(module) loading[module.name] = nil end }

function require(name)
  if type(name) ~= "string" then raise("require takes a module's name, not " .. type(name)) end
  if loaded[name] then return loaded[name] end
  if loading[name] then raise("module '" .. name .. "' is required again while it loads") end

  local make = preload[name]
  if not make then
    local text, key = native.findSource(name)
    if not text then raise("module '" .. name .. "' not found") end
    make = compile(text, key)
  end

  loading[name] = true
  local _ <close> = setmetatable({ name = name }, Loading)
  local module = make(name)
  if module ~= nil then
    loaded[name] = module
  elseif loaded[name] == nil then
    loaded[name] = true
  end
  return loaded[name]
end

-- "make" gives the module's table, or the text that returns it.
function helpers.addModule(name, make)
  preload[name] = function()
    local module = make()
    if type(module) == "string" then module = compile(module, name)() end
    local meta = getmetatable(module) or {}
    meta.__index = meta.__index or function(_, key) raise(name .. "." .. tostring(key) .. " is not offered") end
    return setmetatable(module, meta)
  end
end

-- What C# reads

function helpers.at(value, path)
  for key in gmatch(path, "[^.]+") do
    if type(value) ~= "table" then return nil end
    value = value[key]
  end
  return value
end

function helpers.texts(entries)
  local flat = {}
  for key, value in next, entries do
    flat[#flat + 1] = tostring(key)
    flat[#flat + 1] = tostring(value)
  end
  return flat
end

-- A function that takes one step of the body, or ends it.
function helpers.routine(body)
  local thread = create(body)
  return function(goOn)
    if status(thread) ~= "suspended" then return false end
    local ok, value = (goOn and resume or close)(thread)
    if not ok then
      local failure = traced(value, traceback(thread))
      close(thread)
      error(failure)
    end
    return status(thread) == "suspended", value
  end
end

-- C# objects

local function walk(collection)
  local flat, count = native.entries(collection)
  local at = 0
  return function()
    at = at + 2
    if at <= count then return flat[at - 1], flat[at] end
  end
end

-- Completes the metatable of a class. Each member is looked up at its first use.
function helpers.class(meta, isCollection)
  local constants, getters, setters = {}, {}, {}

  local function get(object, key)
    local constant = constants[key]
    if constant then return constant end
    local getter = getters[key]
    if getter then return getter(object) end

    local member, isGetter = native.findReadable(object, key)
    if not isGetter then
      constants[key] = member
      return member
    end
    getters[key] = member
    return member(object)
  end

  local function set(object, key, value)
    local setter = setters[key]
    if not setter then
      setter = native.findWritable(object, key)
      setters[key] = setter
    end
    setter(object, value)
  end

  meta.__index, meta.__newindex, meta.__gc, meta.__tostring, meta.__metatable = get, set, native.free, native.show, false
  if isCollection then
    meta.__len, meta.__pairs = native.count, walk
    function meta.__index(object, key)
      local isEntry, value = native.getEntry(object, key)
      if isEntry then return value end
      return get(object, key)
    end
    function meta.__newindex(object, key, value)
      if not native.setEntry(object, key, value) then set(object, key, value) end
    end
  end
  return meta
end

local function namespace(prefix, known)
  setmetatable(known, {
    __index = function(_, key)
      local name = prefix .. tostring(key)
      known[key] = native.findClass(name) or namespace(name .. ".", {})
      return known[key]
    end,
  })
  return setmetatable({}, {
    __index = known,
    __newindex = function(_, key) raise("host." .. prefix .. tostring(key) .. " can't be written") end,
    __call = function() raise("host." .. sub(prefix, 1, -2) .. " is a namespace, not a class") end,
    __metatable = false,
  })
end

host = namespace("", { patch = native.patch })

return helpers, withTraceback, raisesWhenClosed
