import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { Segmented } from '@/kit/choices/Segmented';
import { DesignAction } from '@/kit/design/DesignAction';
import type { RowItem } from '@/kit/design/RowItem';
import { UnreadDot } from '@/kit/marks/dots';
import { Tag } from '@/kit/marks/Tag';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Row, type RowProps } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

interface DealItem extends RowItem {
  /** The price before. */
  metaWas?: string;
}

export interface BuyGadget02Props {
  subPart?: string;
  onBack?: () => void;
  purposePart1?: string;
  purposePart2?: string;
  openCount?: number;
  closedCount?: number;
  seg?: number;
  onSeg?: (seg: number) => void;
  rows1?: readonly DealItem[];
  onOpen?: (row: DealItem) => void;
  onAction?: (row: DealItem) => void;
}

const useWords = () => useStrings().convNiche.buyGadget02;

export function BuyGadget02Header({ subPart, onBack }: BuyGadget02Props) {
  const words = useWords();
  return <SubTop title={words.titleDeals} subtitle={fmt(words.subBookBuy, subPart)} onBack={onBack} />;
}

export const BuyGadget02Purpose = ({ purposePart1, purposePart2 }: BuyGadget02Props) => (
  <PurposeLine text={fmt(useWords().purposeDeals0Has, purposePart1, purposePart2)} />
);
purposeBlock(BuyGadget02Purpose);

export function BuyGadget02Block3({ openCount, closedCount, seg = 0, onSeg }: BuyGadget02Props) {
  const words = useWords();
  return (
    <Segmented
      value={String(seg)}
      onChange={(key) => onSeg?.(Number(key))}
      options={[
        { key: '0', label: words.segOpen, count: openCount },
        { key: '1', label: words.segClosed, count: closedCount },
      ]}
    />
  );
}

const tones = { tag: 'soft', 'tag-gold': 'gold', 'tag-red': 'danger' } as const;

const BuyGadget02End = ({ ends = [] }: Pick<RowItem, 'ends'>) =>
  ends.map(({ k, text }) =>
    k === 'tag' || k === 'tag-gold' || k === 'tag-red' ? (
      <Tag key={text} label={text} tone={tones[k]} />
    ) : null,
  );

interface BuyGadget02RowProps extends Omit<RowProps, 'title' | 'meta' | 'leading' | 'right'> {
  row: DealItem;
  onOpen?: () => void;
  onAction?: () => void;
}

export function BuyGadget02Row({ row, onOpen, onAction, ...rest }: BuyGadget02RowProps) {
  const { c } = useTheme();
  const { text, meta, metaWas, lead, leadNode, action, ends, dot } = row;
  return (
    <Row
      {...rest}
      leading={leadNode ?? (lead?.k === 'tile' && <KitTile {...lead} size={44} />)}
      title={
        <Text
          numberOfLines={1}
          weight="bold"
          style={[typeStyle('row'), { color: rest.sel ? c.primaryStrong : c.ink }]}
        >
          {text}
        </Text>
      }
      meta={
        <Text numberOfLines={1} weight="medium" style={[typeStyle('meta'), { color: c.meta }]}>
          {meta}
          {metaWas ? ' ' : ''}
          {metaWas ? (
            <Text style={{ color: c.meta, textDecorationLine: 'line-through' }}>{metaWas}</Text>
          ) : null}
        </Text>
      }
      right={
        <>
          {action ? <DesignAction {...action} onPress={onAction} /> : null}
          <BuyGadget02End ends={ends} />
          {dot && !action ? <UnreadDot /> : null}
        </>
      }
      onPress={onOpen}
    />
  );
}

export const BuyGadget02Card = ({ rows1 = [], onOpen, onAction }: BuyGadget02Props) => (
  <Card kind="list">
    {rows1.map((row, at) => (
      <BuyGadget02Row
        key={row.key ?? at}
        row={row}
        onOpen={onOpen && (() => onOpen(row))}
        onAction={onAction && (() => onAction(row))}
      />
    ))}
  </Card>
);

export function BuyGadget02Note() {
  const words = useWords();
  return <Note kitIcon="clock" title={words.noteTitleTomorrow} text={words.noteAnd6Hours} />;
}

/** The deals of a community. */
export const BuyGadget02 = (props: BuyGadget02Props) => (
  <>
    <BuyGadget02Header {...props} />
    <BuyGadget02Purpose {...props} />
    <BuyGadget02Block3 {...props} />
    <BuyGadget02Card {...props} />
    <BuyGadget02Note />
  </>
);

const tile = (art: 'blue' | 'green' | 'violet' | 'orange') => ({ k: 'tile', icon: 'devices', art }) as const;

export const buyGadget02Demo: BuyGadget02Props = {
  subPart: 'Unboxed',
  purposePart1: 'Kabir',
  purposePart2: 'Kabir',
  openCount: 7,
  closedCount: 41,
  seg: 0,
  rows1: [
    {
      text: 'Earphones with noise control',
      meta: '₹3,499 · Trailmart',
      metaWas: '₹5,999',
      ends: [{ k: 'tag-gold', text: 'Tomorrow' }],
      lead: tile('blue'),
    },
    {
      text: 'Power bank, 20,000 mAh',
      meta: '₹1,299 · Kabir tested it',
      ends: [{ k: 'tag', text: 'Affiliate' }],
      lead: tile('green'),
    },
    {
      text: 'Tablet, 11 inches',
      meta: '₹17,999 · Trailmart',
      metaWas: '₹21,999',
      ends: [{ k: 'tag-red', text: '6 hours' }],
      lead: tile('violet'),
    },
    {
      text: 'Mechanical keyboard',
      meta: '₹2,799 · Kabir tested it',
      ends: [{ k: 'tag', text: 'Sun' }],
      lead: tile('orange'),
    },
  ],
};
