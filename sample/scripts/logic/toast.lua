-- Shows a text for a moment, over everything else.
return function(text)
    host.UITipsMgr.Open():PopupTips(text, false, 0)
end
