import { shareFile } from './shareFile';

test.each([
  ['notes are saved, where the browser opens them', true, 'saved'],
  ['what is to be kept goes to the share window', false, 'shared'],
])('%s', async (_, opens, expected) => {
  const went: string[] = [];
  Object.assign(URL, { createObjectURL: () => 'blob:notes', revokeObjectURL: () => undefined });
  Object.assign(navigator, { canShare: () => true, share: async () => went.push('shared') });
  jest.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(() => void went.push('saved'));
  await shareFile({
    name: 'notes.pdf',
    data: '%PDF',
    mimeType: 'application/pdf',
    title: 'notes.pdf',
    opens,
  });
  expect(went).toEqual([expected]);
});
