/*
 * Draws one quote as a chat bubble: a tinted head with version and price, then the lines from
 * quoteFacts, the note if it has text, and the time. RequestThread puts it in place of an event's
 * own line when it finds the quote that the event refers to. Which side it sits on comes from `me`
 * alone.
 */
import { StyleSheet, View } from 'react-native';

import type { WorkQuote } from '@/contract/workRequests';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { quoteFacts } from './quoteFacts';
import { clock } from './workTimes';

/** A price among the messages. */
export function QuoteBubble({ q, me = false }: { q: WorkQuote; me?: boolean }) {
  const { c } = useTheme();
  const strings = useStrings();
  // `quote` in the strings is the group of labels; the quote itself is `q`.
  const { quote: words } = strings.work;
  return (
    <View style={[styles.bubble, me ? styles.mine : styles.theirs, { backgroundColor: c.sheet }]}>
      <View style={[styles.head, { backgroundColor: c.primarySoft }]}>
        <KitIcon name="receipt" size="s" color={c.primaryStrong} />
        <Text weight="bold" style={[styles.grow, { color: c.primaryStrong }]}>
          {words.version(q.version)}
        </Text>
        <Text weight="bold" style={{ color: c.primaryStrong }}>
          {rupees(q.pricePaise)}
        </Text>
      </View>
      <View style={styles.facts}>
        {quoteFacts(strings, q).map(({ label, value }) => (
          <View key={label} style={styles.fact}>
            <Text variant="m" style={styles.grow}>
              {label}
            </Text>
            <Text variant="m" tone="ink" weight="semibold" style={{ color: c.ink }}>
              {value}
            </Text>
          </View>
        ))}
        {q.note ? <Text>{q.note}</Text> : null}
        <Text variant="caption" tone="meta" style={styles.time}>
          {clock(q.createdAt)}
        </Text>
      </View>
    </View>
  );
}

/**
 * Hidden overflow clips the tinted head to the rounded corners, which it would otherwise cover
 * with square ones. The tighter corner of 6 is on the side that the bubble leans to. `minWidth: 0`
 * lets a long label shrink instead of pushing its value out.
 */
const styles = StyleSheet.create({
  bubble: { width: 268, maxWidth: '100%', borderRadius: 18, overflow: 'hidden' },
  mine: { alignSelf: 'flex-end', borderBottomRightRadius: 6 },
  theirs: { alignSelf: 'flex-start', borderBottomLeftRadius: 6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 10, paddingHorizontal: 12 },
  facts: { gap: 6, padding: 12 },
  fact: { flexDirection: 'row', gap: 8 },
  grow: { flex: 1, minWidth: 0 },
  time: { alignSelf: 'flex-end' },
});
