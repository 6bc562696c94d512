import type { HttpRequest, Upload, UploadOptions } from 'tus-js-client';

import { accessTokenOf } from '@/core/api/accessTokenOf';
import { API_URL } from '@/core/api/apiUrl';
import { dropSteps } from '@/core/cache/dropAccount';
import { useAuth } from '@/core/session/useAuth';
import { backOnline } from '@/device/backOnline';
import { contentMark, fileReader, uploadBody } from '@/device/files/uploadBody';
import type { UploadFile } from '@/device/files/UploadFile';

import { holdFile } from '../storage/holdFile';
import { noteOwnPicture } from './ownPictures';
import { resumeUrls } from './resumeUrls';
import { shrinkForUpload } from './shrinkForUpload';
import { answerOf, uploadErrorFrom } from './uploadErrors';
import type { UploadPurpose } from './UploadPurpose';
import { useUploadStore } from './useUploadStore';

const CHUNK_BYTES = 8_388_608;
const RETRY_DELAYS = [0, 1000, 3000, 5000];
/** How long an upload on its way waits for a network to come back. */
const PATIENCE_MS = 180_000;
/** No answer, an old token, or another transfer of the same file that is ahead or still at it. */
const WORTH_ANOTHER_TRY = [0, 401, 409, 423];

export interface UploadHandle {
  /** The id of the stored asset. */
  done: Promise<string>;
  /** Its entry among the running uploads. */
  storeId: string;
  abort: () => void;
}

interface Destination {
  /** The community that the file is posted in. */
  communityId?: string;
}

/** Others see these as pictures, many without an account. */
const SEEN: readonly UploadPurpose[] = [
  'avatar',
  'community',
  'cover',
  'product_photo',
  'private_photo',
  'private_progress_photos',
];

/** A camera writes into its photos where they were taken: who sells from home would give their address to strangers. */
async function withoutPlace(file: UploadFile, purpose: UploadPurpose) {
  if (!SEEN.includes(purpose) || file.mimeType !== 'image/jpeg') return file;
  const drawn = await shrinkForUpload(file);
  // A full phone has no room for one that is drawn anew.
  if (drawn === file) throw new Error('This photo may still tell its place');
  return drawn;
}

let started = 0;

/** The uploads of whoever is signed in. */
const stops = new Set<AbortController>();

dropSteps.uploads = () => stops.forEach((stop) => stop.abort());

const worthAnotherTry = (status = 0) => status >= 500 || WORTH_ANOTHER_TRY.includes(status);

/** Signs each request as the account that began, with a new token when the last one was refused. */
function signedAs(accountId: string): Pick<UploadOptions, 'onBeforeRequest' | 'onAfterResponse'> {
  let token: string | null = null;
  let refused: string | undefined;
  return {
    onBeforeRequest: async (request: HttpRequest) => {
      token = await accessTokenOf(accountId, refused);
      if (!token) throw new Error('The account of this upload is signed out');
      request.setHeader('authorization', `Bearer ${token}`);
    },
    onAfterResponse: (request, answer) => {
      const status = answer.getStatus();
      refused = status === 401 ? (token ?? undefined) : undefined;
      // The client would begin the file anew when it is not told how much of it has arrived.
      if (request.getMethod() === 'HEAD' && worthAnotherTry(status)) throw new Error(`No offset: ${status}`);
    },
  };
}

/** Stores a file on the platform, in parts: after an interruption the same file goes on where it stopped. */
export function startUpload(
  picked: UploadFile,
  purpose: UploadPurpose,
  onProgress?: (sent: number, total: number) => void,
  { communityId }: Destination = {},
): UploadHandle {
  const storeId = `upload-${(started += 1)}`;
  const store = useUploadStore.getState();
  store.add({ id: storeId, startedAt: Date.now(), sent: 0, total: picked.size ?? 0 });
  const releases = [holdFile(picked.uri)];
  const stop = new AbortController();
  stops.add(stop);
  const accountId = useAuth.getState().session?.account.id ?? '';

  async function send() {
    const file = await withoutPlace(picked, purpose);
    if (!stop.signal.aborted) releases.push(holdFile(file.uri));
    const [{ Upload: Client }, body, content] = await Promise.all([
      import('tus-js-client'),
      uploadBody(file),
      contentMark(file),
    ]);
    const fingerprint = [accountId, purpose, communityId, file.name, file.mimeType, content].join(' ');
    let client: Upload | undefined;
    const goOnOr = async (reject: (failure: unknown) => void, failure: unknown) => {
      const wasOnItsWay = client?.url && !answerOf(failure)?.getStatus();
      if (!wasOnItsWay || !(await backOnline(PATIENCE_MS))) reject(failure);
      else if (!stop.signal.aborted) client!.start();
    };
    const sent = new Promise<string>((resolve, reject) => {
      client = new Client(body, {
        ...signedAs(accountId),
        endpoint: `${API_URL}/v1/uploads/files`,
        metadata: { purpose, name: file.name, type: file.mimeType, ...(communityId && { communityId }) },
        ...(fileReader && { fileReader }),
        chunkSize: CHUNK_BYTES,
        retryDelays: RETRY_DELAYS,
        onShouldRetry: (failure) => worthAnotherTry(answerOf(failure)?.getStatus()),
        fingerprint: async () => fingerprint,
        urlStorage: resumeUrls,
        storeFingerprintForResuming: content !== null,
        removeFingerprintOnSuccess: true,
        onProgress: (bytes, total) => {
          useUploadStore.getState().patch(storeId, { sent: bytes, total });
          onProgress?.(bytes, total);
        },
        onSuccess: () => resolve(client!.url!.split('/').at(-1)!),
        onError: (failure) => void goOnOr(reject, failure),
      });
    });
    const [earlier] = content === null ? [] : await client!.findPreviousUploads();
    if (earlier) client!.resumeFromPreviousUpload(earlier);
    if (stop.signal.aborted) return sent;
    stop.signal.addEventListener('abort', () => void client!.abort());
    client!.start();
    return sent;
  }

  const aborted = new Promise<never>((_, reject) => {
    stop.signal.addEventListener('abort', () => reject(new Error('The upload was stopped')));
  });
  const done = Promise.race([send(), aborted])
    .then((assetId) => {
      noteOwnPicture(assetId, picked);
      return assetId;
    })
    .catch((failure: unknown) => {
      throw stop.signal.aborted ? failure : uploadErrorFrom(failure);
    })
    .finally(() => {
      stops.delete(stop);
      releases.forEach((release) => release());
      useUploadStore.getState().remove(storeId);
    });
  // Whoever stops an upload may not look at its end any more.
  done.catch(() => undefined);
  return { done, storeId, abort: () => stop.abort() };
}
