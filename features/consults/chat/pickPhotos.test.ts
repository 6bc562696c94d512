import { pickFromLibrary } from '@/device/pictures/pickMedia';
import { useToasts } from '@/kit/dialogs/showToast';
import { startUpload } from '@/media/uploads/startUpload';

import { pickPhotos } from './pickPhotos';

jest.mock('@/device/pictures/pickMedia', () => ({ pickFromLibrary: jest.fn() }));
jest.mock('@/device/pictures/resizePicture', () => ({
  resizePicture: async (_: string, width: number, height: number) => ({ uri: 'file:small', width, height }),
}));
jest.mock('@/media/uploads/startUpload', () => ({ startUpload: jest.fn(() => ({ done: 'id' })) }));
jest.mock('@/media/permissions/askPermission', () => ({ askPermission: async () => 'granted' }));

test('photos beyond those that a message holds are not left out without a word', async () => {
  jest
    .mocked(pickFromLibrary)
    .mockResolvedValue(Array.from({ length: 9 }, (_, at) => ({ uri: `file:${at}` })) as never);
  expect((await pickPhotos())?.count).toBe(6);
  expect(useToasts.getState().shown?.text).toMatch(/3 extra/);
});

test('photos go up small: the other side waits for them, and that time is paid for', async () => {
  const photo = {
    uri: 'file:hand',
    name: 'hand.jpg',
    mimeType: 'image/jpeg',
    size: 4e6,
    width: 4000,
    height: 3000,
  };
  jest.mocked(pickFromLibrary).mockResolvedValue([photo]);
  expect(await (await pickPhotos())?.upload()).toEqual(['id']);
  expect(startUpload).toHaveBeenCalledWith(expect.objectContaining({ width: 1600 }), 'private_photo');
});
