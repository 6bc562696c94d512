import { File } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

import { shareFile } from './shareFile';

jest.mock('expo-sharing', () => ({ isAvailableAsync: async () => true, shareAsync: jest.fn() }));

const notes = { name: 'notes.pdf', data: '%PDF', mimeType: 'application/pdf', title: 'notes.pdf' };

test.each([
  ['notes open in the phone’s reader', { ...notes, opens: true }, true, 'opened'],
  ['without a reader they can still be kept', { ...notes, opens: true }, false, 'shared'],
  ['what is to be saved goes to the share window', notes, true, 'shared'],
])('%s', async (_, file, hasReader, expected) => {
  const went: string[] = [];
  Object.assign(File.prototype, {
    canPreview: async () => hasReader,
    preview: async () => went.push('opened'),
  });
  jest.mocked(shareAsync).mockImplementation(async () => void went.push('shared'));
  await shareFile(file);
  expect(went).toEqual([expected]);
});

test('a long title in Hindi fits into the name of a file, which keeps its ending', async () => {
  const title = 'भारत का संविधान, मौलिक अधिकार और नीति निर्देशक तत्व: पूरे नोट्स और पिछले दस साल के सवाल जवाब के साथ';
  const { name } = new File(await shareFile({ ...notes, name: `${title}.pdf` }));
  expect(name).toMatch(/^भारत का संविधान, मौलिक.+\.pdf$/);
  expect(Buffer.byteLength(name)).toBeLessThan(256);
});
