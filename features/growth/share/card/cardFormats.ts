import type { HueKey } from '@/contract/hue';

export const FORMATS = ['story', 'post', 'whatsapp', 'linkedin'] as const;
export type CardFormat = (typeof FORMATS)[number];

export const LOOKS = ['light', 'dark', 'brand', 'photo'] as const;
export type CardLook = (typeof LOOKS)[number];

interface Size {
  width: number;
  height: number;
}

/** How large a card is laid out. */
export const DESIGN: Record<CardFormat, Size> = {
  story: { width: 270, height: 480 },
  post: { width: 360, height: 360 },
  whatsapp: { width: 360, height: 360 },
  linkedin: { width: 440, height: 230 },
};

/** The size of its picture, in pixels. */
export const OUTPUT: Record<CardFormat, Size> = {
  story: { width: 1080, height: 1920 },
  post: { width: 1080, height: 1080 },
  whatsapp: { width: 1080, height: 1080 },
  linkedin: { width: 1200, height: 627 },
};

/** No preview is drawn larger. */
export const MAX_SCALE = 1.4;

export interface ShareCardFace {
  format: CardFormat;
  look: CardLook;
  bg: readonly string[];
  title: string;
  subtitle: string;
  facts: string;
  url: string | null;
  /** Stands above the link. */
  join: string;
  avatarKey?: string;
  coverKey?: string;
  /** A community's card. */
  tile: boolean;
  theme?: HueKey;
}

/** Makes a colour of three or six digits translucent; other texts stay as they are. */
export function withAlpha(colour: string, alpha: number) {
  const digits = /^#([\da-f]{3}|[\da-f]{6})$/i.exec(colour)?.[1];
  if (!digits) return colour;
  const whole = digits.length === 3 ? digits.replaceAll(/./g, '$&$&') : digits;
  const channels = [0, 2, 4].map((at) => Number.parseInt(whole.slice(at, at + 2), 16));
  return `rgba(${channels.join(',')},${alpha})`;
}

/** The off-screen card is as wide as its picture, in the device's own pixels. */
export const drawingFactor = (format: CardFormat, pixelRatio: number) =>
  OUTPUT[format].width / (DESIGN[format].width * pixelRatio);
