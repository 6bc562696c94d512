import { launchImageLibraryAsync } from 'expo-image-picker';

/** The address of one picture from the person's photos; null when they turn away. */
export async function pickPicture() {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: ['images'] });
  return assets?.[0]?.uri ?? null;
}
