/*
 * Checks how the photo hook counts photos, adds to an answer and reports busy, with the picker,
 * the permission and the upload mocked.
 */
import { act, renderHook } from '@testing-library/react-native';

import { pickFromLibrary } from '@/device/pictures/pickMedia';
import { useToasts } from '@/kit/dialogs/showToast';

import { PHOTOS_MAX } from '../questions';
import { usePhotoTiles } from './usePhotoTiles';

jest.mock('@/device/pictures/pickMedia', () => ({ pickFromLibrary: jest.fn() }));
jest.mock('@/media/permissions/askPermission', () => ({ askPermission: async () => 'granted' }));
// The uri doubles as the asset id, so the expected ids can be read off the picked uris. Only
// "file:lost" fails.
jest.mock('@/media/uploads/startUpload', () => ({
  startUpload: ({ uri }: { uri: string }) => ({
    storeId: uri,
    done: uri === 'file:lost' ? Promise.reject(new Error('offline')) : Promise.resolve(uri),
    abort: jest.fn(),
  }),
}));

// One photo is held already, so one of the PHOTOS_MAX picked finds no room, and the toast has to
// say so.
test('photos beyond those that an answer holds are not left out without a word', async () => {
  const picked = Array.from({ length: PHOTOS_MAX }, (_, at) => ({ uri: `file:${at}` }));
  jest.mocked(pickFromLibrary).mockResolvedValue(picked as never);
  const { result } = await renderHook(() => usePhotoTiles(['held'], jest.fn(), jest.fn()));
  await act(() => result.current.add());
  expect(result.current.held).toBe(PHOTOS_MAX);
  expect(useToasts.getState().shown?.text).toMatch(/1 extra/);
});

test('photos that come back after the form has opened are seen, and stay when another one is added', async () => {
  jest.mocked(pickFromLibrary).mockResolvedValue([{ uri: 'file:new' }] as never);
  const onChange = jest.fn();
  const { result, rerender } = await renderHook(
    ({ held }: { held: string[] }) => usePhotoTiles(held, onChange, jest.fn()),
    { initialProps: { held: [] as string[] } },
  );
  // The stored answer arrives after the first render. The hook must take it over, or the next
  // onChange would send the new photo alone and drop "kept".
  await rerender({ held: ['kept'] });
  expect(result.current.held).toBe(1);
  await act(() => result.current.add());
  expect(onChange).toHaveBeenLastCalledWith(['kept', 'file:new']);
});

test('the answers wait for a photo that failed, until it is added again or taken out', async () => {
  jest.mocked(pickFromLibrary).mockResolvedValue([{ uri: 'file:palm' }, { uri: 'file:lost' }] as never);
  const onBusy = jest.fn();
  const { result } = await renderHook(() => usePhotoTiles([], jest.fn(), onBusy));
  await act(() => result.current.add());
  expect(onBusy).toHaveBeenLastCalledWith(true);
  // The second tile is the failed one. The first has been uploaded, so taking out the second
  // leaves nothing to wait for.
  await act(async () => result.current.remove(result.current.tiles[1]!));
  expect(onBusy).toHaveBeenLastCalledWith(false);
});
