import { API_URL } from '@/core/api/apiUrl';

/** Where a picture that everybody may see is found. */
export const publicAssetUrl = (key?: string | null) =>
  key ? `${API_URL}/v1/public/assets/${encodeURIComponent(key)}` : null;
