/*
 * Confirms the removal of several members, takes an optional reason and sends both to the shared
 * removal mutation. The ids come from the caller and also give the count in the title and on the
 * button. After a success the dialog does not call onClose itself: onRemoved carries the result,
 * and the caller decides from there.
 */
import { useState } from 'react';

import type { BulkRemoval } from '@/contract/members';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { ToolFormInput } from '@/kit/fields/ToolFormInput';
import { Text } from '@/kit/text/Text';

import { useRemoveMembers } from './useMemberWrites';

interface RemoveDialogProps {
  communityId: string;
  communityName: string;
  ids: readonly string[];
  onClose: () => void;
  onRemoved: (result: BulkRemoval) => void;
}

/** Asks before many leave at once. What was typed stays when the platform refuses. */
export function RemoveDialog({ communityId, communityName, ids, onClose, onRemoved }: RemoveDialogProps) {
  const words = useStrings().p17Members.select;
  const explain = useErrorText();
  // Held here and untouched by a failed request, so a second try sends the same text. It is
  // trimmed on sending, and a blank one is let through.
  const [reason, setReason] = useState('');
  const { mutate, isPending, error } = useRemoveMembers(communityId, onRemoved);
  // Both the dialog's own close and the quiet button go through this, so neither can dismiss the
  // dialog while a removal is under way and its outcome unknown.
  const close = () => {
    if (!isPending) onClose();
  };
  return (
    <ModalDialog open title={words.title(ids.length)} body={words.body(communityName)} onClose={close}>
      <ToolFormInput
        aria-label={words.reason}
        placeholder={words.reason}
        value={reason}
        onChangeText={setReason}
        maxLength={500}
      />
      <Text variant="caption" tone="meta">
        {words.reasonHint}
      </Text>
      {error ? (
        <Text role="alert" variant="caption" tone="danger">
          {explain(error)}
        </Text>
      ) : null}
      <Button
        variant="danger"
        title={words.yes(ids.length)}
        loading={isPending}
        onPress={() => mutate({ ids, reason: reason.trim() })}
      />
      <Button variant="quiet" title={words.keep} onPress={close} />
    </ModalDialog>
  );
}
