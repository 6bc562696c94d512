/** Kinds of files that have size limits of their own. */
export type UploadKind = 'image' | 'video' | 'audio' | 'pdf' | 'slides' | 'file';

const PICTURE = /^image\/(jpeg|png|webp|gif|heic|heif|avif)$/;

export function kindOf(mimeType: string): UploadKind {
  if (PICTURE.test(mimeType)) return 'image';
  if (mimeType.startsWith('video/')) return 'video';
  if (mimeType.startsWith('audio/')) return 'audio';
  if (mimeType === 'application/pdf') return 'pdf';
  return /presentation|powerpoint/.test(mimeType) ? 'slides' : 'file';
}
