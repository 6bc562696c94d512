/*
 * Draws a short set of communities as a coloured card for the current one and a plain list for the
 * others, with an optional last row for starting a new one. The items arrive with their texts and
 * counts ready, so the parts here only arrange them and choose colours. Every press on a community
 * goes to the same `onPick` with its id, the current one included.
 */
import { StyleSheet, View } from 'react-native';

import type { HueKey } from '@/contract/hue';
import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Count } from '@/kit/marks/Count';
import { Avatar } from '@/kit/people/Avatar';
import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { radius } from '@/kit/theme/sizes';
import { usePaletteFor, useTheme } from '@/kit/theme/useTheme';

import { TickDisc } from './TickDisc';

export interface SwitchItem {
  id: string;
  name: string;
  avatarUri: string | null;
  hue: HueKey | null;
  niche?: NicheKey | null;
  /**
   * The ready second line. The other rows show it as it is, while the current card puts it inside
   * a longer phrase.
   */
  meta: string;
  unread: number;
  /** My next pass there. */
  next?: string;
}

interface ItemProps {
  item: SwitchItem;
  onPick: (communityId: string) => void;
}

/**
 * Shared by the card and the rows, so that a community's face keeps its size and shape when it
 * moves from one to the other.
 */
const Face = ({ item: { name, avatarUri, hue, niche } }: Pick<ItemProps, 'item'>) => (
  <Avatar primary shape="disc" size={48} name={name} uri={avatarUri} hue={hue} niche={niche} />
);

/**
 * Stays pressable although its community is already open: `onPick` gets the current id, which the
 * switcher answers by closing without going anywhere.
 */
function CurrentCard({ item, onPick }: ItemProps) {
  const { c } = useTheme();
  // The same phrase is shown on the card and read out after the name, so what is seen and what is
  // heard stay alike.
  const here = useStrings().forms.switcher.here(item.meta);
  return (
    <Press
      feel="wide"
      role="button"
      aria-label={`${item.name}, ${here}`}
      accessibilityState={{ selected: true }}
      onPress={() => onPick(item.id)}
      style={[styles.current, { boxShadow: c.shadow.select }]}
    >
      <Grad colors={c.select} angle={180} radius={radius.lg} />
      <View style={styles.halo}>
        <Face item={item} />
      </View>
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.name}>
          {item.name}
        </Text>
        <Text numberOfLines={2} style={styles.line}>
          {here}
        </Text>
        {item.next ? (
          <Text numberOfLines={1} style={styles.line}>
            {item.next}
          </Text>
        ) : null}
      </View>
      <TickDisc fill="#FFFFFF" ink={c.primarySolid} />
    </Press>
  );
}

function OtherRow({ item, onPick }: ItemProps) {
  const { c, isDark } = useTheme();
  // Colours the unread count by the community's own hue. The line about the next pass uses the
  // page's theme instead.
  const own = usePaletteFor(item.hue);
  const { id, name, meta, next, unread } = item;
  // Gives null for a missing or empty text, so a community without a pass has one line under its
  // name and no blank second one.
  const line = (words: string | undefined, color: string) =>
    words ? (
      <Text numberOfLines={1} style={[typeStyle('rowSub'), { color }]}>
        {words}
      </Text>
    ) : null;
  return (
    <Row
      accessibilityLabel={name}
      leading={<Face item={item} />}
      title={name}
      meta={
        <>
          {line(meta, c.meta)}
          {line(next, c.primaryStrong)}
        </>
      }
      right={
        <>
          {unread > 0 ? <Count n={unread} color={own.primarySolid} /> : null}
          <View style={[styles.ring, { borderColor: isDark ? '#3A4256' : '#D7DBE4' }]} />
        </>
      }
      onPress={() => onPick(id)}
    />
  );
}

/**
 * The small button and the row around it have the same handler, so a press beside the button
 * starts a community too.
 */
function StartRow({ onStart }: { onStart: () => void }) {
  const { c } = useTheme();
  const { startAnother, newTopic, start } = useStrings().forms.switcher;
  return (
    <Row
      leading={
        <View style={[styles.plus, { backgroundColor: c.primarySoft }]}>
          <KitIcon name="plus" color={c.primaryStrong} />
        </View>
      }
      title={startAnother}
      meta={newTopic}
      right={<Button variant="mini" miniTone="p" title={start} onPress={onStart} />}
      onPress={onStart}
    />
  );
}

interface SwitchRowsProps extends Pick<ItemProps, 'onPick'> {
  items: readonly SwitchItem[];
  currentId: string;
  /**
   * Leaving it out removes the start row, and with no other communities the whole list card goes
   * as well.
   */
  onStart?: () => void;
}

/** A few communities: the open one on a card of its own, the others below. */
export function SwitchRows({ items, currentId, onPick, onStart }: SwitchRowsProps) {
  // Undefined when the current id is not among the items. Then there is no coloured card, and
  // `others` holds every item.
  const current = items.find(({ id }) => id === currentId);
  // Compares the objects and not their ids. That works because `find` returns the very element of
  // `items`, so exactly that one is left out.
  const others = items.filter((item) => item !== current);
  // Returns null instead of an empty view, which would still count as a child and take up a gap in
  // the parent's column.
  if (items.length === 0 && !onStart) return null;
  return (
    <View style={styles.cards}>
      {current ? <CurrentCard item={current} onPick={onPick} /> : null}
      {others.length > 0 || onStart ? (
        <Card kind="list" divided>
          {others.map((item) => (
            <OtherRow key={item.id} item={item} onPick={onPick} />
          ))}
          {onStart ? <StartRow onStart={onStart} /> : null}
        </Card>
      ) : null}
    </View>
  );
}

/**
 * The white of `name` and `line` is fixed because they stand on the gradient, in light and dark
 * alike. Sizes go together: `ring` is as wide as the tick disc, 22, and `plus` as wide as a face,
 * 48. `halo` has half of that, 24, as its radius, which makes it a circle around the face.
 */
const styles = StyleSheet.create({
  cards: { gap: 12 },
  current: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14, borderRadius: radius.lg },
  halo: { borderRadius: 24, boxShadow: '0 0 0 2px rgba(255,255,255,0.7)' },
  words: { flex: 1, minWidth: 0, gap: 2 },
  name: { ...typeStyle('name'), color: '#FFFFFF' },
  line: { ...typeStyle('rowSub'), color: 'rgba(255,255,255,0.85)' },
  ring: { width: 22, height: 22, borderRadius: 11, borderWidth: 2 },
  plus: { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
});
