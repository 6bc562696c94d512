import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { Segmented } from '@/kit/choices/Segmented';
import type { RowItem } from '@/kit/design/RowItem';
import { Tag } from '@/kit/marks/Tag';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Row, type RowProps } from '@/kit/rows/Row';
import { SubTop } from '@/kit/top/SubTop';

export interface BuyCareer06Props {
  title?: string;
  sub?: string;
  onBack?: () => void;
  onHeaderFilter?: () => void;
  /** How many days something counts as new. */
  purposePart?: number;
  newCount?: number;
  closingSoonCount?: number;
  savedCount?: number;
  seg?: number;
  onSeg?: (seg: number) => void;
  rows1?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
}

const useWords = () => useStrings().convNiche.buyCareer06;

export function BuyCareer06Header({ title, sub, onBack, onHeaderFilter }: BuyCareer06Props) {
  const words = useWords();
  return (
    <SubTop
      title={title}
      subtitle={sub}
      onBack={onBack}
      right={
        onHeaderFilter ? (
          <TopButton kitIcon="filter" label={words.labelFilter} onPress={onHeaderFilter} />
        ) : null
      }
    />
  );
}

export const BuyCareer06Purpose = ({ purposePart }: BuyCareer06Props) => (
  <PurposeLine text={fmt(useWords().purposeNewMeansPosted, purposePart)} />
);
purposeBlock(BuyCareer06Purpose);

export function BuyCareer06Block3(props: BuyCareer06Props) {
  const { newCount, closingSoonCount, savedCount, seg = 0, onSeg } = props;
  const words = useWords();
  return (
    <Segmented
      value={String(seg)}
      onChange={(key) => onSeg?.(Number(key))}
      options={[
        { key: '0', label: words.segNew, count: newCount },
        { key: '1', label: words.segClosingSoon, count: closingSoonCount },
        { key: '2', label: words.segSaved, count: savedCount },
      ]}
    />
  );
}

const tones = { tag: 'soft', 'tag-gold': 'gold' } as const;

const BuyCareer06End = ({ ends = [] }: Pick<RowItem, 'ends'>) =>
  ends.map(({ k, text }) =>
    k === 'tag' || k === 'tag-gold' ? <Tag key={text} label={text} tone={tones[k]} /> : null,
  );

interface BuyCareer06RowProps extends Omit<RowProps, 'title' | 'meta' | 'leading' | 'right'> {
  row: RowItem;
  onOpen?: () => void;
}

export function BuyCareer06Row({ row, onOpen, ...rest }: BuyCareer06RowProps) {
  const { text, meta, lead, leadNode, ends } = row;
  return (
    <Row
      {...rest}
      leading={leadNode ?? (lead?.k === 'tile' && <KitTile {...lead} size={36} />)}
      title={text}
      meta={meta}
      right={<BuyCareer06End ends={ends} />}
      onPress={onOpen}
    />
  );
}

export const BuyCareer06Card = ({ rows1 = [], onOpen }: BuyCareer06Props) => (
  <Card kind="list">
    {rows1.map((row, at) => (
      <BuyCareer06Row key={row.key ?? at} row={row} onOpen={onOpen && (() => onOpen(row))} />
    ))}
  </Card>
);

export const BuyCareer06Note = () => <Note kitIcon="shield" text={useWords().noteCreatorChecksEvery} />;

/** The jobs of a community. */
export const BuyCareer06 = (props: BuyCareer06Props) => (
  <>
    <BuyCareer06Header {...props} />
    <BuyCareer06Purpose {...props} />
    <BuyCareer06Block3 {...props} />
    <BuyCareer06Card {...props} />
    <BuyCareer06Note />
  </>
);

const flag = (tone: 'orange' | 'blue' | 'violet' | 'teal') => ({ k: 'tile', icon: 'flag', tone }) as const;

export const buyCareer06Demo: BuyCareer06Props = {
  title: 'Jobs',
  sub: 'First Job Club',
  purposePart: 7,
  newCount: 14,
  closingSoonCount: 3,
  savedCount: 2,
  seg: 0,
  rows1: [
    {
      text: 'Support executive, Brightdesk',
      meta: 'Pune · 0 to 1 year · ₹2.4L to 3L',
      ends: [{ k: 'tag-gold', text: 'Thu' }],
      lead: flag('orange'),
    },
    {
      text: 'Junior accountant, Sole Mates',
      meta: 'Nagpur · 1 to 2 years · ₹3L to 3.6L',
      ends: [{ k: 'tag-gold', text: 'Fri' }],
      lead: flag('blue'),
    },
    {
      text: 'Store trainee, Trailmart',
      meta: 'Indore · Freshers · ₹2L to 2.4L',
      ends: [{ k: 'tag', text: '21 Mar' }],
      lead: flag('violet'),
    },
    {
      text: 'Running coach, Stride Sports Club',
      meta: 'Pune · 2 to 4 years · ₹4L to 5L',
      ends: [{ k: 'tag', text: '28 Mar' }],
      lead: flag('teal'),
    },
  ],
};
