/*
 * Builds the small lines under a card's title: its kind and facts, its time or subtitle with the
 * price, and the prize. The lines divide the facts between them so that none is told twice: an
 * event's time is left to the meta line, and a group's price to the fact line. A locked card loses
 * its facts and price and keeps at most its subtitle.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { WhatsOnCard } from '@/contract/whatsOn';
import { dayCount } from '@/core/format/dayCount';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { byCode } from '@/strings/byCode';
import { capitalised } from '@/strings/capitalised';

import { dayMonth } from '../words/clock';
import { factWords } from '../words/factWords';
import { kindIcon } from '../words/kindIcon';
import { priceWords } from '../words/priceWords';
import { useWords } from '../words/useWords';
import { timeLine } from '../words/whenWords';
import { type Words } from '../words/Words';

/**
 * From seven days on the date itself is given; nearer than that a word does. Zero or fewer days
 * give today's word, one gives tomorrow's, and two to six the week's, so a deal closing in three
 * days is said to end this week. The word is lowercased because it stands inside a sentence.
 */
function dealEnd(words: Words, closesAt: string, hindi: boolean) {
  const days = dayCount(closesAt, words.asOf);
  if (days >= 7) return words.endsOn(dayMonth(closesAt, hindi));
  return words.endsOn(words.days[days <= 0 ? 'today' : days === 1 ? 'tomorrow' : 'week'].toLowerCase());
}

const Line = ({ children }: { children: ReactNode }) => (
  <Text variant="m" numberOfLines={1} style={styles.line}>
    {children}
  </Text>
);

/**
 * The cases run from narrow to general: a locked card first, then a deal with two prices, then the
 * rest. A deal lacking either amount, or with an amount of zero, goes on to the general line.
 */
export function MetaLine({ card }: { card: WhatsOnCard }) {
  const { c } = useTheme();
  const { words, hindi } = useWords();
  const { type, subtitle, closesAt } = card;
  const { pricePaise, mrpPaise, unit } = card.price;
  if (card.locked) return subtitle ? <Line>{subtitle}</Line> : null;
  if (type === 'deals' && mrpPaise && pricePaise)
    return (
      <Line>
        <Text weight="bold">{rupees(pricePaise)}</Text>
        {mrpPaise > pricePaise && ' '}
        {mrpPaise > pricePaise && (
          <Text tone="meta" style={styles.struck}>
            {rupees(mrpPaise)}
          </Text>
        )}
        {closesAt && ` · ${dealEnd(words, closesAt, hindi)}`}
      </Line>
    );
  // A job shows its subtitle even when that is empty, and never a time. A deal without a subtitle
  // falls back to the time line, as other kinds use it.
  const lead =
    type === 'jobs' || (type === 'deals' && subtitle) ? subtitle : capitalised(timeLine(words, card, hindi));
  // Jobs show no price here. For group access the fact line already carries the price words beside
  // a lock.
  const price = type === 'jobs' || card.access.group ? null : priceWords(words, card);
  // A long place is cut off before the price is.
  return (
    <View style={[styles.line, styles.joined]}>
      <Text variant="m" numberOfLines={1} style={styles.shrinks}>
        {lead}
      </Text>
      {price && (
        <Text variant="m" numberOfLines={1} style={styles.price}>
          {lead ? '\u00A0· ' : ''}
          <Text weight="bold" style={{ color: price.free ? c.mint.ink : c.ink2 }}>
            {unit === 'per_squad' && !card.price.free ? words.perSquad(price.text) : price.text}
          </Text>
        </Text>
      )}
    </View>
  );
}

/**
 * Kind and facts may each be missing, and the dot is put in just when both are there. Group access
 * adds a second line with its price words.
 */
export function FactLine({ card }: { card: WhatsOnCard }) {
  const { c } = useTheme();
  const { words, hindi } = useWords();
  if (card.locked) return null;
  const kind = byCode(words.kindWord, card.subKind);
  // The line below tells an event's only fact to the minute: here it would be rounded.
  const isToldBelow = card.type === 'events';
  const facts = isToldBelow ? '' : dotted(...factWords(words, card, hindi));
  return (
    <>
      <View style={[styles.line, styles.row]}>
        <KitIcon name={kindIcon(card)} size="xs" color={c.primary} />
        <Text variant="m" numberOfLines={1} style={styles.shrinks}>
          <Text tone="muted" weight="bold">
            {kind}
          </Text>
          {kind && facts ? ` · ${facts}` : facts}
        </Text>
      </View>
      {card.access.group && (
        <View style={[styles.line, styles.row]}>
          <KitIcon name="lock" size="xs" color={c.primary} />
          <Text variant="m" weight="bold" numberOfLines={1} style={styles.shrinks}>
            {priceWords(words, card)?.text}
          </Text>
        </View>
      )}
    </>
  );
}

/**
 * The first part becomes the gold tag and the others a plain line. From "₹5,000 pool · 3 winners"
 * the tag gets prizePool("₹5,000") and the line reads "3 winners".
 */
export function PrizeRow({ prize }: { prize: string }) {
  const { prizePool } = useStrings().whatsOn;
  const [first = '', ...tail] = prize.split(' · ');
  // Strips a closing "pool" in either case, as a whole word, since prizePool words it again in the
  // reader's language. If nothing was stripped, amount equals first and the text is shown as it
  // came.
  const amount = first.replace(/\s*\bpool$/i, '');
  return (
    <View style={[styles.row, styles.prize]}>
      <Tag tone="gold" icon="trophy" label={amount === first ? first : prizePool(amount)} />
      {tail.length > 0 && (
        <Text variant="m" numberOfLines={1} style={styles.shrinks}>
          {dotted(...tail)}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { marginTop: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  joined: { flexDirection: 'row' },
  shrinks: { flexShrink: 1 },
  price: { flexShrink: 0 },
  struck: { textDecorationLine: 'line-through' },
  prize: { marginTop: 8, gap: 8 },
});
