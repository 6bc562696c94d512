/*
 * Shows a shop's product rows with a three-way question in a dialog above them. One record feeds
 * the header, the rows and the dialog, and the choices go back to the caller through callbacks.
 * Nothing is deleted or hidden here, and the rows don't change by themselves: the caller acts and
 * passes a new record.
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

export interface DialogB09Record extends DesignButtons<'onDeleteProduct' | 'onHideInstead' | 'onCancel'> {
  subPart?: string;
  onBack?: () => void;
  rows1?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  dialogOpen?: boolean;
  onCloseDialog?: () => void;
  /** How many people bought it. */
  dialogBodyPart?: string;
}

export function DialogB09Header({ subPart, onBack }: DialogB09Record) {
  const words = useStrings().convMarketSell.dialogB09;
  return (
    <SubTop title={words.titleRemediesShop} subtitle={fmt(words.subSelling0, subPart)} onBack={onBack} />
  );
}

/**
 * The empty default covers undefined alone; a caller that is still loading can leave rows1 out and
 * gets a list without rows.
 */
export const DialogB09Card = ({ rows1 = [], onOpen }: DialogB09Record) => (
  <DesignRows rows={rows1} onOpen={onOpen} leadSize={44} />
);

/**
 * Closing the dialog and pressing Cancel are wired apart: the first goes to onCloseDialog, the
 * second is keyed to onCancel. A caller that holds the open flag has to think of both. The button
 * props are spread last, so whatever buttonOf returns wins over the title and variant written
 * before it.
 */
export function DialogB09Block4(props: DialogB09Record) {
  const words = useStrings().convMarketSell.dialogB09;
  return (
    <ModalDialog
      open={props.dialogOpen ?? false}
      onClose={() => props.onCloseDialog?.()}
      title={words.dialogTitleDeleteThisProduct}
      body={fmt(words.dialogBody0PeopleBought, props.dialogBodyPart)}
    >
      <ButtonStack>
        <Button title={words.actionDeleteProduct} variant="danger" {...buttonOf(props, 'onDeleteProduct')} />
        <Button title={words.actionHideInstead} variant="secondary" {...buttonOf(props, 'onHideInstead')} />
        <Button title={words.actionCancel} variant="quiet" {...buttonOf(props, 'onCancel')} />
      </ButtonStack>
    </ModalDialog>
  );
}

/** A shop's products under the question whether to delete one that people have bought. */
export const DialogB09 = (record: DialogB09Record) => (
  <>
    <DialogB09Header {...record} />
    <DialogB09Card {...record} />
    <DialogB09Block4 {...record} />
  </>
);

/**
 * The count in dialogBodyPart is a string of its own, not read from the rows; it has to be kept in
 * step by hand with the "6 sold" in the row's meta.
 */
export const dialogB09Demo: DialogB09Record = {
  subPart: 'Loom and Leaf',
  rows1: [
    {
      text: 'Prayer flags',
      meta: '₹99 · 6 sold',
      lead: { k: 'tile', icon: 'flag', tone: 'orange' },
      ends: [{ k: 'type-green', text: 'Live' }],
    },
  ],
  dialogOpen: true,
  dialogBodyPart: '6',
};
