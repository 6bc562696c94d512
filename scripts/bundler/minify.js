const minify = require('metro-minify-terser');

/** The letters that code is fullest of come first. */
const LETTERS = 'etnoscirlauhdpfmgvybwxkSTCPAMRLDBIEFHONVUGWzqjJKQXYZ$_';
const SIGNS = `${LETTERS}0123456789`;

/**
 * Short names in one order for all files. Terser would count the letters of each file and begin with others in each:
 * alike code then looks different, and compresses worse by a twentieth.
 */
function get(at) {
  let name = LETTERS[at % LETTERS.length];
  for (let rest = Math.floor(at / LETTERS.length); rest > 0; rest = Math.floor(rest / SIGNS.length)) {
    rest -= 1;
    name += SIGNS[rest % SIGNS.length];
  }
  return name;
}

/** `reserved` would keep the names around each module out of its inside, where they serve as well. */
module.exports = ({ config, ...file }) =>
  minify({
    ...file,
    reserved: [],
    config: {
      ...config,
      mangle: { ...config.mangle, nth_identifier: { get } },
      output: { ...config.output, quote_style: 2 },
    },
  });
