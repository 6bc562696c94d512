/*
 * Draws the link step of a move as a set of parts: header, heading, link card, announcement,
 * reminders, note and bottom bar. The parts with data of their own take the same record and read
 * just the fields they need, so a page can use one alone, as ImportMembers does with the action
 * bar. Text comes from the strings, while values and handlers come from the record, and nothing
 * here fetches or keeps state.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { Kicker } from '@/kit/page/Kicker';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

import { MoveEnd, type MoveItem, MoveRow } from './designRows';

/**
 * These names are the contract with `buttonOf`: a name passed to it has to be one of them, and
 * callers give their handlers under the same names.
 */
type Actions = 'onCopy' | 'onCopyTheMessage' | 'onNextPaidMembers';

/**
 * Each field is optional so that a part can be rendered with only what it reads. The action bar,
 * for one, is given nothing but `onNextPaidMembers`.
 */
export interface ManageMem12Record extends DesignButtons<Actions> {
  subPart?: string;
  onBack?: () => void;
  flush?: boolean;
  /** The link. */
  grow?: string;
  /**
   * Given to `fmt` in this order, after the announcement's wording, so swapping the two swaps them
   * in the message.
   */
  bodyPart1?: string;
  bodyPart2?: string;
  remindersDaysAndTitle?: string;
  /**
   * Lines for the reminder card. Without them the title and an empty card are still drawn.
   */
  remindersDaysAnd?: readonly MoveItem[];
  onOpen?: (row: MoveItem) => void;
  steps?: number;
  current?: number;
  mPart1?: string;
  mPart2?: string;
}

/**
 * A hook, so it can only be called while a component renders. The small parts below that call it
 * inside their JSX must therefore be rendered as elements and not called as plain functions.
 */
const useWords = () => useStrings().convCreatorGrowth.manageMem12;

export function ManageMem12Header({ subPart, onBack }: ManageMem12Record) {
  const words = useWords();
  return (
    <SubTop title={words.titleMoveFromTelegram} subtitle={fmt(words.subMembers0, subPart)} onBack={onBack} />
  );
}

export const ManageMem12Block2 = () => null;
export const ManageMem12Block3 = () => null;

export const ManageMem12Block4 = () => (
  <Text role="heading" style={[typeStyle('heading'), { fontFamily: font.rn.extrabold }]}>
    {useWords().t17PostThisIn}
  </Text>
);

/**
 * `flush` takes away the 4 points above the line, for a place that brings its own gap.
 */
export const ManageMem12Purpose = ({ flush = false }: ManageMem12Record) => (
  <View style={{ marginTop: flush ? 0 : 4 }}>
    <PurposeLine text={useWords().purposeTheLinkTracks} />
  </View>
);

/**
 * The link keeps to one line and is cut when too long, so the copy button beside it keeps its
 * place.
 */
export function ManageMem12Card(props: ManageMem12Record) {
  const { c } = useTheme();
  const words = useWords();
  return (
    <Card style={styles.card}>
      <Kicker text={words.kickYourMoveLink} color={c.primary} />
      <View style={styles.line}>
        <Text numberOfLines={1} weight="bold" style={styles.link}>
          {props.grow}
        </Text>
        <Button variant="mini" miniTone="soft" title={words.actionCopy} {...buttonOf(props, 'onCopy')} />
      </View>
    </Card>
  );
}

/**
 * The message box has a least height of 60, so a short announcement still looks like a box. The
 * button lies in a row of its own, which keeps it from being stretched to the card's width.
 */
export function ManageMem12Card2(props: ManageMem12Record) {
  const { c } = useTheme();
  const words = useWords();
  return (
    <Card style={styles.card}>
      <Kicker text={words.kickAnnouncementToPost} color={c.primary} />
      <View style={styles.message}>
        <Text variant="body">{fmt(words.body0IsMoving, props.bodyPart1, props.bodyPart2)}</Text>
      </View>
      <View style={styles.button}>
        <Button
          variant="mini"
          miniTone="soft"
          title={words.actionCopyTheMessage}
          {...buttonOf(props, 'onCopyTheMessage')}
        />
      </View>
    </Card>
  );
}

/**
 * The shared row under this screen's name, so Section1 can be changed to another row without
 * touching the other screens that use MoveRow.
 */
export const ManageMem12Row = MoveRow;
export const ManageMem12End = MoveEnd;

/**
 * The place in the list serves as key when an item has none. That suits a list which is not
 * reordered; items that move about need a `key` of their own.
 */
export const ManageMem12Section1 = (props: ManageMem12Record) => (
  <>
    <SectionLabel text={props.remindersDaysAndTitle ?? ''} />
    <Card kind="list" divided>
      {props.remindersDaysAnd?.map((it, at) => (
        <ManageMem12Row key={it.key ?? at} it={it} onOpen={props.onOpen} />
      ))}
    </Card>
  </>
);

export const ManageMem12Note = () => <Note kitIcon="lock" text={useWords().noteWeNeverRead} />;

/**
 * What `buttonOf` gives is spread after `title`, so a title among those props would win over the
 * one from the strings.
 */
export const ManageMem12ActionBar = (props: ManageMem12Record) => (
  <ActionBar>
    <Button title={useWords().actionNextPaidMembers} {...buttonOf(props, 'onNextPaidMembers')} />
  </ActionBar>
);

/**
 * The whole screen from one record. Header and action bar stand outside the Stack, so its spacing
 * applies only to the parts between them.
 */
export const ManageMem12 = (props: ManageMem12Record) => (
  <>
    <ManageMem12Header {...props} />
    <Stack>
      <ManageMem12Block2 />
      <ManageMem12Block3 />
      <ManageMem12Block4 />
      <ManageMem12Purpose {...props} />
      <ManageMem12Card {...props} />
      <ManageMem12Card2 {...props} />
      <ManageMem12Section1 {...props} />
      <ManageMem12Note />
    </Stack>
    <ManageMem12ActionBar {...props} />
  </>
);

/**
 * Both sample reminders look alike but for their words, so the tile and the tag are written once
 * here.
 */
const reminder = (text: string, meta: string): MoveItem => ({
  text,
  meta,
  lead: { k: 'tile', icon: 'clock', tone: 'blue' },
  ends: [{ k: 'tag', text: 'Planned' }],
});

/**
 * A full record for showing the screen without a server. It carries no handlers, and its texts are
 * fixed samples that do not pass through the strings.
 */
export const manageMem12Demo: ManageMem12Record = {
  subPart: 'Riverside Runners',
  grow: 'zelmora.com/j/CHAIRUN',
  bodyPart1: 'Riverside Runners',
  bodyPart2: 'zelmora.com/j/CHAIRUN',
  remindersDaysAndTitle: 'Reminders on days 2 and 6',
  remindersDaysAnd: [reminder('First reminder', '14 Oct'), reminder('Second reminder', '18 Oct')],
  steps: 3,
  current: 2,
  mPart1: '2',
  mPart2: '3',
};

/**
 * `link` may grow and, through minWidth 0, shrink below its text's width. Without that a long link
 * would push the button out of the line.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  link: { flex: 1, minWidth: 0 },
  message: { width: '100%', minHeight: 60 },
  button: { flexDirection: 'row' },
});
