import type { ViewInstance } from 'react-native';
import { captureRef } from 'react-native-view-shot';

export interface ViewShot {
  /** The drawn view; null once its page is gone. */
  ref: ViewInstance | null;
  /** The size of the picture, in pixels. */
  width: number;
  height: number;
  /** A plain file name without its ending. */
  name: string;
}

/** Draws a view of this screen into a PNG file and gives its address. */
export async function viewPicture({ ref, width, height, name }: ViewShot): Promise<string> {
  if (!ref) throw new Error('The view is not there');
  const uri = await captureRef(ref, {
    format: 'png',
    quality: 1,
    result: 'tmpfile',
    width,
    height,
    fileName: name,
  });
  return uri.includes('://') ? uri : `file://${uri}`;
}
