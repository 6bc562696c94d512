import { accessTokenOf } from '@/core/api/accessTokenOf';
import { answerOf } from '@/core/api/answerOf';
import { api, API_URL } from '@/core/api/api';
import { useAuth } from '@/core/session/useAuth';
import { createWriteLock } from '@/core/writes/createWriteLock';
import { openInBrowser } from '@/device/links/openInBrowser';

import { saveFile } from '../saveFile';
import { openImage } from '../viewer/openImage';
import { lookupAsset } from './lookupAsset';

const CONTENT = /\/v1\/uploads\/assets\/([\da-f-]{36})\/content(?:\?([^#]*))?$/i;

/** The id in a content address that needs the reader's own token; signed addresses do not. */
export function sessionAssetId(url: string): string | null {
  const [, id, query = ''] = CONTENT.exec(url) ?? [];
  return id && !/(^|&)sig=/.test(query) ? id : null;
}

export async function fetchAssetBytes(assetId: string): Promise<Uint8Array> {
  const content = await answerOf(
    api.GET('/v1/uploads/assets/{assetId}/content', {
      params: { path: { assetId } },
      parseAs: 'arrayBuffer',
    }),
  );
  return new Uint8Array(content as ArrayBuffer);
}

export interface FileFacts {
  name?: string;
  mimeType?: string;
}

/** A film takes minutes. Whoever leaves its page and presses there again waits for the same one. */
const once = createWriteLock();

/** Where it lies, with the reader's token where that is not signed. Only films are known to be whole elsewhere. */
async function addressOf(assetId: string, mimeType: string) {
  const { downloadUrl = '' } = await lookupAsset(assetId);
  if (mimeType.startsWith('video/') && downloadUrl && !sessionAssetId(downloadUrl))
    return { data: new URL(downloadUrl) };
  const token = await accessTokenOf(useAuth.getState().session?.account.id ?? '');
  const data = new URL(`${API_URL}/v1/uploads/assets/${assetId}/content`);
  return { data, headers: { authorization: `Bearer ${token}` } };
}

/** Hands a stored file over to the phone. It goes past the memory, and on after a break. */
export const saveAsset = (assetId: string, file: Required<FileFacts> & { opens?: boolean }) =>
  once(assetId, async () => {
    await saveFile({ ...file, ...(await addressOf(assetId, file.mimeType)) });
  });

/** Shows a picture, opens a document of the platform on the phone, and opens anything else as a page. */
export async function openAssetUrl(url: string, { name = 'file', mimeType }: FileFacts = {}): Promise<void> {
  const assetId = sessionAssetId(url);
  if (mimeType?.startsWith('image/')) {
    openImage([url]);
  } else if (assetId) {
    const data = await fetchAssetBytes(assetId);
    await saveFile({ name, data, mimeType: mimeType ?? 'application/octet-stream', opens: true });
  } else {
    await openInBrowser(url);
  }
}
