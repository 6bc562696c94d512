import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import type { EndItem, RowItem } from '@/kit/design/RowItem';
import { Tag } from '@/kit/marks/Tag';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { Row, type RowProps } from '@/kit/rows/Row';
import { SubTop } from '@/kit/top/SubTop';

export type SubscriberItem = Pick<RowItem, 'key' | 'text' | 'meta' | 'lead' | 'leadNode' | 'ends'>;

export interface ManageGrow28Record {
  subPart?: string;
  onBack?: () => void;
  chip?: number;
  chipCounts?: readonly number[];
  onChip?: (at: number) => void;
  rows1?: readonly SubscriberItem[];
  onOpen?: (row: SubscriberItem) => void;
}

const useWords = () => useStrings().convCreatorGrowth.manageGrow28;

export function ManageGrow28Header({ subPart, onBack }: ManageGrow28Record) {
  const words = useWords();
  return (
    <SubTop
      title={words.titleSyncedMembers}
      subtitle={fmt(words.subIntegrations0, subPart)}
      onBack={onBack}
    />
  );
}

export function ManageGrow28Chips({ chip, chipCounts, onChip }: ManageGrow28Record) {
  const words = useWords();
  return (
    <ChipRow>
      {[words.chipAll, words.chipActive, words.chipEnded].map((label, at) => (
        <Chip
          key={label}
          variant="filter"
          label={label}
          selected={at === chip}
          count={chipCounts?.[at]}
          onPress={() => onChip?.(at)}
        />
      ))}
    </ChipRow>
  );
}

const TONES = { 'tag-green': 'mint', tag: 'soft', 'tag-gold': 'gold' } as const;

export const ManageGrow28End = ({ k, text }: EndItem) =>
  k in TONES ? <Tag tone={TONES[k as keyof typeof TONES]} label={text} /> : null;

interface ManageGrow28RowProps extends Partial<Omit<RowProps, 'onPress'>> {
  it: SubscriberItem;
  onOpen?: (row: SubscriberItem) => void;
}

export const ManageGrow28Row = ({ it, onOpen, ...row }: ManageGrow28RowProps) => (
  <Row
    leading={it.leadNode ?? (it.lead?.k === 'tile' ? <KitTile {...it.lead} round size={40} /> : null)}
    title={it.text}
    meta={it.meta}
    right={it.ends?.map((end, at) => (
      <ManageGrow28End key={at} {...end} />
    ))}
    onPress={onOpen && (() => onOpen(it))}
    {...row}
  />
);

export const ManageGrow28Card = ({ rows1 = [], onOpen }: ManageGrow28Record) => (
  <Card kind="list" divided>
    {rows1.map((it, at) => (
      <ManageGrow28Row key={it.key ?? at} {...{ it, onOpen }} />
    ))}
  </Card>
);

export const ManageGrow28Note = () => <Note kitIcon="info" text={useWords().noteEndedMeansYour} />;

export const ManageGrow28 = (props: ManageGrow28Record) => (
  <Screen bar={<ManageGrow28Header {...props} />}>
    <Stack>
      <ManageGrow28Chips {...props} />
      <ManageGrow28Card {...props} />
      <ManageGrow28Note />
    </Stack>
  </Screen>
);

const demoRow = (text: string, meta: string, letters: string, end: EndItem): SubscriberItem => ({
  text,
  meta,
  lead: { k: 'tile', letters, tone: 'blue' },
  ends: [end],
});

export const manageGrow28Demo: ManageGrow28Record = {
  subPart: 'Ledger',
  chip: 0,
  chipCounts: [38, 33, 5],
  rows1: [
    demoRow('Divya Thomas', 'Yearly letter · since 3 Nov', 'D', { k: 'tag-green', text: 'Active' }),
    demoRow('Harpreet Singh', 'Yearly letter · since 14 Dec', 'H', { k: 'tag-green', text: 'Active' }),
    demoRow('Rohit Shinde', 'Yearly letter · ended on 23 Nov', 'R', { k: 'tag', text: 'Ended' }),
    demoRow('s…a@example.com', 'Yearly letter · not on zelmora yet', '?', { k: 'tag-gold', text: 'Invited' }),
  ],
};
