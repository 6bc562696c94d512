import { pruneResumeUrls } from './pruneResumeUrls';
import { tempToDelete } from './tempToDelete';
import { utf8Bytes } from './utf8Bytes';

const HOUR = 3_600_000;
const now = Date.parse('2026-03-10T12:00:00Z');

test('temporary files go after two hours unless something still uses them', () => {
  const files = [
    { uri: 'file:///old', modified: now - 2 * HOUR - 1 },
    { uri: 'file:///new', modified: now - 2 * HOUR },
    { uri: 'file:///undated' },
    { uri: 'file:///held', modified: 0 },
    { uri: 'file:///held-as-path', modified: 0 },
  ];
  const held = ['file:///held', '/held-as-path'];
  expect(tempToDelete(files, now, held)).toEqual(['file:///old']);
  expect(tempToDelete(files, now, held, { force: true })).toEqual([
    'file:///old',
    'file:///new',
    'file:///undated',
  ]);
});

test('of the uploads that can go on, the newest of the last days stay', () => {
  const upload = (hoursAgo: number) => ({ urlStorageKey: `tus::file::${now - hoursAgo * HOUR}` });
  const dated = { urlStorageKey: 'tus::file::0', creationTime: new Date(now - 2 * HOUR).toISOString() };
  const saved = {
    a: [upload(3), upload(1)],
    b: [dated, upload(8 * 24)],
    c: [{ urlStorageKey: 'no time' }],
    d: [upload(4)],
  };
  expect(pruneResumeUrls(saved, now, { max: 3 })).toEqual({ a: [upload(1), upload(3)], b: [dated] });
});

test.each([
  ['abc', 3],
  ['é', 2],
  ['नमस्ते', 18],
  ['👍', 4],
])('%s takes %i bytes', (text, bytes) => {
  expect(utf8Bytes(text)).toBe(bytes);
});
