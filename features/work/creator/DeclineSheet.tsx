import { useState } from 'react';

import { useErrorText } from '@/core/api/useErrorText';
import { firstName } from '@/core/format/firstName';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { showAlert } from '@/device/alert';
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
import { useUnseenSteps } from './useUnseenSteps';

interface DeclineSheetProps extends Pick<RequestPageProps, 'request' | 'step'> {
  onClose: () => void;
}

/** Turns a request down, with the reason that its member reads. */
export function DeclineSheet({ request, step, onClose }: DeclineSheetProps) {
  const { creatorPage: words, handOver } = useStrings().work;
  const errorText = useErrorText();
  const [reason, setReason] = useState('');
  const guard = useLeaveGuard(reason);
  const first = firstName(request.requester.name);
  const unseen = useUnseenSteps({ request, step });
  const send = async () => {
    // Its member may be about to pay what a colleague has offered.
    const { quote: offer } = await unseen.look();
    if (offer)
      return showAlert(handOver.sentMeanwhile(rupees(offer.pricePaise)), null, [
        { text: handOver.lookAgain },
      ]);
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
          loading={step.busy || unseen.isLooking}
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
