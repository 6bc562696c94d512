import { useState } from 'react';

import type { EventRoom, RoomBody, RoomGuest } from '@/contract/eventTools';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { DesignRows } from '@/kit/design/DesignRows';
import { FieldInput, type FieldInputProps } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { DateBox } from '@/kit/forms/DateBox';
import { Stack } from '@/kit/page/Stack';
import { Sheet } from '@/kit/sheet/Sheet';

import { guestRow } from './guestRow';
import { draftOf, roomBody, type RoomDraft } from './roomDraft';

interface RoomSheetProps {
  room: EventRoom | 'new';
  /** What a new room begins with. */
  like?: Partial<RoomBody>;
  roomCount: number;
  saving: boolean;
  deleting: boolean;
  onSave: (body: RoomBody) => void;
  onMove: (guest: RoomGuest) => void;
  onDelete: (room: EventRoom) => void;
  onClose: () => void;
}

export function RoomSheet(props: RoomSheetProps) {
  const { room, like, roomCount, saving, deleting, onSave, onMove, onDelete, onClose } = props;
  const { rooms: words, stops } = useStrings().eventTools;
  const saved = room === 'new' ? null : room;
  const [draft, setDraft] = useState(() => draftOf(saved ?? like));
  const usualName = words.namePlaceholder(roomCount + 1);
  const set = (field: keyof RoomDraft) => (text: string) => setDraft((now) => ({ ...now, [field]: text }));
  const typed = (field: keyof RoomDraft, label: string, input: FieldInputProps, hint?: string) => (
    <FormRow label={label} hint={hint}>
      <FieldInput aria-label={label} value={draft[field]} onChangeText={set(field)} {...input} />
    </FormRow>
  );
  const night = (field: 'firstNight' | 'lastNight') =>
    draft.stop.trim() ? (
      <FormRow label={stops[field]}>
        <DateBox
          label={stops[field]}
          placeholder={stops.pickNight}
          value={draft[field]}
          onChange={set(field)}
        />
      </FormRow>
    ) : null;
  return (
    <Sheet
      open
      tall
      onClose={onClose}
      closeButton={saved !== null}
      title={saved ? words.editRoom : words.newRoom}
      subtitle={stops.sheetSub}
      footer={
        <ButtonStack>
          <Button
            title={saved ? words.save : stops.addRoom}
            loading={saving}
            onPress={() => onSave(roomBody(draft, usualName))}
          />
          {saved ? (
            <Button
              variant="quiet"
              title={words.deleteRoom}
              loading={deleting}
              onPress={() => onDelete(saved)}
            />
          ) : null}
        </ButtonStack>
      }
    >
      <Stack>
        <FormCard>
          {typed('name', words.name, { placeholder: usualName, maxLength: 60 })}
          {typed('beds', words.beds, { keyboardType: 'number-pad', maxLength: 2 })}
          {typed('note', words.note, { placeholder: words.notePlaceholder, maxLength: 300 })}
          {typed('stop', stops.stop, { placeholder: stops.stopPlaceholder, maxLength: 40 }, stops.stopHint)}
          {night('firstNight')}
          {night('lastNight')}
          {saved ? typed('kind', words.kind, { placeholder: words.kindPlaceholder, maxLength: 40 }) : null}
        </FormCard>
        {saved?.guests.length ? (
          <DesignRows
            leadSize={36}
            rows={saved.guests.map((guest) => guestRow(guest, { label: words.move }))}
            onAction={({ guest }) => onMove(guest)}
          />
        ) : null}
      </Stack>
    </Sheet>
  );
}
