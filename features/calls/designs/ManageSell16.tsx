import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Segmented } from '@/kit/choices/Segmented';
import { DesignRow, type DesignRowLook } from '@/kit/design/DesignRow';
import type { RowCallbacks, RowItem } from '@/kit/design/RowItem';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { SubTop } from '@/kit/top/SubTop';

export interface ManageSell16Record extends Omit<RowCallbacks, 'onToggle'> {
  subPart?: string;
  onBack?: () => void;
  onHeaderCal?: () => void;
  /** 0 today, 1 upcoming, 2 past. */
  seg?: number;
  onSeg?: (seg: number) => void;
  todayCount?: number;
  upcomingCount?: number;
  todayTitle?: string;
  today?: readonly RowItem[];
  nextUpTitle?: string;
  nextUp?: readonly RowItem[];
}

export function ManageSell16Header({ subPart, onBack, onHeaderCal }: ManageSell16Record) {
  const words = useStrings().convEventsManage.manageSell16;
  return (
    <SubTop
      title={words.titleBookings}
      subtitle={fmt(words.subSelling0, subPart)}
      onBack={onBack}
      right={onHeaderCal && <TopButton kitIcon="cal" label={words.labelCalendar} onPress={onHeaderCal} />}
    />
  );
}

export function ManageSell16Block2({ seg = 0, onSeg, todayCount, upcomingCount }: ManageSell16Record) {
  const words = useStrings().convEventsManage.manageSell16;
  const options = [
    { key: '0', label: words.segToday, count: todayCount },
    { key: '1', label: words.segUpcoming, count: upcomingCount },
    { key: '2', label: words.segPast },
  ];
  return <Segmented options={options} value={String(seg)} onChange={(key) => onSeg?.(Number(key))} />;
}

export function ManageSell16Row({ it, ...rest }: DesignRowLook & RowCallbacks & { it: RowItem }) {
  const tile = it.lead?.k === 'tile' ? <KitTile {...it.lead} round size={40} /> : undefined;
  return <DesignRow row={{ ...it, leadNode: it.leadNode ?? tile }} {...rest} />;
}

const Section = ({
  title = '',
  rows = [],
  ...on
}: RowCallbacks & { title?: string; rows?: readonly RowItem[] }) => (
  <>
    <SectionLabel text={title} />
    <Card kind="list">
      {rows.map((it, at) => (
        <ManageSell16Row key={it.key ?? at} it={it} {...on} />
      ))}
    </Card>
  </>
);

export const ManageSell16Section1 = ({ todayTitle, today, onOpen, onAction }: ManageSell16Record) => (
  <Section title={todayTitle} rows={today} onOpen={onOpen} onAction={onAction} />
);

export const ManageSell16Section2 = ({ nextUpTitle, nextUp, onOpen }: ManageSell16Record) => (
  <Section title={nextUpTitle} rows={nextUp} onOpen={onOpen} />
);

/** The bookings of today, and what comes next. */
export const ManageSell16 = (record: ManageSell16Record) => (
  <>
    <ManageSell16Header {...record} />
    <ManageSell16Block2 {...record} />
    <ManageSell16Section1 {...record} />
    <ManageSell16Section2 {...record} />
  </>
);

export const manageSell16Demo: ManageSell16Record = {
  subPart: 'Hill Trails',
  seg: 0,
  todayCount: 2,
  upcomingCount: 9,
  todayTitle: 'Today',
  today: [
    {
      text: 'Trip planning · Asha',
      meta: '11 am · 30 min',
      lead: { k: 'tile', letters: 'AR', tone: 'teal' },
      action: { label: 'Join', primary: true },
    },
    {
      text: 'Trip planning · Manu',
      meta: '6 pm · 30 min',
      lead: { k: 'tile', letters: 'MK', tone: 'pink' },
      action: { label: 'Notes' },
    },
  ],
  nextUpTitle: 'Next up',
  nextUp: [
    {
      text: 'Spiti road trip',
      meta: '14 bookings',
      lead: { k: 'tile', icon: 'ticket', tone: 'blue' },
      chevron: true,
    },
    {
      text: 'Ask me anything, online',
      meta: '86 going',
      lead: { k: 'tile', icon: 'video', tone: 'violet' },
      chevron: true,
    },
  ],
};
