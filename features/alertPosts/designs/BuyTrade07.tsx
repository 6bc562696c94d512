import { StyleSheet } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { CardTitle } from '@/kit/cards/nicheCard';
import { Segmented } from '@/kit/choices/Segmented';
import { Tag } from '@/kit/marks/Tag';
import { purposeBlock } from '@/kit/page/purposeBlocks';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

export interface BuyTrade07Props {
  sub?: string;
  onBack?: () => void;
  openCount?: number;
  closedCount?: number;
  seg?: number;
  onSeg?: (seg: number) => void;
  /** The first note: its index, and its levels. */
  t17Part?: string;
  mPart1?: string;
  mPart2?: string;
  mPart3?: string;
  tag?: string;
  /** The second note: its index, and where that stands. */
  mPart12?: string;
  mPart22?: string;
  tag2?: string;
}

const useWords = () => useStrings().convNiche.buyTrade07;

export const BuyTrade07Header = ({ sub, onBack }: BuyTrade07Props) => (
  <SubTop title={useWords().titleMarketNotes} subtitle={sub} onBack={onBack} />
);

export const BuyTrade07Purpose = () => <PurposeLine text={useWords().purposeOpenNotesAre} />;
purposeBlock(BuyTrade07Purpose);

export function BuyTrade07Block3({ openCount, closedCount, seg = 0, onSeg }: BuyTrade07Props) {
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

export function BuyTrade07Card({ t17Part, mPart1, mPart2, mPart3, tag }: BuyTrade07Props) {
  const { c } = useTheme();
  const words = useWords();
  return (
    <Card style={styles.panel}>
      <CardTitle text={fmt(words.t0, t17Part)} />
      <Text style={[typeStyle('meta'), { color: c.meta }]}>{fmt(words.m0Entry, mPart1, mPart2, mPart3)}</Text>
      {tag ? <Tag label={tag} tone="mint" /> : null}
    </Card>
  );
}

export function BuyTrade07Card2({ mPart12, mPart22, tag2 }: BuyTrade07Props) {
  return (
    <Card style={[styles.panel, styles.second]}>
      <CardTitle text={fmt(useWords().m0Posted, mPart12, mPart22)} />
      {tag2 ? <Tag label={tag2} /> : null}
    </Card>
  );
}

export const BuyTrade07Note = () => <Note kitIcon="shield" text={useWords().noteCreatorLine} />;

/** The market notes of a community. */
export const BuyTrade07 = (props: BuyTrade07Props) => (
  <>
    <BuyTrade07Header {...props} />
    <BuyTrade07Purpose />
    <BuyTrade07Block3 {...props} />
    <BuyTrade07Card {...props} />
    <BuyTrade07Card2 {...props} />
    <BuyTrade07Note />
  </>
);

export const buyTrade07Demo: BuyTrade07Props = {
  sub: 'Morning notes · The Patient Ledger',
  openCount: 3,
  closedCount: 12,
  seg: 0,
  t17Part: 'Bank Nifty',
  mPart1: '51,200',
  mPart2: '52,400',
  mPart3: '50,600',
  tag: 'Open',
  mPart12: 'Nifty 50',
  mPart22: '24,410',
  tag2: 'Closes Friday',
};

const styles = StyleSheet.create({
  panel: { padding: 14, borderRadius: 18 },
  second: { marginTop: 12 },
});
