/*
 * Holds the parts of a screen about the question put to new members, and a full screen that puts
 * them together. One record of optional props is spread over the header, the question card and the
 * list of answers, and each takes the fields it needs. The purpose line and the note take no props
 * and read their words themselves. The card and the note are also used on their own by the page
 * with the real answers.
 */
import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { KitIcon } from '@/kit/icons/KitIcon';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { View } from 'react-native';

import { AnswerBar } from './AnswerBar';

/**
 * One row of the list, with its texts ready to show; nothing here formats or counts.
 */
interface AnswerItem {
  /**
   * Without a key the row's position is used, which suits only a list that keeps its order.
   */
  key?: string;
  /** The answer. */
  h: string;
  /** How many gave it. */
  b: string;
  /**
   * Goes to the bar as its share, so it runs from 0 to 1: 36 of 80 is 0.45, not 45.
   */
  barValue: number;
}

/**
 * Every field is optional, so a part can be drawn with just the props that concern it.
 */
export interface ManageSet07Record {
  subPart?: string;
  onBack?: () => void;
  /** The question, and how many answered it. */
  h?: string;
  /**
   * Undefined or an empty string leaves the line out; the answers page passes an empty string
   * while its summary loads.
   */
  m?: string;
  mt8Items?: readonly AnswerItem[];
  /**
   * Left out, the rows are still drawn but can't be pressed.
   */
  onPressMt8?: (item: AnswerItem, index: number) => void;
}

/**
 * A hook in spite of its short form, so it must be called while a component renders.
 */
const useWords = () => useStrings().convStudioB.manageSet07;

export function ManageSet07Header({ subPart, onBack }: ManageSet07Record) {
  const words = useWords();
  return (
    <SubTop title={words.titleJoinQuestion} subtitle={fmt(words.subSettings0, subPart)} onBack={onBack} />
  );
}

export const ManageSet07Purpose = () => <PurposeLine text={useWords().purposeWhatNewMembers} />;

export function ManageSet07Card({ h, m }: ManageSet07Record) {
  const { c } = useTheme();
  return (
    <Card style={{ gap: 6 }}>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
        <KitIcon name="sparkle" size="xs" color={c.primary} />
        <Text variant="caption" weight="bold" tone="primary">
          {useWords().kickYourQuestion}
        </Text>
      </View>
      <Text variant="body" weight="bold">
        {h}
      </Text>
      {m ? (
        <Text variant="m" tone="meta" numberOfLines={1}>
          {m}
        </Text>
      ) : null}
    </Card>
  );
}

/**
 * The row counts as disabled when it has no handler, so it gives no sign of leading somewhere.
 */
export const ManageSet07Mt8Item = ({ it, ev }: { it: AnswerItem; ev: { onPress?: () => void } }) => (
  <Press role="button" feel="row" disabled={!ev.onPress} onPress={ev.onPress}>
    <AnswerBar label={it.h} count={it.b} share={it.barValue} />
  </Press>
);

/**
 * The handler is wrapped only if there is one. An arrow function made in any case would be truthy
 * and would leave rows enabled that do nothing.
 */
export const ManageSet07Section1 = ({ mt8Items, onPressMt8 }: ManageSet07Record) => (
  <>
    <SectionLabel text={useWords().sectionAnswers} />
    <Card style={{ gap: 16 }}>
      {mt8Items?.map((it, at) => (
        <ManageSet07Mt8Item
          key={it.key ?? at}
          it={it}
          ev={{ onPress: onPressMt8 && (() => onPressMt8(it, at)) }}
        />
      ))}
    </Card>
  </>
);

export const ManageSet07Note = () => <Note kitIcon="info" text={useWords().noteAnswersAreCounted} />;

export const ManageSet07 = (props: ManageSet07Record) => (
  <Screen bar={<ManageSet07Header {...props} />}>
    <Stack>
      <ManageSet07Purpose />
      <ManageSet07Card {...props} />
      <ManageSet07Section1 {...props} />
      <ManageSet07Note />
    </Stack>
  </Screen>
);

/**
 * Sample props for the whole screen. The counts 36, 28, 12 and 4 add up to the 80 who answered, so
 * the bars together make 1; the last answer is long enough to try the cut of the label.
 */
export const manageSet07Demo: ManageSet07Record = {
  subPart: 'Monsoon Readers',
  h: 'How many books do you finish in a year?',
  m: '80 of 96 readers answered',
  mt8Items: [
    { h: 'One or two', b: '36', barValue: 36 / 80 },
    { h: 'One a month', b: '28', barValue: 28 / 80 },
    { h: 'One a week', b: '12', barValue: 12 / 80 },
    { h: 'I have stopped counting, and so have my shelves', b: '4', barValue: 4 / 80 },
  ],
};
