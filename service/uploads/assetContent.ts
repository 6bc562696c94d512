/*
 * Describes stored files to clients and serves their bytes. The view of a picture, video or audio
 * file carries a signed token in its address, so it loads without a sign-in; other kinds need a
 * signed-in reader whom mayOpen lets in. Both content routes end in contentOf, which picks the
 * content type and cuts out the asked range. The public route takes no token and goes by the
 * file's purpose alone.
 */
import type { Asset } from '@/contract/asset';
import type { IncomingHttpHeaders } from 'node:http';
import { keptFor } from '../frame/keptFor';
import { on, onOpen } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { Reply } from '../frame/Reply';
import { hasExpired, makeToken, readToken } from '../frame/tokens';
import { assetBy, isPublic, mayOpen, type StoredAsset } from './storedAssets';
import type { World } from '../world/World';

const DAY_SECONDS = 24 * 3600;

/** The same address all day long, so that phones keep what they have loaded. */
const signatures = keptFor((_world: World) => new Map<string, { day: number; sig: string }>());

/**
 * Days are counted in UTC. The token lives for two of them because it is handed out again until
 * its day ends: one made at 00:00 and given out at 23:59 still works for a day, where a one-day
 * token would run out within a minute.
 */
function signatureOf(world: World, assetId: string) {
  const day = Math.floor(Date.now() / 1000 / DAY_SECONDS);
  const known = signatures(world).get(assetId);
  if (known?.day === day) return known.sig;
  const sig = makeToken({ use: 'asset', asset: assetId }, 2 * DAY_SECONDS);
  signatures(world).set(assetId, { day, sig });
  return sig;
}

const assetKindOf = (mimeType: string) => {
  const kind = mimeType.split('/')[0]!;
  return ['image', 'video', 'audio'].includes(kind) ? kind : 'file';
};

export function assetView(world: World, asset: StoredAsset, origin: string): Asset {
  const { id, filename, mimeType, sizeBytes, width, height, thumbhash } = asset;
  const kind = assetKindOf(mimeType);
  const content = `${origin}/v1/uploads/assets/${id}/content`;
  // Without a token, the address of a PDF or any other plain file answers 401 to whoever is not
  // signed in.
  const sig = kind === 'file' ? '' : `?sig=${signatureOf(world, id)}`;
  return {
    id,
    kind,
    status: 'ready',
    downloadUrl: content + sig,
    filename,
    mimeType,
    sizeBytes,
    ...(width && { width, height }),
    ...(thumbhash && { thumbhash }),
  };
}

/** An address that shows a file without a sign-in, for a short while. A PDF opens instead of being saved. */
export function showingAddress({ id }: StoredAsset, origin: string, seconds: number) {
  // The shows mark is what later lets contentOf send a PDF under its own type. The expiry is read
  // back from the token, so the address and expiresAt cannot disagree with it.
  const sig = makeToken({ use: 'asset', asset: id, shows: true }, seconds);
  const { exp } = readToken(sig)!;
  return {
    url: `${origin}/v1/uploads/assets/${id}/content?sig=${sig}&exp=${exp}`,
    expiresAt: new Date(exp * 1000).toISOString(),
  };
}

on('POST /v1/uploads/assets/lookup', ({ world, me, body, origin }) => ({
  assets: (body.ids ?? []).slice(0, 100).flatMap((id) => {
    // Unknown ids and files closed to this reader drop out silently, so the answer can be shorter
    // than the list sent.
    const asset = assetBy(world, id);
    return asset && mayOpen(world, me.id, asset) ? [assetView(world, asset, origin)] : [];
  }),
}));

on('GET /v1/uploads/assets/{assetId}', ({ world, me, path, origin }) => {
  const asset = assetBy(world, path.assetId);
  if (!asset || !mayOpen(world, me.id, asset)) return refuse(404, 'asset.not_found', 'File not found');
  return assetView(world, asset, origin);
});

/** Players ask for a part of the file at a time. Pictures are small: any asked size gets the same bytes. */
function contentOf(
  { bytes, mimeType }: StoredAsset,
  { range }: IncomingHttpHeaders,
  caching: string,
  showsPdf = false,
): Reply {
  const all = bytes();
  // Only pictures and media open in the browser; anything else could be a page with a will of its own.
  const safe =
    (assetKindOf(mimeType) !== 'file' && mimeType !== 'image/svg+xml') ||
    (showsPdf && mimeType === 'application/pdf');
  const headers = {
    'content-type': safe ? mimeType : 'application/octet-stream',
    'x-content-type-options': 'nosniff',
    'accept-ranges': 'bytes',
    'cache-control': caching,
  };
  // "bytes=10-19" gives both ends and "bytes=10-" only the first. Other forms, such as
  // "bytes=-500" or several ranges, do not match and get the whole file with 200.
  const [, from, to] = range?.match(/^bytes=(\d+)-(\d*)$/) ?? [];
  if (!from) return new Reply(200, all, headers);
  // The end is inclusive and cut to the last byte: of 100 bytes, 90-200 becomes 90-99, ten bytes.
  // A start of 100 lies behind that end and gets 416.
  const [start, end] = [Number(from), Math.min(to ? Number(to) : all.length - 1, all.length - 1)];
  if (start > end) return new Reply(416, undefined, { 'content-range': `bytes */${all.length}` });
  const part = all.subarray(start, end + 1);
  return new Reply(206, part, { ...headers, 'content-range': `bytes ${start}-${end}/${all.length}` });
}

onOpen('GET /v1/uploads/assets/{assetId}/content', ({ world, me, path, query, headers, origin }) => {
  const asset = assetBy(world, path.assetId);
  const signed = readToken(query.sig);
  // A token opens just the asset it names, so one taken from another file's address does not
  // count.
  const invited = signed?.use === 'asset' && signed.asset === path.assetId && !hasExpired(signed);
  // This has to come before the next check, which reads me.id whenever there is no valid token.
  if (!invited && !me) refuse(401, 'auth.invalid_token', 'Sign in again');
  if (!asset || !(invited || mayOpen(world, me!.id, asset)))
    return refuse(404, 'asset.not_found', 'File not found');
  // Files lie nowhere else here: the direct address is this one.
  if (invited && query.mode === 'json')
    return new Reply(200, {
      url: `${origin}/v1/uploads/assets/${asset.id}/content?sig=${query.sig}&exp=${signed.exp}`,
    });
  return contentOf(asset, headers, 'private, max-age=3600', invited && signed.shows === true);
});

onOpen('GET /v1/public/assets/{key}', ({ world, path, headers }) => {
  const asset = assetBy(world, path.key);
  if (!asset || !isPublic(asset)) return refuse(404, 'asset.not_found', 'This picture does not exist');
  return contentOf(asset, headers, 'public, max-age=31536000, immutable');
});
