/*
 * Checks which way a file takes when it is opened or saved: into the picture viewer, to the phone
 * as bytes or as an address, or to the browser. The browser, the phone's share function, the asset
 * lookup and the access token are mocked, while saveFile and the viewer's store are real. That
 * lets the later tests pin saveFile's handling of names and of spreadsheet text through what
 * reaches shareFile.
 */
import { API_URL } from '@/core/api/api';
import { spyOnApi } from '@/scripts/lib/spyOnApi';
import { openInBrowser } from '@/device/links/openInBrowser';
import { shareFile } from '@/device/files/shareFile';

import { saveFile } from '../saveFile';
import { useOpenImages } from '../viewer/openImage';
import { lookupAsset } from './lookupAsset';
import { openAssetUrl, saveAsset, sessionAssetId } from './openAssetUrl';

// Jest lifts these calls above the imports, so the code under test loads the mocks.
jest.mock('@/device/links/openInBrowser', () => ({ openInBrowser: jest.fn() }));
jest.mock('@/device/files/shareFile', () => ({ shareFile: jest.fn() }));
jest.mock('./lookupAsset', () => ({ lookupAsset: jest.fn() }));
jest.mock('@/core/api/accessTokenOf', () => ({ accessTokenOf: async () => 'mine' }));

/**
 * Mixes upper and lower case, since the address pattern must accept both and give the id back
 * unchanged.
 */
const ID = '0A1b2c3d-0000-4000-8000-000000000001';
const content = `https://api.example/v1/uploads/assets/${ID}/content`;

// A width in the query keeps an address tied to the session, but a signature anywhere in the query
// gives null. So do a fragment and a path of another shape.
test.each([
  [content, ID],
  [`${content}?w=200`, ID],
  [`${content}?sig=x`, null],
  [`${content}?w=200&sig=x`, null],
  [`${content}#top`, null],
  [`https://api.example/v1/public/assets/${ID}`, null],
])('%s', (url, expected) => {
  expect(sessionAssetId(url)).toBe(expected);
});

// The same address goes to the viewer or to the phone depending on the MIME type. The signed one
// comes without a type and holds no session id, so it opens in the browser.
test('pictures are shown, documents opened on the phone, signed files opened as pages', async () => {
  const bytes = new Uint8Array([1, 2]);
  spyOnApi('GET').mockResolvedValue({ data: bytes.buffer, response: {} });
  await openAssetUrl(content, { mimeType: 'image/png' });
  expect(useOpenImages.getState().open).toEqual({ images: [content], index: 0 });
  await openAssetUrl(content, { mimeType: 'application/pdf' });
  expect(shareFile).toHaveBeenCalledWith({
    name: 'file',
    title: 'file',
    data: bytes,
    mimeType: 'application/pdf',
    opens: true,
  });
  await openAssetUrl(`${content}?sig=x`);
  expect(openInBrowser).toHaveBeenCalledWith(`${content}?sig=x`);
});

// The film has a signed address, which is handed over as it stands. The document's address is
// unsigned, so it is rebuilt on the API's own URL and sent with the reader's token.
test.each([
  ['show', 'show.mp4', 'video/mp4', `${content}?sig=x`, { data: new URL(`${content}?sig=x`) }],
  [
    'notes',
    'notes.pdf',
    'application/pdf',
    content,
    {
      data: new URL(`${API_URL}/v1/uploads/assets/notes/content`),
      headers: { authorization: 'Bearer mine' },
    },
  ],
])('what somebody bought is never held in memory: %s', async (id, name, mimeType, downloadUrl, address) => {
  const read = spyOnApi('GET');
  // The test above has already read through GET, and those calls would spoil the check that
  // nothing is read here.
  read.mockClear();
  jest.mocked(lookupAsset).mockResolvedValue({ id, kind: 'file', status: 'ready', downloadUrl });
  await saveAsset(id, { name, mimeType });
  expect(shareFile).toHaveBeenLastCalledWith({ name, title: name, mimeType, ...address });
  expect(read).not.toHaveBeenCalled();
});

test('a film on its way is not written over by a second press on another page', async () => {
  jest.mocked(shareFile).mockClear();
  jest.mocked(lookupAsset).mockResolvedValue({ id: 'film', kind: 'video', status: 'ready' });
  const film = { name: 'show.mp4', mimeType: 'video/mp4' };
  // Both presses use the same asset id, so the second shares the save already running and the file
  // is handed over once.
  await Promise.all([saveAsset('film', film), saveAsset('film', film)]);
  expect(shareFile).toHaveBeenCalledTimes(1);
});

// Folders before the last slash or backslash are dropped, and a name made of dots alone becomes
// "file". Letters of other scripts and spaces stay.
test.each([
  ['../../etc/list.csv', 'list.csv'],
  ['a\\b.pdf', 'b.pdf'],
  ['..', 'file'],
  ['रिपोर्ट 1.pdf', 'रिपोर्ट 1.pdf'],
])('a file called %s is saved as %s', async (name, saved) => {
  await saveFile({ name, data: '', mimeType: 'text/csv' });
  // The title keeps the name as it was given; just the file's own name is changed.
  expect(shareFile).toHaveBeenLastCalledWith(expect.objectContaining({ name: saved, title: name }));
});

// A byte order mark goes before CSV text with letters beyond ASCII. It isn't added twice, nor to
// plain ASCII tables or to JSON.
test.each([
  ['a table with Hindi', 'text/csv;charset=utf-8', 'what\nबिक्री', '\uFEFFwhat\nबिक्री'],
  ['one that is marked', 'text/csv', '\uFEFFबिक्री', '\uFEFFबिक्री'],
  ['a plain one', 'text/csv', 'what\nSale', 'what\nSale'],
  ['what is no table', 'application/json', '"बिक्री"', '"बिक्री"'],
])('%s opens in a spreadsheet with its letters', async (_, mimeType, data, saved) => {
  await saveFile({ name: 'file', data, mimeType });
  expect(shareFile).toHaveBeenLastCalledWith(expect.objectContaining({ data: saved }));
});
