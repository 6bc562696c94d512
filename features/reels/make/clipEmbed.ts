import { WEB_URL } from '@/core/api/webUrl';
import { buildSettings } from '@/device/buildSettings';

const PLAYER = buildSettings.clipPlayerUrl;

/** The page that plays a clip stands under our own address. */
export const CLIP_EMBED_ORIGIN = WEB_URL;

/** The player's address for a part of a film; a clip lasts a second at least. */
export function clipEmbedUrl(videoId: string, start: number, end: number, origin = CLIP_EMBED_ORIGIN) {
  const from = Math.max(0, Math.floor(start));
  const to = Math.max(from + 1, Math.ceil(end));
  const query = [
    `start=${from}`,
    `end=${to}`,
    'autoplay=1',
    'playsinline=1',
    'rel=0',
    'modestbranding=1',
    'fs=0',
    `origin=${encodeURIComponent(origin)}`,
  ];
  return `${PLAYER}${encodeURIComponent(videoId)}?${query.join('&')}`;
}

const escaped = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('"', '&quot;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');

const FULL = 'margin:0;height:100%;background:#0B0E15;overflow:hidden';

export const clipEmbedHtml = (videoId: string, start: number, end: number, title: string) =>
  `<!doctype html><html style="${FULL}"><head>
<meta name="viewport" content="width=device-width,initial-scale=1,maximum-scale=1">
<meta name="referrer" content="strict-origin-when-cross-origin">
</head><body style="${FULL}">
<iframe src="${escaped(clipEmbedUrl(videoId, start, end))}" title="${escaped(title)}"
 allow="autoplay; encrypted-media; picture-in-picture" referrerpolicy="strict-origin-when-cross-origin"
 style="position:absolute;inset:0;width:100%;height:100%;border:0"></iframe>
</body></html>`;

/** The page itself goes nowhere but to the player; what a frame within it loads is the player's own affair. */
export const clipEmbedAllows = (url: string, isTopFrame?: boolean) =>
  isTopFrame === false ||
  url === 'about:blank' ||
  url.startsWith('data:') ||
  url === CLIP_EMBED_ORIGIN ||
  url === `${CLIP_EMBED_ORIGIN}/` ||
  url.startsWith(PLAYER);

/** The film that an address of the video host leads to. */
export const videoIdOf = (url: string) =>
  /(?:[?&]v=|\.be\/|\/(?:embed|shorts|live)\/)([\w-]{11})/.exec(url)?.[1];
