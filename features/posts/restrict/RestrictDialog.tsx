/*
 * Asks for how long a member is kept from posting, or whether to end that early. The parent
 * controls it through `name`: without one nothing is shown. The chosen length lives in local state
 * and reaches the parent only through `onConfirm`, which leaves closing the dialog to the parent.
 */
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { Option } from '@/kit/choices/Option';

interface RestrictDialogProps {
  name?: string | null;
  community: string;
  /** Asks whether to end a restriction early. */
  lifting?: boolean;
  /**
   * Should be one of `LENGTHS`: another number lights no option, yet confirming would still pass
   * it on. It is read only when the component mounts.
   */
  defaultHours?: number;
  onClose: () => void;
  /** The hours for which the member cannot post; null ends the restriction. */
  onConfirm: (hours: number | null) => void;
}

/**
 * In hours: one hour, one day, 7 days (168 / 24) and 30 days (720 / 24). The literal types let
 * each length index `restrictFor`, so a new length needs its words there.
 */
const LENGTHS = [1, 24, 168, 720] as const;

export function RestrictDialog(props: RestrictDialogProps) {
  const { name, community, lifting = false, defaultHours = 24, onClose, onConfirm } = props;
  const { common, community: areas } = useStrings();
  const words = areas.groupPage;
  const [hours, setHours] = useState(defaultHours);
  // Has to come after the hooks, which must run in the same order on every render.
  if (!name) return null;
  return (
    <ModalDialog
      open
      onClose={onClose}
      title={lifting ? words.liftTitle(name) : words.restrictTitle(name)}
      body={lifting ? words.liftBody : words.restrictBody(community)}
      content={
        lifting ? null : (
          <ChooseOne>
            {LENGTHS.map((length) => (
              <Option
                key={length}
                tight
                title={words.restrictFor[length]}
                on={hours === length}
                onPress={() => setHours(length)}
              />
            ))}
          </ChooseOne>
        )
      }
    >
      {lifting ? (
        <Button title={words.liftCta} onPress={() => onConfirm(null)} />
      ) : (
        <Button variant="danger" title={words.restrictCta} onPress={() => onConfirm(hours)} />
      )}
      <Button variant="quiet" title={common.cancel} onPress={onClose} />
    </ModalDialog>
  );
}
