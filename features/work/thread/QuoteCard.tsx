import { StyleSheet, View } from 'react-native';

import type { WorkQuote } from '@/contract/workRequests';
import { dayOfKey } from '@/core/format/dayKeys';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';

import { BillLine } from '../pieces/BillLine';
import { quoteFacts } from './quoteFacts';

const DAY_MS = 86_400_000;

interface QuoteCardProps {
  q: WorkQuote;
  /** The price is the style's own: its days begin with the payment. */
  isFixed?: boolean;
}

/** A price with all that it promises. */
export function QuoteCard({ q, isFixed = false }: QuoteCardProps) {
  const strings = useStrings();
  const { quote: words } = strings.work;
  const closes = new Date(q.createdAt).getTime() + q.expiresInDays * DAY_MS;
  // Nobody pays for work that can no longer be ready on its day.
  const until = shortDate(isFixed ? closes : Math.min(closes, dayOfKey(q.deliverBy).getTime()));
  const waits = isFixed && q.state === 'open';
  return (
    <Card kind="list" divided>
      <View style={styles.head}>
        <View style={styles.words}>
          <Text role="heading" variant="title">
            {rupees(q.pricePaise)}
          </Text>
          <Text variant="m">{q.state === 'open' ? words.openUntil(until) : words.version(q.version)}</Text>
        </View>
        {q.state === 'open' ? null : (
          <Tag label={words.state[q.state]} tone={q.state === 'approved' ? 'mint' : 'soft'} />
        )}
      </View>
      {quoteFacts(strings, q)
        .filter(({ label }) => !waits || label !== words.readyBy)
        .map((fact) => (
          <BillLine key={fact.label} {...fact} />
        ))}
      {q.includes ? <Words label={words.includes} text={q.includes} /> : null}
      {q.note ? <Words label={words.note} text={q.note} /> : null}
    </Card>
  );
}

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
