-- Required in this order before the start. A module registers its views and takes over its names of the contract as it loads.
return {
    "home.home",
}
