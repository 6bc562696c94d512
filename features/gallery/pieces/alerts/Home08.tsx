/*
 * Draws the alerts screen: a header, a row of filter chips, then today's and earlier alerts as two
 * lists. `Home08` hands one record to all four parts, and each part picks the props it needs. The
 * parts hold no state of their own; the chosen chip, the counts and the rows come in through the
 * record, and presses go out through its callbacks. Both lists are drawn by `rowsCard`, which
 * turns each alert into a `Home08Row`. A demo record at the end supplies sample content.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import type { RowItem } from '@/kit/design/RowItem';
import { IoMark } from '@/kit/marks/IoMark';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row, type RowProps } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

export interface AlertRow extends Pick<RowItem, 'key' | 'text' | 'meta' | 'lead' | 'leadNode' | 'dot'> {
  /** What happened; the text stands beside the meta line then. */
  bold?: string;
}

interface RowCalls {
  onOpen?: (row: AlertRow) => void;
  /** Taken as other lists take it; these rows have no button that calls it. */
  onAction?: (row: AlertRow) => void;
}

/**
 * Choosing a chip does not filter anything here. `onChip` reports the position, and the owner must
 * pass back a new `chip` and the matching rows.
 */
export interface Home08Record extends RowCalls {
  onBack?: () => void;
  onHeaderSliders?: () => void;
  /**
   * Position of the selected chip, from 0. When it is undefined, no chip is selected.
   */
  chip?: number;
  /**
   * Matched to the chips by position: all, replies, reminders, new, orders. Null or a missing
   * entry means no count, while 0 is passed on as 0.
   */
  chipCounts?: readonly (number | null)[];
  onChip?: (chip: number) => void;
  todayTitle: string;
  today?: readonly AlertRow[];
  earlierTitle: string;
  earlier?: readonly AlertRow[];
}

/**
 * A hook, so call it unconditionally at the top of a component.
 */
const useWords = () => useStrings().convNotifs.home08;

/**
 * `onBack` goes to `SubTop` as it is, undefined included. The settings button is there in either
 * case, and pressing it without a handler does nothing.
 */
export function Home08Header({ onBack, onHeaderSliders }: Pick<Home08Record, 'onBack' | 'onHeaderSliders'>) {
  const words = useWords();
  return (
    <SubTop
      title={words.titleAlerts}
      subtitle={words.subHomeAll}
      onBack={onBack}
      right={
        <TopButton kitIcon="sliders" label={words.labelAlertSettings} onPress={() => onHeaderSliders?.()} />
      }
    />
  );
}

export function Home08Chips({
  chip,
  chipCounts = [],
  onChip,
}: Pick<Home08Record, 'chip' | 'chipCounts' | 'onChip'>) {
  // The order of this list is the contract with `chip`, `chipCounts` and `onChip`. With the demo
  // counts `[null, 3, 1, null, 1]`, replies show 3, reminders 1 and orders 1. Labels double as
  // keys, so no two may read the same in any language.
  const { chipAll, chipReplies, chipReminders, chipNew, chipOrders } = useWords();
  return (
    <ChipRow>
      {[chipAll, chipReplies, chipReminders, chipNew, chipOrders].map((label, at) => (
        <Chip
          key={label}
          variant="filter"
          label={label}
          count={chipCounts[at] ?? undefined}
          selected={at === chip}
          onPress={() => onChip?.(at)}
        />
      ))}
    </ChipRow>
  );
}

/**
 * Draws a direction mark for `io`, a photo for `photo`, and nothing for other kinds or a missing
 * lead.
 */
function Lead({ lead }: Pick<AlertRow, 'lead'>) {
  if (lead?.k === 'io') return <IoMark dir={lead.dir} icon={lead.icon} iconSize="xs" />;
  return lead?.k === 'photo' ? <PersonPhoto name={lead.name} uri={lead.uri} size={48} /> : null;
}

/**
 * Title, meta and leading are left out because the row builds them from `it`; other `Row` props
 * may be passed through.
 */
interface Home08RowProps extends Omit<RowProps, 'title' | 'meta' | 'leading'> {
  it: AlertRow;
  onOpen?: () => void;
}

/**
 * `rest` is spread last, so a caller's props win over those set here. A passed `style` therefore
 * replaces the row's padding rather than adding to it.
 */
export function Home08Row({ it, onOpen, ...rest }: Home08RowProps) {
  const { c } = useTheme();
  const { bold, text, meta, lead, leadNode, dot } = it;
  // The text moves down here only when `bold` has taken the title; otherwise it is the title and
  // must not appear twice. Empty parts are dropped before joining, so meta "9:12 am" with the text
  // "Well done" reads "9:12 am · Well done", and with an empty text just "9:12 am".
  const below = [meta, bold && text].filter(Boolean).join(' · ');
  return (
    <Row
      chevron
      style={styles.row}
      leading={leadNode ?? <Lead lead={lead} />}
      title={
        <Text numberOfLines={1} style={[typeStyle(dot ? 'rowUnread' : 'row'), { color: c.ink }]}>
          {bold ?? text}
        </Text>
      }
      meta={
        below ? (
          <Text numberOfLines={1} style={[typeStyle('rowSub'), { color: c.meta }]}>
            {below}
          </Text>
        ) : null
      }
      onPress={onOpen}
      {...rest}
    />
  );
}

/**
 * Called as a plain function, so it must not use hooks. Missing rows still give an empty card.
 * Rows without a `key` fall back to their position, so give keys to lists whose rows can move.
 * Without `onOpen` the row gets undefined instead of an empty function, which leaves it with no
 * press handler.
 */
const rowsCard = (rows: readonly AlertRow[] = [], onOpen: RowCalls['onOpen']) => (
  <Card kind="list" divided>
    {rows.map((row, at) => (
      <Home08Row key={row.key ?? at} it={row} onOpen={onOpen && (() => onOpen(row))} />
    ))}
  </Card>
);

export const Home08Section1 = ({
  todayTitle,
  today,
  onOpen,
}: RowCalls & Pick<Home08Record, 'todayTitle' | 'today'>) => (
  <>
    <View style={styles.first}>
      <SectionLabel first text={todayTitle} />
    </View>
    {rowsCard(today, onOpen)}
  </>
);

export const Home08Section2 = ({
  earlierTitle,
  earlier,
  onOpen,
}: RowCalls & Pick<Home08Record, 'earlierTitle' | 'earlier'>) => (
  <>
    <SectionLabel text={earlierTitle} />
    {rowsCard(earlier, onOpen)}
  </>
);

/** The mark of something new, for the end of a row. */
export function Home08End({ k }: { k: string }) {
  // Read before the check on `k`, since a hook has to run on every render. Any value other than
  // 'cnt' draws nothing.
  const { c } = useTheme();
  return k === 'cnt' ? <View style={[styles.dot, { backgroundColor: c.primary }]} /> : null;
}

/** All alerts, today's first. */
export const Home08 = (record: Home08Record) => (
  <>
    <Home08Header {...record} />
    <Home08Chips {...record} />
    <Home08Section1 {...record} />
    <Home08Section2 {...record} />
  </>
);

/**
 * `as const` keeps `k` as the literal 'photo', which the lead type needs to tell its kinds apart.
 * The address is a path without a host.
 */
const photo = (name: string, key: string) => ({ k: 'photo', name, uri: `/v1/public/assets/${key}` }) as const;
const meera = photo('Meera', '371936a6-e9d4-5655-ae22-4cedeb5dc4e4');
const shabnam = photo('Shabnam', '7d36405e-07e1-5879-a72f-dde8ce733b9e');

/**
 * Each row has a `bold` title and an empty `text`, so the line below shows the meta alone. Just
 * the first has `dot`, which gives its title the unread style.
 */
export const home08Demo: Home08Record = {
  chip: 0,
  chipCounts: [null, 3, 1, null, 1],
  todayTitle: 'Today',
  today: [
    {
      bold: 'Meera saw your check-in',
      text: '',
      meta: '9:12 am · Riverside Runners',
      dot: true,
      lead: meera,
    },
    { bold: 'Your test report is here', text: '', meta: '8:30 am · Chalk & Talk Maths', lead: shabnam },
    { bold: 'The long run starts at 5:30 pm', text: '', meta: '7:00 am · Riverside Runners', lead: meera },
  ],
  earlierTitle: 'Earlier',
  earlier: [
    {
      bold: '₹499 is back with you',
      text: '',
      meta: 'Friday · Riverside Runners',
      lead: { k: 'io', dir: 'in', icon: 'receipt' },
    },
    {
      bold: 'A new recipe: Lemon rice',
      text: '',
      meta: 'Thursday · Tadka Table',
      lead: photo('Kabir', 'f040b42b-dd0b-5767-aaa9-ab04aaf42dc8'),
    },
  ],
};

/**
 * The dot's radius of 11 is more than half its side of 9, so it comes out as a full circle.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 14 },
  first: { marginTop: 1 },
  dot: { width: 9, height: 9, borderRadius: 11, marginTop: 6 },
});
