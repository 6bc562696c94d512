import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { useErrorText } from '@/core/api/useErrorText';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Pills } from '@/kit/forms/Pills';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { Sheet } from '@/kit/sheet/Sheet';

import type { RequestPageProps } from '../request/RequestPageProps';

interface DeclineSheetProps {
  step: RequestPageProps['step'];
  first: string;
  onClose: () => void;
}

/** Turns a request down, with the reason that its member reads. */
export function DeclineSheet({ step, first, onClose }: DeclineSheetProps) {
  const words = useStrings().work.creatorPage;
  const errorText = useErrorText();
  const [reason, setReason] = useState('');
  const guard = useLeaveGuard(reason);
  const send = async () => {
    if (await step.act('decline', { reason: reason.trim() })) onClose();
  };
  return (
    <Sheet
      open
      title={words.declineTitle(first)}
      subtitle={words.declineSub}
      onClose={() => guard.leave(onClose)}
      footer={
        <Button
          variant="danger"
          title={words.sendDecline}
          disabled={!reason.trim()}
          loading={step.busy}
          onPress={() => void send()}
        />
      }
    >
      <Stack>
        <Pills
          options={words.reasons.map((each) => ({ key: each, label: each }))}
          value={reason}
          onChange={setReason}
        />
        <FormCard>
          <FormRow label={words.reason}>
            <RowInput
              multiline
              aria-label={words.reason}
              maxLength={1000}
              value={reason}
              onChangeText={setReason}
            />
          </FormRow>
        </FormCard>
        {step.error ? <Note tone="red" kitIcon="alert" text={errorText(step.error)} /> : null}
      </Stack>
    </Sheet>
  );
}
