/*
 * Draws a ticket with a dialog over it that asks whether to give up the seat. The header and the
 * rows show the ticket, and the dialog puts four values into its text and offers two buttons.
 * Whether it is open is decided by the record alone: the pieces hold no state and report taps and
 * closing through the handlers.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowItem } from '@/kit/design/RowItem';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { SubTop } from '@/kit/top/SubTop';

export interface DialogB02Record extends DesignButtons<'onCancelTicket' | 'onKeepTicket'> {
  title?: string;
  subPart?: string;
  onBack?: () => void;
  rows1?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  /**
   * A missing value counts as closed. After onCloseDialog the caller has to pass false here, or
   * the dialog is still told to be open.
   */
  dialogOpen?: boolean;
  onCloseDialog?: () => void;
  /** The last free day, the amount, and the least and the most days that the refund takes. */
  dialogBodyPart1?: string;
  dialogBodyPart2?: string;
  dialogBodyPart3?: string;
  dialogBodyPart4?: string;
}

export function DialogB02Header({ title, subPart, onBack }: DialogB02Record) {
  const words = useStrings().convEvents.dialogB02;
  return <SubTop title={title} subtitle={fmt(words.subMyTickets, subPart)} onBack={onBack} />;
}

/**
 * Copies each row with its action cleared, so the ticket's rows offer no button of their own
 * behind the dialog. The spread makes new objects and leaves the caller's rows as they were, but
 * the copies are new on each render, so compare rows by their contents and not by identity.
 */
export const DialogB02Card = ({ rows1 = [], onOpen }: DialogB02Record) => (
  <DesignRows rows={rows1.map((row) => ({ ...row, action: undefined }))} onOpen={onOpen} />
);

/**
 * The four body parts are passed by position, so their order has to match the string: in the demo
 * 6 Nov, ₹18,500, 5 and 7. The arrow around onCloseDialog gives ModalDialog a function even when
 * the record has none; closing then does nothing.
 */
export function DialogB02Block4(props: DialogB02Record) {
  const words = useStrings().convEvents.dialogB02;
  return (
    <ModalDialog
      open={props.dialogOpen ?? false}
      onClose={() => props.onCloseDialog?.()}
      title={words.dialogTitleCancelYourSeat}
      body={fmt(
        words.dialogBodyFreeCancelIs,
        props.dialogBodyPart1,
        props.dialogBodyPart2,
        props.dialogBodyPart3,
        props.dialogBodyPart4,
      )}
    >
      <ButtonStack>
        <Button title={words.actionCancelTicket} variant="danger" {...buttonOf(props, 'onCancelTicket')} />
        <Button title={words.actionKeepTicket} variant="quiet" {...buttonOf(props, 'onKeepTicket')} />
      </ButtonStack>
    </ModalDialog>
  );
}

/** A ticket under the question whether to give up its seat. */
export const DialogB02 = (record: DialogB02Record) => (
  <>
    <DialogB02Header {...record} />
    <DialogB02Card {...record} />
    <DialogB02Block4 {...record} />
  </>
);

/**
 * Starts with the dialog open, since that is the state this screen is meant to show. The amount
 * stands both in the first row and in dialogBodyPart2, and the two must stay equal.
 */
export const dialogB02Demo: DialogB02Record = {
  title: 'Ticket HT-4821',
  subPart: 'Hill Trails',
  rows1: [
    {
      text: 'Standard · triple share',
      meta: '1 seat · Arjun',
      lead: { k: 'tile', icon: 'ticket', tone: 'teal' },
      ends: [{ k: 'b', text: '₹18,500' }],
    },
    { text: '20–27 Nov', meta: 'Pickup 6:00 am, Mall Road', lead: { k: 'tile', icon: 'cal', tone: 'blue' } },
  ],
  dialogOpen: true,
  dialogBodyPart1: '6 Nov',
  dialogBodyPart2: '₹18,500',
  dialogBodyPart3: '5',
  dialogBodyPart4: '7',
};
