-- Videos and shares for a bonus, the link that opened the app, and what is reported of the reading.
require "marketing.bonus"
require "marketing.links"
require "marketing.reports"
require "marketing.tools"
