/*
 * Shows a card with a guessed topic and a button that hands that topic to the caller. Without a
 * guess the same card falls back to a compass, other words and a button that asks the caller to
 * open its own choice. It keeps no state, so what a press leads to is up to the two callbacks.
 */
import { StyleSheet, View } from 'react-native';

import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { NICHE_ICON } from '@/kit/cards/nicheMaps';
import { Icon } from '@/kit/icons/Icon';
import { Text } from '@/kit/text/Text';
import { nicheColor } from '@/shell/niche/nicheColors';
import { useNicheLabel } from '@/shell/niche/nicheWords';
import { usePreset } from '@/shell/niche/usePreset';

/**
 * `onUse` is called when there is a guess, `onPick` when `guess` is null; a press never runs both.
 */
interface ClosestNicheProps {
  guess: NicheKey | null;
  onUse: (niche: NicheKey) => void;
  onPick: () => void;
}

/** The topic that fits what the community says of itself. */
export function ClosestNiche({ guess, onUse, onPick }: ClosestNicheProps) {
  const {
    niche,
    manageTab: { nichePage },
  } = useStrings();
  const labelOf = useNicheLabel();
  // Where the guess yields no question, the caption falls back to the general reason instead of
  // quoting a prompt.
  const question = usePreset(guess)?.memberQuestion;
  const words = niche.closest;
  return (
    <Card style={styles.row}>
      <Icon
        name={guess ? NICHE_ICON[guess] : 'compass'}
        size={24}
        color={guess ? nicheColor(guess) : undefined}
      />
      <View style={styles.words}>
        <Text variant="body" weight="bold">
          {guess ? words.title(labelOf(guess)) : words.noneTitle}
        </Text>
        <Text variant="caption" tone="muted">
          {question ? words.asks(question.prompt) : nichePage.closestWhy}
        </Text>
      </View>
      <Button
        variant="mini"
        title={guess ? words.use : words.pick}
        onPress={() => (guess ? onUse(guess) : onPick())}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
