/*
 * Draws the outcome of a sent list of paid members: the file with its counts, the rows that were
 * skipped and the buttons to send a better file or finish. One record feeds the parts, which read
 * their own fields from it and take their wording from the strings. Presses go back to the caller,
 * either through the named buttons or through `onOpen` and `onAction` with the row concerned.
 * Nothing is counted here: the numbers arrive as finished text.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { StatTiles } from '@/kit/cards/StatTiles';
import { DesignAction } from '@/kit/design/DesignAction';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { KitIcon } from '@/kit/icons/KitIcon';
import { UnreadDot } from '@/kit/marks/dots';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

import { leadOf, type MoveItem, type MoveRowProps } from './designRows';

/**
 * The three names are the buttons that `buttonOf` can look up in this record. Other presses have
 * their own fields, since they also pass a row.
 */
export interface ManageMem13Record extends DesignButtons<'onReplace' | 'onUploadFixedCSV' | 'onFinish'> {
  subPart?: string;
  onBack?: () => void;
  flush?: boolean;
  /** Rows in the file, and when it was sent. */
  mPart12?: string;
  mPart22?: string;
  /**
   * Text and not a number, so the caller decides how it is written. A value left out becomes an
   * empty string in the card and not a zero.
   */
  addedValue?: string;
  updatedValue?: string;
  alreadyHereValue?: string;
  rowsSkippedTitle?: string;
  rowsSkipped?: readonly MoveItem[];
  /**
   * Pressing anywhere on a row calls this, while `onAction` belongs to the button at the row's
   * end. Either may be left out.
   */
  onOpen?: (row: MoveItem) => void;
  onAction?: (row: MoveItem) => void;
  steps?: number;
  current?: number;
  mPart1?: string;
  mPart2?: string;
}

/**
 * Calls a hook, so the parts that use it have to be rendered as components.
 */
const useWords = () => useStrings().convCreatorGrowth.manageMem13;

export function ManageMem13Header({ subPart, onBack }: ManageMem13Record) {
  const words = useWords();
  return (
    <SubTop title={words.titleMoveFromTelegram} subtitle={fmt(words.subMembers0, subPart)} onBack={onBack} />
  );
}

export const ManageMem13Block2 = () => null;
export const ManageMem13Block3 = () => null;

export const ManageMem13Block4 = () => (
  <Text role="heading" style={[typeStyle('heading'), { fontFamily: font.rn.extrabold }]}>
    {useWords().t17PaidMembersFrom}
  </Text>
);

/**
 * Without `flush` the line stands 4 points lower, and with it the surroundings alone decide the
 * gap.
 */
export const ManageMem13Purpose = ({ flush = false }: ManageMem13Record) => (
  <View style={{ marginTop: flush ? 0 : 4 }}>
    <PurposeLine text={useWords().purposeMatchedByPhone} />
  </View>
);

/**
 * The file's name comes from the strings and not from the record, so the same name is shown
 * whatever file was sent. Only the row count and the time below it change, and `fmt` takes them in
 * that order.
 */
export function ManageMem13Card(props: ManageMem13Record) {
  const { c } = useTheme();
  const words = useWords();
  // StatTiles gets text for each tile even when the record has no counts yet.
  const { addedValue = '', updatedValue = '', alreadyHereValue = '' } = props;
  return (
    <Card style={{ gap: 12 }}>
      <View style={styles.file}>
        <View style={[styles.tile, { backgroundColor: c.mint.tint }]}>
          <KitIcon name="file" size="s" color={c.success} />
        </View>
        <View style={styles.words}>
          <Text numberOfLines={1} weight="bold">
            {words.hMmPaidMembersCsv}
          </Text>
          <Text numberOfLines={1} variant="m" tone="meta">
            {fmt(words.m0Rows, props.mPart12, props.mPart22)}
          </Text>
        </View>
        <Button
          variant="mini"
          miniTone="soft"
          title={words.actionReplace}
          {...buttonOf(props, 'onReplace')}
        />
      </View>
      <StatTiles
        stats={[
          { label: words.statAdded, value: addedValue },
          { label: words.statUpdated, value: updatedValue },
          { label: words.statAlreadyHere, value: alreadyHereValue },
        ]}
      />
    </Card>
  );
}

/**
 * One skipped line, or a line of plain text when the item has no more than that. The remaining
 * props are spread last on Row, so whatever a caller passes there replaces what is set here,
 * `onPress` included.
 */
export function ManageMem13Row({
  it,
  onOpen,
  onAction,
  sel,
  ...row
}: MoveRowProps & { onAction?: (row: MoveItem) => void }) {
  const { c } = useTheme();
  // At the row's end an action comes before a dot: an item with both shows only its button.
  const { text, meta, action, dot } = it;
  // The handlers are wrapped only when they exist. Without `onOpen` Row gets undefined and not a
  // function that does nothing, and the same holds for the action's button. A missing text leaves
  // an empty View as title, while a missing meta leaves null.
  return (
    <Row
      leading={leadOf(it)}
      sel={sel}
      title={
        text ? (
          <Text weight="bold" style={{ color: sel ? c.primaryStrong : c.ink }}>
            {text}
          </Text>
        ) : (
          <View />
        )
      }
      meta={
        meta ? (
          <Text numberOfLines={1} variant="m" tone="meta">
            {meta}
          </Text>
        ) : null
      }
      right={
        action ? (
          <DesignAction {...action} onPress={onAction && (() => onAction(it))} />
        ) : dot ? (
          <UnreadDot />
        ) : null
      }
      onPress={onOpen && (() => onOpen(it))}
      {...row}
    />
  );
}

/**
 * Title and card are drawn even when nothing was skipped, so a caller who wants neither must leave
 * the section out. Items without a `key` are told apart by their place in the list.
 */
export const ManageMem13Section1 = (props: ManageMem13Record) => (
  <>
    <SectionLabel text={props.rowsSkippedTitle ?? ''} />
    <Card kind="list" divided>
      {props.rowsSkipped?.map((it, at) => (
        <ManageMem13Row key={it.key ?? at} it={it} onOpen={props.onOpen} onAction={props.onAction} />
      ))}
    </Card>
  </>
);

/**
 * Both ways on stand side by side in one ButtonRow, with sending a fixed file as the secondary
 * one. Each takes its press and other props from the record under its own name.
 */
export function ManageMem13ActionBar(props: ManageMem13Record) {
  const words = useWords();
  return (
    <ActionBar>
      <ButtonRow>
        <Button
          variant="secondary"
          title={words.actionUploadFixedCSV}
          {...buttonOf(props, 'onUploadFixedCSV')}
        />
        <Button title={words.actionFinish} {...buttonOf(props, 'onFinish')} />
      </ButtonRow>
    </ActionBar>
  );
}

/**
 * Passes the whole record to each part that takes props, so a new field in it reaches them without
 * a change here. The bar comes after the Stack and stays out of its spacing.
 */
export const ManageMem13 = (props: ManageMem13Record) => (
  <>
    <ManageMem13Header {...props} />
    <Stack>
      <ManageMem13Block2 />
      <ManageMem13Block3 />
      <ManageMem13Block4 />
      <ManageMem13Purpose {...props} />
      <ManageMem13Card {...props} />
      <ManageMem13Section1 {...props} />
    </Stack>
    <ManageMem13ActionBar {...props} />
  </>
);

/**
 * A sample line with the red alert tile. The reason goes in `text`, and what the file held there
 * goes in `meta`.
 */
const skipped = (text: string, meta: string): MoveItem => ({
  text,
  meta,
  lead: { k: 'tile', icon: 'alert', tone: 'red' },
});

/**
 * The sample's numbers agree and should be changed together: 31 added, 4 updated, 18 already here
 * and 7 skipped make the 60 rows. The list names four of the skipped ones and its last line covers
 * the other 3.
 */
export const manageMem13Demo: ManageMem13Record = {
  subPart: 'Riverside Runners',
  mPart12: '60',
  mPart22: '10:42 am',
  addedValue: '31',
  updatedValue: '4',
  alreadyHereValue: '18',
  rowsSkippedTitle: '7 rows skipped',
  rowsSkipped: [
    skipped('Line 9: no phone number', 'Only a name'),
    skipped('Line 14: not a phone number', '“98220 4113”'),
    skipped('Line 22: listed twice', '“98220 41136”'),
    skipped('Line 37: not a phone number', '“ask her”'),
    { text: '3 more rows' },
  ],
  steps: 3,
  current: 3,
  mPart1: '3',
  mPart2: '3',
};

/**
 * `words` takes the room between tile and button, and minWidth 0 lets its one-line texts be cut
 * instead of widening the row.
 */
const styles = StyleSheet.create({
  file: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  tile: { width: 36, height: 36, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
