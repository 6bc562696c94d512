/*
 * Draws a checkout page with a dialog over it from one flat record, whose fields are all optional.
 * BuyPay36 spreads the same record into three pieces, and each picks out the fields it needs, so a
 * new field reaches them without further wiring. Nothing here keeps state: whether the dialog is
 * open comes from the caller.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { Card } from '@/kit/cards/Card';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';

export interface BuyPay36Record extends DesignButtons<'onOK' | 'onWhatThisMeans'> {
  subPart?: string;
  onBack?: () => void;
  /** The first month's amount. */
  val?: string;
  dialogOpen?: boolean;
  dialogBodyPart?: string;
  onCloseDialog?: () => void;
}

export function BuyPay36Header({ subPart, onBack }: BuyPay36Record) {
  const words = useStrings().convMarketB.buyPay36;
  return (
    <SubTop title={words.titleCheckout} subtitle={fmt(words.subU14NetsBatch, subPart)} onBack={onBack} />
  );
}

/**
 * The amount is shown exactly as given, so the caller has to format it with its currency sign and
 * separators; undefined leaves that side of the line empty.
 */
export function BuyPay36Card({ val }: BuyPay36Record) {
  const words = useStrings().convMarketB.buyPay36;
  return (
    <Card>
      <View style={styles.line}>
        <Text weight="bold" numberOfLines={1} style={styles.label}>
          {words.hFirstMonth}
        </Text>
        <Text weight="bold">{val}</Text>
      </View>
    </Card>
  );
}

/**
 * A missing dialogOpen counts as closed. A request to close does nothing here beyond calling
 * onCloseDialog, if there is one, so the caller has to answer it by passing dialogOpen as false.
 */
export function BuyPay36Block4(props: BuyPay36Record) {
  const words = useStrings().convMarketB.buyPay36;
  return (
    <ModalDialog
      open={props.dialogOpen ?? false}
      onClose={() => props.onCloseDialog?.()}
      title={words.dialogTitlePaymentStopped}
      body={fmt(words.dialogBodyZelmoraHasPaused, props.dialogBodyPart)}
    >
      <ButtonStack>
        <Button title={words.actionOK} {...buttonOf(props, 'onOK')} />
        <Button title={words.actionWhatThisMeans} variant="quiet" {...buttonOf(props, 'onWhatThisMeans')} />
      </ButtonStack>
    </ModalDialog>
  );
}

/** A checkout whose payment has been stopped. */
export const BuyPay36 = (record: BuyPay36Record) => (
  <>
    <BuyPay36Header {...record} />
    <BuyPay36Card {...record} />
    <BuyPay36Block4 {...record} />
  </>
);

export const buyPay36Demo: BuyPay36Record = {
  subPart: 'Maidan Cricket Club',
  val: '₹2,400',
  dialogOpen: true,
  dialogBodyPart: 'Maidan Cricket Club',
};

/**
 * The label takes the free width and may shrink below the length of its text, so a long one is cut
 * to one line and does not push the amount out of the card.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flex: 1, minWidth: 0 },
});
