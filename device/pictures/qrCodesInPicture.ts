import { scanFromURLAsync } from 'expo-camera';

/** The texts of the QR codes in a picture file. */
export const qrCodesInPicture = async (uri: string) =>
  (await scanFromURLAsync(uri, ['qr'])).map(({ data }) => data);
