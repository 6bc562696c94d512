import { bodyOf, line } from './draw';
import { KIT_ICONS, type KitIconName } from './kitIcons';

/** Filled variants: the body in the ink, what lies on it cut out in the colour of the surface behind. */
const filled = [
  'bell',
  'book',
  'bookmark',
  'box',
  'camera',
  'card',
  'chat',
  'chats',
  'comment',
  'crown',
  'feed',
  'file',
  'flag',
  'game',
  'heart',
  'home',
  'image',
  'mappin',
  'mic',
  'moon',
  'palette',
  'pin',
  'receipt',
  'reel',
  'send',
  'shareArrow',
  'shield',
  'sparkle',
  'star',
  'sun',
  'tag',
  'ticket',
  'trophy',
  'user',
  'users',
  'video',
  'video2',
  'wallet',
  'zap',
] as const satisfies KitIconName[];

/** Lines that stand beside the body, not on it, keep the ink. */
const beside = new Set<KitIconName>([
  'bell',
  'chats',
  'flag',
  'mic',
  'sparkle',
  'sun',
  'trophy',
  'user',
  'users',
  'video',
  'pin',
]);

const fillIn = (name: KitIconName) => {
  const body = bodyOf(KIT_ICONS[name]);
  const rest = KIT_ICONS[name].slice(body.length);
  const face = body.replace('/>', ' fill="currentColor"/>');
  if (!rest || beside.has(name)) return face + rest;
  return `${face}<g stroke="CUTOUT">${rest.replaceAll('currentColor', 'CUTOUT')}</g>`;
};

/** A filled body with some lines beside it and some cut into it. */
const parts = (name: KitIconName, ink: string, cut: string) =>
  `${bodyOf(KIT_ICONS[name]).replace('/>', ' fill="currentColor"/>')}${line(ink)}<g stroke="CUTOUT">${line(cut)}</g>`;

export const KIT_ICONS_ON: Partial<Record<KitIconName, string>> = {
  ...Object.fromEntries(filled.map((name) => [name, fillIn(name)])),
  bag: parts('bag', 'M8.5 7.5V7a3.5 3.5 0 0 1 7 0v.5', 'M8.5 11.3a3.5 3.5 0 0 0 7 0'),
  briefcase: parts('briefcase', 'M8.5 7.5V6a2 2 0 0 1 2-2h3a2 2 0 0 1 2 2v1.5', 'M4 12.3c5 2.5 11 2.5 16 0'),
  cal: parts('cal', 'M8 3v3M16 3v3', 'M4 10.2h16'),
  lock: parts('lock', 'M8 10.3V7.8a4 4 0 0 1 8 0v2.5', 'M12 14.3v2.2'),
};
