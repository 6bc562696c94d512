import { QueryClient } from '@tanstack/react-query';
import { waitFor } from '@testing-library/react-native';

import { pickDocuments } from '@/device/files/pickDocuments';
import { useLimitStore } from '@/media/limits/limitStore';
import { startUpload } from '@/media/uploads/startUpload';

import { addingFiles } from './addingFiles';
import { dailyUploadQuery, type UploadCaps } from './uploadLimits';
import { filesOf, isUploading, useHeldFiles } from './heldFiles';

jest.mock('@/device/files/pickDocuments', () => ({ pickDocuments: jest.fn() }));
jest.mock('@/media/uploads/startUpload', () => ({ startUpload: jest.fn() }));

const adding = {
  holder: 'chat',
  purpose: 'message',
  client: new QueryClient(),
  explain: String,
  isOwnerHere: () => true,
  dismiss: jest.fn(),
} as const;

test('a file is held at every moment until it is up: words that wait for it do not go out alone', async () => {
  jest.mocked(startUpload).mockReturnValue({ done: Promise.resolve('photo'), abort: jest.fn() } as never);
  const { upload } = addingFiles(adding);
  const isHeld: boolean[] = [];
  const stop = useHeldFiles.subscribe(() => isHeld.push(isUploading(filesOf('chat'))));
  await upload({ uri: 'file:lunch', name: 'lunch.jpg', mimeType: 'image/jpeg', size: null });
  stop();
  expect(isHeld.indexOf(false)).toBe(isHeld.length - 1);
  expect(filesOf('chat').done).toHaveLength(1);
});

test.each([
  ['for a film', { video: 5 }, 9999, undefined, ['a.mp4', 'b.mp4', 'c.mp4']],
  ['for today', {}, 5, '7\u00A0KB', ['b.mp4', 'c.mp4']],
])('of films that are too big %s, each is told', async (_, caps, leftBytes, first, told) => {
  useLimitStore.setState({ shown: null, day: null });
  adding.client.setQueryData(dailyUploadQuery().queryKey, { leftBytes, limitBytes: 9999 } as never);
  const films = ['a', 'b', 'c'].map((name, at) => ({
    uri: `file:${name}`,
    name: `${name}.mp4`,
    mimeType: 'video/mp4',
    size: 1024 * (7 + at),
  }));
  jest.mocked(pickDocuments).mockResolvedValue(films);
  await addingFiles({ ...adding, caps: caps as UploadCaps }).pickFiles();
  await waitFor(() => {
    const { shown, day } = useLimitStore.getState();
    expect(day?.size).toBe(first);
    expect(told.filter((each) => !shown?.body.includes(each))).toEqual([]);
  });
});
