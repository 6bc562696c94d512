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

async function drawn(picture: ReturnType<typeof ImageManipulator.manipulate>) {
  const image = await picture.renderAsync();
  const copy = await image.saveAsync({ format: SaveFormat.JPEG, compress: 0.8 });
  await mustBeWhole(copy.uri);
  return copy;
}

/** No side is longer than this. A smaller picture stays as it is. */
const within = (uri: string, side: number) =>
  ImageManipulator.manipulate(uri, { maxWidth: side, maxHeight: side });

/** A copy of the picture in this size, as a JPEG. */
export const resizePicture = async (uri: string, width: number, height: number): Promise<Resized> =>
  // Twenty pages of an answer come at once: read whole, each would take 50 MB of the phone's memory.
  drawn(ImageManipulator.manipulate(uri, { maxWidth: width, maxHeight: height }).resize({ width, height }));

/** The same for one whose size nobody knows: as long as this, or longer where it would become too narrow. */
export async function fitPicture(uri: string, long: number, short: number): Promise<Resized> {
  const { width, height } = await within(uri, long).renderAsync();
  const needed = (short * Math.max(width, height)) / Math.min(width, height);
  return drawn(within(uri, Math.round(Math.max(long, needed))));
}
