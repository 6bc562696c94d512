/*
 * Takes in files part by part, following the tus protocol, and holds them in memory. A POST
 * announces size and metadata, passes the limits and opens an arriving file; each PATCH appends a
 * part at the expected offset, and HEAD tells a client where to go on. Once all announced bytes
 * are there, finish puts the file among the stored uploads under the same id, where other areas
 * find it.
 */
import { indiaDate } from '@/contract/agreed/indiaDates';
import { nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { Reply } from '../frame/Reply';
import { chatStorageOf, uploadsOf } from './storedAssets';
import { dmSide } from '../direct/dmThreads';
import { personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

const MB = 1024 ** 2;

const LARGEST = {
  image: 15 * MB,
  video: 200 * MB,
  audio: 50 * MB,
  pdf: 50 * MB,
  slides: 50 * MB,
  file: 50 * MB,
};

/** Small enough to meet the limit by hand. */
const DAILY_BYTES = 300 * MB;

/** A file that is still arriving. */
interface Arriving {
  ownerId: string;
  /**
   * The size announced at the start. It becomes the stored file's size, so parts may add up to it
   * but never beyond.
   */
  length: number;
  chunks: Buffer[];
  /**
   * Bytes received so far: the sum of the lengths in chunks, and the place where the next part
   * must begin.
   */
  offset: number;
  facts: { purpose: string; filename: string; mimeType: string; communityId: string | null };
}

const arrivingOf = keptFor((_world: World) => new Map<string, Arriving>());

/** Pictures of finished work are large, and do not count. */
const isWorkPicture = ({ purpose, mimeType }: { purpose: string; mimeType: string }) =>
  purpose === 'work_delivery' && mimeType.startsWith('image/');

/**
 * The day starts at midnight in India, which is 18:30 UTC of the day before. Both times are ISO
 * strings in UTC, so comparing them as text compares the moments.
 */
function leftToday(world: World, me: Person) {
  const since = new Date(`${indiaDate()}T00:00+05:30`).toISOString();
  const used = [...uploadsOf(world).values()]
    .filter((each) => each.ownerId === me.id && each.createdAt >= since && !isWorkPicture(each))
    .reduce((sum, { sizeBytes }) => sum + sizeBytes, 0);
  return Math.max(0, DAILY_BYTES - used);
}

on('GET /v1/uploads/limits', ({ world, me }) => ({
  kinds: Object.entries(LARGEST).map(([kind, maxBytes]) => ({ kind, maxBytes })),
  workDeliveryImageMaxBytes: 40 * MB,
  daily: { limitBytes: DAILY_BYTES, leftBytes: leftToday(world, me) },
}));

/** "name aGk=,type aW1hZ2U=": words with their values in base64. */
const readMetadata = (text = '') =>
  Object.fromEntries(
    text.split(',').map((pair) => {
      // A word without a value reads as an empty string. If the header is missing, the one pair
      // has an empty name, so every known field stays undefined and the defaults apply.
      const [name = '', value = ''] = pair.trim().split(' ');
      return [name, Buffer.from(value, 'base64').toString()];
    }),
  ) as Record<string, string | undefined>;

const TUS = { 'tus-resumable': '1.0.0' };

on('POST /v1/uploads/files', ({ world, me, headers, origin }) => {
  const length = Number(headers['upload-length']);
  // A missing header turns into NaN, which is no integer, and ends here as well.
  if (!Number.isInteger(length) || length < 0) refuse(400, 'uploads.no_length', 'The size is missing');
  const {
    purpose = 'message',
    name,
    filename,
    type,
    filetype,
    communityId,
  } = readMetadata(headers['upload-metadata'] as string | undefined);
  const leftBytes = leftToday(world, me);
  const mimeType = type ?? filetype ?? 'application/octet-stream';
  if (length > leftBytes && !isWorkPicture({ purpose, mimeType }))
    refuse(429, 'uploads.daily_limit', 'Today’s uploads are used up', { limitBytes: DAILY_BYTES, leftBytes });
  // Only files for chats count against the community's storage, and only if the sender names the
  // community.
  if (communityId && (purpose === 'message' || purpose === 'dm')) {
    const community = dmSide(world, me, communityId);
    const { usedBytes, limitBytes } = chatStorageOf(world, community);
    if (usedBytes + length > limitBytes)
      refuse(413, 'chat_media.storage_full', 'The chat storage is full', {
        isCreator: community.creatorId === me.id,
        creatorName: personBy(world, community.creatorId).displayName,
        limitBytes,
      });
  }
  const id = nextId();
  const facts = {
    purpose,
    filename: name ?? filename ?? 'file',
    mimeType,
    communityId: communityId ?? null,
  };
  const file = { ownerId: me.id, length, chunks: [], offset: 0, facts };
  arrivingOf(world).set(id, file);
  // An empty file is complete already: no part with bytes will follow that could finish it.
  if (!length) finish(world, id, file);
  return new Reply(201, undefined, { ...TUS, location: `${origin}/v1/uploads/files/${id}` });
});

/**
 * Someone else's upload gets the same 404 as an unknown one, so the answer does not tell that it
 * exists.
 */
function arrivingBy(world: World, me: Person, assetId: string): Arriving {
  const file = arrivingOf(world).get(assetId);
  return file?.ownerId === me.id ? file : refuse(404, 'uploads.not_found', 'This upload does not exist');
}

function finish(world: World, id: string, { ownerId, length, chunks, facts }: Arriving) {
  // Filled by the first call of bytes, so the parts are joined once and later readers share the
  // result.
  let whole: Buffer | undefined;
  uploadsOf(world).set(id, {
    ...facts,
    id,
    ownerId,
    sizeBytes: length,
    // Joined when someone opens it: the last part is answered at once.
    bytes: () => (whole ??= Buffer.concat(chunks)),
    createdAt: new Date().toISOString(),
  });
}

const progress = ({ offset, length }: Arriving) => ({
  ...TUS,
  'upload-offset': String(offset),
  'upload-length': String(length),
});

on(
  'HEAD /v1/uploads/files/{assetId}',
  ({ world, me, path }) => new Reply(200, undefined, progress(arrivingBy(world, me, path.assetId))),
);

on('PATCH /v1/uploads/files/{assetId}', ({ world, me, path, headers, body }) => {
  const file = arrivingBy(world, me, path.assetId);
  // A request without binary content counts as an empty part and leaves the offset where it is.
  const chunk = Buffer.isBuffer(body) ? body : Buffer.alloc(0);
  // Each part must start where the last one ended. After 20,000 bytes, sending the first part
  // again with offset 0 gets 409 instead of doubling its bytes in the file.
  if (Number(headers['upload-offset']) !== file.offset)
    refuse(409, 'uploads.wrong_offset', 'This part does not follow the last one');
  // Checked before the part is kept, so a refused one leaves chunks and offset unchanged and the
  // upload can go on.
  if (file.offset + chunk.length > file.length)
    refuse(413, 'uploads.too_long', 'This is more than was announced');
  file.chunks.push(chunk);
  file.offset += chunk.length;
  // An empty part sent after the last one must not finish the file again, which would give it a
  // new creation time.
  if (file.offset === file.length && chunk.length) finish(world, path.assetId, file);
  return new Reply(204, undefined, progress(file));
});
