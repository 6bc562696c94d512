/*
 * Lays out one quote in full: the price as a heading, the facts from quoteFacts as bill lines,
 * then what it includes and its note. The line under the price is the last day to accept if the
 * quote has one, else its version. A tag appears once the quote is no longer open, in mint if it
 * was approved and soft for other states.
 */
import { StyleSheet, View } from 'react-native';

import type { WorkQuote } from '@/contract/workRequests';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';

import { BillLine } from '../pieces/BillLine';
import { quoteFacts } from './quoteFacts';
import { ymd } from './workTimes';

/** A price with all that it promises. */
export function QuoteCard({ q }: { q: WorkQuote }) {
  const strings = useStrings();
  const { quote: words } = strings.work;
  return (
    <Card kind="list" divided>
      <View style={styles.head}>
        <View style={styles.words}>
          <Text role="heading" variant="title">
            {rupees(q.pricePaise)}
          </Text>
          <Text variant="m">
            {q.openUntil ? words.openUntil(ymd(q.openUntil)) : words.version(q.version)}
          </Text>
        </View>
        {q.state === 'open' ? null : (
          <Tag label={words.state[q.state]} tone={q.state === 'approved' ? 'mint' : 'soft'} />
        )}
      </View>
      {quoteFacts(strings, q).map((fact) => (
        <BillLine key={fact.label} {...fact} />
      ))}
      {q.includes ? <Words label={words.includes} text={q.includes} /> : null}
      {q.note ? <Words label={words.note} text={q.note} /> : null}
    </Card>
  );
}

/**
 * A label above free text. It draws the label in any case, so QuoteCard leaves the whole block out
 * when the text is empty.
 */
const Words = ({ label, text }: { label: string; text: string }) => (
  <View style={styles.text}>
    <Text variant="m">{label}</Text>
    <Text>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  words: { flex: 1, minWidth: 0, gap: 2 },
  text: { gap: 2, paddingVertical: 10, paddingHorizontal: 14 },
});
