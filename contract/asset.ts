import type { FileAnswer } from './call';

/** How large a picture is wanted. */
export interface PictureQuery {
  w?: number;
  h?: number;
  fit?: string;
  fmt?: string;
}

export interface AssetEndpoints {
  '/v1/public/assets/{key}': { get: { query: PictureQuery; answer: FileAnswer } };
}
