import { QueryClient } from '@tanstack/react-query';

import { startUpload } from '@/media/uploads/startUpload';

import { addingFiles } from './addingFiles';
import { filesOf, isUploading, useHeldFiles } from './heldFiles';

jest.mock('@/media/uploads/startUpload', () => ({ startUpload: jest.fn() }));

test('a file is held at every moment until it is up: words that wait for it do not go out alone', async () => {
  jest.mocked(startUpload).mockReturnValue({ done: Promise.resolve('photo'), abort: jest.fn() } as never);
  const { upload } = addingFiles({
    holder: 'chat',
    purpose: 'message',
    client: new QueryClient(),
    explain: String,
    isOwnerHere: () => true,
    dismiss: jest.fn(),
  });
  const isHeld: boolean[] = [];
  const stop = useHeldFiles.subscribe(() => isHeld.push(isUploading(filesOf('chat'))));
  await upload({ uri: 'file:lunch', name: 'lunch.jpg', mimeType: 'image/jpeg', size: null });
  stop();
  expect(isHeld.indexOf(false)).toBe(isHeld.length - 1);
  expect(filesOf('chat').done).toHaveLength(1);
});
