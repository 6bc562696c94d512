import { font, type FontFace } from '../theme/font';

export interface TypeSpec {
  weight: FontFace;
  size: number;
  line: number;
  tracking: number;
}

const type = (weight: FontFace, size: number, line: number, tracking = 0): TypeSpec => ({
  weight,
  size,
  line,
  tracking,
});

/** The named text roles of lists, cards, forms and bars. */
export const typeScale = {
  // Lists
  row: type('semibold', 16, 21),
  rowUnread: type('bold', 16, 21),
  rowTight: type('semibold', 15, 20),
  rowTitle: type('semibold', 16.5, 22),
  rowSub: type('regular', 14, 18),
  rowMeta: type('regular', 14, 18),
  item: type('medium', 15, 20),
  itemStrong: type('bold', 15, 20),
  menu: type('medium', 16, 21),
  name: type('bold', 16, 21),
  type: type('semibold', 14, 18),
  time: type('medium', 12, 16),
  count: type('bold', 13, 17),
  badge: type('bold', 11, 14),
  // Small print
  meta: type('regular', 14, 18),
  metaTight: type('regular', 13, 17),
  metaSm: type('medium', 12, 16),
  micro: type('semibold', 11, 14, 0.2),
  caption: type('regular', 12, 16),
  note: type('medium', 13, 18),
  // Running text
  body: type('regular', 15.5, 22),
  comment: type('regular', 15.5, 22),
  bubble: type('regular', 15, 21),
  bubbleTime: type('medium', 11, 14),
  story: type('medium', 17, 25),
  // Heads
  hero: type('extrabold', 30, 36, -0.6),
  title: type('bold', 20, 25, -0.3),
  header: type('bold', 18, 23, -0.2),
  headerSub: type('medium', 13, 17),
  heading: type('bold', 17, 22, -0.2),
  section: type('bold', 17, 22, -0.2),
  cardTitle: type('bold', 17, 22, -0.2),
  banner: type('medium', 15, 21),
  sheetSub: type('regular', 15, 21),
  kick: type('bold', 12, 16, 0.6),
  day: type('bold', 12, 16, 0.4),
  event: type('medium', 13, 17),
  // Forms and controls
  field: type('medium', 16, 21),
  label: type('medium', 13, 17),
  value: type('semibold', 16, 21),
  chip: type('semibold', 14, 18),
  pill: type('semibold', 13, 17),
  mini: type('semibold', 14, 18),
  slot: type('semibold', 15, 19),
  slotSmall: type('medium', 12, 15),
  tab: type('semibold', 11.5, 15),
  tabs: type('bold', 17, 22, -0.2),
  // Figures
  price: type('bold', 17, 22, -0.2),
  money: type('extrabold', 30, 36, -0.8),
  total: type('bold', 18, 24, -0.3),
  stat: type('extrabold', 24, 28, -0.6),
  statLabel: type('medium', 13, 17),
} as const satisfies Record<string, TypeSpec>;

export type TypeRole = keyof typeof typeScale;

/** Roles whose tracking is meant for the design tools alone. */
const untracked: ReadonlySet<TypeRole> = new Set(['micro', 'kick', 'day']);

export function typeStyle(role: TypeRole) {
  const { weight, size, line, tracking } = typeScale[role];
  return {
    fontFamily: font.rn[weight],
    fontSize: size,
    lineHeight: line,
    letterSpacing: untracked.has(role) ? 0 : tracking,
  };
}
