import { isAvailableAsync, shareAsync } from 'expo-sharing';

/** A picture of this device. */
export interface StoredPicture {
  uri: string;
  /** Heads the window in which the person chooses where the file goes. */
  title?: string;
}

const typeOf = (uri: string) => (/\.jpe?g$/i.test(uri) ? 'image/jpeg' : 'image/png');

export const canSharePictures = (): Promise<boolean> => isAvailableAsync().catch(() => false);

/** Hands a picture of this device to the phone's share window and waits until that closes. */
export const shareStoredPicture = ({ uri, title }: StoredPicture): Promise<void> =>
  shareAsync(uri, { mimeType: typeOf(uri), dialogTitle: title });
