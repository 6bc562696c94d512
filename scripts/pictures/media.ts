/*
 * Pairs picture names with a route, the account that views it and, for the gallery entries, a
 * click on the button whose label is passed to the helper.
 */
import type { Pictures } from '../lib/picture';

const open = (name: string): Pictures[string] => ({
  route: '/gallery-media',
  as: 'member',
  // A string name matches part of a label regardless of case, so two buttons sharing these words
  // would make the click fail.
  act: (page) => page.getByRole('button', { name }).click(),
});

export const pictures: Pictures = {
  'file too big': open('File too big'),
  'file too big for today': open('Too big for today'),
  'picture may not be saved': open('May not save'),
  'photos are off': open('Photos off'),
  'why the camera is asked for': open('Why the camera'),
  'camera is off': open('Camera off'),
  'camera is off, step by step': { route: '/camera-off', as: 'member' },
};
