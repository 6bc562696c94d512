import { useState } from 'react';
import { View } from 'react-native';

import type { AlertOutcome } from '@/contract/alertPosts';
import { useStrings } from '@/core/locale/useStrings';
import { parseLevel } from '@/core/posts/typedLevels';
import { Button } from '@/kit/buttons/Button';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { TextField } from '@/kit/fields/TextField';

import { useAct } from './useAct';

interface ResultSheetProps {
  onClose: () => void;
  onSave: (outcome: AlertOutcome) => Promise<unknown>;
}

const RESULTS: readonly AlertOutcome['result'][] = ['target_hit', 'stop_hit', 'exited'];

/** How a market note ended. */
export function ResultSheet({ onClose, onSave }: ResultSheetProps) {
  const { postActs } = useStrings();
  const [result, setResult] = useState<AlertOutcome['result'] | null>(null);
  const [price, setPrice] = useState('');
  const { isPending, error, run } = useAct();
  const exitPrice = parseLevel(price) ?? 0;
  const isReady = result !== null && (result !== 'exited' || exitPrice > 0);
  const save = () => onSave(result === 'exited' ? { result, exitPrice } : { result: result! });
  return (
    <Sheet
      open
      onClose={onClose}
      title={postActs.resultTitle}
      subtitle={postActs.resultBody}
      footer={
        <Button
          title={postActs.resultCta}
          loading={isPending}
          disabled={!isReady}
          onPress={() => void run(save, onClose)}
        />
      }
    >
      <View style={{ gap: 12 }}>
        <ChooseOne>
          {RESULTS.map((each) => (
            <Option
              key={each}
              title={postActs.results[each]}
              on={result === each}
              onPress={() => setResult(each)}
            />
          ))}
        </ChooseOne>
        {result === 'exited' ? (
          <TextField
            autoFocus
            label={postActs.exitPrice}
            value={price}
            onChangeText={setPrice}
            inputMode="decimal"
          />
        ) : null}
        {error ? (
          <Text role="alert" variant="caption" tone="danger">
            {error}
          </Text>
        ) : null}
      </View>
    </Sheet>
  );
}
