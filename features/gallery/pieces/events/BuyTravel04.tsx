/*
 * Draws the terms of a trip: a top bar, a line of purpose, what is paid back at three distances
 * from the start, what the price includes, and a closing note. BuyTravel04 gives the record to the
 * header, the form and the list; the other three pieces take no props and read only the strings.
 * No refund is worked out here: the terms are finished text that the caller supplies.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Note } from '@/kit/cards/Note';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowItem } from '@/kit/design/RowItem';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { SubTop } from '@/kit/top/SubTop';

/**
 * Each band of days has three fields of its own: a label, a value and a handler. They are not a
 * list, so a fourth band needs new fields here and another FormRow in the form.
 */
export interface BuyTravel04Record {
  subPart?: string;
  onBack?: () => void;
  n30DaysOrMoreBeforeLabel?: string;
  n30DaysOrMoreBeforeValue?: string;
  /**
   * Optional, like the handlers of the other two bands. The demo sets none of them, so its form
   * rows get undefined as onPress.
   */
  onEdit30DaysOrMoreBefore?: () => void;
  n15To29DaysBeforeLabel?: string;
  n15To29DaysBeforeValue?: string;
  onEdit15To29DaysBefore?: () => void;
  under15DaysLabel?: string;
  under15DaysValue?: string;
  onEditUnder15Days?: () => void;
  whatSIncludedTitle?: string;
  whatSIncluded?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
}

export function BuyTravel04Header({ subPart, onBack }: BuyTravel04Record) {
  const words = useStrings().convEvents.buyTravel04;
  return (
    <SubTop
      title={words.titleTermsAndCancellation}
      subtitle={fmt(words.subRoadTrip, subPart)}
      onBack={onBack}
    />
  );
}

export const BuyTravel04Purpose = () => (
  <PurposeLine text={useStrings().convEvents.buyTravel04.purposeReadBeforeYou} />
);

/**
 * Stands apart from the form it introduces, so the order inside BuyTravel04 is what keeps this
 * label directly above the refund rows.
 */
export const BuyTravel04Block3 = () => (
  <SectionLabel text={useStrings().convEvents.buyTravel04.sectionIfYouCancel} />
);

/**
 * The rows keep this fixed order, from the longest notice to the shortest, whatever the labels
 * say. A missing label becomes an empty string, but a missing value is passed on as undefined. The
 * chevron is switched off in each row, even when the row has a handler.
 */
export const BuyTravel04Form = (props: BuyTravel04Record) => (
  <FormCard>
    <FormRow
      label={props.n30DaysOrMoreBeforeLabel ?? ''}
      value={props.n30DaysOrMoreBeforeValue}
      chevron={false}
      onPress={props.onEdit30DaysOrMoreBefore}
    />
    <FormRow
      label={props.n15To29DaysBeforeLabel ?? ''}
      value={props.n15To29DaysBeforeValue}
      chevron={false}
      onPress={props.onEdit15To29DaysBefore}
    />
    <FormRow
      label={props.under15DaysLabel ?? ''}
      value={props.under15DaysValue}
      chevron={false}
      onPress={props.onEditUnder15Days}
    />
  </FormCard>
);

/**
 * The defaults let the section draw without data: an empty label above an empty list.
 */
export const BuyTravel04Section1 = ({
  whatSIncludedTitle = '',
  whatSIncluded = [],
  onOpen,
}: BuyTravel04Record) => (
  <>
    <SectionLabel text={whatSIncludedTitle} />
    <DesignRows rows={whatSIncluded} onOpen={onOpen} />
  </>
);

export const BuyTravel04Note = () => (
  <Note kitIcon="shield" text={useStrings().convEvents.buyTravel04.noteIfWeCancel} />
);

/** The terms of a trip: what comes back when, and what the price includes. */
export const BuyTravel04 = (record: BuyTravel04Record) => (
  <>
    <BuyTravel04Header {...record} />
    <BuyTravel04Purpose />
    <BuyTravel04Block3 />
    <BuyTravel04Form {...record} />
    <BuyTravel04Section1 {...record} />
    <BuyTravel04Note />
  </>
);

/**
 * The bands meet without a gap or an overlap: 30 days before falls under 90%, 29 and 15 under 50%,
 * and 14 under no refund. Keep the limits in the three labels in step when one of them moves. The
 * last row lists what is not included, marked by a red cross where the others have a green check.
 */
export const buyTravel04Demo: BuyTravel04Record = {
  subPart: 'Hill Trails',
  n30DaysOrMoreBeforeLabel: '30 days or more before',
  n30DaysOrMoreBeforeValue: '90% back to your UPI',
  n15To29DaysBeforeLabel: '15 to 29 days before',
  n15To29DaysBeforeValue: '50% back',
  under15DaysLabel: 'Under 15 days',
  under15DaysValue: 'No refund; you can give your seat to a friend',
  whatSIncludedTitle: "What's included",
  whatSIncluded: [
    { text: 'Stays and two meals a day', lead: { k: 'tile', icon: 'check', tone: 'green' } },
    { text: 'All travel from Manali', lead: { k: 'tile', icon: 'check', tone: 'green' } },
    {
      text: 'Not included',
      meta: 'Flights, lunches and insurance',
      lead: { k: 'tile', icon: 'x', tone: 'red' },
    },
  ],
};
