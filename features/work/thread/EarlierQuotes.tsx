/*
 * Lists the quotes of a request other than its current one, each as one line with version, price
 * and state.
 */
import type { WorkRequest } from '@/contract/workRequests';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Text } from '@/kit/text/Text';

/** The prices that the standing one replaced. */
export function EarlierQuotes({ r }: { r: Pick<WorkRequest, 'quote' | 'quotes'> }) {
  const { work } = useStrings();
  // Matched by id; without a standing quote the right side is undefined, so the whole list counts
  // as earlier.
  const earlier = r.quotes.filter(({ id }) => id !== r.quote?.id);
  if (earlier.length === 0) return null;
  return (
    <Card>
      <Text variant="heading">{work.earlierQuotes}</Text>
      {earlier.map(({ id, version, pricePaise, state }) => (
        <Text key={id} variant="m" numberOfLines={1}>
          {work.quoteRow(version, rupees(pricePaise), work.quoteState[state])}
        </Text>
      ))}
    </Card>
  );
}
