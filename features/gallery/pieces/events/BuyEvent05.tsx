/*
 * Shows a trip ticket as a header, rows of booking facts, cancellation steps and two buttons. The
 * full component spreads one record into four pieces, and each reads its own fields from it, so
 * they can be used apart. No state is held: presses leave through the record's callbacks, and
 * texts such as amounts and dates arrive already formatted.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignRows } from '@/kit/design/DesignRows';
import { DesignSteps, type StepsRecord } from '@/kit/design/DesignSteps';
import type { RowItem } from '@/kit/design/RowItem';
import { SubTop } from '@/kit/top/SubTop';

/**
 * The fields are optional, so a record can be filled in part. The step list and its callback come
 * from `StepsRecord`, and the two button names from `DesignButtons`.
 */
export interface BuyEvent05Record extends StepsRecord, DesignButtons<'onShareTrip' | 'onCancelTicket'> {
  title?: string;
  subPart?: string;
  onBack?: () => void;
  rows1?: readonly RowItem[];
  /**
   * `onOpen` and `onAction` both receive a row item, so one handler can serve the whole list and
   * tell rows apart by their content.
   */
  onOpen?: (row: RowItem) => void;
  onAction?: (row: RowItem) => void;
}

/**
 * The title comes from the record because it carries the ticket's number, whereas the subtitle is
 * a translated pattern filled with `subPart`.
 */
export function BuyEvent05Header({ title, subPart, onBack }: BuyEvent05Record) {
  const words = useStrings().convEvents.buyEvent05;
  return <SubTop title={title} subtitle={fmt(words.subMyTickets, subPart)} onBack={onBack} />;
}

/**
 * Missing rows become an empty list, so the row component is handed an array either way.
 */
export const BuyEvent05Card = ({ rows1 = [], onOpen, onAction }: BuyEvent05Record) => (
  <DesignRows rows={rows1} onOpen={onOpen} onAction={onAction} />
);

export const BuyEvent05Section1 = ({ steps, onStep }: BuyEvent05Record) => (
  <DesignSteps title={useStrings().convEvents.buyEvent05.sectionIfYouCancel} steps={steps} onStep={onStep} />
);

/**
 * The result of `buttonOf` is spread last, so any prop it returns wins over the fixed ones before
 * it. Its second argument is the record key of the button's callback; renaming a callback means
 * changing both places.
 */
export function BuyEvent05Block4(props: BuyEvent05Record) {
  const words = useStrings().convEvents.buyEvent05;
  return (
    <ButtonRow>
      <Button
        title={words.actionShareTrip}
        variant="secondary"
        kitIcon="shareArrow"
        kitIconSize="s"
        {...buttonOf(props, 'onShareTrip')}
      />
      <Button title={words.actionCancelTicket} variant="danger" {...buttonOf(props, 'onCancelTicket')} />
    </ButtonRow>
  );
}

/** The ticket of a trip, and what comes back if it is cancelled. */
export const BuyEvent05 = (record: BuyEvent05Record) => (
  <>
    <BuyEvent05Header {...record} />
    <BuyEvent05Card {...record} />
    <BuyEvent05Section1 {...record} />
    <BuyEvent05Block4 {...record} />
  </>
);

/**
 * Sample ticket. The invoice row has an `action` where the first has `ends`, and the steps run
 * from one that is done to the next.
 */
export const buyEvent05Demo: BuyEvent05Record = {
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
    {
      text: 'Paid 2 Nov by UPI',
      meta: 'Invoice 2041',
      lead: { k: 'tile', icon: 'receipt', tone: 'violet' },
      action: { label: 'Invoice' },
    },
  ],
  steps: [
    { title: 'Full refund until 6 Nov', meta: '₹18,500 back in 5–7 days', state: 'done', mark: 'check' },
    { title: 'From 7 Nov, only on request', meta: 'The seat stays yours meanwhile', state: 'next' },
  ],
};
