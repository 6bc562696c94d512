import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Note } from '@/kit/cards/Note';
import { StatTiles } from '@/kit/cards/StatTiles';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowItem } from '@/kit/design/RowItem';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { SubTop } from '@/kit/top/SubTop';

export interface ManageSell27Record {
  subPart?: string;
  onBack?: () => void;
  onHeaderPlus?: () => void;
  clicksValue?: string;
  earned30DaysValue?: string;
  /** The days over which the earnings are counted. */
  statPart?: string;
  picksValue?: string;
  liveTitle?: string;
  live?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  onAction?: (row: RowItem) => void;
}

export function ManageSell27Header({ subPart, onBack, onHeaderPlus }: ManageSell27Record) {
  const words = useStrings().convMarketSell.manageSell27;
  return (
    <SubTop
      title={words.titleMyPicks}
      subtitle={fmt(words.subSelling0, subPart)}
      onBack={onBack}
      right={onHeaderPlus && <TopButton kitIcon="plus" label={words.labelAdd} onPress={onHeaderPlus} />}
    />
  );
}

export const ManageSell27Purpose = () => (
  <PurposeLine text={useStrings().convMarketSell.manageSell27.purposeProductsYouRecommend} />
);

export function ManageSell27Block3(props: ManageSell27Record) {
  const { clicksValue = '', earned30DaysValue = '', statPart, picksValue = '' } = props;
  const words = useStrings().convMarketSell.manageSell27;
  return (
    <StatTiles
      stats={[
        { label: words.statClicks, value: clicksValue },
        { label: fmt(words.statEarned0, statPart), value: earned30DaysValue },
        { label: words.statPicks, value: picksValue },
      ]}
    />
  );
}

export const ManageSell27Section1 = ({ liveTitle = '', live = [], onOpen, onAction }: ManageSell27Record) => (
  <>
    <SectionLabel text={liveTitle} />
    <DesignRows wrap rows={live} onOpen={onOpen} onAction={onAction} leadSize={40} />
  </>
);

export const ManageSell27Note = () => (
  <Note kitIcon="shield" text={useStrings().convMarketSell.manageSell27.noteEveryPickShows} />
);

/** A creator's picks, with their clicks and what they earned. */
export const ManageSell27 = (record: ManageSell27Record) => (
  <>
    <ManageSell27Header {...record} />
    <ManageSell27Purpose />
    <ManageSell27Block3 {...record} />
    <ManageSell27Section1 {...record} />
    <ManageSell27Note />
  </>
);

export const manageSell27Demo: ManageSell27Record = {
  subPart: 'Loom and Leaf',
  clicksValue: '1,284',
  earned30DaysValue: '₹3,420',
  statPart: '30',
  picksValue: '3',
  liveTitle: 'Live · 3',
  live: [
    {
      text: 'Table loom',
      meta: '₹4,299 · 812 clicks',
      lead: { k: 'tile', icon: 'tag', tone: 'green' },
      ends: [{ k: 'tag-green', text: 'Deal' }],
    },
    {
      text: 'Indigo dye',
      meta: '₹349 · the link is broken',
      lead: { k: 'tile', icon: 'link', tone: 'red' },
      ends: [{ k: 'tag-red', text: 'Fix' }],
    },
    {
      text: 'Fabric scissors',
      meta: '₹599 · 472 clicks',
      lead: { k: 'tile', icon: 'bag', tone: 'blue' },
      action: { label: 'Edit' },
    },
  ],
};
