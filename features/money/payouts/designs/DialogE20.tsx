import { View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';

import { MoneyHead } from '../../designs/MoneyHead';

interface Question extends DesignButtons<'onChangeAccount' | 'onKeepTheOldOne'> {
  dialogOpen: boolean;
  onCloseDialog: () => void;
  /** For how many days payouts pause, when they go out again, and what waits until then. */
  dialogBodyPart1: string | number;
  dialogBodyPart2: string;
  dialogBodyPart3: string;
}

export interface DialogE20Record extends Question {
  subPart: string;
  onBack?: () => void;
  purposePart: string;
  accountHolderValue: string;
  onEditAccountHolder?: () => void;
  accountNumberValue: string;
  onEditAccountNumber?: () => void;
  iFSCValue: string;
  onEditIFSC?: () => void;
}

const useWords = () => useStrings().convMoney.dialogE20;

export function DialogE20Header({ subPart, onBack }: DialogE20Record) {
  const words = useWords();
  return (
    <MoneyHead title={words.titlePayoutAccount} sub={words.subMoney0} subPart={subPart} onBack={onBack} />
  );
}

export const DialogE20Purpose = ({ purposePart }: DialogE20Record) => (
  <PurposeLine text={fmt(useWords().purposeZelmoraPaysYou, purposePart)} />
);
purposeBlock(DialogE20Purpose);

export function DialogE20Form(props: DialogE20Record) {
  const words = useWords();
  return (
    <FormCard>
      <FormRow
        chevron={false}
        label={words.labelAccountHolder}
        value={props.accountHolderValue}
        onPress={props.onEditAccountHolder}
      />
      <FormRow
        focus
        chevron={false}
        label={words.labelAccountNumber}
        value={props.accountNumberValue}
        onPress={props.onEditAccountNumber}
      />
      <FormRow chevron={false} label={words.labelIFSC} value={props.iFSCValue} onPress={props.onEditIFSC} />
    </FormCard>
  );
}

/** Asks before an account is replaced. */
export function DialogE20Block5(props: Question) {
  const words = useWords();
  const { dialogOpen, onCloseDialog, dialogBodyPart1, dialogBodyPart2, dialogBodyPart3 } = props;
  return (
    <ModalDialog
      open={dialogOpen}
      onClose={onCloseDialog}
      title={words.dialogTitleChangeYourPayout}
      body={fmt(words.dialogBodyPayoutsPauseFor, dialogBodyPart1, dialogBodyPart2, dialogBodyPart3)}
    >
      <ButtonStack>
        <Button title={words.actionChangeAccount} {...buttonOf(props, 'onChangeAccount')} />
        <Button variant="quiet" title={words.actionKeepTheOld} {...buttonOf(props, 'onKeepTheOldOne')} />
      </ButtonStack>
    </ModalDialog>
  );
}

/** The bank account of payouts, and the question before it changes. */
export const DialogE20 = (props: DialogE20Record) => (
  <View>
    <DialogE20Header {...props} />
    <DialogE20Purpose {...props} />
    <DialogE20Form {...props} />
    <DialogE20Block5 {...props} />
  </View>
);
