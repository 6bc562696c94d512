/*
 * Draws one comparison of products as a group of radio buttons, with each option's share of the
 * votes as a bar behind its words. Percents and the member's own vote come ready in the
 * comparison, and a press passes the comparison's and the option's ids to actions.vote. The card
 * keeps no state, so a changed vote shows once new props arrive. An option that belongs to a pick
 * also gets a link beside its radio button, so opening it casts no vote.
 */
import { StyleSheet, View } from 'react-native';

import type { ProductComparison } from '@/contract/picks';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Icon } from '@/kit/icons/Icon';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import type { PickActions } from './usePickActions';

export function ComparisonCard({
  comparison,
  actions,
}: {
  comparison: ProductComparison;
  actions: PickActions;
}) {
  const { c } = useTheme();
  const { postLines, market } = useStrings();
  const { id, question, options, myVote, totalVotes } = comparison;
  // Without options this is -Infinity, which does no harm, as there is then no row to compare with
  // it.
  const highest = Math.max(...options.map(({ percent }) => percent));
  return (
    <Card>
      <Text variant="t17">{question}</Text>
      <View role="radiogroup" aria-label={question} style={styles.options}>
        {options.map(({ id: optionId, label, pricePaise, percent, pickId }) => {
          // A press on the option already chosen stops at isMine and sends nothing.
          const isMine = optionId === myVote;
          // The leader and my own choice are darker. With 67 and 33 and my vote on the 33, both
          // get 0.28; at 50 and 50 both lead. Before the first vote the highest is 0, and the
          // check for more than 0 keeps every bar from looking like a winner.
          const opacity = isMine || (percent > 0 && percent === highest) ? 0.28 : 0.16;
          // Compared with null, so that a price of 0 is still written out.
          const words = pricePaise === null ? label : `${label} · ${rupees(pricePaise)}`;
          return (
            <View key={optionId} style={[styles.option, { backgroundColor: c.inset }]}>
              <View style={[styles.bar, { width: `${percent}%`, backgroundColor: c.primary, opacity }]} />
              <Press
                feel="wide"
                role="radio"
                aria-checked={isMine}
                disabled={!actions.canAct}
                onPress={() => isMine || actions.vote(id, optionId)}
                style={styles.choice}
              >
                <Text weight={isMine ? 'semibold' : 'medium'} style={styles.label}>
                  {isMine ? postLines.yourVote(words) : words}
                </Text>
                <Text weight="bold">{`${percent}%`}</Text>
              </Press>
              {pickId ? (
                <Press
                  role="link"
                  aria-label={market.openOption}
                  onPress={() => actions.open(pickId)}
                  style={styles.link}
                >
                  <Icon name="external-link" size={16} color="muted" />
                </Press>
              ) : null}
            </View>
          );
        })}
      </View>
      <Text variant="m">{market.votes(totalVotes)}</Text>
    </Card>
  );
}

/**
 * The bar lies outside the row's flow, so its width is a share of the whole option, link included,
 * and the option's hidden overflow cuts it to the round corners.
 */
const styles = StyleSheet.create({
  options: { gap: 8 },
  option: { flexDirection: 'row', borderRadius: 12, overflow: 'hidden' },
  bar: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  choice: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 46,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  label: { flex: 1 },
  link: { width: 44, alignItems: 'center', justifyContent: 'center' },
});
