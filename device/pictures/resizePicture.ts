import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

export interface Resized {
  uri: string;
  width: number;
  height: number;
}

/** A copy of the picture in this size, as a JPEG. */
export async function resizePicture(uri: string, width: number, height: number): Promise<Resized> {
  const image = await ImageManipulator.manipulate(uri).resize({ width, height }).renderAsync();
  return image.saveAsync({ format: SaveFormat.JPEG, compress: 0.8 });
}
