/*
 * Draws the building blocks of the share page: filter chips, section headings, and blocks of item
 * rows. The pieces hold no state and fetch nothing: they take what they show as props and report
 * presses through callbacks. Block leaves the drawing of a row to its caller and adds the lines
 * between rows itself. The colours of a kind come from the theme by way of CATALOGUE, so the dot
 * on a chip matches the dots in its section.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { KitIcon } from '@/kit/icons/KitIcon';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { Hair } from '@/kit/rows/Hair';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import type { KindKey } from '@/kit/theme/kindColors';
import { useTheme } from '@/kit/theme/useTheme';
import { KIND_ICONS } from '@/shell/create/createKinds';
import { useKindColor } from '@/shell/create/useKindColor';

import { CATALOGUE, type CatalogueItem } from './catalogue';

/**
 * On a selected chip the dot turns white, since the chip is then filled with the primary colour.
 * The kind's colours may be undefined, and the dot then has no fill.
 */
function KindDot({ kind, onSelected }: { kind: KindKey; onSelected?: boolean }) {
  const colour = useKindColor(kind);
  return <View style={[styles.dot, { backgroundColor: onSelected ? '#FFFFFF' : colour?.ink }]} />;
}

interface FilterChipProps {
  label: string;
  on: boolean;
  /**
   * Left out on the chip for all kinds, which has no colour of its own.
   */
  dot?: KindKey;
  onPress: () => void;
}

/** Shows one kind alone. */
export function FilterChip({ label, on, dot, onPress }: FilterChipProps) {
  const { c } = useTheme();
  // A theme without soft shadows says "none", and the style is then left out altogether.
  const shadow = c.shadow.soft === 'none' ? null : { boxShadow: c.shadow.soft };
  return (
    <Press
      role="tab"
      aria-selected={on}
      onPress={onPress}
      style={[styles.chip, on ? { backgroundColor: c.primarySolid } : [{ backgroundColor: c.sheet }, shadow]]}
    >
      {dot ? <KindDot kind={dot} onSelected={on} /> : null}
      <Text numberOfLines={1} style={[typeStyle('type'), { color: on ? '#FFFFFF' : c.ink }]}>
        {label}
      </Text>
    </Press>
  );
}

/**
 * The count is tested against undefined, so a count of 0 would still be shown, while a heading
 * that gets none shows the text alone.
 */
export function Heading({ text, count, dot }: { text: string; count?: number; dot?: KindKey }) {
  const { c } = useTheme();
  return (
    <View role="heading" style={styles.heading}>
      {dot ? <KindDot kind={dot} /> : null}
      <Text style={[typeStyle('name'), { color: c.ink }]}>{text}</Text>
      {count === undefined ? null : <Text style={[typeStyle('meta'), { color: c.meta }]}>{count}</Text>}
    </View>
  );
}

interface BlockProps {
  items: readonly CatalogueItem[];
  render: (item: CatalogueItem) => ReactNode;
}

/**
 * The key joins kind and id, so two items of different kinds may share an id. A line is drawn
 * above each row but the first. Its inset of 76 is the row's side padding of 14, the picture's 48
 * and the gap of 14, so it starts where the words do.
 */
export function Block({ items, render }: BlockProps) {
  const { c } = useTheme();
  return (
    <View style={[styles.block, { backgroundColor: c.sheet }]}>
      {items.map((item, at) => (
        <Fragment key={`${item.kind} ${item.id}`}>
          {at > 0 ? <Hair inset={76} /> : null}
          {render(item)}
        </Fragment>
      ))}
    </View>
  );
}

interface ItemRowProps {
  item: CatalogueItem;
  kindWord: string;
  onPress: () => void;
}

export function ItemRow({ item: { kind, title, meta, image }, kindWord, onPress }: ItemRowProps) {
  const { c } = useTheme();
  // The catalogue decides the colour, which need not bear the name of the kind: a tournament takes
  // the colour and icon of a challenge, while kindWord still names it a tournament.
  const { colour } = CATALOGUE[kind];
  const colours = useKindColor(colour);
  // The fallback has the size and corners of the picture, so rows line up with or without one. The
  // dot and the kind's word stay even when the item has no facts to show.
  return (
    <Press feel="row" role="button" onPress={onPress} style={styles.row}>
      <Img
        uri={image}
        w={48}
        h={48}
        style={styles.picture}
        fallback={
          <View style={[styles.picture, styles.centre, { backgroundColor: colours?.tint }]}>
            <KitIcon name={KIND_ICONS[colour]} size={22} color={colours?.ink} />
          </View>
        }
      />
      <View style={styles.words}>
        <Text numberOfLines={2} style={[typeStyle('row'), { color: c.ink }]}>
          {title}
        </Text>
        <View style={styles.line}>
          <KindDot kind={colour} />
          <Text numberOfLines={1} style={[typeStyle('rowSub'), styles.grow, { color: c.meta }]}>
            {meta ? `${kindWord} · ${meta}` : kindWord}
          </Text>
        </View>
      </View>
      <KitIcon name="chev" size="s" color={c.ink3} />
    </Press>
  );
}

/**
 * A radius of half the height makes the dot a circle and the chip a pill. The minWidth of 0 lets
 * long titles and facts shrink within the row instead of pushing the arrow out.
 */
const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    height: 40,
    paddingHorizontal: 15,
    borderRadius: 20,
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 24, marginBottom: 10 },
  block: { borderRadius: 24, borderCurve: 'continuous', overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 12, paddingHorizontal: 14 },
  picture: { width: 48, height: 48, borderRadius: 12 },
  centre: { alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0, gap: 3 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  grow: { flex: 1, minWidth: 0 },
});
