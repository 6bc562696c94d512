import { getDocumentAsync } from 'expo-document-picker';
import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';

import { openCamera, pickFromLibrary } from '../pictures/pickMedia';
import { pickDocuments } from './pickDocuments';
import { pickSlots } from './pickFailure';

jest.mock('expo-document-picker');
jest.mock('expo-image-picker');

test.each([
  ['a full phone', 'ERR_FAILED_TO_WRITE_EXIF_DATA_TO_FILE', 3],
  ['a second tap', 'ERR_PICKING_IN_PROGRESS', 0],
  ['a refused permission', 'ERR_USER_REJECTED_PERMISSIONS', 0],
])('after %s nothing is picked, and only a failure is told', async (_, code, told) => {
  pickSlots.tellFailure = jest.fn();
  for (const open of [getDocumentAsync, launchCameraAsync, launchImageLibraryAsync])
    jest.mocked<() => Promise<unknown>>(open).mockRejectedValue(Object.assign(new Error(), { code }));
  expect(await pickFromLibrary({ kinds: ['photo'], most: 5, namedAfter: 'page' })).toEqual([]);
  expect(await openCamera('photo')).toBeNull();
  expect(await pickDocuments({})).toEqual([]);
  expect(pickSlots.tellFailure).toHaveBeenCalledTimes(told);
});
