import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { FormCard } from '@/kit/fields/FormCard';
import { RowInput } from '@/kit/fields/RowInput';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';

import { Stars } from '../pieces/Stars';
import { SheetFoot } from './SheetFoot';

interface RateSheetProps {
  open: boolean;
  onClose: () => void;
  first: string;
  /** The stars that were tapped to open the sheet; 0 without any. */
  initial: number;
  busy: boolean;
  error: Error | null;
  onPost: (stars: number, note: string) => void;
}

export function RateSheet({ open, onClose, first, initial, busy, error, onPost }: RateSheetProps) {
  const { done } = useStrings().work;
  const [picked, setPicked] = useState(0);
  const [note, setNote] = useState('');
  const [wasOpen, setWasOpen] = useState(open);
  if (open !== wasOpen) {
    setWasOpen(open);
    // Stars tapped on the page are newer than those of an earlier visit.
    if (open && initial > 0) setPicked(0);
  }
  const score = picked || initial;
  return (
    <Sheet
      open={open}
      onClose={onClose}
      title={done.rateTitle(first)}
      subtitle={done.rateSub(first)}
      footer={
        <SheetFoot
          error={error}
          title={done.postRating}
          loading={busy}
          disabled={score === 0}
          onPress={() => onPost(score, note.trim())}
        >
          <Button variant="quiet" title={done.skip} onPress={() => onClose()} />
        </SheetFoot>
      }
    >
      <View style={styles.stars}>
        <Stars value={score} size={30} onPick={setPicked} />
        {score > 0 ? <Text weight="bold">{done.scoreWords[score - 1]}</Text> : null}
      </View>
      <FormCard>
        <RowInput label={done.fewWords} value={note} onChangeText={setNote} maxLength={280} />
      </FormCard>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  stars: { alignItems: 'center', gap: 8, minHeight: 62, marginBottom: 14 },
});
