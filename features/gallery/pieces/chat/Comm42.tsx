/*
 * Draws a group in which nobody has written yet: a header, a card on what the group is about, an
 * empty state and a bar for writing the first post. Comm42 spreads one record into the parts that
 * need it, while the empty state has only fixed words. No text is typed or kept here; the writing
 * bar gets its words and two callbacks, and what happens next is up to the caller.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { WriteBar } from '@/features/chat/look/WriteBar';
import { TopButton } from '@/kit/buttons/TopButton';
import { useRaised } from '@/kit/chat/useRaised';
import { GroupMark } from '@/kit/people/GroupMark';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

type Action = () => void;

/** What a new group without posts shows. */
export interface Comm42Record {
  title?: string;
  subPart?: string;
  onBack?: Action;
  onHeaderMore?: Action;
  /** What the group is about, in three parts, and a fact. */
  m?: string;
  m2?: string;
  m3?: string;
  m4?: string;
  /**
   * Despite their names, this and onHeaderMic are run by the buttons of the writing bar, not by
   * the header.
   */
  onHeaderPlus?: Action;
  onHeaderMic?: Action;
}

export function Comm42Header({ title, subPart, onBack, onHeaderMore }: Comm42Record) {
  const words = useStrings().convGroupFeed.comm42;
  // The "more" button is there only if the caller can answer it. The subtitle is a fixed phrase
  // that fmt fills with subPart, such as '38 members' in the demo.
  return (
    <SubTop
      leading={<GroupMark name="MP" letters="MP" tone="teal" size={34} />}
      title={title}
      subtitle={fmt(words.subEveryoneChats, subPart)}
      onBack={onBack}
      right={
        onHeaderMore ? (
          <TopButton kitIcon="more" label={words.labelMoreOptions} onPress={onHeaderMore} />
        ) : null
      }
    />
  );
}

/** What the group is about. */
export function Comm42Card({ m = '', m2 = '', m3 = '', m4 }: Comm42Record) {
  // The first three texts default to an empty string because they go into a template string, which
  // would print "undefined" for a missing one. m4 needs no default: it is a child of its own, and
  // undefined draws nothing.
  const { c } = useTheme();
  const words = useStrings().convGroupFeed.comm42;
  // This is a list of styles, and the line for m4 nests it in another list. React Native flattens
  // nested lists from left to right, so the top margin is added to the same look.
  const meta = [typeStyle('meta'), { color: c.meta }];
  return (
    <View style={[styles.card, useRaised(18)]}>
      <Text numberOfLines={1} style={[styles.heading, { color: c.ink }]}>
        {words.hAboutThisGroup}
      </Text>
      <Text style={meta}>{`${m} ${m2} ${m3}`}</Text>
      <Text numberOfLines={1} style={[meta, styles.fact]}>
        {m4}
      </Text>
    </View>
  );
}

export function Comm42Empty() {
  const words = useStrings().convGroupFeed.comm42;
  return (
    <EmptyState
      icon="bell"
      kitIcon="chat"
      title={words.emptyTitleNoPostsYet}
      body={words.emptyBodyBeTheFirst}
    />
  );
}

export function Comm42Block4({ onHeaderPlus, onHeaderMic }: Comm42Record) {
  const words = useStrings().convGroupFeed.comm42;
  // Both buttons are passed in any case, and a missing callback leaves its onPress undefined.
  return (
    <WriteBar
      field={words.fieldWriteTheFirst}
      add={{ kitIcon: 'plus', label: words.labelAdd, onPress: onHeaderPlus }}
      end={{ kitIcon: 'mic', label: words.labelVoice, onPress: onHeaderMic }}
    />
  );
}

/** A new group that nobody has written in. */
export const Comm42 = (record: Comm42Record) => (
  <>
    <Comm42Header {...record} />
    <Comm42Card {...record} />
    <Comm42Empty />
    <Comm42Block4 {...record} />
  </>
);

/**
 * The three sentences of m, m2 and m3 are joined by single spaces into one paragraph, and m4
 * stands below it on its own line.
 */
export const comm42Demo: Comm42Record = {
  title: 'Meal plans',
  subPart: '38 members',
  m: 'Share what you cook from the plan.',
  m2: 'Photos of burnt rotis are welcome.',
  m3: 'No medical advice, please.',
  m4: 'Started by Lakshmi Iyer today',
};

/**
 * fontFamily has to follow the spread: in the other order the family from typeStyle, if it sets
 * one, would replace the bold one.
 */
const styles = StyleSheet.create({
  card: { padding: 14, marginTop: 4 },
  heading: { ...typeStyle('body'), fontFamily: font.rn.bold },
  fact: { marginTop: 4 },
});
