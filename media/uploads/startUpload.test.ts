/** @jest-environment node */
import 'fake-indexeddb/auto';

import type { UploadFile } from '@/device/files/UploadFile';
import { type RunningService, startService } from '@/service/startService';
import { uploadsOf } from '@/service/uploads/storedAssets';

// The two texts make the outcome visible: stored bytes that read "drawn anew" went through here,
// and a URI that ends in the encoded "no room" makes the drawing fail.
jest.mock('@/device/pictures/resizePicture', () => ({
  async resizePicture(uri: string, width: number, height: number) {
    if (uri.endsWith(btoa('no room'))) throw new Error('There was no room');
    return { uri: `data:;base64,${btoa('drawn anew')}`, width, height };
  },
}));

/** Outside a browser the upload client reads buffers. */
jest.mock('@/device/files/uploadBody', () => ({
  ...jest.requireActual('@/device/files/uploadBody'),
  // A file that carries its own bytes is passed on; one that has only a data URI is fetched into a
  // buffer.
  uploadBody: async ({ file, uri }: UploadFile) =>
    file ?? Buffer.from(await (await fetch(uri)).arrayBuffer()),
}));

const MEMBER = { phone: '+919810000002', password: 'demo-member' };
const MB = 1024 ** 2;

let platform: RunningService;
let startUpload: typeof import('./startUpload').startUpload;
let useUploadStore: typeof import('./useUploadStore').useUploadStore;

beforeAll(async () => {
  platform = await startService();
  // Set before the app's modules are imported below, so that an address read while they load is
  // already that of the started service. Static imports would run too early for this.
  process.env.EXPO_PUBLIC_API_URL = platform.url;
  const { api } = await import('@/core/api/api');
  const { useAuth } = await import('@/core/session/useAuth');
  ({ startUpload } = await import('./startUpload'));
  ({ useUploadStore } = await import('./useUploadStore'));
  useAuth.setState({ session: null, status: 'signedOut' });
  const { data } = await api.POST('/v1/auth/login', { body: MEMBER });
  await useAuth.getState().setSession(data!);
});
afterAll(() => platform.stop());
beforeEach(() => {
  // Emptied in place, since the service goes on using these same arrays.
  platform.service.log.splice(0);
  platform.service.rules.splice(0);
});

/**
 * The fill repeats, so files of equal size have equal bytes.
 */
const fileOf = (size: number) => ({
  uri: 'blob:film',
  name: 'film.mp4',
  mimeType: 'video/mp4',
  size,
  file: Buffer.alloc(size, 'film') as unknown as Blob,
});

const sent = (method: string) =>
  platform.service.log.filter((each) => each.method === method && each.path.startsWith('/v1/uploads/'))
    .length;

test.each([503, 401])(
  'a file that was stopped on its way goes on where it was, and only then: %i',
  async (busy) => {
    const file = fileOf(20 * MB);
    // Parts are 8 MB, so passing 9 MB means that the first part is complete and the second is cut
    // off midway.
    const first = startUpload(file, 'message', (bytes) => bytes > 9 * MB && first.abort());
    expect(useUploadStore.getState().running).toEqual([expect.objectContaining({ id: first.storeId })]);
    await expect(first.done).rejects.toThrow('stopped');
    expect(useUploadStore.getState().running).toEqual([]);

    // The part that was cut off reaches the log late.
    while (sent('PATCH') < 2) await new Promise((soon) => setTimeout(soon, 10));
    // Cleared only after both PATCH requests of the first run are logged; a late one would
    // otherwise be counted with the second run.
    platform.service.log.splice(0);
    // The first answer on how much has arrived does not say it.
    platform.service.rules.push({ method: 'HEAD', path: '/v1/uploads/files/*', status: busy, times: 1 });
    const progress: number[] = [];
    const second = startUpload(file, 'message', (bytes) => progress.push(bytes));
    const id = await second.done;
    // No POST means that no new upload was created. The two HEAD requests are the one answered
    // with the busy status and its repeat, which learns the offset.
    expect([sent('POST'), sent('HEAD')]).toEqual([0, 2]);
    // With at least 8 MB stored, at most 12 MB remain, which fit into two parts of 8 and 4 MB.
    expect(sent('PATCH')).toBeLessThan(3);
    expect(progress[0]).toBeGreaterThanOrEqual(8 * MB);
    expect(progress.at(-1)).toBe(20 * MB);

    // Success removes the saved entry, so the same file sent once more begins a new upload with
    // another id.
    expect(await startUpload(file, 'message').done).not.toBe(id);
    expect(sent('POST')).toBe(1);
  },
);

// Limits come as text and as numbers, and 1048576 reads as 1 MB either way. A code that is no
// known limit falls through to ApiError with the service's own message.
test.each([
  [429, { code: 'uploads.daily_limit', limitBytes: '1048576', leftBytes: '0' }, 'UploadLimitError', '1 MB'],
  [413, { code: 'uploads.daily_limit', limitBytes: 1048576, leftBytes: 0 }, 'UploadLimitError', '1 MB'],
  [
    413,
    { code: 'chat_media.storage_full', isCreator: false, creatorName: 'Asha', limitBytes: 1024 ** 3 },
    'ChatStorageFullError',
    'Asha is full (1 GB)',
  ],
  [413, { code: 'uploads.odd', message: 'Not this one' }, 'ApiError', 'Not this one'],
])('a refusal with %i %j is a %s', async (status, body, name, words) => {
  platform.service.rules.push({ path: '/v1/uploads/files', status, body });
  const failure: Error = await startUpload(fileOf(10), 'message').done.catch((error) => error);
  expect(failure.name).toBe(name);
  // formatBytes joins number and unit with a no-break space; it is replaced so that the rows can
  // use plain ones.
  expect(failure.message.replaceAll('\u00A0', ' ')).toContain(words);
  expect(useUploadStore.getState().running).toEqual([]);
});

// Only a JPEG whose purpose is in startUpload's list of seen pictures is drawn anew. The PNG and
// the credential each break one of these two conditions and arrive unchanged.
test.each([
  ['avatar', 'image/jpeg', 'drawn anew'],
  ['product_photo', 'image/jpeg', 'drawn anew'],
  ['avatar', 'image/png', 'taken at home'],
  ['credential', 'image/jpeg', 'taken at home'],
] as const)(
  'a photo that others see says no longer where it was taken: %s, %s',
  async (purpose, mimeType, told) => {
    const uri = `data:;base64,${btoa('taken at home')}`;
    const photo = { uri, name: 'me.jpg', mimeType, size: 13, width: 4032, height: 3024 };
    const id = await startUpload(photo, purpose).done;
    expect(Buffer.from(uploadsOf(platform.service.world).get(id)!.bytes()).toString()).toBe(told);
  },
);

test('one that a full phone cannot draw anew stays there', async () => {
  const uri = `data:;base64,${btoa('no room')}`;
  const photo = { uri, name: 'me.jpg', mimeType: 'image/jpeg', size: 7, width: 4032, height: 3024 };
  await expect(startUpload(photo, 'avatar').done).rejects.toBeInstanceOf(Error);
  // shrinkForUpload hands back the very same object when drawing fails, and startUpload takes that
  // as a reason to throw before it creates the client, so no request goes out.
  expect(sent('POST')).toBe(0);
});
