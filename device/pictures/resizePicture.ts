import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

export interface Resized {
  uri: string;
  width: number;
  height: number;
}

/** A copy of the picture in this size, as a JPEG. */
export async function resizePicture(uri: string, width: number, height: number): Promise<Resized> {
  // Twenty pages of an answer come at once: read whole, each would take 50 MB of the phone's memory.
  const small = ImageManipulator.manipulate(uri, { maxWidth: width, maxHeight: height });
  const image = await small.resize({ width, height }).renderAsync();
  return image.saveAsync({ format: SaveFormat.JPEG, compress: 0.8 });
}
