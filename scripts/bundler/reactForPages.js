/** React as the router gets it where it makes pages: see `lazyPage`, which itself needs the router. */
module.exports = { ...require('react'), lazy: (load) => require('../../shell/lazyPage').lazyPage(load) };
