-- The server's calls about the comments on a chapter, and how counts are written.
local Server = require "logic.server"
local entries = require "logic.entries"

local Thread = {}
local ON_A_BOOK, NO_REPLY = 2, 1

-- Calls onPage(comments, pages), newest first.
function Thread.Fetch(book, chapter, page, onPage, onRefused)
    Server.Call("Getcomment", { ON_A_BOOK, book, chapter, page }, host.Getcomment, function(data)
        local comments = entries(data.commentlist)
        for _, comment in ipairs(comments) do
            comment.username, comment.content = host.StringUtils.Tame(comment.username), host.StringUtils.Tame(comment.content)
        end
        onPage(comments, data.pages_total)
    end, onRefused)
end

function Thread.Post(book, chapter, text, onPosted, onRefused)
    Server.Call("Setcomment", { NO_REPLY, ON_A_BOOK, book, text, chapter }, nil, onPosted, onRefused)
end

function Thread.Praise(comment, onPraised)
    Server.Call("Setcommentpraise", { ON_A_BOOK, NO_REPLY, comment.commentid }, nil, onPraised)
end

-- At most four characters, and none for 0.
function Thread.Count(count)
    if count < 1000 then
        return count > 0 and tostring(count) or ""
    end
    return count < 1000000 and count // 1000 .. "k" or count // 1000000 .. "m"
end

return Thread
