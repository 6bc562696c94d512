import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import type { PendingPick } from '@/device/pictures/pickerRequests';

import { Button } from '../buttons/Button';
import { ButtonRow } from '../buttons/ButtonRow';
import { ModalDialog } from '../dialogs/ModalDialog';
import { Calendar } from './Calendar';
import { TimeInput } from './TimeInput';

/** The window in which a page picks a day or a time in browsers; Android has its own. */
export function PickerDialog({ pick }: { pick: PendingPick }) {
  const { common } = useStrings();
  // A day that cannot be picked must not be handed over either.
  const first = pick.mode === 'date' ? pick.minimumDate : undefined;
  const [draft, setDraft] = useState(first && first > pick.start ? first : pick.start);
  const cancel = () => pick.answer(null);
  const setDay = (day: Date) => {
    day.setHours(draft.getHours(), draft.getMinutes(), 0, 0);
    setDraft(day);
  };
  return (
    <ModalDialog
      open
      onClose={cancel}
      title={pick.mode === 'date' ? common.pickDate : common.pickTime}
      content={
        pick.mode === 'date' ? (
          <Calendar value={draft} onChange={setDay} minimumDate={pick.minimumDate} />
        ) : (
          <TimeInput value={draft} onChange={setDraft} label={common.pickTime} />
        )
      }
    >
      <ButtonRow>
        <Button variant="secondary" title={common.cancel} onPress={cancel} />
        <Button title={common.done} onPress={() => pick.answer(draft)} />
      </ButtonRow>
    </ModalDialog>
  );
}
