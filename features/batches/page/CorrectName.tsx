import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { childConsentsQuery } from '@/core/queries/batches';
import { tasksKey } from '@/core/queries/tasks';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { showToast } from '@/kit/dialogs/showToast';
import { NameSheet } from '@/kit/forms/NameSheet';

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
  const [isOpen, setOpen] = useState(false);
  const save = useMutation({
    mutationFn: (wanted: string) => correctName({ communityId, batchId }, placeId, wanted),
    async onSuccess() {
      void client.invalidateQueries(childConsentsQuery());
      void client.invalidateQueries({ queryKey: tasksKey(communityId) });
      await invalidate();
      setOpen(false);
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return (
    <>
      <Button variant="quiet" title={`${words.correctName} · ${name}`} onPress={() => setOpen(true)} />
      {isOpen ? (
        <NameSheet
          title={words.correctName}
          label={nicheB.batch.childName}
          name={name}
          saveLabel={words.session.save}
          whyEmpty={words.errorChild}
          busy={save.isPending}
          onSave={save.mutate}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </>
  );
}
