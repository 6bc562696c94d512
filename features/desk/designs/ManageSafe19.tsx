/*
 * Lays out the appeals lane of the held-posts desk: header, purpose line, lane switch, one appeal,
 * the list that the platform decides, and a note. The parts share one record, and `ManageSafe19`
 * spreads it into nearly all of them. AppealsLane uses `ManageSafe19Card2` for real data, so this
 * module must not import AppealsLane, or the two would form a cycle.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Segmented } from '@/kit/choices/Segmented';
import type { EndItem, RowItem } from '@/kit/design/RowItem';
import { Tag } from '@/kit/marks/Tag';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row, type RowProps } from '@/kit/rows/Row';
import { SubTop } from '@/kit/top/SubTop';

import { AppealPost } from '../appeals/AppealPosts';

/**
 * Rows here carry `ends`, small marks at the right edge, where the ManageSafe11 items carry an
 * `action` button.
 */
type DeskRowItem = Pick<RowItem, 'key' | 'text' | 'meta' | 'lead' | 'leadNode' | 'ends'>;

export interface ManageSafe19Record {
  subPart?: string;
  onBack?: () => void;
  onHeaderAction?: () => void;
  purposePart?: string;
  appealsCount?: number;
  reportsCount?: number;
  /** The chosen lane: held, appeals, reports. */
  seg?: number;
  /**
   * Receives the lane as a number, counted from 0 in the order held, appeals, reports.
   */
  onSeg?: (at: number) => void;
  appeal?: { name: string; appealed: string; decision: string; text: string; hoursLeft: number };
  rows1?: readonly DeskRowItem[];
  onOpen?: (item: DeskRowItem) => void;
}

/**
 * Fills the required button callbacks of the sample appeal.
 */
const none = () => undefined;

/**
 * The rules button is drawn whether or not `onHeaderAction` is given, unlike the sliders button in
 * ManageSafe11.
 */
export function ManageSafe19Header({ subPart, onBack, onHeaderAction }: ManageSafe19Record) {
  const words = useStrings().convModeration.manageSafe19;
  return (
    <SubTop
      title={words.titleHeldPosts}
      subtitle={fmt(words.subSafety0, subPart)}
      onBack={onBack}
      right={<Button variant="mini" miniTone="w" title={words.actionRules} onPress={onHeaderAction} />}
    />
  );
}

export const ManageSafe19Purpose = ({ purposePart }: ManageSafe19Record) => (
  <PurposeLine text={fmt(useStrings().convModeration.manageSafe19.purposeMembersAskingYou, purposePart)} />
);

/**
 * The switch works with string keys while the record uses numbers: `seg` 1 selects key '1', and
 * choosing it calls `onSeg` with 1. Keys must therefore stay numeric and in lane order. Without
 * `seg` the held lane is selected.
 */
export function ManageSafe19Block3(props: ManageSafe19Record) {
  const { seg = 0, appealsCount, reportsCount, onSeg } = props;
  const words = useStrings().convModeration.manageSafe19;
  return (
    <Segmented
      label={words.titleHeldPosts}
      options={[
        { key: '0', label: words.segHeld },
        { key: '1', label: words.segAppeals, count: appealsCount },
        { key: '2', label: words.segReports, count: reportsCount },
      ]}
      value={String(seg)}
      onChange={(key) => onSeg?.(Number(key))}
    />
  );
}

/**
 * Twelve hours left gives a share of 0.25. The share is not limited here as it is in `timeLeft`,
 * so `hoursLeft` has to lie between 0 and 48. Both buttons do nothing.
 */
export const ManageSafe19Card = ({ appeal }: ManageSafe19Record) =>
  appeal ? <AppealPost {...appeal} shareLeft={appeal.hoursLeft / 48} onKeep={none} onReverse={none} /> : null;

/**
 * Draws the gold tag only; an end of another kind renders nothing.
 */
export const ManageSafe19End = ({ k, text }: EndItem) =>
  k === 'tag-gold' ? <Tag tone="gold" label={text} /> : null;

interface ManageSafe19RowProps extends Partial<Omit<RowProps, 'onPress'>> {
  it: DeskRowItem;
  onOpen?: () => void;
}

/**
 * Only a photo `lead` is drawn, and only when there is no `leadNode`. Ends are keyed by position,
 * which suits a fixed list of stateless marks. `row` comes last, so its props replace the ones
 * above.
 */
export const ManageSafe19Row = ({ it, onOpen, ...row }: ManageSafe19RowProps) => (
  <Row
    leading={it.leadNode ?? (it.lead?.k === 'photo' ? <PersonPhoto {...it.lead} size={40} /> : null)}
    title={it.text}
    meta={it.meta}
    right={it.ends?.map((end, at) => (
      <ManageSafe19End key={at} {...end} />
    ))}
    onPress={onOpen}
    {...row}
  />
);

/** Appeals that the platform decides. */
export const ManageSafe19Card2 = ({ rows1 = [], onOpen }: ManageSafe19Record) => (
  <Card kind="list" divided>
    {rows1.map((it, at) => (
      <ManageSafe19Row key={it.key ?? at} it={it} onOpen={onOpen && (() => onOpen(it))} />
    ))}
  </Card>
);

export function ManageSafe19Note() {
  const words = useStrings().convModeration.manageSafe19;
  return <Note kitIcon="info" title={words.actionKeepIt} text={words.noteTheDecision} />;
}

/**
 * Without an `appeal` the single card disappears, while the platform list keeps its card even with
 * no rows.
 */
export const ManageSafe19 = (props: ManageSafe19Record) => (
  <Screen bar={<ManageSafe19Header {...props} />} style={{ paddingTop: 12 }}>
    <ManageSafe19Purpose {...props} />
    <Stack>
      <ManageSafe19Block3 {...props} />
      <ManageSafe19Card {...props} />
      <ManageSafe19Card2 {...props} />
      <ManageSafe19Note />
    </Stack>
  </Screen>
);

/**
 * `seg` 1 matches the appeals lane that this screen shows, and `purposePart` is the same 48 that
 * the card divides by.
 */
export const manageSafe19Demo: ManageSafe19Record = {
  subPart: 'Riverside Runners',
  purposePart: '48',
  appealsCount: 1,
  reportsCount: 2,
  seg: 1,
  appeal: {
    name: 'Rohit Shinde',
    appealed: 'Asks about the warning · 24 Dec',
    decision: 'Please do not shout at people who walk.',
    text: 'I shouted “well done”. She was far away.',
    hoursLeft: 12,
  },
  rows1: [
    {
      text: 'Imran Qureshi',
      meta: 'Removed · asked on 22 Dec',
      lead: { k: 'photo', name: 'Imran Qureshi' },
      ends: [{ k: 'tag-gold', text: 'With zelmora' }],
    },
  ],
};
