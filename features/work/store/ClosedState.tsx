/*
 * Explains why a creator takes no orders: either a pause, or a month whose places are all taken.
 * `ClosedCard` holds both texts and chooses by `paused`. `ClosedState` sets a style's name and
 * line above that card and passes its other props on unchanged, so a storefront can show the card
 * alone and a style's page the whole.
 */
import { StyleSheet, View } from 'react-native';

import { indiaDate } from '@/contract/agreed/indiaDates';
import { useTimely } from '@/core/clock/useTimely';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Tag } from '@/kit/marks/Tag';
import { CreatorAvatar } from '@/kit/people/CreatorAvatar';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { dayLabel } from '../workDays';
import { thisAndNextMonth } from './takesOrders';

interface ClosedCardProps {
  creator: string;
  avatarKey: string | null;
  /** The creator is away; otherwise the month's places are taken. */
  paused: boolean;
  /**
   * Read only while paused. Without a day the card falls back to a general line.
   */
  until?: string | null;
  /**
   * Also read only while paused; it is shown in quotes before the closing line, which stands alone
   * when there is no note.
   */
  note?: string | null;
  /** Places a month. */
  all: number;
}

/** Why nothing can be ordered now. */
export function ClosedCard({ creator, avatarKey, paused, until, note, all }: ClosedCardProps) {
  const {
    community: { mto: words },
    work,
  } = useStrings();
  const first = firstName(creator);
  // Only the full month needs the date, but the hook has to run before the early return, as the
  // order of hooks may not change between renders.
  const today = useTimely(indiaDate);
  if (paused)
    return (
      <Card style={styles.close}>
        <View style={styles.row}>
          <CreatorAvatar name={creator} uri={publicAssetUrl(avatarKey)} size={46} />
          <View style={styles.words}>
            <Text style={typeStyle('row')}>{words.notTaking(first)}</Text>
            <Text variant="m">{until ? work.p21mto.pausedTill(dayLabel(until)) : words.pausedMeta}</Text>
          </View>
        </View>
        <Text variant="m">{note ? `“${note}” ${words.carryOn}` : words.carryOn}</Text>
      </Card>
    );
  const [month, next] = thisAndNextMonth(today);
  // The card does no counting: the bar is fixed at 1 and the label gets `all` twice, so 5 places
  // read as slotsOf(5, 5). It may therefore be shown unpaused only when the month really is full.
  return (
    <Card>
      <View style={styles.row}>
        <Text style={[typeStyle('row'), styles.words]}>{words.monthFull(month)}</Text>
        <Tag tone="danger" label={words.slotsOf(all, all)} />
      </View>
      <ProgressBar value={1} tone="scarce" accessibilityLabel={words.slotsOf(all, all)} />
      <Text variant="m">{words.fullWhy(first, all, next)}</Text>
    </Card>
  );
}

interface ClosedStateProps extends ClosedCardProps {
  name: string;
  line: string;
}

/** The head of a style's page and, in place of the way to order, why there is none. */
export const ClosedState = ({ name, line, ...closed }: ClosedStateProps) => (
  <View style={styles.state}>
    <View style={styles.head}>
      <Text role="heading" variant="title">
        {name}
      </Text>
      <Text variant="m">{line}</Text>
    </View>
    <ClosedCard {...closed} />
  </View>
);

const styles = StyleSheet.create({
  state: { gap: 16 },
  head: { gap: 4 },
  close: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
