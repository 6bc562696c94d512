/** @jest-environment node */
import type { UploadFile } from '@/device/files/UploadFile';

import { shrinkForUpload } from './shrinkForUpload';

// Every drawn picture gets the same data URI, whose eight base64 characters with one pad hold five
// bytes. That is where the expected size of 5 comes from.
jest.mock('@/device/pictures/resizePicture', () => ({
  resizePicture: async (uri: string, width: number, height: number) => {
    if (uri === 'broken') throw new Error('No picture');
    return { uri: 'data:;base64,c21hbGw=', width, height };
  },
  // Used when width or height is missing. The side passed in is the long one, 1600, so those rows
  // expect 1600 by 1200.
  fitPicture: async (_uri: string, side: number) => ({
    uri: 'data:;base64,c21hbGw=',
    width: side,
    height: 1200,
  }),
}));

/**
 * The stated size of 9 differs from the five bytes in the URI, so 5 in a result shows that the
 * size was measured, and 9 that the file came back untouched.
 */
const file = (changes: Partial<UploadFile>): UploadFile => ({
  uri: 'data:;base64,bGFyZ2U=',
  name: 'IMG.PNG',
  mimeType: 'image/png',
  size: 9,
  width: 4032,
  height: 3024,
  ...changes,
});

// The scale is the larger of 1600 / long side and 720 / short side, at most 1. For 4032 by 3024
// that is 0.397 against 0.238, which gives 1600 by 1200; for 1080 by 6000 it is 0.267 against
// 0.667, which gives 720 by 4000.
test.each<[string, Partial<UploadFile>, Partial<UploadFile>]>([
  [
    'a large photo becomes a JPEG of 1600 points',
    {},
    { name: 'IMG.jpg', mimeType: 'image/jpeg', width: 1600, height: 1200, size: 5 },
  ],
  ['a long screenshot can still be read', { width: 1080, height: 6000 }, { width: 720, height: 4000 }],
  ['a name without an ending gets one', { name: 'a photo' }, { name: 'a photo.jpg' }],
  ['an ending that is none stays', { name: 'a.b-c' }, { name: 'a.b-c.jpg' }],
  [
    'a small picture is only measured',
    { width: 1600, height: 1200, size: null },
    { name: 'IMG.PNG', size: 5 },
  ],
  [
    'a small photo that says where it was taken is drawn anew',
    { width: 1600, height: 1200, mimeType: 'image/jpeg', file: new Blob(['\u00FF\u00D8 Exif, at home']) },
    { width: 1600, height: 1200, uri: 'data:;base64,c21hbGw=', file: undefined },
  ],
  [
    'a picture of unknown size is only measured',
    { width: undefined, size: null },
    { name: 'IMG.PNG', size: 5 },
  ],
  [
    'one of unknown size that says where it was taken is drawn anew',
    { width: undefined, mimeType: 'image/jpeg', file: new Blob(['\u00FF\u00D8 Exif, at home']) },
    { width: 1600, height: 1200, uri: 'data:;base64,c21hbGw=', file: undefined },
  ],
  [
    'so is one in the phone’s own format, which others may not be able to open',
    { name: 'IMG.heic', width: undefined, mimeType: 'image/heic' },
    { name: 'IMG.jpg', mimeType: 'image/jpeg' },
  ],
  ['a moving picture stays', { mimeType: 'image/gif' }, { width: 4032, size: 9 }],
  ['a film stays', { mimeType: 'video/mp4' }, { width: 4032, size: 9 }],
  ['a picture that cannot be resized goes up as it is', { uri: 'broken' }, { name: 'IMG.PNG', size: 9 }],
])('%s', async (_, changes, expected) => {
  // Only the fields that a row names are compared.
  expect(await shrinkForUpload(file(changes))).toMatchObject(expected);
});
