/*
 * Checks that only the app's own links count: the foreign one in the third text is passed over for
 * the one behind it, whose closing full stop stays out of the address.
 */
import { readPasted } from './readPasted';

const WEB = 'https://zelmora.app';

test.each([
  [`Riverside on Zelmora\n${WEB}/riverside`, { handle: 'riverside' }],
  [`${WEB}/riverside?ref=AB12`, { handle: 'riverside' }],
  [
    `Watch https://any.example/watch, then come: ${WEB}/s/ab12cd3.`,
    { page: '/s/ab12cd3', address: 'zelmora.app/s/ab12cd3' },
  ],
  [
    `${WEB}/riverside/event/e1?ref=r1`,
    { page: '/open/event/e1?handle=riverside&ref=r1', address: 'zelmora.app/riverside/event/e1' },
  ],
  ['Look at https://any.example/riverside today', null],
  ['ab cd', null],
])('%j leads to %j', (text, found) => expect(readPasted(text)).toEqual(found));
