-- Required in this order before the start. A module registers its views and takes over its names of the contract as it loads.
return {
    "frame.frame",
    "frame.banner",

    "library.library",
    "library.detail",

    "reading.reader",

    "comments.faces",
    "comments.list",
    "comments.chapterend",

    "rewards.rewards",

    "shop.shop",
    "shop.delivery",
    "shop.topup",
    "shop.offers",
    "shop.pass",

    "marketing.marketing",

    "me.me",
    "me.services",
    "account.account",
    "account.switch",
    "account.movewait",

    "devtools.devtools",
    "devtools.sdkpanels",
    "devtools.diagnostics",
    "devtools.servers",
    "devtools.chat",
    "devtools.demos",
    "devtools.keyboard",
}
