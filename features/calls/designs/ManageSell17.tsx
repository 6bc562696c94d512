import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowCallbacks, RowItem } from '@/kit/design/RowItem';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { asStackLabel } from '@/kit/page/stackLabels';
import { SubTop } from '@/kit/top/SubTop';

export interface ManageSell17Record extends Omit<RowCallbacks, 'onToggle'> {
  titlePart?: string;
  subPart?: string;
  onBack?: () => void;
  onHeaderPlus?: () => void;
  /** The call types. */
  rows1?: readonly RowItem[];
  monToFriValue?: string;
  saturdayValue?: string;
  gapBetweenCallsValue?: string;
  bookAtLeastValue?: string;
  onEditMonToFri?: () => void;
  onEditSaturday?: () => void;
  onEditSunday?: () => void;
  onEditGapBetweenCalls?: () => void;
  onEditBookAtLeast?: () => void;
}

export function ManageSell17Header({ titlePart, subPart, onBack, onHeaderPlus }: ManageSell17Record) {
  const words = useStrings().convEventsManage.manageSell17;
  return (
    <SubTop
      title={fmt(words.title10Calls, titlePart)}
      subtitle={fmt(words.subSelling0, subPart)}
      onBack={onBack}
      right={onHeaderPlus && <TopButton kitIcon="plus" label={words.labelAdd} onPress={onHeaderPlus} />}
    />
  );
}

export const ManageSell17Purpose = () => (
  <PurposeLine text={useStrings().convEventsManage.manageSell17.purposeCallTypesMembers} />
);

export const ManageSell17Card = ({ rows1 = [], onOpen, onAction }: ManageSell17Record) => (
  <DesignRows wrap rows={rows1} leadSize={40} onOpen={onOpen} onAction={onAction} />
);

export const ManageSell17Block4 = () => (
  <SectionLabel text={useStrings().convEventsManage.manageSell17.sectionYourHours} />
);
asStackLabel(ManageSell17Block4);

export function ManageSell17Form(props: ManageSell17Record) {
  const words = useStrings().convEventsManage.manageSell17;
  return (
    <FormCard>
      <FormRow
        chevron={false}
        label={words.labelMonToFri}
        value={props.monToFriValue}
        onPress={props.onEditMonToFri}
      />
      <FormRow
        chevron={false}
        label={words.labelSaturday}
        value={props.saturdayValue}
        onPress={props.onEditSaturday}
      />
      <FormRow
        chevron={false}
        label={words.labelSunday}
        placeholder={words.valueOff}
        onPress={props.onEditSunday}
      />
      <FormRow
        chevron={false}
        label={words.labelGapBetweenCalls}
        value={props.gapBetweenCallsValue}
        onPress={props.onEditGapBetweenCalls}
      />
      <FormRow
        chevron={false}
        label={words.labelBookAtLeast}
        value={props.bookAtLeastValue}
        hint={words.helpTimesShowIn}
        onPress={props.onEditBookAtLeast}
      />
    </FormCard>
  );
}

/** The calls on offer, and the hours of the week. */
export const ManageSell17 = (record: ManageSell17Record) => (
  <>
    <ManageSell17Header {...record} />
    <ManageSell17Purpose />
    <ManageSell17Card {...record} />
    <ManageSell17Block4 />
    <ManageSell17Form {...record} />
  </>
);

export const manageSell17Demo: ManageSell17Record = {
  titlePart: '1',
  subPart: 'Taara',
  rows1: [
    {
      text: 'Birth chart call · ₹999',
      meta: '30 min · 42 booked · Google Meet',
      lead: { k: 'tile', icon: 'phone' },
      action: { label: 'Edit' },
    },
    {
      text: 'One question · ₹299',
      meta: '15 min · 118 booked · Phone',
      lead: { k: 'tile', icon: 'clock' },
      action: { label: 'Edit' },
    },
    {
      text: 'Reading for the year · ₹2,499',
      meta: '60 min · paused',
      lead: { k: 'tile', icon: 'sun' },
      ends: [{ k: 'tag-gold', text: 'Paused' }],
    },
  ],
  monToFriValue: '10 am to 1 pm, 6 to 9 pm',
  saturdayValue: '10 am to 1 pm',
  gapBetweenCallsValue: '15 min',
  bookAtLeastValue: '4 hours ahead',
};
