-- The app's colours. Outside pictures there are no others.
local colour = host.LuaHelper.ParseHtmlString

return {
    night = colour("#241B3A"), violet = colour("#4A3A78"), rose = colour("#C8385A"), amber = colour("#F2B65A"),
    cream = colour("#FFF8F0"), mist = colour("#EAE3F3"), ink = colour("#2B2140"), slate = colour("#6B6080"),
}
