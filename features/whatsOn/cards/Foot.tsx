import { StyleSheet, View } from 'react-native';

import type { WhatsOnCard } from '@/contract/whatsOn';
import { firstName } from '@/core/format/firstName';
import { Button } from '@/kit/buttons/Button';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Tag } from '@/kit/marks/Tag';
import { Text } from '@/kit/text/Text';

import { countWords } from '../words/crowdWords';
import { rowSeatsBar, seatsFill, seatsWords } from '../words/seatsWords';
import { useWords } from '../words/useWords';
import { closesTag } from '../words/whenWords';
import { shownName } from '../words/Words';
import type { CardProps } from './WhatsOnCardActions';

function Status({ card }: { card: WhatsOnCard }) {
  const { words, hindi } = useWords();
  const line = (text: string | null) => (
    <Text variant="m" numberOfLines={1}>
      {text}
    </Text>
  );
  if (card.locked) return line(words.membersOnly);
  if (card.seats)
    return (
      <>
        <ProgressBar
          tone="scarce"
          value={seatsFill(card)}
          accessibilityLabel={rowSeatsBar(words, card)?.a11y}
          style={styles.bar}
        />
        {line(seatsWords(words, card, hindi))}
      </>
    );
  const closes = closesTag(words, card);
  if (closes) return <Tag label={closes.text} tone={closes.tone} />;
  if (card.affiliate) return line(words.affiliate(firstName(shownName(card)) || shownName(card)));
  return line(countWords(words, card) ?? seatsWords(words, card, hindi));
}

export function Foot({ card, actions, label }: CardProps & { label: string }) {
  return (
    <View style={styles.row}>
      <View style={styles.status}>
        <Status card={card} />
      </View>
      <View style={styles.button}>
        <Button
          small
          full={false}
          variant="secondary"
          on="card"
          title={label}
          loading={actions.busy === card.key}
          onPress={() => actions.onCta(card)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, marginTop: 12, pointerEvents: 'box-none' },
  status: { flex: 1, minWidth: 0, pointerEvents: 'none' },
  bar: { marginBottom: 4, maxWidth: 180 },
  button: { flexShrink: 1 },
});
