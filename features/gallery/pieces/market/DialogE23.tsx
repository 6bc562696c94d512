/*
 * Draws a product form with a dialog about verifying over it and a bar of actions at its foot. The
 * values come in as finished strings, and a press on a row calls back to the caller, who does the
 * editing and passes the new value. The dialog and the bar have separate pairs of buttons, all
 * served by the same record. Nothing here checks whether the seller is verified; the caller
 * decides that through dialogOpen.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SubTop } from '@/kit/top/SubTop';

/**
 * These four keys cover two places: the first two belong to the dialog, the last two to the bar
 * below the form.
 */
export interface DialogE23Record extends DesignButtons<
  'onVerifyNow' | 'onLater' | 'onSaveDraft' | 'onPublish'
> {
  subPart?: string;
  onBack?: () => void;
  nameValue?: string;
  priceValue?: string;
  stockValue?: string;
  onEditName?: () => void;
  onEditPrice?: () => void;
  onEditStock?: () => void;
  dialogOpen?: boolean;
  onCloseDialog?: () => void;
  /** The minutes that verifying takes. */
  dialogBodyPart?: string;
}

export function DialogE23Header({ subPart, onBack }: DialogE23Record) {
  const words = useStrings().convMarketSell.dialogE23;
  return <SubTop title={words.titleNewProduct} subtitle={fmt(words.subShop0, subPart)} onBack={onBack} />;
}

/**
 * A row holds no text field of its own. It shows its value and reports the press, so price and
 * stock can carry units, as in "25 kits", and nothing here parses them back into numbers.
 */
export function DialogE23Form(props: DialogE23Record) {
  const words = useStrings().convMarketSell.dialogE23;
  return (
    <FormCard>
      <FormRow label={words.labelName} value={props.nameValue} chevron={false} onPress={props.onEditName} />
      <FormRow
        label={words.labelPrice}
        value={props.priceValue}
        chevron={false}
        onPress={props.onEditPrice}
      />
      <FormRow
        label={words.labelStock}
        value={props.stockValue}
        chevron={false}
        onPress={props.onEditStock}
      />
    </FormCard>
  );
}

/**
 * The open flag falls back to false, so a record without it shows the bare form. The arrow around
 * onCloseDialog gives the dialog a function to call even when the caller has set none.
 */
export function DialogE23Block4(props: DialogE23Record) {
  const words = useStrings().convMarketSell.dialogE23;
  return (
    <ModalDialog
      open={props.dialogOpen ?? false}
      onClose={() => props.onCloseDialog?.()}
      title={words.dialogTitleVerifyBeforeYou}
      body={fmt(words.dialogBodyYourDraftIs, props.dialogBodyPart)}
    >
      <ButtonStack>
        <Button title={words.actionVerifyNow} {...buttonOf(props, 'onVerifyNow')} />
        <Button title={words.actionLater} variant="quiet" {...buttonOf(props, 'onLater')} />
      </ButtonStack>
    </ModalDialog>
  );
}

/**
 * The bar is drawn whether or not the dialog is open, and dialogOpen has no effect on its buttons.
 */
export function DialogE23ActionBar(props: DialogE23Record) {
  const words = useStrings().convMarketSell.dialogE23;
  return (
    <ActionBar>
      <ButtonRow>
        <Button title={words.actionSaveDraft} variant="secondary" {...buttonOf(props, 'onSaveDraft')} />
        <Button title={words.actionPublish} {...buttonOf(props, 'onPublish')} />
      </ButtonRow>
    </ActionBar>
  );
}

/** A new product that waits for its seller to be verified. */
export const DialogE23 = (record: DialogE23Record) => (
  <>
    <DialogE23Header {...record} />
    <DialogE23Form {...record} />
    <DialogE23Block4 {...record} />
    <DialogE23ActionBar {...record} />
  </>
);

export const dialogE23Demo: DialogE23Record = {
  subPart: 'Loom and Leaf',
  nameValue: 'Block printing kit',
  priceValue: '₹1,499',
  stockValue: '25 kits',
  dialogOpen: true,
  dialogBodyPart: '5',
};
