/*
 * Lays out the reports lane of the held-posts desk: header, purpose line, lane switch, a reported
 * post, a reported reply, and the reports that the platform decides. One record feeds the parts,
 * and `ManageSafe20` spreads it into all but the purpose line. Post and reply go through the same
 * `Sample`, which wraps `ReportPost` with callbacks that do nothing, so just the switch, the
 * header and the platform rows can report back to the caller.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Segmented } from '@/kit/choices/Segmented';
import type { EndItem, RowItem } from '@/kit/design/RowItem';
import { Tag } from '@/kit/marks/Tag';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { Row, type RowProps } from '@/kit/rows/Row';
import { SubTop } from '@/kit/top/SubTop';

import { ReportPost, type ReportReason } from '../reports/ReportPost';

type DeskRowItem = Pick<RowItem, 'key' | 'text' | 'meta' | 'lead' | 'leadNode' | 'ends'>;

/**
 * Spread whole into `ReportPost`, so the field names here have to match that component's props.
 */
interface Reported {
  name: string;
  meta: string;
  /**
   * Given separately and not derived from `reasons`. In the sample post they agree: two for spam
   * and one for something else make 3.
   */
  count: number;
  body: string;
  reasons: readonly ReportReason[];
}

export interface ManageSafe20Record {
  subPart?: string;
  onBack?: () => void;
  onHeaderAction?: () => void;
  appealsCount?: number;
  reportsCount?: number;
  /** The chosen lane: held, appeals, reports. */
  seg?: number;
  /**
   * Called with the lane's number, not with the string key that the switch uses.
   */
  onSeg?: (at: number) => void;
  post?: Reported;
  /**
   * Has the same shape as `post`; only its place below the post and its `meta` text set it apart.
   */
  reply?: Reported;
  rows1?: readonly DeskRowItem[];
  onOpen?: (item: DeskRowItem) => void;
}

/**
 * Stands in for the remove, warn and keep callbacks of the sample cards.
 */
const none = () => undefined;

/**
 * `onBack` and `onHeaderAction` are passed on as they come, so the rules button is there even
 * without a handler.
 */
export function ManageSafe20Header({ subPart, onBack, onHeaderAction }: ManageSafe20Record) {
  const words = useStrings().convModeration.manageSafe20;
  return (
    <SubTop
      title={words.titleHeldPosts}
      subtitle={fmt(words.subSafety0, subPart)}
      onBack={onBack}
      right={<Button variant="mini" miniTone="w" title={words.actionRules} onPress={onHeaderAction} />}
    />
  );
}

export const ManageSafe20Purpose = () => (
  <PurposeLine text={useStrings().convModeration.manageSafe20.purposeLivePostsAnd} />
);

/**
 * Turns `seg` into a string key for the switch and back into a number for `onSeg`: choosing
 * reports gives '2', then 2. A key that is not numeric would reach the caller as NaN. A missing
 * `onSeg` is skipped.
 */
export function ManageSafe20Block3(props: ManageSafe20Record) {
  const { seg = 0, appealsCount, reportsCount, onSeg } = props;
  const words = useStrings().convModeration.manageSafe20;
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
 * Takes the report itself as its props, which is why the two cards below spread it instead of
 * passing it as one prop.
 */
const Sample = (reported: Reported) => (
  <ReportPost {...reported} onRemove={none} onWarn={none} onKeep={none} />
);

/**
 * Renders nothing when the record has no post, so the stack simply lacks that card; the reply card
 * works the same way.
 */
export const ManageSafe20Card = ({ post }: ManageSafe20Record) => (post ? <Sample {...post} /> : null);
export const ManageSafe20Card2 = ({ reply }: ManageSafe20Record) => (reply ? <Sample {...reply} /> : null);

/**
 * Kinds other than the gold tag are dropped without a trace, so a new kind needs its own case
 * here.
 */
export const ManageSafe20End = ({ k, text }: EndItem) =>
  k === 'tag-gold' ? <Tag tone="gold" label={text} /> : null;

/**
 * Accepts the other `Row` props too; the platform list uses this to pass `wrap`. `onPress` is
 * excluded because `onOpen` supplies it.
 */
interface ManageSafe20RowProps extends Partial<Omit<RowProps, 'onPress'>> {
  it: DeskRowItem;
  onOpen?: () => void;
}

/**
 * Draws a tile where the ManageSafe19 row draws a photo, so a photo `lead` shows nothing here
 * unless `leadNode` is given. The final spread lets a caller override any of the props above it.
 */
export const ManageSafe20Row = ({ it, onOpen, ...row }: ManageSafe20RowProps) => (
  <Row
    leading={
      it.leadNode ??
      (it.lead?.k === 'tile' ? <KitTile icon={it.lead.icon} tone={it.lead.tone} size={36} /> : null)
    }
    title={it.text}
    meta={it.meta}
    right={it.ends?.map((end, at) => (
      <ManageSafe20End key={at} {...end} />
    ))}
    onPress={onOpen}
    {...row}
  />
);

/** Reports that the platform decides. */
export const ManageSafe20Card3 = ({ rows1 = [], onOpen }: ManageSafe20Record) => (
  <Card kind="list" divided>
    {rows1.map((it, at) => (
      <ManageSafe20Row wrap key={it.key ?? at} it={it} onOpen={onOpen && (() => onOpen(it))} />
    ))}
  </Card>
);

/**
 * The platform list is drawn as a card even when `rows1` is missing, since it defaults to an empty
 * list.
 */
export const ManageSafe20 = (props: ManageSafe20Record) => (
  <Screen bar={<ManageSafe20Header {...props} />} style={{ paddingTop: 12 }}>
    <ManageSafe20Purpose />
    <Stack>
      <ManageSafe20Block3 {...props} />
      <ManageSafe20Card {...props} />
      <ManageSafe20Card2 {...props} />
      <ManageSafe20Card3 {...props} />
    </Stack>
  </Screen>
);

/**
 * `seg` 2 selects the reports lane. The row has no `key`, so its position is used instead.
 */
export const manageSafe20Demo: ManageSafe20Record = {
  subPart: 'Riverside Runners',
  appealsCount: 1,
  reportsCount: 2,
  seg: 2,
  post: {
    name: 'Dev Chaudhary',
    meta: 'First 5K · 26 Dec, 7:40 am',
    count: 3,
    body: 'Selling my old watch. It counts steps, also the ones I did not take.',
    reasons: [
      { label: 'Spam', count: 2 },
      { label: 'Something else', count: 1 },
    ],
  },
  reply: {
    name: 'Dev Chaudhary',
    meta: 'Comment in First 5K · 26 Dec, 9:10 am',
    count: 1,
    body: 'The shoes look faster than you.',
    reasons: [{ label: 'Hurtful', count: 1 }],
  },
  rows1: [
    {
      text: 'A profile was reported',
      meta: 'Fake identity',
      lead: { k: 'tile', icon: 'user', tone: 'red' },
      ends: [{ k: 'tag-gold', text: 'With zelmora' }],
    },
  ],
};
