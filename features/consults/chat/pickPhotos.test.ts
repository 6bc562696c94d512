import { pickFromLibrary } from '@/device/pictures/pickMedia';
import { useToasts } from '@/kit/dialogs/showToast';

import { pickPhotos } from './pickPhotos';

jest.mock('@/device/pictures/pickMedia', () => ({ pickFromLibrary: jest.fn() }));
jest.mock('@/media/permissions/askPermission', () => ({ askPermission: async () => 'granted' }));

test('photos beyond those that a message holds are not left out without a word', async () => {
  jest
    .mocked(pickFromLibrary)
    .mockResolvedValue(Array.from({ length: 9 }, (_, at) => ({ uri: `file:${at}` })) as never);
  expect((await pickPhotos())?.count).toBe(6);
  expect(useToasts.getState().shown?.text).toMatch(/3 extra/);
});
