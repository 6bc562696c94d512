import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

export interface Resized {
  uri: string;
  width: number;
  height: number;
}

/** Each JPEG ends with these bytes. */
const END = [0xff, 0xd9];

/** A full phone writes as much of a picture as it has room for, and says nothing. */
async function mustBeWhole(uri: string) {
  const handle = new File(uri).open();
  try {
    handle.offset = Math.max(0, (handle.size ?? 0) - END.length);
    const end = await handle.readBytes(END.length);
    if (END.some((byte, at) => end[at] !== byte)) throw new Error('There was no room for the whole picture');
  } finally {
    handle.close();
  }
}

/** A copy of the picture in this size, as a JPEG. */
export async function resizePicture(uri: string, width: number, height: number): Promise<Resized> {
  // Twenty pages of an answer come at once: read whole, each would take 50 MB of the phone's memory.
  const small = ImageManipulator.manipulate(uri, { maxWidth: width, maxHeight: height });
  const image = await small.resize({ width, height }).renderAsync();
  const saved = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.8 });
  await mustBeWhole(saved.uri);
  return saved;
}
