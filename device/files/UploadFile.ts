/** A file on this device that can be uploaded. */
export interface UploadFile {
  uri: string;
  name: string;
  mimeType: string;
  /** In bytes; null when nobody knows. */
  size: number | null;
  width?: number;
  height?: number;
  durationSeconds?: number;
  /** The browser's own file, where it was picked there. */
  file?: Blob;
}
