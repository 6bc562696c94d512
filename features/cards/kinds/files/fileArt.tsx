/*
 * Draws the pictures that stand above file cards, each with a lower height when `compact` is set.
 * Some are built from plain views, others from SVG strings that `drawing` and `times` put
 * together. Shapes that need no theme colour are built once when the module loads; Staff adds its
 * colours while rendering.
 */
import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { KitIcon } from '@/kit/icons/KitIcon';
import { SvgDrawing } from '@/kit/icons/SvgDrawing';
import { Grad } from '@/kit/pictures/Grad';
import { useTheme } from '@/kit/theme/useTheme';

import { HUB_PAD } from '../../frame/pads';
import { HubBand } from '../../kit/pictures/HubBand';

interface ArtProps {
  compact: boolean;
}

const WHITE = '#FFFFFF';

/**
 * The shapes are placed on a canvas of 360 by 100 units. 'meet' scales the whole canvas into the
 * space and may leave margins, while 'slice' fills the space and may crop. `shapes` goes in as raw
 * markup, so it must be valid SVG.
 */
const drawing = (fit: 'meet' | 'slice', shapes: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 100" preserveAspectRatio="xMidYMid ${fit}">${shapes}</svg>`;

/**
 * Joins `count` pieces of markup without a separator, counting from 0.
 */
const times = (count: number, shape: (at: number) => string) =>
  Array.from({ length: count }, (_, at) => shape(at)).join('');

/** Opacity, width and indent. */
const CODE_LINES = [
  [0.9, '38%', 0],
  [0.55, '62%', 14],
  [0.55, '48%', 14],
  [0.85, '30%', 0],
  [0.5, '70%', 14],
  [0.5, '40%', 28],
  [0.85, '20%', 0],
] as const;

/**
 * A line's width is also its React key, so the widths in CODE_LINES must stay distinct.
 */
export function Code({ compact }: ArtProps) {
  // The icon takes half of this: 48 at full size, 39 when compact.
  const height = compact ? 78 : 96;
  return (
    <HubBand height={height}>
      <View style={styles.code}>
        {CODE_LINES.map(([opacity, width, marginLeft]) => (
          <View key={width} style={[styles.codeLine, { opacity, width, marginLeft }]} />
        ))}
      </View>
      <KitIcon name="code" size={Math.round(height / 2)} color={WHITE} cut="none" style={styles.codeMark} />
    </HubBand>
  );
}

/**
 * Upright lines at x = 0, 20 … 340 and level lines at y = 0, 20 … 80. Each piece starts with an
 * absolute move, so they can be joined into one path.
 */
const SQUARES = times(18, (at) => `M${at * 20} 0V100`) + times(5, (at) => `M0 ${at * 20}H360`);
/**
 * The first curve ends at 180,50, where the dot is centred, and `S` carries on from there without
 * a kink. 'slice' lets the grid cover the band at any width.
 */
const PATTERN = drawing(
  'slice',
  `<path d="${SQUARES}" stroke="${WHITE}" stroke-opacity="0.25"/>
  <path d="M60 80 C90 10 140 10 180 50 S270 90 300 20" fill="none" stroke="${WHITE}" stroke-width="3.5" stroke-linecap="round"/>
  <circle cx="180" cy="50" r="6" fill="${WHITE}"/>`,
);

export function Grid({ compact }: ArtProps) {
  const height = compact ? 80 : 100;
  return (
    <HubBand height={height}>
      <View style={StyleSheet.absoluteFill}>
        <SvgDrawing document={PATTERN} width="100%" height={height} />
      </View>
    </HubBand>
  );
}

/**
 * The angle is also the key of its sheet, so two sheets cannot share one.
 */
const SHEETS = [
  { rotate: '-6deg', lines: ['100%', '70%', '100%', '60%', '90%'] },
  { rotate: '3deg', lines: ['90%', '100%', '55%', '100%', '70%'] },
] as const;

/**
 * Line widths repeat within a sheet, so the lines are keyed by index.
 */
export const Pages = ({ compact }: ArtProps) => (
  <HubBand height={compact ? 90 : 110}>
    <View style={styles.centre}>
      {SHEETS.map(({ rotate, lines }) => (
        <View key={rotate} style={[styles.page, { transform: [{ rotate }] }]}>
          {lines.map((width, at) => (
            <View key={at} style={[styles.pageLine, { width }]} />
          ))}
        </View>
      ))}
    </View>
  </HubBand>
);

/**
 * Two staves of five lines, 7 units apart: the first at y = 8, 15, 22, 29 and 36, the second from
 * 52 to 80.
 */
const STAVES = [8, 52].map((top) => times(5, (at) => `M14 ${top + at * 7}H346`)).join('');
/**
 * Centre of each note head as x and y. The first seven lie on the upper staff, the last five on
 * the lower.
 */
const NOTES = [
  [50, 30],
  [90, 22],
  [130, 36],
  [170, 16],
  [210, 28],
  [250, 22],
  [290, 38],
  [60, 74],
  [110, 66],
  [160, 80],
  [220, 70],
  [280, 62],
] as const;
/**
 * The heads have no fill of their own; they take it from the group that Staff wraps around them.
 */
const HEADS = NOTES.map(([x, y]) => `<ellipse cx="${x}" cy="${y}" rx="5.2" ry="3.8"/>`).join('');
/**
 * A stem starts 5 units right of the centre, just inside the head's radius of 5.2, and rises 20:
 * the note at 50,30 gives M55 30v-20.
 */
const STEMS = NOTES.map(([x, y]) => `M${x + 5} ${y}v-20`).join('');

/**
 * The markup is rebuilt on render because its ink and accent come from the theme and chat colours.
 * 'meet' keeps every note in view where 'slice' could cut some off.
 */
export function Staff({ compact }: ArtProps) {
  const { c } = useTheme();
  const { tint, accent } = useChatColours();
  const music = `<path d="${STAVES}" stroke="${c.ink}" stroke-opacity="0.4"/><g fill="${accent}">${HEADS}</g><path d="${STEMS}" stroke="${accent}" stroke-width="1.6"/>`;
  return (
    <View style={styles.staff}>
      <Grad colors={[tint, c.sheet]} angle={180} />
      <View>
        <SvgDrawing document={drawing('meet', music)} width="100%" height={compact ? 84 : 100} />
      </View>
    </View>
  );
}

/**
 * Places in the grid of sixteen, counted from 0 row by row with four to a row: 5 is the second
 * cell of the second row.
 */
const BRIGHT_CELLS = new Set([0, 3, 5, 9, 11, 12]);

export function Cells({ compact }: ArtProps) {
  // Four cells and the three gaps of 5 between them make the grid's width, 56 * 4 + 15 = 239, or
  // 191 when compact. Any narrower and the fourth cell would wrap. A cell is a quarter as high as
  // it is wide.
  const width = compact ? 44 : 56;
  return (
    <HubBand height={compact ? 70 : 92}>
      <View style={styles.centre}>
        <View style={[styles.cells, { width: width * 4 + 15 }]}>
          {Array.from({ length: 16 }, (_, at) => (
            <View
              key={at}
              style={[styles.cell, { width, height: width / 4, opacity: BRIGHT_CELLS.has(at) ? 0.28 : 0.14 }]}
            />
          ))}
        </View>
      </View>
    </HubBand>
  );
}

/**
 * The code lines are positioned absolutely and take no room in the band, so `marginLeft: 'auto'`
 * can push the icon to the far side. Their `right: 120` keeps them clear of it.
 */
const styles = StyleSheet.create({
  code: { position: 'absolute', top: 6, left: 18, right: 120, opacity: 0.9 },
  codeLine: { height: 6, marginTop: 7, borderRadius: 3, backgroundColor: WHITE },
  codeMark: { marginLeft: 'auto', marginRight: 18 - HUB_PAD },
  centre: { flex: 1, flexDirection: 'row', justifyContent: 'center', gap: 10 },
  page: {
    width: 56,
    height: 72,
    padding: 8,
    paddingTop: 14,
    gap: 5,
    borderRadius: 7,
    backgroundColor: WHITE,
  },
  pageLine: { height: 4, borderRadius: 2, backgroundColor: 'rgba(13,17,28,0.14)' },
  staff: { paddingVertical: 10, overflow: 'hidden' },
  cells: { flexDirection: 'row', flexWrap: 'wrap', gap: 5 },
  cell: { borderRadius: 4, backgroundColor: WHITE },
});
