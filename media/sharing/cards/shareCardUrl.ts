import type { LocaleCode } from '@/contract/account';
import { WEB_URL } from '@/core/api/webUrl';

/** Whose card is drawn. The first of `code`, `slug` and `brands` that is there decides. */
export type ShareCardRef = (
  | { code: string }
  | { handle: string; slug: string; id: string }
  /** The creator's page for brands. */
  | { handle: string; brands: true }
  /** The page of a community or a creator. */
  | { handle: string }
) & {
  /** Another one for other words: phones and browsers keep a picture by its address. */
  version?: string;
};

export const CARD_SIZES = ['portrait', 'square', 'story', 'link'] as const;
export type ShareCardSize = (typeof CARD_SIZES)[number];

/** In pixels. */
export const CARD_PX: Record<ShareCardSize, { w: number; h: number }> = {
  portrait: { w: 1080, h: 1350 },
  square: { w: 1080, h: 1080 },
  story: { w: 1080, h: 1920 },
  link: { w: 1200, h: 630 },
};

/** The sizes that people choose from. */
export const SHEET_SIZES = ['portrait', 'story'] as const satisfies ShareCardSize[];
export const DEFAULT_SHEET_SIZE: ShareCardSize = 'portrait';

export type ShareLook = 'light' | 'dark';

const base = (webUrl: string) => webUrl.replace(/\/+$/, '');
const segment = (handle: string) => encodeURIComponent(handle.replace(/^@/, ''));

function cardPath(card: ShareCardRef) {
  if ('code' in card) return `j/${encodeURIComponent(card.code)}`;
  const handle = segment(card.handle);
  if ('slug' in card) return `${handle}/${card.slug}/${encodeURIComponent(card.id)}`;
  return 'brands' in card && card.brands ? `${handle}/work-with-me` : handle;
}

/** Where the web host draws a card. */
export function shareCardUrl(
  card: ShareCardRef,
  size: ShareCardSize,
  locale: LocaleCode,
  webUrl = WEB_URL,
  look?: ShareLook,
) {
  const language = locale === 'hi' ? 'hi' : 'en';
  const query = `size=${size}&lang=${language}${look ? `&look=${look}` : ''}${card.version ? `&v=${card.version}` : ''}`;
  return `${base(webUrl)}/${cardPath(card)}/card?${query}`;
}

/** The web page of a community or a creator, or the creator's page for brands. */
export const pageShareUrl = (handle: string, { webUrl = WEB_URL, brands = false } = {}) =>
  `${base(webUrl)}/${segment(handle)}${brands ? '/work-with-me' : ''}`;

export const handleOfPageUrl = (url?: string | null): string | null =>
  /^https?:\/\/[^/]+\/@?([\w.-]+)(?=[/?#]|$)/.exec(url ?? '')?.[1] ?? null;
