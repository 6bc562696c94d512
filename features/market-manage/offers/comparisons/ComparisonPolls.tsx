import { StyleSheet, View } from 'react-native';

import type { ProductComparison } from '@/contract/picks';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { useManageComparisons } from '@/features/market/sellerReads';
import { Card } from '@/kit/cards/Card';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Icon } from '@/kit/icons/Icon';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';

function Results({ poll: { question, options, totalVotes } }: { poll: ProductComparison }) {
  const { market } = useStrings();
  return (
    <Card style={{ gap: 14 }}>
      <Text variant="t17">{question}</Text>
      {options
        .toSorted((a, b) => b.votes - a.votes)
        .map(({ id, label, pricePaise, pickId, votes, percent }) => (
          <View key={id} style={{ gap: 6 }}>
            <View style={styles.line}>
              {pickId ? <Icon name="link" size={14} color="muted" /> : null}
              <Text numberOfLines={1} style={styles.label}>
                {pricePaise === null ? label : `${label} · ${rupees(pricePaise)}`}
              </Text>
              <Text variant="m">{`${votes} · ${percent}%`}</Text>
            </View>
            <ProgressBar value={percent / 100} accessibilityLabel={label} />
          </View>
        ))}
      <Text variant="m">{market.votes(totalVotes)}</Text>
    </Card>
  );
}

export function ComparisonPolls({ communityId }: { communityId: string }) {
  const words = useStrings().comparisons;
  const polls = useManageComparisons(communityId);
  if (polls.data?.length) return polls.data.map((poll) => <Results key={poll.id} poll={poll} />);
  return (
    <ListState
      query={polls}
      empty={<EmptyState kitIcon="chart" title={words.none} body={words.noneLine} />}
    />
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flex: 1 },
});
