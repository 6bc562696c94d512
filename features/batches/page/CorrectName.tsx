import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { childConsentsQuery } from '@/core/queries/batches';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Sheet } from '@/kit/sheet/Sheet';

import { useInvalidateBatches } from '../batchWrites';
import { correctName } from './batchCalls';

interface CorrectNameProps {
  communityId: string;
  batchId: string;
  placeId: string;
  name: string;
}

/** Puts a mistyped name of a child right. Under another one it would join, and pay, anew. */
export function CorrectName({ communityId, batchId, placeId, name }: CorrectNameProps) {
  const { batches: words, nicheB } = useStrings();
  const client = useQueryClient();
  const invalidate = useInvalidateBatches(communityId);
  const [typed, setTyped] = useState<string | null>(null);
  const save = useMutation({
    mutationFn: (wanted: string) => correctName({ communityId, batchId }, placeId, wanted),
    async onSuccess() {
      void client.invalidateQueries(childConsentsQuery());
      await invalidate();
      setTyped(null);
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const wanted = typed?.trim() ?? '';
  return (
    <>
      <Button variant="quiet" title={`${words.correctName} · ${name}`} onPress={() => setTyped(name)} />
      {typed === null ? null : (
        <Sheet
          open
          title={words.correctName}
          onClose={() => setTyped(null)}
          footer={
            <Button
              send
              title={words.session.save}
              loading={save.isPending}
              whyNot={!wanted && words.errorChild}
              onPress={() => (wanted === name ? setTyped(null) : save.mutate(wanted))}
            />
          }
        >
          <FormCard>
            <FormRow label={nicheB.batch.childName}>
              <RowInput
                autoFocus
                aria-label={nicheB.batch.childName}
                value={typed}
                onChangeText={setTyped}
                maxLength={60}
              />
            </FormRow>
          </FormCard>
        </Sheet>
      )}
    </>
  );
}
