import { shortAbout } from './shortAbout';

test.each([
  ['Daily yoga for beginners. Join us every morning', 'Daily yoga for beginners'],
  ['Home cooking, pickles and spice mixes', 'Home cooking'],
  ['Learn classical music with weekly live classes and notes', 'Learn classical music'],
  ['Stock market basics for the new investor in 2025', 'Stock market basics for'],
  ['Exactly thirty characters long', 'Exactly thirty characters long'],
  ['Supercalifragilisticexpialidocious plus more', 'Supercalifragilisticexpialidoci'],
  ['Trip plans;weekend treks', 'Trip plans;weekend treks'],
  ['🏃'.repeat(40), '🏃'.repeat(31)],
])('%s', (description, short) => expect(shortAbout(description)).toBe(short));
