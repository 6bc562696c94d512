/*
 * Builds a two-column course builder from one flat record of texts, values and callbacks. The
 * parent spreads the whole record into each piece, which picks its own fields and takes fixed
 * wording from the locale strings, so a piece can also be rendered alone. Nothing is stored here:
 * switches and buttons report through the record's callbacks, and new values must come back in as
 * props. Spacing between pieces is a top margin that `flush` removes.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { buttonOf, type DesignButtons, stepsOf } from '@/kit/design/designProps';
import { FormCard } from '@/kit/fields/FormCard';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { SegmentedProgress } from '@/kit/figures/SegmentedProgress';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Grad } from '@/kit/pictures/Grad';
import { type StepItem, StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { ART_GRADIENTS, type TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

export interface WManage08Record extends DesignButtons<
  'onRename' | 'onAddLesson' | 'onUploadSeveral' | 'onOpen' | 'onNextPrice'
> {
  /** The studio's name. */
  subPart?: string;
  /** The numbers of the module and of the lesson that are being written. */
  mPart?: string;
  /**
   * The second value filled into the progress label, after `mPart`; the demo passes '1' and '4'.
   */
  mPart2?: string;
  /** How many weeks and how many lessons there are, in words. */
  m?: string;
  m2?: string;
  /**
   * The segments of the progress bar and the one reached. Both fall back to 1 when left out, and
   * they are independent of `steps2`, which holds the open week's lessons.
   */
  steps?: number;
  current?: number;
  /** The open week's number, and its lessons. */
  t17Part?: string;
  steps2?: readonly StepItem[];
  /**
   * Handed to `stepsOf` together with the lessons of the open week.
   */
  onStep?: (at: number) => void;
  /** A closed week's number, and its line. */
  t17Part2?: string;
  m3?: string;
  /**
   * Switch state is controlled from outside: a missing value counts as off, and a toggle shows
   * once the caller passes the new value.
   */
  releaseOneWeekAtATimeOn?: boolean;
  releaseOneWeekAtATimeValue?: string;
  onToggleReleaseOneWeekAtATime?: (on: boolean) => void;
  /**
   * Follows the same pattern as the release switch: a state, a line of text and a callback.
   */
  liveCorrectionCallsOn?: boolean;
  liveCorrectionCallsValue?: string;
  onToggleLiveCorrectionCalls?: (on: boolean) => void;
  /**
   * Tone and icon of the preview's artwork; without them it is violet with a book.
   */
  artTone?: TileTone;
  artIcon?: KitIconName;
  /** The preview's title, price and line. */
  h?: string;
  price?: string;
  m4?: string;
  /** A piece without the room above it. */
  flush?: boolean;
}

/**
 * This is a hook, so it must be called unconditionally while a component renders. The pieces that
 * use it have to be rendered as components for the same reason.
 */
const useWords = () => useStrings().convCourses.wManage08;
/**
 * The 12-point margin sits above each piece rather than in a column gap, so a piece shown alone
 * can drop it through `flush`.
 */
const room = ({ flush }: WManage08Record) => (flush ? null : styles.apart);
const soft = { variant: 'mini', miniTone: 'soft' } as const;

export const WManage08DcolCol1Purpose = (record: WManage08Record) => (
  <View style={room(record)}>
    <PurposeLine text={useWords().purposeGroupLessonsInto} parentGap={12} />
  </View>
);

/**
 * The open week in full: its numbered title with a rename button, its lessons as steps, then the
 * two ways to add more. The button row wraps, so long translations move a button to the next line.
 * A missing lesson list is treated as empty.
 */
export function WManage08DcolCol1Card(record: WManage08Record) {
  const words = useWords();
  return (
    <Card style={room(record)}>
      <View style={styles.line}>
        <Text variant="t17" style={styles.fill}>
          {fmt(words.t17Week0, record.t17Part)}
        </Text>
        <Button {...soft} kitIcon="edit" title={words.actionRename} {...buttonOf(record, 'onRename')} />
      </View>
      <StepLine flushEnd steps={stepsOf(record.steps2 ?? [], record.onStep)} />
      <View style={[styles.line, styles.wraps]}>
        <Button {...soft} kitIcon="plus" title={words.actionAddLesson} {...buttonOf(record, 'onAddLesson')} />
        <Button
          {...soft}
          kitIcon="upload"
          title={words.actionUploadSeveral}
          {...buttonOf(record, 'onUploadSeveral')}
        />
      </View>
    </Card>
  );
}

/**
 * A closed week kept to one line. The middle text takes the spare width and is cut to one line,
 * which leaves the title and the button their room.
 */
export function WManage08DcolCol1Card2(record: WManage08Record) {
  const words = useWords();
  return (
    <Card style={[styles.line, room(record)]}>
      <Text variant="t17">{fmt(words.t17Week02, record.t17Part2)}</Text>
      <Text variant="m" numberOfLines={1} style={styles.fill}>
        {record.m3}
      </Text>
      <Button {...soft} title={words.actionOpen} {...buttonOf(record, 'onOpen')} />
    </Card>
  );
}

/**
 * A plain function rather than a component: it calls no hooks, so it can be invoked directly
 * inside the form. The default turns an undefined state into false, keeping the switch controlled
 * from the first render.
 */
const switchRow = (label: string, line?: string, on = false, onToggle?: (on: boolean) => void) => (
  <SwitchFormRow label={label} value={line} on={on} onToggle={onToggle} />
);

/**
 * Each switch gets its own state, line and callback from the record, so toggling one leaves the
 * other alone.
 */
export function WManage08DcolCol1Form(record: WManage08Record) {
  const words = useWords();
  return (
    <FormCard style={room(record)}>
      {switchRow(
        words.labelReleaseOneWeek,
        record.releaseOneWeekAtATimeValue,
        record.releaseOneWeekAtATimeOn,
        record.onToggleReleaseOneWeekAtATime,
      )}
      {switchRow(
        words.labelLiveCorrectionCalls,
        record.liveCorrectionCallsValue,
        record.liveCorrectionCallsOn,
        record.onToggleLiveCorrectionCalls,
      )}
    </FormCard>
  );
}

export const WManage08DcolCol2Block1 = (record: WManage08Record) => (
  <View style={room(record)}>
    <SectionLabel first text={useWords().sectionMembersWillSee} parentGap={12} />
  </View>
);

/**
 * The preview card. The gradient comes before the icon among the children, because later siblings
 * paint over earlier ones. Name and price may run over several lines, while the last line is cut
 * to one.
 */
export function WManage08DcolCol2Block2(record: WManage08Record) {
  const { c } = useTheme();
  return (
    <Card kind="bare" style={room(record)}>
      <View style={styles.art}>
        <Grad colors={ART_GRADIENTS[record.artTone ?? 'violet']} />
        <KitIcon name={record.artIcon ?? 'book'} size={30} color={c.primaryInk} />
      </View>
      <View style={styles.words}>
        <Text variant="h">{record.h}</Text>
        <Text variant="t17">{record.price}</Text>
        <Text variant="m" numberOfLines={1}>
          {record.m4}
        </Text>
      </View>
    </Card>
  );
}

export const WManage08DcolCol2Note = (record: WManage08Record) => (
  <Note kitIcon="info" text={useWords().noteYouCanUpload} style={room(record)} />
);

export const WManage08DcolCol2Block4 = (record: WManage08Record) => (
  <View style={room(record)}>
    <Button title={useWords().actionNextPrice} {...buttonOf(record, 'onNextPrice')} />
  </View>
);

/** The course builder of wide windows: the weeks, beside what members will see. */
export function WManage08Dcol(record: WManage08Record) {
  // The defaults give a bar of one segment with the first one current when the caller passes no
  // progress.
  const { subPart, m, m2, mPart, mPart2, steps = 1, current = 1 } = record;
  const words = useWords();
  // Empty parts are dropped before joining, so no stray dots appear: with all three the demo reads
  // 'Ghungroo Studio · 12 weeks · 36 lessons', and without `m2` it ends after the weeks. The
  // progress bar keeps its margin whatever `flush` says, since it takes the style directly.
  return (
    <View>
      <SubTop title={words.title} subtitle={[subPart, m, m2].filter(Boolean).join(' · ')} topInset={false} />
      <SegmentedProgress
        steps={steps}
        current={current}
        label={fmt(words.place, mPart, mPart2)}
        style={styles.apart}
      />
      <View style={[styles.columns, styles.wraps]}>
        <View style={styles.left}>
          <WManage08DcolCol1Purpose {...record} />
          <WManage08DcolCol1Card {...record} />
          <WManage08DcolCol1Card2 {...record} />
          <WManage08DcolCol1Form {...record} />
        </View>
        <View style={styles.right}>
          <WManage08DcolCol2Block1 {...record} />
          <WManage08DcolCol2Block2 {...record} />
          <WManage08DcolCol2Note {...record} />
          <WManage08DcolCol2Block4 {...record} />
        </View>
      </View>
    </View>
  );
}

/**
 * Sample content showing the shape of a full record. It has no callbacks, and its second step of
 * three is independent of the four lessons listed.
 */
export const wManage08Demo: WManage08Record = {
  subPart: 'Ghungroo Studio',
  m: '12 weeks',
  m2: '36 lessons',
  mPart: '1',
  mPart2: '4',
  steps: 3,
  current: 2,
  t17Part: '1',
  steps2: [
    { title: 'Welcome', meta: 'Video · 4 min · free preview', state: 'done', mark: 'check' },
    { title: 'How to stand', meta: 'Video · 12 min', state: 'done', mark: 'check' },
    { title: 'First footwork', meta: 'Video · 18 min · notes PDF', state: 'done', mark: 'check' },
    { title: 'Practice track', meta: 'Audio · uploading 64%', state: 'now' },
  ],
  t17Part2: '2',
  m3: '3 lessons',
  releaseOneWeekAtATimeOn: true,
  releaseOneWeekAtATimeValue: 'Every Monday, counted from the day they buy',
  liveCorrectionCallsOn: true,
  liveCorrectionCallsValue: 'A meeting link is added to each week',
  artTone: 'violet',
  artIcon: 'music',
  h: 'Kathak from the first step',
  price: '₹2,999',
  m4: '12 weeks · 36 lessons · Anjali Rao',
};

/**
 * The columns sit side by side from 360 + 20 + 240 = 620 points and wrap below that. Spare width
 * is shared 1000 to 546: at 1000 points, 380 are spare, so the left column gets about 606 and the
 * right about 374. There is no row gap, so after wrapping the top margin of the first right-hand
 * piece separates the two.
 */
const styles = StyleSheet.create({
  apart: { marginTop: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  wraps: { flexWrap: 'wrap' },
  fill: { flex: 1, minWidth: 0 },
  columns: { flexDirection: 'row', columnGap: 20 },
  // Rates below 1 would leave a column that stands alone short of the full width.
  left: { flexGrow: 1000, flexShrink: 1, flexBasis: 360 },
  right: { flexGrow: 546, flexShrink: 1, flexBasis: 240 },
  art: { height: 92, alignItems: 'center', justifyContent: 'center' },
  words: { gap: 4, padding: 16 },
});
