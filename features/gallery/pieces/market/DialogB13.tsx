/*
 * Shows a bag's rows with a dialog that tells of a sold-out item and offers two ways on. The
 * header, the rows and the dialog draw from one record and hold no state. The dialog does not look
 * into the rows, so the caller names the items for it separately, and the rows stay as they are
 * until a new record comes.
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

/**
 * The button names in the type argument are the same keys that the dialog hands to buttonOf, so
 * renaming one means changing both places.
 */
export interface DialogB13Record extends DesignButtons<'onChooseAnotherColour' | 'onOrderTheOnly'> {
  subPart?: string;
  onBack?: () => void;
  rows1?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  dialogOpen?: boolean;
  onCloseDialog?: () => void;
  /** The item that is gone, and the one that is left. */
  dialogTitlePart?: string;
  orderTheOnlyPart?: string;
}

export function DialogB13Header({ subPart, onBack }: DialogB13Record) {
  const words = useStrings().convMarketB.dialogB13;
  return <SubTop title={words.titleYourBag} subtitle={fmt(words.subShop0, subPart)} onBack={onBack} />;
}

export const DialogB13Card = ({ rows1 = [], onOpen }: DialogB13Record) => (
  <DesignRows rows={rows1} onOpen={onOpen} leadSize={44} />
);

/**
 * Here the title and the second button take the variable text, while the body is a fixed string.
 * The two parts are independent: leaving out orderTheOnlyPart affects that button's label but not
 * the title.
 */
export function DialogB13Block4(props: DialogB13Record) {
  const words = useStrings().convMarketB.dialogB13;
  return (
    <ModalDialog
      open={props.dialogOpen ?? false}
      onClose={() => props.onCloseDialog?.()}
      title={fmt(words.dialogTitle0JustSold, props.dialogTitlePart)}
      body={words.dialogBodySomeoneBoughtThe}
    >
      <ButtonStack>
        <Button title={words.actionChooseAnotherColour} {...buttonOf(props, 'onChooseAnotherColour')} />
        <Button
          title={fmt(words.actionOrderThe0, props.orderTheOnlyPart)}
          variant="quiet"
          {...buttonOf(props, 'onOrderTheOnly')}
        />
      </ButtonStack>
    </ModalDialog>
  );
}

/** A bag with an item that sold out while it waited. */
export const DialogB13 = (record: DialogB13Record) => (
  <>
    <DialogB13Header {...record} />
    <DialogB13Card {...record} />
    <DialogB13Block4 {...record} />
  </>
);

/**
 * The parts are written to fit their sentences, not copied from the rows: "Cotton stole" becomes
 * "The stole", with its article, and "Block-print pouch" becomes plain "pouch". Changing a row's
 * text therefore leaves the dialog as it was.
 */
export const dialogB13Demo: DialogB13Record = {
  subPart: 'Loom and Leaf',
  rows1: [
    {
      text: 'Cotton stole',
      meta: 'Indigo · 1',
      lead: { k: 'tile', icon: 'bag', tone: 'blue' },
      ends: [{ k: 'val-out', text: '₹1,240' }],
    },
    {
      text: 'Block-print pouch',
      meta: 'Rust · 2',
      lead: { k: 'tile', icon: 'star', tone: 'orange' },
      ends: [{ k: 'val-out', text: '₹700' }],
    },
  ],
  dialogOpen: true,
  dialogTitlePart: 'The stole',
  orderTheOnlyPart: 'pouch',
};
