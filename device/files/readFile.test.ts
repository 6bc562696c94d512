import { readTextFile } from './readFile';

const SUM = 'What is 6 ÷ 2 × 3²? – “9”';
const OWN: Record<string, number> = { '–': 0x96, '“': 0x93, '”': 0x94 };

test.each([
  ['UTF-8', Buffer.from(SUM)],
  ['the letters of Windows', Buffer.from([...SUM].map((sign) => OWN[sign] ?? sign.charCodeAt(0)))],
  ['UTF-8 with a letter that was lost before', Buffer.from('6 ÷ 2 \uFFFD 3')],
])('a file in %s is read as it was written', async (_, bytes) => {
  const file = Object.assign(new Blob(), {
    text: async () => bytes.toString(),
    arrayBuffer: async () => new Uint8Array(bytes).buffer,
  });
  expect(await readTextFile({ uri: '', name: 'sums.csv', mimeType: 'text/csv', size: null, file })).toBe(
    bytes.toString().includes('÷') ? bytes.toString() : SUM,
  );
});
