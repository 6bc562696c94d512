import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Segmented } from '@/kit/choices/Segmented';
import type { EndItem, RowItem } from '@/kit/design/RowItem';
import { Tag } from '@/kit/marks/Tag';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row, type RowProps } from '@/kit/rows/Row';
import { RowEnd } from '@/kit/rows/RowEnd';
import { SubTop } from '@/kit/top/SubTop';

export type ManageSafe22Item = Pick<
  RowItem,
  'key' | 'text' | 'meta' | 'unread' | 'count' | 'lead' | 'leadNode' | 'ends'
>;

export interface ManageSafe22Record {
  subPart?: string;
  onBack?: () => void;
  purposePart?: string;
  accessCount?: number;
  ordersCount?: number;
  appealsCount?: number;
  /** The chosen lane: access, orders, appeals. */
  seg?: number;
  onSeg?: (at: number) => void;
  rows1?: readonly ManageSafe22Item[];
  doneLastDaysTitle?: string;
  doneLastDays?: readonly ManageSafe22Item[];
  onOpen?: (item: ManageSafe22Item) => void;
}

export function ManageSafe22Header({ subPart, onBack }: ManageSafe22Record) {
  const words = useStrings().convStudioB.manageSafe22;
  return (
    <SubTop title={words.titleMemberRequests} subtitle={fmt(words.subMembers0, subPart)} onBack={onBack} />
  );
}

export const ManageSafe22Purpose = ({ purposePart }: ManageSafe22Record) => (
  <PurposeLine text={fmt(useStrings().convStudioB.manageSafe22.purposeMembersWhoNeed, purposePart)} />
);

export function ManageSafe22Block3(props: ManageSafe22Record) {
  const { accessCount, ordersCount, appealsCount, seg = 0, onSeg } = props;
  const words = useStrings().convStudioB.manageSafe22;
  return (
    <Segmented
      label={words.titleMemberRequests}
      options={[
        { key: '0', label: words.segAccess, count: accessCount },
        { key: '1', label: words.segOrders, count: ordersCount },
        { key: '2', label: words.segAppeals, count: appealsCount },
      ]}
      value={String(seg)}
      onChange={(key) => onSeg?.(Number(key))}
    />
  );
}

export const ManageSafe22End = ({ k, text }: EndItem) =>
  k === 'tag-green' ? <Tag tone="mint" label={text} /> : null;

interface ManageSafe22RowProps extends Partial<Omit<RowProps, 'onPress'>> {
  it: ManageSafe22Item;
  onOpen?: () => void;
}

/** Whatever else it is given takes the place of the row's own. */
export function ManageSafe22Row({ it, onOpen, ...row }: ManageSafe22RowProps) {
  const { text, meta, unread, count, lead, leadNode, ends = [] } = it;
  return (
    <Row
      unread={unread}
      leading={leadNode ?? (lead?.k === 'photo' ? <PersonPhoto {...lead} size={40} /> : null)}
      title={text}
      meta={meta}
      right={
        <>
          {count ? <RowEnd count={count} on={unread} /> : null}
          {ends.map((end, at) => (
            <ManageSafe22End key={at} {...end} />
          ))}
        </>
      }
      onPress={onOpen}
      {...row}
    />
  );
}

const Rows = ({
  rows,
  onOpen,
}: { rows: readonly ManageSafe22Item[] } & Pick<ManageSafe22Record, 'onOpen'>) => (
  <Card kind="list" divided>
    {rows.map((it, at) => (
      <ManageSafe22Row key={it.key ?? at} it={it} onOpen={onOpen && (() => onOpen(it))} />
    ))}
  </Card>
);

export const ManageSafe22Card = ({ rows1 = [], onOpen }: ManageSafe22Record) => (
  <Rows rows={rows1} onOpen={onOpen} />
);

export const ManageSafe22Section1 = (props: ManageSafe22Record) => (
  <>
    <SectionLabel text={props.doneLastDaysTitle ?? ''} />
    <Rows rows={props.doneLastDays ?? []} onOpen={props.onOpen} />
  </>
);

export function ManageSafe22Note() {
  const words = useStrings().convStudioB.manageSafe22;
  return <Note kitIcon="clock" title={words.noteTitleRed} text={words.noteLessThan} />;
}

export const ManageSafe22 = (props: ManageSafe22Record) => (
  <Screen bar={<ManageSafe22Header {...props} />} style={{ paddingTop: 12 }}>
    <ManageSafe22Purpose {...props} />
    <ManageSafe22Block3 {...props} />
    <ManageSafe22Card {...props} />
    <ManageSafe22Section1 {...props} />
    <ManageSafe22Note />
  </Screen>
);

const asks = (text: string, meta: string, more: Partial<ManageSafe22Item>): ManageSafe22Item => ({
  text,
  meta,
  lead: { k: 'photo', name: text },
  ...more,
});

export const manageSafe22Demo: ManageSafe22Record = {
  subPart: 'Riverside Runners',
  purposePart: '48',
  accessCount: 2,
  ordersCount: 1,
  appealsCount: 1,
  seg: 0,
  rows1: [
    asks('Neha Kulkarni', 'I paid, and the group is still closed', { count: 2, unread: true }),
    asks('Imran Qureshi', 'My invite link has run out', { count: 1, unread: true }),
  ],
  doneLastDaysTitle: 'Sorted in the last 7 days',
  doneLastDays: [asks('Divya Thomas', 'The wrong size came', { ends: [{ k: 'tag-green', text: 'Sorted' }] })],
};
