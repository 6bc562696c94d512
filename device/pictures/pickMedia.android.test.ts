import { waitFor } from '@testing-library/react-native';
import { launchImageLibraryAsync } from 'expo-image-picker';

import { storage } from '../storage/storage';
import { pickFromLibrary } from './pickMedia';
import { SHOT_FOR } from './shotFor';

jest.mock('expo-image-picker');

test('a picture from the library goes to nobody who had the camera open before', async () => {
  await storage.set(SHOT_FOR, 'a chat');
  jest.mocked(launchImageLibraryAsync).mockReturnValue(new Promise(() => undefined));
  void pickFromLibrary({ kinds: ['photo'], most: 1, namedAfter: 'card' });
  await waitFor(async () => expect(await storage.get(SHOT_FOR)).toBeNull());
});
