/*
 * Draws a page on how much space voice and video take up: a card with the total and a bar, a list
 * of what fills it and a list of ways to get more. ManageSet06 hands the record to each part that
 * needs it, and both lists go through the same Section, which differs only in the callbacks it is
 * given. The sizes arrive as finished text and the bar's value as a number, so the caller must
 * make them agree.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowCallbacks, RowItem } from '@/kit/design/RowItem';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Tag } from '@/kit/marks/Tag';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { SubTop } from '@/kit/top/SubTop';

/**
 * Only these two callbacks reach the rows; a row here cannot report a toggle.
 */
type Callbacks = Pick<RowCallbacks, 'onOpen' | 'onAction'>;

export interface ManageSet06Record extends Callbacks {
  subPart?: string;
  onBack?: () => void;
  /** Megabytes in use. */
  t17Part1?: string;
  /** Gigabytes in all. */
  t17Part2?: string;
  /**
   * The bar's fill as a fraction, as the demo's 0.92 shows. It is not derived from the two figures
   * above, and a missing value draws an empty bar.
   */
  barValue?: number;
  whatFillsItTitle?: string;
  whatFillsIt?: readonly RowItem[];
  moreSpaceTitle?: string;
  moreSpace?: readonly RowItem[];
}

const useWords = () => useStrings().convChatsB.manageSet06;

export function ManageSet06Header({ subPart, onBack }: ManageSet06Record) {
  const words = useWords();
  return (
    <SubTop title={words.titleVoiceAndVideo} subtitle={fmt(words.subSettings0, subPart)} onBack={onBack} />
  );
}

export const ManageSet06Purpose = () => <PurposeLine text={useWords().purposeVoiceNotesAnd} />;

export function ManageSet06Card({ t17Part1, t17Part2, barValue = 0 }: ManageSet06Record) {
  const words = useWords();
  // fmt puts the two figures into one phrase, the part in use first and the whole second. Swapping
  // them would swap the megabytes and the gigabytes.
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text style={[typeStyle('section'), styles.use]}>{fmt(words.t170MBOf, t17Part1, t17Part2)}</Text>
        <Tag label={words.tagAlmostFull} tone="danger" />
      </View>
      <ProgressBar value={barValue} tone="scarce" />
    </Card>
  );
}

/**
 * The rest object holds the callbacks the caller passed, and each row gets them unchanged. A
 * missing title or list becomes an empty one, so the label and the card are drawn even when there
 * are no rows.
 */
const Section = ({
  title = '',
  items = [],
  ...on
}: { title?: string; items?: readonly RowItem[] } & Callbacks) => (
  <>
    <SectionLabel text={title} />
    <Card kind="list" divided>
      {items.map((it, at) => (
        <DesignRow key={it.key ?? at} row={it} {...on} />
      ))}
    </Card>
  </>
);

/**
 * onAction is left out here, so a row in this list can be opened, but an action set on it would
 * have no handler.
 */
export const ManageSet06Section1 = ({ whatFillsItTitle, whatFillsIt, onOpen }: ManageSet06Record) => (
  <Section title={whatFillsItTitle} items={whatFillsIt} onOpen={onOpen} />
);

/**
 * This list passes onAction as well, because its rows can carry a button, such as 'See plans' in
 * the demo.
 */
export const ManageSet06Section2 = ({ moreSpaceTitle, moreSpace, onOpen, onAction }: ManageSet06Record) => (
  <Section title={moreSpaceTitle} items={moreSpace} onOpen={onOpen} onAction={onAction} />
);

/**
 * The header goes to Screen through bar, apart from the children that make up the page.
 */
export const ManageSet06 = (props: ManageSet06Record) => (
  <Screen bar={<ManageSet06Header {...props} />}>
    <ManageSet06Purpose />
    <ManageSet06Card {...props} />
    <ManageSet06Section1 {...props} />
    <ManageSet06Section2 {...props} />
  </Screen>
);

/**
 * The figures agree with each other: 610, 220 and 90 MB add up to the 920 MB in use, and 920 of
 * the 1,000 MB in 1 GB gives the bar its 0.92. Changing one row means changing the total and the
 * bar too.
 */
export const manageSet06Demo: ManageSet06Record = {
  subPart: 'Riverside Runners',
  t17Part1: '920',
  t17Part2: '1',
  barValue: 0.92,
  whatFillsItTitle: 'What fills it',
  whatFillsIt: [
    {
      text: 'Group chats',
      meta: 'Everyone, Race crew',
      lead: { k: 'tile', icon: 'users', tone: 'orange' },
      ends: [{ k: 'val', text: '610 MB' }],
    },
    {
      text: 'Your direct messages',
      meta: 'With 48 members',
      lead: { k: 'tile', icon: 'chat', tone: 'blue' },
      ends: [{ k: 'val', text: '220 MB' }],
    },
    {
      text: 'Priority messages',
      meta: 'Paid questions and answers',
      lead: { k: 'tile', icon: 'zap', tone: 'gold' },
      ends: [{ k: 'val', text: '90 MB' }],
    },
  ],
  moreSpaceTitle: 'More space',
  moreSpace: [
    {
      text: 'Pro',
      meta: '50 GB for each community',
      lead: { k: 'tile', icon: 'sparkle', tone: 'violet' },
      action: { label: 'See plans' },
    },
  ],
};

/**
 * flexShrink lets the text give way when the line is narrow, so that the tag beside it keeps its
 * room.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  use: { flexShrink: 1 },
});
