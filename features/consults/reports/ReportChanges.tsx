/*
 * Lets a member ask for a change to a report, first as a closed row with the number of changes
 * left, then as a form for the text. Unsent text is kept as a draft, and finding one opens the
 * form again. After sending, the form empties and closes, and the order returned by the server is
 * passed on to the query client.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { ReportOrder } from '@/contract/consults';
import { useStrings } from '@/core/locale/useStrings';
import { intakeKeys } from '@/core/queries/intake';
import { useMutation } from '@/core/writes/useMutation';
import { useKeptForm } from '@/features/posts/writing/useKeptForm';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Row } from '@/kit/rows/Row';

import { askForChange, showReportOrder } from './reportCalls';

interface ReportChangesProps {
  communityId: string;
  o: ReportOrder;
  name: string;
}

/** What the price still includes: something to be written differently. */
export function ReportChanges({ communityId, o, name }: ReportChangesProps) {
  const client = useQueryClient();
  const words = useStrings().nicheA.consult.report;
  const [isOpen, setOpen] = useState(false);
  // The draft's key ends in changesLeft: text typed with 2 changes left lies under .2, and once
  // the count is down to 1 the form looks under .1.
  const [note, setNote] = useState('');
  useLeaveGuard(note.trim());
  // One that has arrived is counted: it does not come back to be sent again.
  useKeptForm(`report-change.${o.id}.${o.changesLeft}`, { note }, (kept) => {
    setNote(kept.note);
    // Without this, a restored draft would lie unseen behind the closed row.
    setOpen(true);
  });
  const send = useMutation({
    mutationFn: () => askForChange(communityId, o.id, note),
    onSuccess(order) {
      // Emptied on success only, so that after a failure the text is still there to send again.
      setNote('');
      setOpen(false);
      showToast(words.changeSent(name), { icon: 'check', tone: 'done' });
      showReportOrder(client, communityId, order);
      // Its answers can be corrected again.
      void client.invalidateQueries({ queryKey: intakeKeys.all(communityId) });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // The return comes after the hooks, which have to run in the closed state as well: that is how a
  // kept draft gets to open the form.
  if (!isOpen)
    return (
      <Card kind="list">
        <Row
          chevron
          title={words.askChange}
          meta={words.changeMeta(o.changesLeft ?? 0)}
          onPress={() => setOpen(true)}
        />
      </Card>
    );
  return (
    <FormCard>
      <RowInput
        autoFocus
        multiline
        label={words.changeLabel}
        value={note}
        onChangeText={setNote}
        maxLength={2000}
      />
      <Button
        title={words.sendChange}
        disabled={!note.trim()}
        loading={send.isPending}
        onPress={() => send.mutate()}
      />
    </FormCard>
  );
}
