/*
 * Holds the remarks that stand under the lanes of the desk and explain their tags and decisions.
 * The legend is a list with one row for each tag. The longer remarks share one component that
 * takes a flat list of text pieces and sets them alternately bold and plain, so their callers must
 * list a term and its meaning in turn. All the words come from the string tables, and nothing here
 * keeps state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

/** What the tags of the lanes mean. */
export function HeldNote() {
  const { c } = useTheme();
  const {
    manageTab: { held },
    modq,
    polishL,
  } = useStrings();
  // Fixed as constants so that each tone keeps its literal type for the tag. The labels serve as
  // keys below and therefore have to differ.
  const rows = [
    { label: held.noteHeld, tone: 'soft', means: polishL.heldMeans },
    { label: held.noteAppeals, tone: 'gold', means: polishL.appealsMeans },
    { label: held.noteReports, tone: 'danger', means: polishL.reportsMeans },
    { label: modq.joinsShort, tone: 'mint', means: polishL.joinsMeans },
  ] as const;
  return (
    <View>
      <SectionLabel text={polishL.tabsMean} />
      <Card kind="list" divided>
        {rows.map(({ label, tone, means }) => (
          <View key={label} style={styles.row}>
            <Tag label={label} tone={tone} />
            <Text style={[typeStyle('row'), styles.means, { color: c.ink }]}>{means}</Text>
          </View>
        ))}
      </Card>
    </View>
  );
}

/** A remark whose second, fourth … part is plain. */
function Remark({ icon, parts }: { icon: KitIconName; parts: readonly string[] }) {
  const { c } = useTheme();
  // Positions count from 0: pieces 0, 2 and 4 are bold, pieces 1, 3 and 5 plain. An extra piece in
  // the middle would swap the styles of all that follow.
  const runs: ReactNode[] = parts.map((part, at) =>
    at % 2 ? (
      part
    ) : (
      <Text key={at} style={{ fontFamily: font.rn.bold, color: c.ink2 }}>
        {part}
      </Text>
    ),
  );
  return (
    <Note kitIcon={icon}>
      <Text style={[typeStyle('meta'), { color: c.meta }]}>{runs}</Text>
    </Note>
  );
}

/** How a hold of the automatic check differs from one of a rule. */
export function AiCheckNote() {
  const words = useStrings().manageTab.held;
  // Two pairs, each a tag's name followed by what it means.
  const parts = [words.noteAiCheck, words.noteAiCheckBody, words.noteRule, words.noteRuleBody];
  return <Remark icon="sparkle" parts={parts} />;
}

/** Some posts wait because nothing could check them. */
export const AiDownNote = ({ waiting }: { waiting: number }) => (
  <Note kitIcon="info" text={useStrings().manageTab.held.noteDown(waiting)} />
);

/** The three ways in which an appeal ends. */
export function AppealsNote() {
  const words = useStrings().manageTab.held;
  // The pieces are joined without a gap, so the first two meanings carry a space at their end to
  // part them from the next bold term. The last one needs none.
  const parts = [
    words.keepIt,
    `${words.noteKeep} `,
    words.reverse,
    `${words.noteReverse} `,
    words.withZelmora,
    words.noteWith,
  ];
  return <Remark icon="info" parts={parts} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: 14 },
  means: { flex: 1, minWidth: 0 },
});
