-- All that the scripts say, one block for each screen. Texts that never change may stand in their templates.
local texts = {}

texts.launch = {
    signingIn = "Signing you in...",
    fetching = "Fetching your stories...",
}

texts.frame = {
    tryAgain = "Try again",
    -- One and several, by currency.
    currencies = { { "key", "keys" }, { "diamond", "diamonds" }, { "clover", "clovers" } },
    bookFinished = "You have finished \"%s\". Thank you for reading!",
}

texts.library = {
    tab = "Library",
    start = "Start",
    continue = "Continue",
    open = "Open",
    oneChapter = "1 chapter",
    chapters = "%d chapters",
    place = "Chapter %d of %d",
    finished = "Finished",
    moreToCome = "More to come",
    empty = "The shelves are empty just now.",
    failed = "Your library could not be loaded.",
}

-- Book detail
texts.detail = {
    new = "New",
    chapter = "Chapter %d: %s",
    namelessChapter = "Chapter %d",
    announced = "This chapter is still being written.",
    finishFirst = "Finish chapter %d first.",
    countdown = "%02dh:%02dm",
    -- By the way to pay: keys, coupon, pass.
    payments = { [0] = "You pay with keys", "A key coupon pays for this chapter", "A key pass opens this book for 24 hours" },
    resetPayments = { [0] = "The chapter itself costs keys again.", "A key coupon pays for the chapter.", "A key pass pays, and runs for 24 hours." },
    resetChapter = "Restart chapter %d",
    resetNote = "You choose anew, in later chapters too.\nChoices that you have paid for stay free.",
    resetBookTitle = "Restart the book?",
    resetBookQuestion = "You go back to its first line. Your choices are forgotten; what you have bought stays yours.",
    restart = "Restart",
    notNow = "Not now",
}

texts.reading = {
    chapterOf = "%s · Chapter %d",
    damaged = "This chapter is damaged.",
    dearer = "This chapter costs %s now.",
}

-- Chapter end and comments
texts.chapterEnd = {
    finished = "Chapter %d finished",
    theEnd = "The end",
    addedLive = "Added to the live comments of the last line.",
}

texts.comments = {
    chapter = "%s, chapter %d",
    empty = "No comments yet. Yours could be the first.",
    failed = "The comments could not be loaded.",
    liveSent = "Sent. It will float by when its turn comes.",
    nameless = "Reader",
    justNow = "Just now",
    minutesAgo = "%d min ago",
    hoursAgo = "%d h ago",
}

-- Rewards
texts.rewards = {
    tab = "Rewards",
    everyDay = "Once a day",
    tomorrow = "Back tomorrow",
    claimedBefore = "You have had today's key already.",
    freeKeyComing = "One is on its way to you.",
    unknownTime = "-:--:--",
    freeKeyReady = "The wait is over.",
    freeKeyEarly = "Your key is nearly here. Try again in a moment.",
    tasksFailed = "Today's tasks could not be loaded.",
    noTasks = "No tasks today. Just read.",
    oneSpin = "Every spin wins.",
    won = "You won %s!",
    noPrizes = "The wheel has no prizes today.",
}

texts.shop = {
    shortageTitle = "Not enough %s",
    shortage = "This costs %s. You have %s.",
    shortageWithoutPrice = "You are %s short. You have %s.",
    willArrive = "Your purchase will arrive soon.",
    offers = "Offers",
    more = "More for you",
    pass = "Reader's pass",
    passSection = "Membership",
    active = "Active",
    passOffer = "The pass brings 150 diamonds at once.\nYou can buy one every 30 days.",
    passHeld = "It brought you 150 diamonds.\nThe next one is for sale after 30 days.",
    buyFor = "Buy for %s",
    notNow = "Not now",
    close = "OK",
}

texts.account = {
    title = "Account",
    device = "This device",
    trelvan = "Trelvan account",
    signedInWith = "Signed in with %s",
    -- By the SDK's "LoginType", where the way's name doesn't serve.
    loginTypes = { Device = "this device", TrelvanAccount = "a Trelvan account", GameCenter = "Game Center" },
    linked = "Linked",
    notLinked = "Not linked",
    copied = "The ID is copied.",
    failed = "Your account could not be loaded.",
}

texts.marketing = {
    watch = "Watch a video for a bonus",
    shareForBonus = "Share for a bonus",
    collect = "Collect bonus",
    sharePicture = "Share a picture",
    post = "I am reading \"%s\" on Hushery.",
    shareApp = "Share Hushery",
    invitation = "Come and read with me on Hushery! %s",
    noSuchStory = "This story could not be found.",
}

texts.marketingTools = {
    section = "Marketing",
    events = "Analytics events",
    source = "%s · %s",
    noEvents = "No events. With real servers none are kept.",
    video = "Test video: %s",
    rewarded = "The video was watched: rewarded.",
    notRewarded = "The video ended without a reward.",
}

texts.me = {
    tab = "Me",
    nameless = "Reader",
    playerId = "Player ID %s",
    settings = "Settings",
    sounds = "Sounds",
    more = "More",
}

texts.services = {
    section = "Help",
    support = "Support",
    rate = "Rate Hushery",
    thanks = "Thank you",
    feedbackFailed = "Your message could not be sent.",
    agreements = "Agreements",
    agreementsFailed = "The agreements could not be loaded.",
}

texts.devtools = {
    title = "Developer tools",
    failed = "\"%s\" has failed. The log says why.",
    diagnostics = "Diagnostics",
    badge = "Debug badge",
    shaders = "Shaders",
    reporter = "Rebuild reporter",
    demos = "Demos",
    spriteLogged = "The sprite's name is in the log.",
    servers = "Servers",
    serverSelection = "Server selection",
    chat = "Test chat",
    gameServer = "game server",
    resourceServer = "resource server",
    addressFaults = {
        Empty = "This %s has no address.",
        Blank = "The %s's address has a blank in it.",
        NoServer = "The %s's address is no plain https or http address.",
        LastSlash = "The %s's address must not end in \"/\".",
        Elsewhere = "In this build the %s must be on this machine.",
        PlainHttp = "A %s on another machine needs https.",
    },
    badVersion = "A version is made of letters, digits, \".\", \"_\" and \"-\".",
}

return texts
