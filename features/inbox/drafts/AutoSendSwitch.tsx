/*
 * Shows a switch for automatic answers, fed by the cached setting of the community. Turning it on
 * passes through a confirmation, turning it off is sent at once, and both end in the same
 * mutation. A refusal opens the Pro sheet or shows a toast.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { AiProSheet } from '@/features/posts/ai/AiProSheet';
import { Card } from '@/kit/cards/Card';
import { Toggle } from '@/kit/choices/Toggle';
import { showToast } from '@/kit/dialogs/showToast';
import { Row } from '@/kit/rows/Row';

import { autoSendQuery, useSetAutoSend } from './autoSend';
import { troubleOf } from './draftCalls';

/** Whether simple questions are answered without the creator; turning it on asks first. */
export function AutoSendSwitch({ communityId }: { communityId: string }) {
  const { aiReply } = useStrings();
  const { data } = useQuery(autoSendQuery(communityId));
  const { mutate } = useSetAutoSend(communityId);
  const [isProOpen, setProOpen] = useState(false);
  // Without a loaded setting there is no position to show, so nothing is drawn.
  if (!data) return null;
  const turn = (on: boolean) =>
    mutate(on, {
      // Only a refusal for want of the Pro plan opens the sheet; other errors become a toast.
      onError: (error) =>
        troubleOf(error).kind === 'pro' ? setProOpen(true) : showToast(error, { tone: 'failed' }),
    });
  // The toggle draws data.on, so declining here needs no undo: no state was changed.
  const askFirst = () =>
    confirmAction({
      title: aiReply.dlgTitle,
      message: aiReply.dlgBody,
      confirmLabel: aiReply.turnOn,
      cancelLabel: aiReply.notNow,
      destructive: false,
      onConfirm: () => turn(true),
    });
  return (
    <>
      <Card kind="list">
        <Row
          title={aiReply.autoSend}
          meta={aiReply.autoSendHint}
          right={
            <Toggle
              value={data.on}
              accessibilityLabel={aiReply.autoSend}
              onValueChange={(on) => (on ? askFirst() : turn(false))}
            />
          }
        />
      </Card>
      <AiProSheet open={isProOpen} onClose={() => setProOpen(false)} />
    </>
  );
}
