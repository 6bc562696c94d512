import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { cleanGstin, gstinLooksRight, gstinStateCode } from '@/core/format/gstin';
import { useStrings } from '@/core/locale/useStrings';
import { complianceQuery } from '@/core/queries/me';
import { useMutation } from '@/core/writes/useMutation';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { TextField } from '@/kit/fields/TextField';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';

/** The creator's GST number, which stands on the invoices of what they sell. */
export function GstNumber() {
  const { data } = useQuery(complianceQuery());
  return <GstForm key={data ? 'ready' : 'wait'} stored={data?.gstin ?? null} ready={data !== undefined} />;
}

function GstForm({ stored, ready }: { stored: string | null; ready: boolean }) {
  const client = useQueryClient();
  const { earnings, forms } = useStrings();
  const words = earnings.gst;
  // Until something is typed, the field follows what is saved elsewhere.
  const [edited, setEdited] = useState<string | null>(null);
  const typed = edited ?? stored ?? '';
  const [wasTried, setTried] = useState(false);
  const gstin = cleanGstin(typed) || null;
  const isWrong = gstin !== null && !gstinLooksRight(gstin);
  const state = gstinStateCode(typed);
  const isChanged = ready && gstin !== stored;
  useLeaveGuard(isChanged);
  const save = useMutation({
    mutationFn: (body: { gstin: string | null }) => answerOf(api.PATCH('/v1/me/compliance', { body })),
    onSuccess(saved) {
      client.setQueryData(complianceQuery().queryKey, saved);
      setEdited((now) => ((cleanGstin(now ?? '') || null) === saved.gstin ? null : now));
      showToast(saved.gstin ? words.saved : words.removed, { icon: 'check', tone: 'done' });
    },
    onError: (error) => reportSaveFailure(error, forms),
  });
  const submit = () => (isWrong ? setTried(true) : save.mutate({ gstin }));
  return (
    <Card style={{ gap: 12 }}>
      <TextField
        label={words.label}
        value={typed}
        editable={ready}
        placeholder="27ABCDE1234F1Z5"
        autoCapitalize="characters"
        autoCorrect={false}
        maxLength={20}
        hint={state ? words.state(state) : words.hint}
        error={wasTried && isWrong ? words.wrong : null}
        returnKeyType="done"
        onChangeText={setEdited}
        onSubmitEditing={submit}
      />
      {isChanged ? (
        <Button variant="secondary" title={words.save} loading={save.isPending} onPress={submit} />
      ) : null}
    </Card>
  );
}
