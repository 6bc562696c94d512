import { keepFile } from './browserFiles';
import type { UploadFile } from './UploadFile';
import { whenKnown } from '../whenKnown';

interface FileWish {
  /** MIME types, as the browser's own field takes them. */
  accept?: string;
  many?: boolean;
  /** Opens the camera at once, where there is one. */
  capture?: 'environment' | 'user';
}

/** What the browser's own window gives; nothing when the person turns away. */
export const pickBrowserFiles = ({ accept = '', many = false, capture }: FileWish) =>
  new Promise<File[]>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = accept;
    input.multiple = many;
    if (capture) input.setAttribute('capture', capture);
    // Some browsers forget a field that stands nowhere on the page.
    input.hidden = true;
    document.body.append(input);
    const finish = () => {
      input.remove();
      resolve([...(input.files ?? [])]);
    };
    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    input.click();
  });

async function factsOf(uri: string, mimeType: string) {
  if (mimeType.startsWith('image/')) {
    const image = new Image();
    return (await whenKnown(image, uri)) ? { width: image.naturalWidth, height: image.naturalHeight } : {};
  }
  if (!mimeType.startsWith('video/')) return {};
  const video = document.createElement('video');
  video.preload = 'metadata';
  if (!(await whenKnown(video, uri))) return {};
  const { videoWidth: width, videoHeight: height, duration } = video;
  return { width, height, ...(Number.isFinite(duration) && { durationSeconds: Math.round(duration) }) };
}

/** A file of the browser as one that can be shown, measured and sent. */
export async function uploadFileOf(file: File, folder: string): Promise<UploadFile> {
  const uri = keepFile(file, folder, file.name);
  const mimeType = file.type || 'application/octet-stream';
  return { uri, name: file.name, mimeType, size: file.size, file, ...(await factsOf(uri, mimeType)) };
}
