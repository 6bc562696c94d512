import { Asset } from 'expo-media-library';

/** Adds a picture of this device to the person's photos. */
export const savePhoto = async (uri: string): Promise<void> => void (await Asset.create(uri));
