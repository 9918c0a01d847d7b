-- Required in this order before the start. A module registers its views and takes over its names of the contract as it loads.
return {
    "frame.frame",
    "frame.banner",
    "library.library",
    -- Book detail
    "library.detail",

    "reading.reader",

    -- Comments
    "comments.faces",
    "comments.list",
    "comments.chapterend",

    -- Rewards
    "rewards.rewards",

    -- Shop
    "shop.delivery",

    -- Shop
    "shop.delivery",

    "me.me",
    "me.testchat",
}
