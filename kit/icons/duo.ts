/*
 * Assigns each listed icon one of ten hues, so that it looks the same wherever it is drawn in
 * colour. The lists are written by hue for easy editing, then turned round into DUO, which maps
 * icon to hue, and duoHueOf reads that map.
 */
import type { IconName } from './glyphNames';

export const DUO_HUES = {
  violet: '#8B5CF6',
  amber: '#F97316',
  teal: '#14B8A6',
  rose: '#E23A82',
  green: '#1FA36B',
  blue: '#3B82F6',
  gold: '#E3A008',
  red: '#DC2646',
  slate: '#64748B',
  sky: '#38BDF8',
} as const;
export type DuoHue = keyof typeof DUO_HUES;

/**
 * An icon belongs in one list only: when the lists are turned round, a later entry replaces an
 * earlier one with the same name.
 */
const iconsOf: Record<DuoHue, readonly IconName[]> = {
  blue: [
    'book-open',
    'bar-chart-2',
    'users',
    'upload',
    'download',
    'link',
    'mail',
    'globe',
    'eye',
    'info',
    'pie-chart',
    'send',
    'home',
    'grid',
    'inbox',
  ],
  teal: ['shopping-bag', 'refresh-cw', 'repeat', 'map', 'user-plus', 'message-square', 'phone'],
  amber: ['video', 'package', 'zap', 'shopping-cart', 'clock'],
  violet: ['calendar', 'user', 'share-2', 'share', 'credit-card', 'droplet', 'edit-3', 'layers', 'plus'],
  rose: [
    'flag',
    'map-pin',
    'image',
    'camera',
    'heart',
    'bookmark',
    'activity',
    'film',
    'instagram',
    'record',
  ],
  slate: [
    'briefcase',
    'bell',
    'shield',
    'file-text',
    'settings',
    'sliders',
    'smartphone',
    'maximize',
    'eye-off',
    'archive',
    'copy',
    'search',
  ],
  gold: ['star', 'award', 'tag', 'pick'],
  green: ['dollar-sign', 'trending-up', 'gift', 'check-circle', 'lock'],
  sky: ['message-circle', 'help-circle'],
  red: ['alert-triangle', 'trash-2', 'log-out', 'radio', 'youtube'],
};

/** The hue of an icon wherever it stands coloured. */
export const DUO = Object.fromEntries(
  Object.entries(iconsOf).flatMap(([hue, icons]) => icons.map((icon) => [icon, hue])),
) as Partial<Record<string, DuoHue>>;

/**
 * The own-key check keeps names such as "constructor" from finding something inherited. An
 * unlisted icon gets slate, the same answer as one listed under slate.
 */
export const duoHueOf = (icon: string): DuoHue => (Object.hasOwn(DUO, icon) && DUO[icon]) || 'slate';
