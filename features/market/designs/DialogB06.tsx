/*
 * Draws an order page with a dialog over it that asks for payment: a header, the rows of the
 * order, and the modal with its two buttons. One record feeds all three parts. The caller owns
 * whether the dialog is open, so opening or closing it means passing a changed record.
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

export interface DialogB06Record extends DesignButtons<'onPayNow' | 'onLater'> {
  title?: string;
  sub?: string;
  onBack?: () => void;
  rows1?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  dialogOpen?: boolean;
  onCloseDialog?: () => void;
  /** The creator's first name, the amount, and the clock and day until which the order is held. */
  dialogBodyPart1?: string;
  dialogBodyPart2?: string;
  dialogBodyPart3?: string;
  dialogBodyPart4?: string;
  payNowPart?: string;
}

export const DialogB06Header = ({ title, sub, onBack }: DialogB06Record) => (
  <SubTop title={title} subtitle={sub} onBack={onBack} />
);

/**
 * Absent rows are drawn as an empty list.
 */
export const DialogB06Card = ({ rows1 = [], onOpen }: DialogB06Record) => (
  <DesignRows rows={rows1} onOpen={onOpen} leadSize={44} />
);

/**
 * The dialog counts as closed when dialogOpen is absent. A request to close goes to onCloseDialog
 * if there is one; without it nothing happens, as no state is held here.
 */
export function DialogB06Block4(props: DialogB06Record) {
  const {
    dialogBodyPart1: name,
    dialogBodyPart2: amount,
    dialogBodyPart3: clock,
    dialogBodyPart4: day,
  } = props;
  // The body text takes its parts in the order name, amount, clock, day, so its wording has to
  // place them by that order.
  const words = useStrings().convMarketB.dialogB06;
  return (
    <ModalDialog
      open={props.dialogOpen ?? false}
      onClose={() => props.onCloseDialog?.()}
      title={words.dialogTitleThisOrderIs}
      body={fmt(words.dialogBody0StartsPacking, name, amount, clock, day)}
    >
      <ButtonStack>
        <Button title={fmt(words.actionPay0Now, props.payNowPart)} {...buttonOf(props, 'onPayNow')} />
        <Button title={words.actionLater} variant="quiet" {...buttonOf(props, 'onLater')} />
      </ButtonStack>
    </ModalDialog>
  );
}

/** An unpaid order that asks to be paid. */
export const DialogB06 = (record: DialogB06Record) => (
  <>
    <DialogB06Header {...record} />
    <DialogB06Card {...record} />
    <DialogB06Block4 {...record} />
  </>
);

/**
 * The amount stands in the row, the dialog body and the pay button as three separate strings,
 * which the caller has to keep equal: ₹1,240 here.
 */
export const dialogB06Demo: DialogB06Record = {
  title: 'Order Z4820193',
  sub: 'Orders · Loom and Leaf',
  rows1: [
    {
      text: 'Indigo cotton stole',
      meta: '₹1,240',
      lead: { k: 'tile', icon: 'bag', tone: 'blue' },
      ends: [{ k: 'type-red', text: 'To pay' }],
    },
  ],
  dialogOpen: true,
  dialogBodyPart1: 'Tara',
  dialogBodyPart2: '₹1,240',
  dialogBodyPart3: '9:30 pm',
  dialogBodyPart4: 'tomorrow',
  payNowPart: '₹1,240',
};
