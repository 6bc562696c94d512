/*
 * Draws what stands on the screen while a link is being read: a close button, the address, and two
 * cards of grey bars in the rough shape of an item. The two cards take no props, as nothing is
 * known of the item yet. The parts are exported singly as well, and Share21 stacks them in order.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Skeleton } from '@/kit/states/Skeleton';
import { Text } from '@/kit/text/Text';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';
import { TopButton } from '@/kit/buttons/TopButton';

export interface Share21Props {
  onHeaderX: () => void;
  /** The address that is being opened. */
  mPart: string;
}

const useTexts = () => useStrings().convDiscover.share21;

/**
 * The empty view takes the rest of the row and so keeps the button at its start.
 */
export const Share21Block1 = ({ onHeaderX }: Pick<Share21Props, 'onHeaderX'>) => (
  <View style={styles.top}>
    <TopButton kitIcon="x" label={useTexts().labelClose} onPress={onHeaderX} />
    <View style={styles.fill} />
  </View>
);

/**
 * The address is cut to one line. A label replaces it for screen readers; without one, they get
 * the visible text.
 */
export function Share21Block2({ mPart, label }: Pick<Share21Props, 'mPart'> & { label?: string }) {
  const { c } = useTheme();
  return (
    <Text numberOfLines={1} aria-label={label} style={[styles.address, { color: c.meta }]}>
      {fmt(useTexts().mOpening0, mPart)}
    </Text>
  );
}

/**
 * A plain function and not a component, called inside the JSX. The maxWidth lets a bar of 231
 * shrink where the card is narrower.
 */
const bar = (width: number | '100%', height = 12) => <Skeleton style={{ width, maxWidth: '100%', height }} />;

export const Share21Card = () => (
  <Card kind="bare" style={styles.card}>
    <Skeleton style={styles.cover} />
    <View style={styles.body}>
      {bar(231, 18)}
      {bar(181.5)}
      <View style={styles.person}>
        <Skeleton style={styles.photo} />
        <View style={styles.lines}>
          {bar('100%')}
          {bar(155.09)}
        </View>
      </View>
    </View>
  </Card>
);

/**
 * second comes after card in the style list, adding padding and a top margin to the shared corner
 * radius.
 */
export const Share21Card2 = () => (
  <Card style={[styles.card, styles.second]}>
    {bar('100%')}
    {bar('100%')}
    {bar(181.5)}
  </Card>
);

/** While a link is read. */
export const Share21 = (props: Share21Props) => (
  <View>
    <Share21Block1 {...props} />
    <Share21Block2 {...props} />
    <Share21Card />
    <Share21Card2 />
  </View>
);

/**
 * photo is a circle because its radius of 20 is half its side of 40; keep that ratio when changing
 * the size.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 6 },
  address: { fontSize: fs.meta, lineHeight: lh.meta, textAlign: 'center', marginBottom: 12 },
  card: { borderRadius: 18 },
  second: { padding: 14, marginTop: 12 },
  cover: { height: 200, borderRadius: 0 },
  body: { padding: 14, gap: 12 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  photo: { width: 40, height: 40, borderRadius: 20 },
  lines: { flex: 1, gap: 8 },
});
