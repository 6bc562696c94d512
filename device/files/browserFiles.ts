/** A browser has no folders of its own: what the app picked or made stands here, under the address it is shown at. */
interface BrowserFile {
  blob: Blob;
  /** The folder a phone would keep it in. */
  folder: string;
  name: string;
  modified: number;
}

const files = new Map<string, BrowserFile>();

/** `mark` begins with "#" and tells what kind of file stands behind the address. */
export function keepFile(blob: Blob, folder: string, name = '', mark = ''): string {
  const uri = URL.createObjectURL(blob) + mark;
  files.set(uri, { blob, folder, name, modified: Date.now() });
  return uri;
}

export const keptFile = (uri: string) => files.get(uri);
export const keptFiles = () => [...files].map(([uri, file]) => ({ uri, ...file }));

export function dropFile(uri: string) {
  files.delete(uri);
  URL.revokeObjectURL(uri.replace(/#.*/, ''));
}
