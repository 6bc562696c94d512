import { useState } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { Sheet } from '@/kit/sheet/Sheet';
import { TextField } from '@/kit/fields/TextField';

import { phraseChips } from './phraseChips';
import { phrasesOf } from './phrasesOf';
import { useAct } from './useAct';

interface PhraseSheetProps {
  text: string | null;
  onClose: () => void;
  onAdd: (phrase: string) => Promise<unknown>;
}

/** Words that hold later posts back, taken from this one or typed. */
export function PhraseSheet({ text, onClose, onAdd }: PhraseSheetProps) {
  const { postActs } = useStrings();
  const chips = phraseChips(text);
  const [phrase, setPhrase] = useState(chips[0] ?? '');
  const { isPending, error, run } = useAct();
  const wanted = phrase.trim();
  return (
    <Sheet
      open
      onClose={onClose}
      title={postActs.phraseTitle}
      subtitle={postActs.phraseBody}
      footer={
        <Button
          title={postActs.phraseCta}
          loading={isPending}
          disabled={!phrasesOf(wanted).length}
          onPress={() => void run(() => onAdd(wanted), onClose)}
        />
      }
    >
      <View style={{ gap: 12 }}>
        {chips.length > 1 ? (
          <ChipRow wrap>
            {chips.map((chip) => (
              <Chip
                key={chip}
                variant="radio"
                label={chip}
                selected={chip === wanted}
                onPress={() => setPhrase(chip)}
              />
            ))}
          </ChipRow>
        ) : null}
        <TextField
          label={postActs.phraseLabel}
          value={phrase}
          onChangeText={setPhrase}
          maxLength={100}
          error={error}
        />
      </View>
    </Sheet>
  );
}
