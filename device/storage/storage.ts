import AsyncStorage from '@react-native-async-storage/async-storage';

import { withLongTexts } from './longTexts';

/** Plain key-value storage of this device. Every call may fail; callers decide what a failure means. */
export const storage = {
  ...withLongTexts(AsyncStorage),
  keys: async (): Promise<string[]> => (await AsyncStorage.getAllKeys()).filter((key) => !/#\d+$/.test(key)),
};
