import type { FileAnswer } from './call';

/** How large a picture is wanted. */
export interface PictureQuery {
  w?: number;
  h?: number;
  fit?: string;
  fmt?: string;
}

/** A stored upload. */
export interface Asset {
  id: string;
  /** "image", "video", "audio"; anything else is a document. */
  kind: string;
  status: 'ready' | 'processing' | 'failed';
  /** Signed for pictures and media; documents are read with the reader's own token. */
  downloadUrl?: string;
  filename?: string;
  mimeType?: string;
  sizeBytes?: number;
  width?: number;
  height?: number;
  durationSeconds?: number;
  thumbhash?: string;
}

/** The largest size of each kind of file, and what is left of today's uploads. */
export interface UploadLimitsAnswer {
  kinds: { kind: string; maxBytes: number }[];
  workDeliveryImageMaxBytes: number;
  daily: { limitBytes: number; leftBytes: number };
}

export interface AssetEndpoints {
  '/v1/public/assets/{key}': { get: { query: PictureQuery; answer: FileAnswer } };
  '/v1/uploads/limits': { get: { answer: UploadLimitsAnswer } };
  /** Speaks the tus protocol: the new asset has the id that ends the address of the upload. */
  '/v1/uploads/files': { post: { answer: FileAnswer } };
  '/v1/uploads/files/{assetId}': { head: { answer: FileAnswer }; patch: { answer: FileAnswer } };
  '/v1/uploads/assets/lookup': { post: { body: { ids: string[] }; answer: { assets: Asset[] } } };
  '/v1/uploads/assets/{assetId}': { get: { answer: Asset } };
  '/v1/uploads/assets/{assetId}/content': {
    get: { query: PictureQuery & { sig?: string; mode?: 'json' }; answer: FileAnswer };
  };
}

/** A private photo in a row of them. */
export interface SlotPhoto {
  uploadId: string;
  /** The path of its content; null while there is none. */
  url: string | null;
  /** What it shows, such as "front". */
  slot: string | null;
}
