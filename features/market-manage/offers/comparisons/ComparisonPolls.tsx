/*
 * Shows a community's comparison polls with their vote results and lets the seller take one down.
 * Data comes in through useManageComparisons and goes to one card per poll. A press on a card's
 * remove button only opens a dialog, and the delete request starts from that dialog's danger
 * button. Nothing is cut from the list by hand: the card stays until the market queries,
 * invalidated after the request, bring new data.
 */
import { useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { ProductComparison } from '@/contract/picks';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { showDialog } from '@/core/overlays/dialogs';
import { marketKey } from '@/core/queries/market';
import { useMutation } from '@/core/writes/useMutation';
import { useManageComparisons } from '@/features/market/sellerReads';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Icon } from '@/kit/icons/Icon';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';

interface ResultsProps {
  poll: ProductComparison;
  onRemove: () => void;
}

/**
 * Options are ranked by votes on a copy, since toSorted leaves the array of the cached poll as it
 * was; options with equal votes keep their given order. The price is tested against null, not for
 * truth, so a price of 0 is still printed. The bar takes a fraction while percent is out of a
 * hundred: 45 becomes 0.45.
 */
function Results({ poll: { question, options, totalVotes }, onRemove }: ResultsProps) {
  const { comparisons: words, market } = useStrings();
  return (
    <Card style={{ gap: 14 }}>
      <View style={[styles.line, styles.head]}>
        <Text variant="t17" style={styles.label}>
          {question}
        </Text>
        <Button
          variant="mini"
          miniTone="d"
          title={words.remove}
          aria-label={words.removeOf(question)}
          onPress={onRemove}
        />
      </View>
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
  const client = useQueryClient();
  const polls = useManageComparisons(communityId);
  // Takes just the poll's id; the community comes from the props, so both path parameters are set
  // at the time of the call.
  const remove = useMutation({
    mutationFn: (comparisonId: string) =>
      answerOf(
        api.DELETE('/v1/communities/{communityId}/market/manage/comparisons/{comparisonId}', {
          params: { path: { communityId, comparisonId } },
        }),
      ),
    onError: (error) => showToast(error, { tone: 'failed' }),
    // Settled covers failure as well as success, so a refused delete also refreshes the list, for
    // instance when the poll was already gone. The key is the market's, wider than the polls
    // alone, so other reads under it are refreshed too.
    onSettled: () => client.invalidateQueries({ queryKey: marketKey(communityId) }),
  });
  // The keep button has no handler, so choosing it sends nothing. The id is taken from the poll
  // when the dialog opens, and a list that changes behind it cannot redirect the delete.
  const askToRemove = ({ id }: ProductComparison) =>
    showDialog({
      title: words.removeTitle,
      message: words.removeLine,
      buttons: [
        { label: words.remove, kind: 'danger', onPress: () => remove.mutate(id) },
        { label: words.keep, kind: 'quiet' },
      ],
    });
  // Rows win over the state of the query: polls already loaded stay visible while a refetch runs
  // or after it fails. Missing data and an empty array both fall through to ListState.
  if (polls.data?.length)
    return polls.data.map((poll) => <Results key={poll.id} poll={poll} onRemove={() => askToRemove(poll)} />);
  return (
    <ListState
      query={polls}
      empty={<EmptyState kitIcon="chart" title={words.none} body={words.noneLine} />}
    />
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  head: { alignItems: 'flex-start' },
  label: { flex: 1 },
});
