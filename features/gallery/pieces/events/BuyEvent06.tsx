/*
 * Shows what to know before joining a live call: a header, a card with the time and the hosts, and
 * a list of tips. One record is spread into three pieces, each taking its own fields, and the
 * title is read from the locale strings in both header and card so the two agree. Presses go out
 * through callbacks; nothing is stored here.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { DesignRows } from '@/kit/design/DesignRows';
import type { RowItem } from '@/kit/design/RowItem';
import { Kicker } from '@/kit/page/Kicker';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Text } from '@/kit/text/Text';
import { SubTop } from '@/kit/top/SubTop';

/**
 * The fields are optional, and the pieces put empty texts or lists where their children are given
 * a definite value.
 */
export interface BuyEvent06Record {
  subPart?: string;
  onBack?: () => void;
  kick?: string;
  /** When it is, and how many are going. */
  m?: string;
  /**
   * The photo of the hosts. It may be null, in which case `PersonPhoto` still receives the name.
   */
  imageTravelCreator?: string | null;
  /** The hosts' names and their role. */
  m2?: string;
  m3?: string;
  /**
   * The heading of the tips comes with the record, unlike the page title, which is translated
   * here.
   */
  beforeYouJoinTitle?: string;
  beforeYouJoin?: readonly RowItem[];
  onOpen?: (row: RowItem) => void;
  onAction?: (row: RowItem) => void;
}

export function BuyEvent06Header({ subPart, onBack }: BuyEvent06Record) {
  const words = useStrings().convEvents.buyEvent06;
  return <SubTop title={words.titlePlanningQA} subtitle={fmt(words.subTrips0, subPart)} onBack={onBack} />;
}

/**
 * `m2` serves twice, as the photo's name and as the bold text beside it, so one value keeps them
 * in step. The dot between `m2` and `m3` is fixed text, so the two are meant to be given together:
 * the demo reads 'Kabir and Neha · hosts'.
 */
export const BuyEvent06Card = ({ kick = '', m, imageTravelCreator, m2 = '', m3 }: BuyEvent06Record) => (
  <Card>
    <View style={styles.words}>
      <Kicker icon="video" text={kick} />
      <Text variant="t17">{useStrings().convEvents.buyEvent06.titlePlanningQA}</Text>
      <Text variant="m" numberOfLines={1}>
        {m}
      </Text>
    </View>
    <View style={styles.line}>
      <PersonPhoto name={m2} uri={imageTravelCreator} size={32} />
      <Text variant="m" style={styles.grow}>
        <Text weight="bold">{m2}</Text> · {m3}
      </Text>
    </View>
  </Card>
);

/**
 * Both defaults matter when the record is partial: the label gets an empty string and the list an
 * empty array instead of undefined. `onOpen` and `onAction` are passed on unchanged.
 */
export const BuyEvent06Section1 = ({
  beforeYouJoinTitle = '',
  beforeYouJoin = [],
  onOpen,
  onAction,
}: BuyEvent06Record) => (
  <>
    <SectionLabel text={beforeYouJoinTitle} />
    <DesignRows rows={beforeYouJoin} onOpen={onOpen} onAction={onAction} />
  </>
);

/** What to know before joining a live round of questions. */
export const BuyEvent06 = (record: BuyEvent06Record) => (
  <>
    <BuyEvent06Header {...record} />
    <BuyEvent06Card {...record} />
    <BuyEvent06Section1 {...record} />
  </>
);

/**
 * Sample call. Just one of its three tips has an `action`, which shows that rows with and without
 * one can be mixed in a list.
 */
export const buyEvent06Demo: BuyEvent06Record = {
  subPart: 'Hill Trails',
  kick: 'Call 12',
  m: 'Sat 8 Nov, 7:00–8:00 pm · 64 going',
  imageTravelCreator: 'people/kabir.webp',
  m2: 'Kabir and Neha',
  m3: 'hosts',
  beforeYouJoinTitle: 'Before you join',
  beforeYouJoin: [
    {
      text: 'The room opens at 6:50 pm',
      meta: 'Join early and test your mic',
      lead: { k: 'tile', icon: 'clock', tone: 'orange' },
    },
    {
      text: 'Send questions now',
      meta: 'Neha picks the top ten',
      lead: { k: 'tile', icon: 'chat', tone: 'blue' },
      action: { label: 'Ask' },
    },
    {
      text: 'Missed it?',
      meta: 'The recording shows in Trips',
      lead: { k: 'tile', icon: 'video', tone: 'violet' },
    },
  ],
};

/**
 * `grow` pairs flex with a zero minimum width, so the hosts' text takes the space beside the photo
 * and wraps within it rather than widening the row.
 */
const styles = StyleSheet.create({
  words: { gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1, minWidth: 0 },
});
