/*
 * Draws a ticket with a dialog over it that offers to put the event into a calendar. The record
 * fills the card and the dialog, and the choice of calendar lives in the record too: a tap is
 * reported through onPressOpt, and the caller answers with new optItems. The add button carries no
 * choice of its own, so its handler relies on what the caller has kept.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { Card } from '@/kit/cards/Card';
import { DesignOptions, type OptionItem } from '@/kit/design/DesignOptions';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { ModalDialog } from '@/kit/dialogs/ModalDialog';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';

export interface DialogB05Record extends DesignButtons<'onAdd' | 'onNotNow'> {
  subPart?: string;
  onBack?: () => void;
  /** The event's name, its day and its time. */
  t17?: string;
  mPart1?: string;
  mPart2?: string;
  /**
   * The caller owns this flag: closing calls onCloseDialog, and the dialog stays open until a
   * record with false arrives.
   */
  dialogOpen?: boolean;
  onCloseDialog?: () => void;
  /**
   * The day and time for the dialog are separate from mPart1 and mPart2 on the card. This allows
   * another form of the day, "20 Nov" against "Thu 20 Nov", but a changed time must be set in both
   * places.
   */
  dialogBodyPart1?: string;
  dialogBodyPart2?: string;
  optItems?: readonly OptionItem[];
  /**
   * Gets the pressed item and its position, so the caller can mark the right entry even if two
   * share the same name.
   */
  onPressOpt?: (item: OptionItem, at: number) => void;
}

export function DialogB05Header({ subPart, onBack }: DialogB05Record) {
  const words = useStrings().convEvents.dialogB05;
  return <SubTop title={words.titleYourTicket} subtitle={fmt(words.subMyTickets, subPart)} onBack={onBack} />;
}

/**
 * The hook is called inside the JSX but without a condition, so it runs on every render, as
 * React's rule on hooks demands.
 */
export const DialogB05Card = ({ t17, mPart1, mPart2 }: DialogB05Record) => (
  <Card style={{ gap: 4 }}>
    <Text variant="t17">{t17}</Text>
    <Text variant="m" numberOfLines={1}>
      {fmt(useStrings().convEvents.dialogB05.m01, mPart1, mPart2)}
    </Text>
  </Card>
);

/**
 * Falls back to an empty list of options when none are given, so the dialog then shows its text
 * and the two buttons.
 */
export function DialogB05Block4(props: DialogB05Record) {
  const words = useStrings().convEvents.dialogB05;
  return (
    <ModalDialog
      open={props.dialogOpen ?? false}
      onClose={() => props.onCloseDialog?.()}
      title={words.dialogTitleAddToCalendar}
      body={fmt(words.dialogBody01Pickup, props.dialogBodyPart1, props.dialogBodyPart2)}
    >
      <DesignOptions optItems={props.optItems ?? []} onPressOpt={props.onPressOpt} />
      <ButtonStack>
        <Button title={words.actionAdd} {...buttonOf(props, 'onAdd')} />
        <Button title={words.actionNotNow} variant="quiet" {...buttonOf(props, 'onNotNow')} />
      </ButtonStack>
    </ModalDialog>
  );
}

/** A ticket under the offer to put its event into a calendar. */
export const DialogB05 = (record: DialogB05Record) => (
  <>
    <DialogB05Header {...record} />
    <DialogB05Card {...record} />
    <DialogB05Block4 {...record} />
  </>
);

/**
 * Only the first calendar has on set; the second leaves it out, which shows that an option need
 * not state that it is off.
 */
export const dialogB05Demo: DialogB05Record = {
  subPart: 'Hill Trails',
  t17: 'Spiti road trip',
  mPart1: 'Thu 20 Nov',
  mPart2: '6:00 am',
  dialogOpen: true,
  dialogBodyPart1: '20 Nov',
  dialogBodyPart2: '6:00 am',
  optItems: [{ h: 'Google Calendar', on: true }, { h: 'Phone calendar' }],
};
