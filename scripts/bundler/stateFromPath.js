const whole = require('../../node_modules/expo-router/build/fork/getStateFromPath');

const isFixed = (part) => part !== '' && !/^[:*(]/.test(part);

/** The screens whose fixed words all stand in the address. Whose children all fall away keeps them, to stay a layout. */
function screensWith(words, screens) {
  const kept = Object.entries(screens).flatMap(([name, screen]) => {
    const path = typeof screen === 'string' ? screen : screen.path;
    if (!path.split('/').every((part) => !isFixed(part) || words.has(part))) return [];
    if (typeof screen === 'string') return [[name, screen]];
    return [[name, { ...screen, screens: screensWith(words, screen.screens) }]];
  });
  return kept.length ? Object.fromEntries(kept) : screens;
}

/**
 * The router makes patterns of all routes, and sorts them, each time it reads an address, and it reads several at each
 * step. It is given only those that the address could mean.
 */
exports.getStateFromPath = (path, options, segments) => {
  if (!options?.screens) return whole.getStateFromPath(path, options, segments);
  const words = new Set(path.split(/[/\\?#\s]/));
  return whole.getStateFromPath(path, { ...options, screens: screensWith(words, options.screens) }, segments);
};
