/*
 * Drives the avatar form's hook through picking, restoring, clearing and leaving, with the library
 * and startUpload replaced. Each pick adds an entry to a shared list, and the tests settle these
 * entries by index, in whatever order a case needs. Timers are faked, so waiting means advancing
 * the clock. The last test checks withStall alone, without the hook.
 */
import { act, renderHook } from '@testing-library/react-native';

import { pickFromLibrary } from '@/device/pictures/pickMedia';
import { profile } from '@/strings/en/profile';

import { startUpload } from './startUpload';
import { useAvatarPicker } from './useAvatarPicker';
import { withStall } from './withStall';

jest.mock('@/device/pictures/pickMedia');
jest.mock('./startUpload');

/** The uploads so far. Each is answered by hand, also after it was stopped. */
let uploads: { progress: () => void; answer: (key: string) => void; fail: (why: unknown) => void }[];
const stops = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  stops.mockClear();
  uploads = [];
  jest.mocked(pickFromLibrary).mockImplementation(async ({ namedAfter: name }) => {
    // The number is that of the upload about to start, so file:1 belongs to uploads[1].
    const uri = `file:${uploads.length}`;
    return [{ uri, name, mimeType: 'image/jpeg', size: 9 }];
  });
  jest.mocked(startUpload).mockImplementation((_file, _purpose, onProgress) => {
    const at = uploads.length;
    const done = new Promise<string>((answer, fail) =>
      uploads.push({ progress: () => onProgress!(1, 9), answer, fail }),
    );
    // Stopping only records the index and leaves the promise open, so that a stopped upload can
    // still answer late.
    return { done, storeId: '', abort: () => stops(at) };
  });
});
afterEach(() => jest.useRealTimers());

async function openForm() {
  const { result, unmount } = await renderHook(() => useAvatarPicker('before', { name: 'logo.jpg' }));
  // The action is not awaited, because it may stay pending until its upload is answered. Advancing
  // by 0 ms lets the promise callbacks that are ready run inside act.
  const press = (what: (form: typeof result.current) => unknown) =>
    act(async () => {
      void what(result.current);
      await jest.advanceTimersByTimeAsync(0);
    });
  return { form: result, press, leave: unmount };
}

test('a picture is seen at once; its key comes when it is stored', async () => {
  const { form, press } = await openForm();
  await press(({ pick }) => pick());
  expect(form.current).toMatchObject({ key: 'before', localUri: 'file:0', busy: true });
  expect(startUpload).toHaveBeenCalledWith(
    expect.objectContaining({ name: 'logo.jpg' }),
    'avatar',
    expect.anything(),
  );
  await press(() => uploads[0]!.answer('new'));
  expect(form.current).toMatchObject({ key: 'new', localUri: 'file:0', busy: false, error: null });
});

test('the form’s last word holds, however late an upload answers', async () => {
  const { form, press, leave } = await openForm();
  await press(({ pick }) => pick());
  await press(({ pick }) => pick());
  await press(() => uploads[1]!.answer('second'));
  // The replaced upload answers after its successor and must change neither the key nor the
  // picture.
  await press(() => uploads[0]!.answer('first'));
  expect(form.current).toMatchObject({ key: 'second', localUri: 'file:1', busy: false });

  await press(({ pick }) => pick());
  await press(({ restore }) => restore('draft'));
  await press(() => uploads[2]!.answer('third'));
  expect(form.current).toMatchObject({ key: 'draft', localUri: null, busy: false });

  await press(({ pick }) => pick());
  await press(({ clear }) => clear());
  await press(() => uploads[3]!.fail(new Error('stopped')));
  expect(form.current).toMatchObject({ key: null, localUri: null, busy: false, error: null });

  await press(({ pick }) => pick());
  await leave();
  // Upload 0 was replaced by a second pick, 2 by restore, 3 by clear, and 4 was running when the
  // form closed. Upload 1 had finished and is not required here.
  expect(stops.mock.calls.flat()).toEqual(expect.arrayContaining([0, 2, 3, 4]));
});

test('an upload that stands still is given up; the picture before stays', async () => {
  const { form, press } = await openForm();
  await press(({ pick }) => pick());
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  await press(() => uploads[0]!.progress());
  // By now 34 seconds have passed since the pick, but only 19 since the progress call, so the
  // upload still counts as alive. The next 2 seconds bring the silence to 21 and end it.
  await act(() => jest.advanceTimersByTimeAsync(19_000));
  expect(form.current.busy).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(form.current).toMatchObject({
    key: 'before',
    localUri: null,
    busy: false,
    error: profile.pictureStalled,
  });
  expect(stops).toHaveBeenCalledWith(0);
});

test('time that the phone slept through is no silence', async () => {
  // This promise never settles, so only the guard can end the wait.
  const guard = withStall(new Promise(() => undefined), 20_000);
  const end = jest.fn();
  guard.promise.catch(end);
  // Moves the clock by ten minutes without running timers, as sleep does. After it, 19 seconds of
  // running time stay under the limit of 20, and 3 more pass it.
  jest.setSystemTime(Date.now() + 600_000);
  await jest.advanceTimersByTimeAsync(19_000);
  expect(end).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(3000);
  expect(end).toHaveBeenCalled();
});
