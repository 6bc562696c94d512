/*
 * Offers rewrites of a draft and shows the latest one for the writer to accept or drop. A chip
 * press sends the trimmed draft and the chosen mode through one mutation, and that mutation's
 * state drives the chips, the error line and the result card. Taking a rewrite passes it to
 * `onUse`; the parent owns the text, so nothing here stores it.
 */
import { StyleSheet, View } from 'react-native';

import type { PolishMode } from '@/contract/ai';
import { ApiError } from '@/core/api/ApiError';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { aiPolish } from '@/features/posts/ai/aiTexts';
import { useWritersOn } from '@/features/posts/ai/useMyAi';
import { AiDraftCard } from '@/features/studio/details/AiDraftCard';
import { Button } from '@/kit/buttons/Button';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { showToast } from '@/kit/dialogs/showToast';
import { Text } from '@/kit/text/Text';

const MODES: PolishMode[] = ['tidy', 'shorter', 'friendlier', 'hindi'];
/**
 * Compared with the trimmed length: seven letters with spaces around them still hide the row,
 * eight show it.
 */
const LEAST_LETTERS = 8;

interface PolishPostProps {
  communityId: string;
  text: string;
  onUse: (text: string) => void;
}

/** Offers the same words said in other ways. The text changes only when the writer takes one. */
export function PolishPost({ communityId, text, onUse }: PolishPostProps) {
  const { aiWriters: words, details } = useStrings();
  const explain = useErrorText();
  const isOn = useWritersOn();
  // `variables` is the mode of the last press, so it says which chip and heading the result
  // belongs to. The 'always' network mode lets a request run, and fail visibly, when the device is
  // offline instead of pausing it.
  const { data, error, variables, isPending, mutate, reset } = useMutation({
    mutationFn: (mode: PolishMode) => aiPolish(communityId, text.trim(), mode),
    networkMode: 'always',
  });
  // Has to stay below the hooks: leaving earlier would change how many of them run as the text
  // grows past the limit.
  if (!isOn || text.trim().length < LEAST_LETTERS) return null;
  // `reset` drops the result, which closes the card. The toast's undo closes over `text` from
  // before the swap, untrimmed, so it puts back exactly what the writer had.
  const take = (rewrite: string) => {
    onUse(rewrite);
    reset();
    showToast(words.replaced, {
      icon: 'sparkle',
      action: { label: details.undo, run: () => onUse(text) },
    });
  };
  return (
    <View style={styles.block}>
      <ChipRow>
        {MODES.map((mode) => (
          <Chip
            key={mode}
            label={words.polish[mode]}
            icon={mode === 'tidy' ? 'sparkle' : undefined}
            selected={Boolean(data) && mode === variables}
            disabled={isPending}
            onPress={() => mutate(mode)}
          />
        ))}
      </ChipRow>
      {error ? (
        <Text role="alert" variant="caption" tone="danger">
          {error instanceof ApiError && error.code === 'plan.pro_required' ? words.proGate : explain(error)}
        </Text>
      ) : null}
      {data ? (
        <AiDraftCard label={words.polishHead[variables]} text={data.text}>
          <View style={styles.choices}>
            <Button
              variant="mini"
              miniTone="p"
              full={false}
              title={words.useThis}
              onPress={() => take(data.text)}
            />
            <Button variant="mini" full={false} title={words.keepMine} onPress={reset} />
          </View>
        </AiDraftCard>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  choices: { flexDirection: 'row', gap: 8, marginTop: 8 },
});
